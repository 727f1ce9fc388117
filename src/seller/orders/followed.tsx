/*
 * Builds the detail pages for orders that a shop can no longer act on here. Each page joins a
 * settings object, which says what to load and where to go back, with a shared layout and
 * functions that turn the loaded order into names and amounts. Packed and delivered orders share
 * one waybill; orders on the way and ended ones use layouts common to providers. These functions
 * also run before there is an order, so they read it through optional access.
 */
import { isSet } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { inDong } from '~/core/format/numbers';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { PersonName } from '~/marketplace/orders/PersonRow';
import { variantOf } from '~/marketplace/orders/records';
import { EndedOrder } from '~/marketplace/provider/EndedOrder';
import { OrderOnTheWay } from '~/marketplace/provider/OrderOnTheWay';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { type ProviderOrderSettings, useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { Waybill } from '~/marketplace/provider/Waybill';
import type { CancelInfo, SellerOrderDetail } from './api';
import { sellerMoney } from './money';
import { cancelledOrder, deliveringOrder, refundedOrder, shippedOrder, waitingOrder } from './settings';

// What a shop can only read: its orders once they are packed, and those that came to nothing.

export const SellerWaitGetOrderDetailPage = () => (
  <SellerOrderWaybill settings={waitingOrder} band="Chờ lấy hàng" addOn={(name) => name} />
);

/**
 * Differs from the waiting page in its settings, its band and how a repair is written: one named X
 * reads 'Dịch vụ: X' here and just 'X' there.
 */
export const SellerShippedOrderDetailPage = () => (
  <SellerOrderWaybill settings={shippedOrder} band="Đơn hàng thành công" addOn={(name) => `Dịch vụ: ${name}`} />
);

/**
 * The product rows are flattened because one line can give two rows: the product with its count,
 * and its repair if the id is set. Three lines of which one has a repair therefore give four rows,
 * after the one for the shop. While no order is loaded, only the shop's row is there, without an
 * amount.
 */
export const SellerDeliveringOrderDetailPage = () => (
  <OrderOnTheWay
    settings={deliveringOrder}
    party="shipper"
    titles={{ arrival: 'Thông tin vận chuyển', traveller: 'Người giao', contents: 'Thông tin đơn hàng' }}
    view={(order) => ({
      traveller: { picture: order?.avatar, name: order?.shipper_name, phone: order?.sdt_shipper },
      customer: { name: order?.tenkhachhangcanhan, phone: order?.sdt_khachhang, address: order?.diachi },
      due: order?.ngaygiao_dukien,
      rows: [
        { label: 'Người bán', amount: order?.shop_name },
        ...(order?.service ?? []).flatMap(({ title, soluong, services_other_id, services_other_name }) => [
          { label: title ?? '', amount: `x${soluong}` },
          ...(isSet(services_other_id) ? [{ label: 'Dịch vụ', amount: services_other_name }] : []),
        ]),
      ],
    })}
  />
);

/**
 * Tells who ended the order from whether a contact id came with it. The test is for `undefined`
 * alone, so a `null` id counts as present and names the buyer.
 */
const endedBy = ({ id_nguoilienhe }: CancelInfo) => (id_nguoilienhe === undefined ? 'Người bán' : 'Người mua');

export const SellerCancelOrderDetailPage = () => (
  <EndedOrder
    settings={cancelledOrder}
    amounts={(info) => [{ label: 'Số tiền hoàn lại', amount: inDong(info?.tongtienbaogia), total: true }]}
    endedBy={endedBy}
  />
);

/**
 * The four amounts are shown as they were loaded; the refund in the last row is not added up from
 * the rows above it. The same `endedBy` serves cancelled and refunded orders, so a change to it
 * shows on both pages.
 */
export const SellerRefundOrderDetailPage = () => (
  <EndedOrder
    settings={refundedOrder}
    band="Hoàn tiền thành công"
    amounts={(refund) => [
      { label: 'Tiền hàng', amount: inDong(refund?.tongtiensanpham) },
      { label: 'Phí dịch vụ đi kèm', amount: inDong(refund?.price_service) },
      { label: 'Phí vận chuyển', amount: inDong(refund?.phivanchuyen) },
      { label: 'Số tiền hoàn lại', amount: inDong(refund?.tongtienbaogia), total: true },
    ]}
    endedBy={endedBy}
  />
);

interface WaybillProps {
  settings: ProviderOrderSettings<SellerOrderDetail>;
  band: string;
  /** How the repair that goes with a product is named. */
  addOn: (name: string) => string;
}

/**
 * Draws the whole frame at once and fills it when the order arrives. The band waits for the data,
 * so the page does not announce a stage for an order it has not loaded. Each product line shows
 * its variant and its repair only where there is one, and `addOn` words the repair for the page in
 * question. The money rows come from `sellerMoney`, which accepts a missing order too.
 */
function SellerOrderWaybill({ settings, band, addOn }: WaybillProps) {
  const order = useProviderOrder(settings);
  const { data } = order;
  return (
    <OrderScreen order={order}>
      <Waybill
        band={data && band}
        qrcode={data?.qrcode}
        code={data?.ten ?? ''}
        from={{ name: data?.shop_name, address: data?.diachishop }}
        to={{ name: data?.tenkhachhangcanhan, address: data?.diachi, phone: formatPhoneNumber(data?.sdt_khachhang) }}
        facts={[
          ['Thời gian giao:', data?.ngaygiao_dukien],
          ['Người giao:', <PersonName key="name" of={data?.shipper_name} />],
        ]}
      >
        <OrderSection title="Nội dung hàng">
          <ol className="waybill-lines">
            {data?.service?.map((line, index) => (
              <li key={index}>
                {line.title} <strong>x{line.soluong}</strong>
                {variantOf(line) && <p className="muted">{variantOf(line)}</p>}
                {isSet(line.services_other_id) && <p className="muted">{addOn(line.services_other_name ?? '')}</p>}
              </li>
            ))}
          </ol>
          <p>Khối lượng hàng: {data?.weight} kg</p>
        </OrderSection>
        <OrderSection title="Thông tin thanh toán">
          <p>{data?.tenloaithanhtoan}</p>
          <MoneyRows rows={sellerMoney(data)} />
        </OrderSection>
      </Waybill>
    </OrderScreen>
  );
}
