/*
 * Turns the market's orders into the figures that shops, repair workers and couriers see. Most
 * handlers are built by factories that take the name of the id field, so that one body serves both
 * shops and repair workers. A request's period comes from `periodOf` or `lately`, and a measure
 * function then runs over each span of it; `compared` sets two spans side by side. The handlers
 * only read the market, so they may be called in any order. An unknown period, tab or provider is
 * refused where the handler looks it up.
 */
import type { Count } from '../../src/marketplace/notices/count';
import { Stage } from '../../src/marketplace/orders/records';
import type { StatementTotals } from '../../src/marketplace/provider/AccountStatement';
import type { Measure, ReportSeries, SalesReport } from '../../src/marketplace/provider/reports';
import type { SalesChart, SalesFigure } from '../../src/marketplace/provider/useProviderHome';
import type { OrderReport } from '../../src/seller/home/SellerOrderReport1Page';
import type { DeliveryReport } from '../../src/shipper/reports/pages';
import type { ServiceHistoryRow } from '../../src/shipper/reports/ShipperHistoryServicePage';
import { shownDate } from '../clock';
import type { Market } from '../market';
import { done, type Handler, pageOf, type Room, refused } from '../protocol';
import { courierFees } from '../rules/fees';
import {
  addOnsOf,
  changeInWords,
  changeOf,
  courierMeasures,
  deliveriesOf,
  lately,
  type Measures,
  periodOf,
  providerMeasures,
  type Span,
  statementOf,
} from '../rules/figures';
import { countsOf, ordersOf, servicesDone } from '../rules/providerOrders';
import { sinceOf } from '../tables/orders';
import type { Provider } from '../tables/people';

/**
 * The ids are compared as text because fields arrive as strings. An id that wasn't sent is
 * undefined and equals no string, so nothing is found.
 */
const providerOf = ({ providers }: Market, id: string | undefined) => providers.find((one) => String(one.id) === id);

/**
 * Products and services share the owner field, so one filter covers both. Goods are taken whether
 * or not they are on offer now.
 */
const goodsOf = ({ products, services }: Market, id: string | undefined) =>
  [...products, ...services].filter(({ nhacungcap_id }) => String(nhacungcap_id) === id);

/** Every indicator of a time, with its change against an earlier one. */
function compared<Name extends string>(
  market: Market,
  measures: Measures<Name>,
  id: string | undefined,
  when: Span,
  before: Span,
): Record<Name, Measure> {
  // The same measure runs over both spans, so `now` and `then` have the same names and can be
  // matched by key below.
  const [now, then] = [measures(market, id, when), measures(market, id, before)];
  // The count is that of the later span alone; the earlier one serves only for the percentage,
  // which is sent as text.
  const all = Object.entries<number>(now).map(([name, count]) => [
    name,
    { count, percent: String(changeOf(count, then[name as Name])) },
  ]);
  // `Object.entries` loses the key type and `fromEntries` gives it back untyped. The declared
  // return type holds because each name of `now` is carried over unchanged.
  return Object.fromEntries(all);
}

/** What a home shows of the last weeks. `services` counts what `order` does: repairs done. */
const chart =
  (idField: string): Handler =>
  (fields, market) => {
    const id = fields[idField];
    // This guard comes first, so no figures are computed for an id that `ordersOf` doesn't know. A
    // provider with an empty list of orders passes, as an empty array is truthy.
    if (!ordersOf(market, id)) return refused();
    const { weeks, month, before } = lately(market);
    const { order, sales, AccessTimes } = compared(market, providerMeasures, id, month, before);
    // `compared` delivers the percentage as text, so it is made a number again before it is put
    // into words.
    const figure = ({ count, percent }: Measure): SalesFigure => ({ count, percent: changeInWords(Number(percent)) });
    // One set of measures for each week, in the order of `weeks`. The labels, sales and services
    // below are parallel arrays, and the chart is right only while all three keep that order.
    const points = weeks.map(({ when }) => providerMeasures(market, id, when));
    const data: SalesChart = {
      order: figure(order),
      totalsales: figure(sales),
      accesstime: figure(AccessTimes),
      ngayketthuc: weeks.map(({ label }) => label),
      sales: points.map(({ sales }) => sales),
      services: points.map(({ order }) => String(order)),
    };
    return done(data);
  };

const counts =
  (idField: string, goods: string): Handler =>
  (fields, market) => {
    const id = fields[idField];
    // The count of goods is added under the name that the caller chose, `count_product` or
    // `count_service`, next to the counts of orders.
    return ordersOf(market, id) ? done({ ...countsOf(market, id), [goods]: goodsOf(market, id).length }) : refused();
  };

const salesReport =
  (idField: string): Handler =>
  (fields, market) => {
    const id = fields[idField];
    // An unknown `type` yields no period, and the next line refuses it together with an unknown
    // provider.
    const period = periodOf(market, fields.type);
    if (!period || !ordersOf(market, id)) return refused();
    const { day, points, when, before } = period;
    const measures = compared(market, providerMeasures, id, when, before);
    // The measures are spread in whole, and the count of orders is repeated as `soluong`, so that
    // one reply satisfies both report types. `salesday` has one value for each label in
    // `ngayketthuc`.
    const data: SalesReport & OrderReport = {
      ...measures,
      day,
      soluong: measures.order.count,
      ngayketthuc: points.map(({ label }) => label),
      salesday: points.map(({ when }) => providerMeasures(market, id, when).sales),
    };
    return done(data);
  };

