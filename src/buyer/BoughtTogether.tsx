import { Carousel } from '~/core/widgets/Carousel';
import { Picture } from '~/core/widgets/Picture';
import '~/marketplace/items/items.css';

/** Shows how products that are bought together are to look: nobody tells yet which ones they are. */
export const BoughtTogether = ({ picture }: { picture: string }) => (
  <Carousel label="Sản phẩm hay được mua kèm" width="42%" dots>
    {['1', '2', '3', '4'].map((sample) => (
      <div key={sample} className="tile">
        <Picture src={picture} />
        <span className="tile-text">
          <span className="tile-name">Dầu nhớt IPONE</span>
          <span className="price price-words">200.000 đồng</span>
        </span>
      </div>
    ))}
  </Carousel>
);
