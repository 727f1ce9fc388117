/*
 * Builds three order list pages for a shop out of one list component. A page pairs a setting,
 * which holds the route, tabs and way back, with a function that turns an order summary into a
 * card. The two earlier settings start as copies of the present one and replace what differs. The
 * second earlier page also loads its own tab counts and passes them to the list.
 */
import { personOutline, receiptOutline } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { isSet } from '~/core/backend/reply';
import { formatPrice, inDong, wholeNumber } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { useLateChanges } from '~/marketplace/orders/lateChanges';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import type { OrderTab } from '~/marketplace/orders/records';
import type { OrderCardView } from '~/marketplace/provider/ProviderOrderCard';
import type { ProviderOrderListSetting } from '~/marketplace/provider/ProviderOrderList';
import { loadOrderCounts, type SellerOrderSummary } from './api';
import { cardsBy } from './cards';
import { joined } from './money';
import { SellerOrderList } from './SellerOrderList';
import { tabs, tabsWith } from './tabs';

/**
 * The base that both earlier settings spread, so a change here reaches them too unless they
 * replace the field.
 */
const present: ProviderOrderListSetting = {
  route: '/sellerorderlist',
  title: 'Đơn hàng',
  role: 'seller',
  tabs,
  // Goes back to the store manager only if that page led here, and to the seller's home page
  // otherwise.
  back: (pageName) => (pageName === 'sellerstoremanager' ? '/sellerstoremanager' : '/homeseller'),
};

/**
 * The functions choose what a card shows from the order: here the courier and the delivery day are
 * those of the order itself, and a count of 3 reads 'x3'.
 */
const presentCard = cardsBy({
  courier: ({ shipper_name }) => shipper_name,
  delivered: ({ ngaygiaohang }) => ngaygiaohang,
  times: (count) => `x${count}`,
  refunded: 'Số tiền đã hoàn:',
});

export const SellerOrderListPage = () => <SellerOrderList setting={present} cardOf={presentCard} />;

// The lists that shops had before. The second one names the same two people on every order.

const first: ProviderOrderListSetting = {
  ...present,
  route: '/sellerorderlist1',
  tabs: tabsWith(({ tab, label }) => ({
    label: tab === 'refundOrder' ? 'Trả hàng / Hoàn tiền' : label,
    opens: '/sellerneworderdetail1',
  })),
  back: () => '/homeseller',
  plain: true,
  tellsTab: true,
};

/**
 * Starts from `present`, not from `first`, so it has neither `plain` nor `tellsTab`. All its tabs
 * get `atZero`, including the cancelled and refunded ones, which lack it in `tabs`. Only orders
 * waiting to be confirmed lead to an earlier detail page; the other tabs keep theirs.
 */
const second: ProviderOrderListSetting = {
  ...present,
  route: '/sellerorderlist2',
  tabs: tabsWith(({ tab, opens }) => ({
    atZero: true,
    opens: tab === 'waitConfirmOrder' ? '/sellerneworderdetail2' : opens,
  })),
};

/**
 * The courier's name ignores the order, and the delivery day is read from `date` instead of
 * `ngaygiaohang`. A count of 3 reads '3 sản phẩm'.
 */
const secondCard = cardsBy({
  courier: () => 'Trần Minh Khoa',
  staff: 'Lê Văn Hậu',
  delivered: ({ date }) => date,
  times: (count) => `${count} sản phẩm`,
  refunded: 'Tổng thanh toán:',
});

export const SellerOrderList1Page = () => <SellerOrderList setting={first} cardOf={firstCard} />;

export function SellerOrderList2Page() {
  const { entry } = useVisit(second.route);
  const account = useSignedInId('seller');
  const dialogs = useDialogs();
  const changes = useLateChanges();
  // The key is null until the page has an entry. The revision joins the entry with the count of
  // late changes, so either one moving on gives a new string, as from '2 0' to '2 1', and thereby
  // asks for fresh counts.
  const counts = useRecord({
    key: entry ? account : null,
    revision: `${entry} ${changes}`,
    load: () => loadOrderCounts(account),
    failed: () => void dialogs.message(NETWORK),
    covered: true,
  });
  // Until counts have arrived the list gets an empty object, so it need not deal with a missing
  // one. Its retry loads the counts again.
  return <SellerOrderList setting={second} counts={counts.data ?? {}} onRetry={counts.reload} cardOf={secondCard} />;
}

/**
 * The stage comes from the base tabs, so a refunded order's card keeps their label and not the one
 * that `first` puts on its tab. The number in brackets counts lines, not pieces: two lines with 3
 * and 1 pieces read '(2 sản phẩm)', and an order without `service` reads '(0 sản phẩm)'. Prices
 * per line appear only for orders being delivered, and a cancelled order's sum is written without
 * the space.
 */
function firstCard(order: SellerOrderSummary, tab: OrderTab): OrderCardView {
  const { ten, tenkhachhangcanhan, sotien, service = [] } = order;
  const stage = tabs.find((one) => one.tab === tab)?.label;
  return {
    rows: [{ icon: personOutline, text: tenkhachhangcanhan, end: <span className="small danger">{stage}</span> }],
    lines: service.map((line, index) => (
      <OrderLineRow
        key={index}
        picture={uploaded(line.imageCourse)}
        name={<strong>{line.title}</strong>}
        facts={[
          line.product_code && `Phân loại hàng: ${line.product_code}`,
          isSet(line.services_other_id) && line.services_other_name && (
            <>
              Dịch vụ: {line.services_other_name} (
              <span className="accent">+{formatPrice(wholeNumber(line.price_services_other))}</span>)
            </>
          ),
        ]}
        price={tab === 'deliveryingOrder' ? inDong(line.dongia) : undefined}
        times={`x${line.soluong}`}
      />
    )),
    sum: {
      count: `(${service.length} sản phẩm)`,
      label: 'Tổng thanh toán:',
      amount: tab === 'cancelOrder' ? joined(sotien) : inDong(sotien),
    },
    last: { icon: receiptOutline, text: 'Mã đơn hàng', end: ten },
  };
}
