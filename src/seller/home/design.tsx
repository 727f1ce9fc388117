import { IonButton } from '@ionic/react';
import { notificationsOutline } from 'ionicons/icons';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { emptyChartImage, orderChartImage } from '~/core/widgets/pictures';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Figures } from '~/marketplace/provider/Figures';
import { HeaderSegments } from '~/marketplace/provider/HeaderSegments';
import { More, Tile, tilesOf } from '~/marketplace/provider/ProviderHome';
import { ProviderTabBar } from '~/marketplace/provider/ProviderTabBar';
import { periods, type ReportPeriod } from '~/marketplace/provider/reports';
import { tabs } from '../orders/tabs';

// How a shop's home and its report look, with fixed figures: nobody needs to be signed in, and nothing is asked for.

const ORDERS = '/sellerorderlist';
const REPORT = '/sellerorderreport';

const shown = ['waitConfirmOrder', 'deliveryingOrder', 'cancelOrder'];
const tiles = tilesOf(
  tabs.filter(({ tab }) => shown.includes(tab)),
  ORDERS,
);

export function HomeSellerEngPage() {
  const dialogs = useDialogs();
  return (
    <Screen
      tabs
      title={<LogoTitle />}
      heading="Trang chủ"
      back="/loginsellereng"
      end={
        <IonButton aria-label="Thông báo" onClick={() => void dialogs.inDevelopment()}>
          <Icon slot="icon-only" icon={notificationsOutline} />
        </IonButton>
      }
      footer={<ProviderTabBar of="sellerDesign" here="/homesellereng" />}
    >
      <OrderSection title="Đơn hàng" end={<More text="Xem lịch sử đơn hàng" opens={ORDERS} />}>
        <div className="strip home-tiles">
          {tiles.map((tile) => (
            <Tile key={tile.label} tile={tile} count="1" />
          ))}
        </div>
      </OrderSection>
      <OrderSection title="Báo cáo bán hàng" end={<More text="Xem thêm" opens={REPORT} />}>
        <Figures
          figures={[
            ['Số đơn hàng', 31, 'Tăng 12%'],
            ['Doanh thu (đ)', '18.450.000', 'Tăng 8%'],
            ['Lượt truy cập', '1.2k', 'Tăng 15%'],
          ]}
        />
      </OrderSection>
      <OrderSection title="Biểu đồ đơn hàng">
        <img src={orderChartImage} alt="" className="chart" />
      </OrderSection>
    </Screen>
  );
}

export function SellerOrderReportPage() {
  const [period, setPeriod] = useKeptState<ReportPeriod>(REPORT, 'reportCurrentTime');
  return (
    <Screen
      tabs
      title="Bán hàng"
      header={<HeaderSegments labels={periods} chosen={period} onChoose={setPeriod} />}
      footer={<ProviderTabBar of="sellerDesign" here={REPORT} />}
    >
      {period === 'reportCurrentTime' ? (
        <>
          <OrderSection title="Chỉ số" end={<span className="small muted">26/03/2022</span>}>
            <Figures
              figures={[
                ['Đơn hàng', 0, '0%'],
                ['Doanh thu', 0, '0%'],
                ['Lượt truy cập', 0, '0%'],
              ]}
            />
          </OrderSection>
          <OrderSection title="Biểu đồ đơn hàng">
            <img src={emptyChartImage} alt="" className="chart" />
          </OrderSection>
        </>
      ) : (
        <EmptyDataNotice />
      )}
    </Screen>
  );
}
