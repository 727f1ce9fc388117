import { IonButtons } from '@ionic/react';
import { search } from 'ionicons/icons';
import { BackButton } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import '~/core/widgets/search.css';
import '../home/home.css';

interface Props {
  /** Where the back control leads. */
  back: string;
  /** The screen's entry, with which the cart is counted anew. */
  entry: number;
  /** The screen to which the cart leads back. */
  from?: string;
}

/** A way back, a search that is still to come, and the cart. */
export function ListsHeader({ back, entry, from }: Props) {
  const { inDevelopment } = useDialogs();
  const cart = useCartCount(entry);
  return (
    <div className="home-bar">
      <BackButton to={back} />
      <button type="button" className="plain search muted" onClick={inDevelopment}>
        <Icon icon={search} />
        <span className="search-words">Tìm kiếm</span>
      </button>
      <IonButtons>
        <CartButton count={cart.count} from={from} />
      </IonButtons>
    </div>
  );
}
