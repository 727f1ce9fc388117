import {
  barChartOutline,
  callOutline,
  cubeOutline,
  imageOutline,
  locationOutline,
  mailOutline,
  pricetagsOutline,
  ticketOutline,
} from 'ionicons/icons';
import { useEffect } from 'react';
import { dataOf, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK, NETWORK_SHORT, TRY_LATER } from '~/core/texts';
import { Picture } from '~/core/widgets/Picture';
import { streetMapImage } from '~/core/widgets/pictures';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { ProfileRow, ProfileSection } from '~/marketplace/profile/ProfileRow';
import { askFor } from '~/marketplace/provider/earner';
import { ProviderTabBar } from '~/marketplace/provider/ProviderTabBar';
import { type ToolSection, Tools } from '~/marketplace/provider/ToolsHub';
import './home.css';

const ROUTE = '/sellerstoremanager1';

/** How one reaches a shop, as its profile has it. */
interface Contact {
  sdt: string;
  email: string;
  country_name: string;
}

const tools: ToolSection = {
  title: 'Công cụ',
  tools: [
    { label: 'Mã giảm giá', icon: ticketOutline, opens: '/sellercreatevoucher1' },
    { label: 'Chương trình khuyến mãi', icon: pricetagsOutline, opens: '/sellerpromotionlist' },
    { label: 'Quản lý\nsản phẩm', icon: cubeOutline, opens: '/sellerlistproduct1' },
    { label: 'Bán hàng', icon: barChartOutline, opens: '/sellerorderreport1' },
  ],
};

/** The tools that shops had before. */
export default function SellerStoreManager1Page() {
  const { entry } = useVisit(ROUTE);
  const id = useSignedInId('seller');
  const dialogs = useDialogs();
  const { data, missing, reload } = useRecord({
    key: entry ? id : null,
    revision: entry,
    load: async () => dataOf(await askFor<Contact>('SellerInfo.php', 'seller', id)),
    failed: (error) => void dialogs.message(error instanceof Refused ? TRY_LATER : NETWORK),
    covered: true,
  });

  useEffect(() => {
    if (entry && !id) void dialogs.message(NETWORK_SHORT);
  }, [entry, id, dialogs]);

  return (
    <Screen tabs title="Công cụ" footer={<ProviderTabBar of="earlierTools" here={ROUTE} />}>
      <ProfileSection>
        <ProfileRow
          icon={imageOutline}
          label="Hình nền đại diện gian hàng"
          onOpen={() => void open('/changebgbannershop')}
        />
      </ProfileSection>
      <ProfileSection title="Thông tin gian hàng">
        {missing ? (
          <RetryNotice onRetry={reload} />
        ) : (
          <>
            <ProfileRow icon={callOutline} label={data?.sdt ?? ''} />
            <ProfileRow icon={mailOutline} label={data?.email ?? ''} />
            <ProfileRow icon={locationOutline} label={data?.country_name ?? ''} />
          </>
        )}
      </ProfileSection>
      <Tools section={tools} />
      <ProfileSection title="Bản đồ">
        <Picture src={streetMapImage} className="shop-map" />
      </ProfileSection>
    </Screen>
  );
}
