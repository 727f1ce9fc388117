import { logFailure, RequestFailed } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { announce } from '~/core/screen/useDialogs';
import { NETWORK } from '~/core/texts';
import { tellLateChange } from '~/marketplace/orders/lateChanges';
import type { OrderTab } from '~/marketplace/orders/records';
import { loadWorkerOrder, loadWorkerOrders } from '~/marketplace/provider/workerOrders';
import { type AdditionalOrder, orderMore } from './api';

// What is added to a job is billed, so it is ordered once. That belongs to the app, not to the screen on which it was
// asked for: the worker hears how it ended, wherever he or she is by then.

interface Wanted {
  account: string;
  /** The order to which it is added. */
  job: string;
  /** The ids of the services. */
  services: (number | string)[];
}

/** Nobody can tell whether it was ordered. */
class Unknown extends Error {}

const HEADER = 'Thông Báo';
export const UNKNOWN = 'Chưa rõ dịch vụ đã được thêm hay chưa. Vui lòng xem lại danh sách dịch vụ trước khi thử lại!';
const BUSY =
  'Yêu cầu trước đó đang được xử lý nên lựa chọn mới chưa được gửi. Vui lòng đợi kết quả rồi chọn các dịch vụ còn thiếu!';

const asText = (ids: (number | string)[]) => ids.map(String).sort().join();

const underWay = new Map<string, { services: string; order: Promise<AdditionalOrder> }>();

/** Orders more services for a job, one order at a time. Tells how that ended. */
export function addServices(wanted: Wanted): Promise<AdditionalOrder> {
  const { job } = wanted;
  const services = asText(wanted.services);
  const before = underWay.get(job);
  if (before && before.services !== services) announce(BUSY, HEADER);
  if (before) return before.order;
  const order = add(wanted).finally(() => underWay.delete(job));
  underWay.set(job, { services, order });
  return order;
}

async function add(wanted: Wanted): Promise<AdditionalOrder> {
  const { account, job, services } = wanted;
  // It goes out without this, too: it is for telling a lost answer from a failure, no more.
  const newest = await loadNewest(account).then(
    (orders) => Math.max(...orders.map(({ idbh }) => Number(idbh)), 0),
    () => undefined,
  );
  try {
    const order = await orderMore(account, job, services).catch((error) => find(wanted, newest, error));
    void SaveSuccessToast('Thêm đơn hàng bổ sung thành công');
    tellLateChange();
    return order;
  } catch (error) {
    logFailure('Services not added', error);
    announce(error instanceof Unknown ? UNKNOWN : NETWORK, HEADER);
    throw error;
  }
}

/** How long the backend may be at work on what nobody has answered: the pauses between one look and the next, in ms. */
const PAUSES = [1000, 3000, 6000, 10_000, 20_000, 20_000];

/** What has been ordered all the same, later than the worker's `newest` order before. Fails with `error` if nothing was. */
async function find(wanted: Wanted, newest: number | undefined, error: unknown): Promise<AdditionalOrder> {
  if (error instanceof Refused) throw error;
  if (newest === undefined) throw new Unknown();
  const isOver = error instanceof RequestFailed && Number(error.status) <= 500;
  try {
    return await tryAgain(
      async () => {
        const found = await lookFor(wanted, newest);
        if (!found) throw error;
        return found;
      },
      isOver ? [] : PAUSES,
    );
  } catch (last) {
    throw last === error ? error : new Unknown();
  }
}

/** Where an order of a worker's may be that has just been made. */
const TABS: OrderTab[] = ['repairWorkerConfirm', 'deliveryingOrder', 'shippedOrder'];

const loadNewest = async (account: string) => {
  const lists = await Promise.all(TABS.map((tab) => loadWorkerOrders(tab, { limit: 10, offset: 0 }, account)));
  return lists.flatMap(({ orders }) => orders);
};

async function lookFor({ account, job, services }: Wanted, newest: number): Promise<AdditionalOrder | undefined> {
  const added = (await loadNewest(account)).find(
    ({ idbh, service = [] }) => Number(idbh) > newest && asText(service.map(({ id }) => id)) === asText(services),
  );
  if (!added) return undefined;
  const [before, order] = await Promise.all([job, String(added.idbh)].map((id) => loadWorkerOrder(id, account)));
  // Somebody else may have booked the same meanwhile.
  if (!order || order.sdt_khachhang !== before?.sdt_khachhang) return undefined;
  return {
    ...order,
    total: order.tongtiensanpham ?? '',
    service: order.service?.map(({ name = '', price_services_other = '' }) => ({ name, price: price_services_other })),
  };
}