/** One indicator's course through a period. */
const series =
  (measures: Measures<string>, idField: string): Handler =>
  (fields, market) => {
    const period = periodOf(market, fields.type);
    if (!period) return refused();
    // `status` is a position counted from 1 among the measures: "1" reads index 0, "3" reads index
    // 2. The order in which a measure function lists its keys is therefore part of the protocol,
    // and reordering them would swap the charts. A missing status gives NaN and so undefined.
    const value = (when: Span) => Object.values(measures(market, fields[idField], when))[Number(fields.status) - 1];
    const data: ReportSeries = {
      label: period.points.map(({ label }) => label),
      value: period.points.map(({ when }) => value(when) ?? 0),
    };
    // The whole period is measured once more just to learn whether `status` names an indicator.
    // The test is for undefined and not for falsiness, as an indicator of 0 is a proper answer.
    return value(period.when) === undefined ? refused() : done(data);
  };

const statement =
  (idField: string): Handler =>
  (fields, market) => {
    if (!ordersOf(market, fields[idField])) return refused();
    const { waiting, under, paid } = statementOf(market, fields[idField]);
    // Each tab gets its own totals: the waiting tab shows two sums, the success tab one. A
    // `nametab` that isn't listed finds nothing and is refused.
    const totals: Partial<Record<string, Partial<StatementTotals>>> = {
      waiting: { total_waiting_payment: waiting, total_being_payment: under },
      success: { total_payment: paid },
    };
    const data = totals[fields.nametab ?? ''];
    return data ? done(data) : refused();
  };

const summary =
  (field: string, of: (provider: Provider) => Record<string, Count>): Handler =>
  (fields, market) => {
    const provider = providerOf(market, fields[field]);
    // `status` and `sdt` come after the spread, so they would win over equal names from `of`. The
    // reply is an array even though it holds one provider.
    return provider ? done([{ ...of(provider), status: String(provider.status), sdt: provider.phone }]) : refused();
  };

/** What shops, repair workers and couriers are told about their work: counts, figures, statements. */
export const earnings: Room = {
  scripts: {
    'SalesChart.php': chart('sellerID'),
    'SalesChartRepairworker.php': chart('repairworkerID'),
    'CountOrder.php': counts('sellerID', 'count_product'),
    'CountOrderRepairworker.php': counts('repairworkerID', 'count_service'),
    'ReportSales.php': salesReport('sellerID'),
    'ReportSalesRepairworker.php': salesReport('repairworkerID'),
    'SalesReportChart.php': series(providerMeasures, 'sellerID'),
    'SalesReportChartRepairworker.php': series(providerMeasures, 'repairworkerID'),
    'ListAccountStatementSeller.php': statement('sellerID'),
    'ListAccountStatementRepairworker.php': statement('repairworkerID'),
    'ServiceRepaired.php': ({ repairworkerID }, market) => done(servicesDone(market, repairworkerID)),

    'ShipperReportChart.php': series(courierMeasures, 'ShipperID'),
    'ReportShipperSales.php': ({ type, ShipperID }, market) => {
      const period = periodOf(market, type);
      if (!period) return refused();
      const { day, when, before } = period;
      // Only these three of the courier's measures are reported; each is split below into a count
      // and a percentage of its own.
      const { soluongdichvu, soluongdonhangdagiao, doanhthu } = compared(
        market,
        courierMeasures,
        ShipperID,
        when,
        before,
      );
      const data: DeliveryReport = {
        soluongdichvu: soluongdichvu.count,
        percent_soluongdichvu: soluongdichvu.percent,
        day,
        soluongdonhangdagiao: soluongdonhangdagiao.count,
        percent_soluongdonhang: soluongdonhangdagiao.percent,
        doanhthu: doanhthu.count,
        percent_doanhthu: doanhthu.percent,
      };
      return done(data);
    },
    'history-order-services-shipper.php': (fields, market) => {
      // `filter` makes a new array, so the sort leaves the list from `deliveriesOf` as it was.
      // Only finished orders with add-ons count, and comparing `other` with `one` puts the latest
      // first.
      const all = deliveriesOf(market, fields.shipper_id)
        .filter((order) => order.stage === Stage.done && addOnsOf(order))
        .sort((one, other) => sinceOf(other).localeCompare(sinceOf(one)));
      // Paging comes after filtering and sorting; otherwise a page could hold too few rows or the
      // wrong ones.
      const rows = pageOf(all, fields).map(
        (order): ServiceHistoryRow => ({
          banhang_id: String(order.id),
          ten: order.code,
          sodichvu: addOnsOf(order),
          ngaygiaohang: shownDate(sinceOf(order)),
          doanhthu: String(courierFees(order).doanhthu),
        }),
      );
      // Both totals cover all matching orders, not just the page. With three orders that earn 10,
      // 20 and 30 and a page of two, `total` is 3 and `thunhap` is 60.
      return done(rows, {
        total: all.length,
        thunhap: all.reduce((sum, order) => sum + courierFees(order).doanhthu, 0),
      });
    },
  },
  get: {
    gInfoSellerbyid: summary('sellerID', ({ name, files }) => ({ shop_name: name, photo_url: files })),
    gInfoRepairworkerbyid: summary('repairworkerID', ({ name, files }) => ({ hoten: name, image: files })),
  },
};
