/*
 * Lays out a product page from fixed data: a column of best sellers and a carousel of what is
 * bought along with them. Both repeat the one product in `oil`, and only the ratings vary between
 * the cards.
 */
import { heartOutline, shareSocialOutline, star, starHalf } from 'ionicons/icons';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { Carousel } from '~/core/widgets/Carousel';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import { pictures } from '../pictures';
import { genuine } from './slogans';
import './wizard.css';

/**
 * Shared by the cards and the slides, so a change here shows in both. The price is finished text,
 * not a number to calculate with.
 */
const oil = { picture: pictures['best-seller'], name: 'Dầu nhớt động cơ Kelvano GT 15W-40', price: '200.000 đồng' };

/**
 * Takes the rating as text so that '5.0' keeps its decimal when printed, and makes a number of it
 * only to compare. With '4.5' the places 1 to 4 get a full star and place 5 the half one; '5.0'
 * fills all five. To a screen reader the row is one image, named '4.5/5 sao'.
 */
const Stars = ({ rating }: { rating: string }) => (
  <span className="grow whole best-stars" role="img" aria-label={`${rating}/5 sao`}>
    {[1, 2, 3, 4, 5].map((place) => (
      <Icon key={place} icon={place <= Number(rating) ? star : starHalf} />
    ))}
    <span className="small muted">{rating}</span>
  </span>
);

/** What sells best, and what is bought with it. */
export const ShoppingStep6Page = () => (
  <Screen title={<LogoTitle lines={[genuine]} />} heading="Sản phẩm" back={goBack}>
    <h2 className="best-heading">best seller</h2>
    {['5.0', '4.5', '5.0', '5.0'].map((rating, at) => (
      <article key={at} className="card best-seller">
        <Picture src={oil.picture} />
        <div className="grow">
          <h3>{oil.name}</h3>
          <p className="price">Giá : {oil.price}</p>
          <p className="small muted">Đã bán 1,1K</p>
          <div className="best-end">
            <Stars rating={rating} />
            <Icon icon={heartOutline} className="best-icon" />
            <Icon icon={shareSocialOutline} className="best-icon" />
          </div>
        </div>
      </article>
    ))}
    <h2 className="best-heading">sản phẩm hay được mua kèm</h2>
    <Carousel label="Sản phẩm hay được mua kèm" width="max(42%, 7.5rem)" dots>
      {[1, 2, 3, 4].map((place) => (
        <article key={place} className="best-slide">
          <Picture src={oil.picture} />
          <h3>{oil.name}</h3>
          <p className="price">{oil.price}</p>
        </article>
      ))}
    </Carousel>
  </Screen>
);
