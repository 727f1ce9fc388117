import { constructOutline, receiptOutline, storefrontOutline } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { formatDate } from '~/core/format/dates';
import { discounted, formatPrice, inDong, wholeNumber } from '~/core/format/numbers';
import { open } from '~/core/screen/navigation';
import { OrderCardRow, OrderLineRow } from '~/marketplace/orders/OrderCard';
import { CallLink } from '~/marketplace/orders/PersonRow';
import { type OrderLine, type OrderTab, Stage } from '~/marketplace/orders/records';
import type { BuyerOrderSummary } from './api';
import { addOnOf } from './money';
import { type OrderActions, OrderActionsRow } from './OrderActionsRow';
import { addressOf, openProvider } from './tabs';
import './orders.css';

interface Props {
  order: BuyerOrderSummary;
  /** The list in which it stands. */
  tab: OrderTab;
  actions: OrderActions;
}

/** An order in the buyer's lists: the first three show what is still to come, the others what has come to an end. */
export function BuyerOrderCard({ order, tab, actions }: Props) {
  const { ten, is_product, shop_name, thosuachua, date, giaidoan, status, sotien, service = [] } = order;
  const product = equals(is_product, 1);
  const active = ['waitConfirmOrder', 'waitGetOrder', 'deliveryingOrder'].includes(tab);
  // Cancelled orders count as seen once their list is opened.
  const mark = () => tab !== 'cancelOrder' && actions.seen(order);
  const count = `${service.length} ${product ? 'sản phẩm' : 'dịch vụ'}`;
  const total = (
    <>
      {equals(status, Stage.refunded) ? 'Số tiền hoàn lại' : 'Tổng thanh toán'}:{' '}
      <strong className="price">{inDong(sotien)}</strong>
    </>
  );

  return (
    <article className="card order-card" aria-label={`#${ten}`}>
      {/* biome-ignore lint/a11y: nothing to operate here, but whoever touches it has seen the order */}
      <div onClick={active ? undefined : mark}>
        <OrderCardRow icon={receiptOutline} end={active ? date : endOf(order)}>
          <strong>#{ten}</strong>
        </OrderCardRow>
      </div>
      <OrderCardRow icon={product ? storefrontOutline : constructOutline} onOpen={() => openProvider(order, tab)}>
        {product ? shop_name : thosuachua}
      </OrderCardRow>
      {tab === 'deliveryingOrder' && <Traveller order={order} product={product} />}
      <button
        type="button"
        className="plain"
        onClick={() => {
          mark();
          open(...addressOf(order, tab));
        }}
      >
        {service.map((line, index) => (
          <Line key={index} line={line} order={order} tab={tab} />
        ))}
      </button>
      <OrderCardRow end={tab === 'deliveryingOrder' ? undefined : total}>
        {active ? <span className="accent">{giaidoan}</span> : count}
      </OrderCardRow>
      {!active && <OrderActionsRow order={order} actions={actions} />}
    </article>
  );
}

/** When it was delivered, until the buyer has said that it is there. */
const endOf = ({ status, danhan, ngaygiaohang, ngayketthuc }: BuyerOrderSummary) =>
  equals(status, Stage.done) && !equals(danhan, 1) ? formatDate(ngaygiaohang) : ngayketthuc;

const Traveller = ({ order, product }: { order: BuyerOrderSummary; product: boolean }) => {
  const [name, phone] = product ? [order.ship_name, order.ship_sdt] : [order.tsc_name, order.tsc_sdt];
  return (
    <div className="row order-row">
      <span className="grow">Người giao/ thợ sửa chữa: {name}</span>
      <CallLink name={name} phone={phone} />
    </div>
  );
};

function Line({ line, order, tab }: { line: OrderLine; order: BuyerOrderSummary; tab: OrderTab }) {
  const { is_product, status, ship_name, tsc_name, ngdk, delivery_time } = order;
  const product = equals(is_product, 1);
  const { title, name, imageCourse, image, dongia, discount, soluong, product_code } = line;
  const addOn = addOnOf(line);
  const worker = product ? ship_name : tsc_name;
  const shared = (
    <>
      {equals(status, Stage.done) && product && <span className="small">Người giao: {ship_name}</span>}
      {equals(status, Stage.done) && worker && <span className="small">Nhân viên sửa chữa : {worker}</span>}
      <span className="small">Thời gian giao: {product ? ngdk : delivery_time}</span>
    </>
  );
  if (!product) {
    return (
      <OrderLineRow
        picture={uploaded(image)}
        name={`${equals(is_product, 2) ? 'Cứu hộ' : 'Dịch vụ'}: ${name}`}
        price={inDong(dongia)}
        times={tab === 'waitConfirmOrder' ? undefined : 'x1'}
      >
        {shared}
      </OrderLineRow>
    );
  }
  const reduced = wholeNumber(discount) > 0;
  return (
    <OrderLineRow
      picture={uploaded(imageCourse)}
      name={title}
      facts={[
        product_code && `Phân loại hàng: ${product_code}`,
        addOn && `Dịch vụ: ${addOn} (+${formatPrice(line.price_services_other)})`,
      ]}
      price={reduced ? inDong(discounted(dongia, discount)) : formatPrice(dongia)}
      before={reduced ? formatPrice(dongia) : undefined}
      times={`x${soluong}`}
    >
      {shared}
    </OrderLineRow>
  );
}
