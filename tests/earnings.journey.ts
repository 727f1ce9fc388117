import type { Route } from '@playwright/test';
import { courierFees, providerFees } from '../sandbox/rules/fees';
import { orderById, setStage } from '../sandbox/rules/orders';
import type { Sandbox } from '../sandbox/server';
import { formatPrice } from '../src/core/format/numbers';
import { type App, expect, signedIn, test } from './app';

const SHOP = 101;
const COURIER = 301;

const orderOf = ({ market }: Sandbox, id: number) => {
  const order = orderById(market, String(id));
  if (!order) throw new Error(`No order ${id}`);
  return order;
};

const tile = (app: App, name: string | RegExp) => app.screen.getByRole('link', { name });
const chart = (app: App) => app.screen.getByRole('img', { name: /:/ });
async function lookElsewhere(app: App) {
  await app.button('Công cụ').click();
  await expect(app.screen.getByText('Marketing')).toBeVisible();
  await app.button('Trang chủ').click();
}

test('a delivery moves its shop’s home, list, report and statement, and its courier’s income', async ({
  app,
  sandbox,
}) => {
  const order = orderOf(sandbox, 71);
  for (const line of order.lines) line.dongia = Number(line.dongia) * 100;
  const { doanhthu } = providerFees(order);
  await app.open('/sellerreportlist', { ...signedIn('seller', order.provider), ...signedIn('shipper', COURIER) });
  const sales = app.button(/^Doanh số \(đ\)/).getByRole('strong');
  // It comes with its date.
  await expect(app.screen.getByText(/^\d+[-/]\d+[-/]\d+$/)).toBeVisible();
  const today = Number((await sales.innerText()).replaceAll('.', ''));

  await app.goTo('/homeseller');
  await expect(tile(app, /^\d+ Chờ lấy hàng$/)).toBeVisible();
  const countOf = async (label: string) => Number.parseInt(await tile(app, label).innerText(), 10);
  const [waiting, delivered] = [await countOf('Chờ lấy hàng'), await countOf('Đã giao')];

  setStage(sandbox.market, order, 3, { assigned: COURIER });
  await lookElsewhere(app);
  await expect(tile(app, `${waiting - 1} Chờ lấy hàng`)).toBeVisible();
  await tile(app, `${delivered + 1} Đã giao`).click();
  await app.expectAt('/sellerorderlist?type=shippedOrder');
  await expect(app.screen.getByRole('tab', { name: 'Đã giao' })).toContainText(String(delivered + 1));
  await app.button('Quay lại').click();

  await tile(app, 'Xem thêm').click();
  await expect(sales).toHaveText(formatPrice(today + doanhthu));
  // A long figure stays on its line.
  expect((await sales.boundingBox())?.height).toBeLessThan(30);
  await app.goTo('/accountstatement');
  await expect(app.screen.getByText(`${formatPrice(doanhthu)} VNĐ`)).toBeVisible();
  // Who chooses with keys, or by dragging, doesn't tap.
  await app.screen.getByRole('tab', { name: 'Chờ thanh toán' }).press('ArrowRight');
  await app.page.keyboard.press('Enter');
  await expect(app.screen.getByRole('term')).toHaveText(['Đã thanh toán']);

  await app.goTo('/shipperhistoryservice');
  await app.screen.getByRole('link', { name: `#${order.code}` }).click();
  await app.expectAt(`/shipperoderdetailinforeport?banhang_id=${order.id}`);
  await expect(app.screen.getByText(formatPrice(courierFees(order).doanhthu))).toBeVisible();
});

test('a home shows what comes, whatever else doesn’t', async ({ app, sandbox }) => {
  await app.open('/homerepairworker');
  await app.expectAt('/repairworker');
  expect(sandbox.calls).toEqual([]);

  sandbox.trouble.set('SalesChart.php', { fail: 500 });
  await app.page.evaluate((id) => localStorage.setItem('sellerID', id), String(SHOP));
  await app.goTo('/homeseller');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect(tile(app, /^[1-9]\d* Chờ xác nhận/)).toBeVisible();
  await expect(app.screen.getByText('Phụ tùng Minh Long')).toBeVisible();

  // A count that is refused says nothing about the shop's goods.
  sandbox.trouble.set('CountOrder.php', { reply: { status: 0 } });
  await lookElsewhere(app);
  await expect(tile(app, '0 Chờ xác nhận')).toBeVisible();
  await expect(chart(app)).toBeVisible();
  await expect(app.screen.getByText('Vui lòng đăng sản phẩm mới!')).toHaveCount(0);

  // What isn't the backend's answer says nothing at all, and figures may come without a chart.
  const figure = (count: number) => ({ count, percent: '' });
  const data = { order: figure(17), totalsales: figure(0), accesstime: figure(0), ngayketthuc: null, sales: null };
  await lookElsewhere(app);
  await expect(tile(app, /^[1-9]\d* Chờ xác nhận/)).toBeVisible();
  sandbox.trouble.set('CountOrder.php', { reply: {} });
  sandbox.trouble.set('SalesChart.php', { reply: { status: 1, data } });
  await lookElsewhere(app);
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect(app.screen.getByText('17', { exact: true })).toBeVisible();
  await expect(tile(app, /^[1-9]\d* Chờ xác nhận/)).toBeVisible();
});

