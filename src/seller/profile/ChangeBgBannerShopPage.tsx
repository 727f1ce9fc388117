import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Picture } from '~/core/widgets/Picture';
import { shopShelvesImage } from '~/core/widgets/pictures';
import './banner.css';

/** The picture at the top of a shop. It can't be changed yet. */
export function ChangeBgBannerShopPage() {
  const dialogs = useDialogs();
  return (
    <Screen title="Hình nền đại diện gian hàng" back="/sellerstoremanager">
      <div className="shop-banner">
        <Picture src={shopShelvesImage} loading="eager" />
        <button type="button" className="plain" onClick={() => void dialogs.inDevelopment()}>
          Thay đổi hình nền
        </button>
      </div>
    </Screen>
  );
}
