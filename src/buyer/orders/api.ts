import { requestUrl } from '~/core/backend/client';
import { accepted } from '~/core/backend/reply';
import type { ItemKind, OrderCounts, OrderLine, OrderStage, OrderTab } from '~/marketplace/orders/records';

type Id = number | string;

/** An order as the buyer's lists have it. Numbers may arrive as text. */
export interface BuyerOrderSummary {
  /** Of its quote. Some calls name the order by it. */
  id: Id;
  /** Of the order itself. */
  idbh: Id;
  /** Its code. */
  ten: string;
  is_product: ItemKind | string;
  id_ctn?: Id;
  shop_name?: string;
  thosuachua_id?: Id;
  thosuachua?: string;
  /** As shown. */
  date: string;
  /** When it is to come: of products, and of services. */
  ngdk?: string;
  delivery_time?: string;
  /** Its stage in words. */
  giaidoan: string;
  sotien: Id;
  /** The courier, or the worker who does the job. */
  ship_name?: string;
  ship_sdt?: string;
  tsc_name?: string;
  tsc_sdt?: string;
  status: OrderStage | string;
  /** 1 once the buyer has confirmed that it is there. */
  danhan: Id;
  /** 1 once the money has been asked back. */
  yeucau_trahang: Id;
  ngaygiaohang?: string;
  ngayketthuc?: string;
  /** Whether it may be rated. */
  checkShowPreview?: boolean | Id;
  service?: OrderLine[];
}

export interface BuyerOrders {
  orders: BuyerOrderSummary[];
  counts: OrderCounts;
}

/** One of the buyer's lists, and how many orders all of them have. */
export async function loadOrders(nametab: OrderTab, nguoilienhe: string | null): Promise<BuyerOrders> {
  const [script, params] =
    nametab === 'cancelOrder'
      ? ['List-Order-Cancel.php', { nguoilienhe }]
      : ['List-Order-Pending.php', { nguoilienhe, nametab }];
  const { data, status, message, ...counts } = accepted(
    await requestUrl<BuyerOrderSummary[], OrderCounts>(script, 'post', params),
  );
  return { orders: Array.isArray(data) ? data : [], counts: counts as OrderCounts };
}
