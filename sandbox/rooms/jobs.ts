/*
 * Lets a repair worker take up, finish, hand over and extend jobs, and tells which job comes next.
 * Jobs are orders: `byId` or a scanned code finds one, `isAssigned` checks whose it is, and
 * `moveOrder` changes its stage. Extra services become an order of their own that points back to
 * the job through `addedTo`, and the list of next jobs leaves such orders out. The worker's
 * reported position is kept on the market as well.
 */
import { Stage } from '../../src/marketplace/orders/records';
import type { AdditionalOrder, WorkerServiceOption } from '../../src/worker/person/api';
import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { providerFees } from '../rules/fees';
import { asSold, isOffered } from '../rules/goods';
import { ring, tellOfOrder } from '../rules/notices';
import { addOrder, moveOrder } from '../rules/orders';
import { personOf } from '../rules/people';
import { ordersOf, ownOrder } from '../rules/providerOrders';
import { type Order, serviceLine } from '../tables/orders';
import type { Service } from '../tables/services';

/** What someone offers: a company's staff its company's services. */
function servicesOf(market: Market, id: string | undefined): Service[] {
  // A staff member's id leads to the company that owns the services. Any other id is taken as the
  // provider's own; one that is no number becomes NaN and matches no service.
  const provider = market.staff.find((one) => String(one.id) === id)?.company ?? Number(id);
  return market.services
    .filter((service) => isOffered(service) && service.nhacungcap_id === provider)
    .map((service) => asSold(market, service));
}

const option = ({ id, name, image, price }: Service): WorkerServiceOption => ({
  id,
  name,
  image,
  price: String(price),
});

/**
 * `assigned` is turned into text to match the field. If `repairworkerID` wasn't sent, the
 * comparison is with undefined and fails.
 */
const isAssigned = (order: Order | undefined, { repairworkerID }: Fields) => String(order?.assigned) === repairworkerID;

/** Moves the job of whoever it is assigned to. */
const move =
  (from: Order['stage'], to: Order['stage'], find: (fields: Fields, market: Market) => Order | undefined): Handler =>
  (fields, market) => {
    const job = find(fields, market);
    if (!isAssigned(job, fields)) return refused('Đơn hàng không phải của bạn', 2);
    // `moveOrder` returns the text of a problem, or something falsy once the job has moved. `from`
    // limits the step to jobs in that one stage.
    const problem = moveOrder(market, job, { from: [from], to });
    return problem ? refused(problem, 2) : done();
  };

const byId = ({ order_id, repairworkerID }: Fields, market: Market) => ownOrder(market, repairworkerID, order_id);

/** What the worker who does a job can do with it. */
export const jobs: Room = {
  scripts: {
    'ScanQRcodeRepairworker.php': move(1, 2, ({ maDH }, market) =>
      market.orders.find(({ code, kind }) => code === maDH && kind !== 1),
    ),
    'ConfirmOrderRepairworker.php': move(1, 2, byId),
    'CompleteOrderRepairworker.php': move(2, 3, byId),

    'ChangeRepairworkerOrder.php': (fields, market) => {
      const { selectWorker } = fields;
      const job = byId(fields, market);
      // A job can be handed over only while it is accepted and only by the worker who has it now.
      if (job?.stage !== Stage.accepted || !isAssigned(job, fields))
        return refused('Không thể đổi thợ cho đơn hàng này');
      // `ordersOf` serves as a test of existence: a worker with no orders yet still has an empty,
      // truthy list.
      if (!selectWorker || !ordersOf(market, selectWorker)) return refused('Thợ sửa chữa không tồn tại');
      // The new worker is set before the two notices, because both read `job.assigned` to name and
      // ring that person.
      job.assigned = Number(selectWorker);
      tellOfOrder(market, job, `đã được phân công cho thợ ${personOf(market, job.assigned)?.name}`);
      ring(market, job, job.assigned);
      return done();
    },

    'ListServiceRepairworker.php': ({ repairworkerID }, market) => done(servicesOf(market, repairworkerID).map(option)),

    'DetailOrderAdditional.php': (fields, market) => {
      const job = byId(fields, market);
      const ids = listOf<number | string>(fields.service).map(String);
      const added = servicesOf(market, fields.repairworkerID).filter(({ id }) => ids.includes(String(id)));
      // Equal lengths mean that each id found its own service. An unknown id makes `added`
      // shorter, and so does a repeated one: [5, 5] finds one service for two ids and is refused.
      if (!job || !added.length || added.length !== ids.length) return refused('Dịch vụ không hợp lệ');
      // The new order takes over the visit's people, place, time, stage and worker, so that it
      // stands level with the job it extends.
      const { kind, buyer, provider, day, time, receiver, vehicle, paymentMethod, stage, assigned, id } = job;
      const lines = added.map(serviceLine);
      // Only the added services count: two at 100000 and 50000 make 150000, whatever the first job
      // costs.
      const total = added.reduce((sum, { price }) => sum + price, 0);
      const order = addOrder(market, {
        kind,
        buyer,
        provider,
        day,
        time,
        receiver,
        vehicle,
        paymentMethod,
        stage,
        assigned,
        lines,
        total,
        addedTo: id,
      });
      const shop = market.providers.find((one) => one.id === provider);
      const reply: AdditionalOrder = {
        shop_name: shop?.name ?? '',
        diachishop: shop?.address ?? '',
        tennguoinhan: receiver.fullname,
        diachi: receiver.address,
        sdt_nguoinhan: receiver.phone,
        total,
        ...providerFees(order),
        service: added.map(({ name, price }) => ({ name, price })),
      };
      return done(reply);
    },
  },
  get: {
    gOrderRepairworkerShipper: (fields, market) => {
      // A company's jobs are those of its staff: nobody else can begin or end them.
      // What is added to a job is done on the same visit.
      const own = ordersOf(market, fields.repairworkerID)?.filter(
        (order) => isAssigned(order, fields) && !order.addedTo,
      );
      if (!own) return refused();
      // Day and time are joined into one text, so the time decides only between jobs of the same
      // day. `own` is the fresh array from `filter`, so sorting it in place leaves the stored
      // orders alone.
      const due = own.sort((one, other) => `${one.day} ${one.time}`.localeCompare(`${other.day} ${other.time}`));
      // Whoever has begun a job ends it before the next.
      const next = [Stage.underWay, Stage.accepted].flatMap((wanted) => due.filter(({ stage }) => stage === wanted));
      return done(next.map(({ id }) => ({ idbh: String(id) })));
    },
  },
  post: {
    uLoactionRepairworker: ({ lat, lng, repairworkerID }, market) => {
      if (!ordersOf(market, repairworkerID)) return refused();
      // The map holds one position for each worker, so a new report replaces the last.
      market.reports.set(Number(repairworkerID), { lat: Number(lat), lng: Number(lng) });
      return done();
    },
  },
};