test('whoever can’t sell yet is told what comes first, at the latest by another try', async ({ app, sandbox }) => {
  await app.open('/selectrolestart5vi');
  for (const [key, id, home, advice, opens] of [
    ['sellerID', '106', '/homeseller', 'Vui lòng đăng sản phẩm mới!', undefined],
    ['sellerID', '107', '/homeseller', 'Vui lòng hoàn thành hồ sơ để bán hàng', '/registerseller'],
    ['repairworkerID', '205', '/homerepairworker', 'Vui lòng đăng dịch vụ mới!', undefined],
    [
      ...['repairworkerID', '206', '/homerepairworker', 'Vui lòng hoàn thành hồ sơ để cung cấp dịch vụ'],
      '/repairworkerprofilecompany',
    ],
  ] as [key: string, id: string, home: string, advice: string, opens?: string][]) {
    await app.page.evaluate(([key, id]) => localStorage.setItem(key, id), [key, id] as const);
    sandbox.trouble.set(key === 'sellerID' ? 'gInfoSellerbyid' : 'gInfoRepairworkerbyid', { fail: 0 });
    await app.open(home);
    await app.button('Thử lại').click();
    await expect(app.screen.getByRole('navigation')).toContainText(/\d/);
    await app.screen.getByText(advice).click();
    await app.expectAt(opens ?? new RegExp(home));
  }
});

test('a report shows the chosen period and indicator alone, and still does after a look elsewhere', async ({
  app,
  sandbox,
}) => {
  const slow = new Promise<Route>((resolve) => void app.page.route(/SalesReportChart/, resolve, { times: 1 }));
  await app.open('/sellerreportlist?pageName=homeseller', signedIn('seller', SHOP));
  await expect(app.button(/^Đơn hàng/)).toContainText('%');
  // The first reply gives something to read.
  await expect(app.page.getByRole('status', { name: 'Đang tải' })).toHaveCount(0);
  await (await slow).continue();
  const asked = () => sandbox.calls.filter(({ name }) => name === 'SalesReportChart.php').at(-1)?.fields;

  // The slow answer for seven days comes after the one for thirty.
  sandbox.trouble.set('ReportSales.php', { wait: 700, reply: { status: 1, data: {} } });
  sandbox.trouble.set('SalesReportChart.php', { wait: 700, reply: { status: 0 } });
  const late = app.page.waitForResponse(
    (response) => response.request().postData()?.includes('reportWeekend') ?? false,
  );
  await app.screen.getByText('7 ngày').click();
  await app.screen.getByText('30 ngày').click();
  await app.button(/^Tỉ lệ chuyển đổi/).click();
  await expect(chart(app)).toHaveAttribute('aria-label', /^Tỉ lệ chuyển đổi, /);
  expect(asked()).toMatchObject({ type: 'reportMonth', status: '3' });
  await (await late).finished();
  await expect(app.dialog).toHaveCount(0);
  await expect(app.button(/^Đơn hàng/)).not.toContainText('%');
  const figures = sandbox.calls.filter(({ name }) => name === 'ReportSales.php');
  expect(figures.map(({ fields }) => fields.type)).toEqual(['reportCurrentTime', 'reportWeekend', 'reportMonth']);

  sandbox.trouble.set('SalesReportChart.php', { reply: { status: 0 } });
  await app.button(/^Lượt xem trang/).click();
  await app.answer('Chức năng đang phát triển!');
  await app.button('Quay lại').click();
  await app.expectAt('/homeseller');
  await tile(app, 'Xem thêm').click();
  await expect(chart(app)).toHaveAttribute('aria-label', /^Lượt xem trang,/);
  expect(asked()).toMatchObject({ type: 'reportMonth', status: '6' });
});

test('what isn’t known has no digits, and is asked for again; a refusal is 0', async ({ app, sandbox }) => {
  await app.open('/selectrolestart5vi', { ...signedIn('seller', SHOP), ...signedIn('shipper', COURIER) });
  for (const [address, scripts, place] of [
    ['/sellerreportlist', ['ReportSales.php', 'SalesReportChart.php'], '.indicators'],
    ['/homeseller', ['SalesChart.php', 'CountOrder.php'], '.home-figures'],
    ['/accountstatement', ['ListAccountStatementSeller.php'], 'dl'],
    ['/shipperhistoryservice', ['history-order-services-shipper.php'], '.history-sums'],
  ] as const) {
    for (const script of scripts) sandbox.trouble.set(script, { fail: 500 });
    await app.goTo(address);
    await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
    const figures = app.screen.locator(place);
    await expect(app.button('Thử lại')).toBeVisible();
    expect((await figures.allInnerTexts()).join()).not.toMatch(/\d/);
    await app.button('Thử lại').click();
    await expect(figures).toContainText(/\d/);
    await expect(app.button('Thử lại')).toHaveCount(0);
  }
  sandbox.trouble.set('ListAccountStatementSeller.php', { reply: { status: 0 } });
  await app.goTo('/accountstatement');
  await expect(app.screen.getByText('0 VNĐ')).toHaveCount(2);
});
