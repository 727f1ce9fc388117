import { IonButton } from '@ionic/react';
import { Picture } from '~/core/widgets/Picture';
import './detail.css';

interface Props {
  name: string;
  picture: string;
  onOpen: () => void;
  /** The button takes the taps on the whole row. */
  whole?: boolean;
}

/** Who offers what the page shows, with the way to the storefront. */
export const ShopRow = ({ name, picture, onOpen, whole = false }: Props) => (
  <div className={`block row wraps ${whole ? 'whole-row' : ''}`}>
    <Picture className="shop-picture" src={picture} />
    <h3 className="grow two-lines">{name}</h3>
    <IonButton className="shop-open" size="small" fill="outline" onClick={onOpen}>
      Xem cửa hàng
    </IonButton>
  </div>
);
