import {
  cardOutline,
  chevronForward,
  constructOutline,
  documentTextOutline,
  locationOutline,
  receiptOutline,
  storefrontOutline,
} from 'ionicons/icons';
import type { ReactNode } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { equals, isSet } from '~/core/backend/reply';
import { discounted, inDong } from '~/core/format/numbers';
import { useNewVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { OrderCardRow, OrderLineRow, OrderSection } from '~/marketplace/orders/OrderCard';
import { OrderQrButton } from '~/marketplace/orders/OrderQr';
import type { OrderLine } from '~/marketplace/orders/records';
import type { BuyerOrderDetail } from './api';
import { addOnOf } from './money';
import type { Missing } from './useBuyerOrder';
import './orders.css';

// The parts of an order's detail, as every screen of the buyer's shows them.

type Shown<Key extends keyof BuyerOrderDetail> = { order: Pick<BuyerOrderDetail, Key> };

/** Stands in place of an order that couldn't be had. Where there was no answer, the screen's other requests got none, too. */
export function MissingOrder({ missing }: { missing: Missing }) {
  const tryAgain = useNewVisit();
  return missing && (missing === 'refused' ? <EmptyDataNotice /> : <RetryNotice onRetry={tryAgain} />);
}

/** Its code, in words and to be scanned. */
export const CodeSection = ({ order: { ten, qrcode }, sheet }: Shown<'ten' | 'qrcode'> & { sheet?: string }) => (
  <OrderSection
    icon={receiptOutline}
    title="Mã đơn hàng"
    end={<OrderQrButton qrcode={qrcode} code={ten} title={sheet} />}
  >
    <p className="strong">#{ten}</p>
  </OrderSection>
);

interface AddressProps {
  /** Without a name it only tells where. */
  order: Pick<BuyerOrderDetail, 'diachi'> & Partial<Pick<BuyerOrderDetail, 'fullname' | 'phone'>>;
  children?: ReactNode;
}

export const AddressSection = ({ order: { fullname, phone, diachi }, children }: AddressProps) => (
  <OrderSection icon={locationOutline} title="Địa chỉ nhận hàng">
    {fullname && (
      <p>
        <strong>{fullname}</strong> | {phone}
      </p>
    )}
    <p className="muted">{diachi}</p>
    {children}
  </OrderSection>
);

export const PaymentSection = ({ order }: Shown<'tenloaithanhtoan'>) => (
  <OrderSection icon={cardOutline} title="Phương thức thanh toán">
    <p>{order.tenloaithanhtoan}</p>
  </OrderSection>
);

interface ProviderProps {
  order: BuyerOrderDetail;
  /** What was ordered, as `ItemKind`. */
  kind: unknown;
  /** The screen to which the provider's page returns, as a route name. */
  from: string;
  /** Where the order's script has the price of a service. */
  price?: 'dongia' | 'price_services_other';
}

/** Who was ordered from, and what. */
export function ProviderSection({ order, kind, from, price = 'dongia' }: ProviderProps) {
  const product = equals(kind, 1);
  const lines = order.service?.map((line, index) =>
    product ? <ProductLine key={index} line={line} /> : <ServiceLine key={index} line={line} price={line[price]} />,
  );
  // Who came to the rescue has no shop to look at.
  if (equals(kind, 2)) return <OrderSection>{lines}</OrderSection>;
  const [id, name] = product ? [order.shopid, order.shop_name] : [order.id_tsc, order.thosuachua];
  const visit = () =>
    open(link('/listcategoryshop1', { shopID: id, is_product: product ? 1 : 0 }), { linknavigate: from });
  return (
    <OrderSection
      icon={product ? storefrontOutline : constructOutline}
      title={name}
      end={
        <button type="button" className="plain accent order-more" onClick={visit}>
          Xem cửa hàng <Icon icon={chevronForward} />
        </button>
      }
    >
      {lines}
    </OrderSection>
  );
}

const ServiceLine = ({ line: { image, name }, price }: { line: OrderLine; price: number | string | undefined }) => (
  <OrderLineRow picture={uploaded(image)} name={`Dịch vụ: ${name}`} price={inDong(price)} />
);

function ProductLine({ line }: { line: OrderLine }) {
  const { title, imageCourse, soluong, product_code, service_capacitor_id } = line;
  const addOn = addOnOf(line);
  return (
    <OrderLineRow
      picture={uploaded(imageCourse)}
      count={`${soluong}x`}
      name={title}
      facts={[
        product_code && isSet(service_capacitor_id) && `Dung tích: ${product_code}`,
        addOn && `Dịch vụ: ${addOn} (+${inDong(line.price_services_other)})`,
      ]}
      price={inDong(discounted(line.dongia, line.discount))}
    />
  );
}

/** What the buyer has written. An absent note may have been stored as a word. */
export const NoteSection = ({ order: { mota } }: Shown<'mota'>) => (
  <OrderSection icon={documentTextOutline} title="Ghi chú">
    {mota && mota !== 'undefined' && <p className="order-note">{mota}</p>}
  </OrderSection>
);

/** When it is to come; where that can be changed, a tap leads to another time. */
export const TimeSection = ({ time, onChange }: { time: ReactNode; onChange?: () => void }) => (
  <section className="card order-card">
    <OrderCardRow onOpen={onChange}>Thời gian giao: {time}</OrderCardRow>
  </section>
);
