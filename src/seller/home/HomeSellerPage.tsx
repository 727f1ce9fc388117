import { type HomeSettings, ProviderHome, tilesOf } from '~/marketplace/provider/ProviderHome';
import { tabs } from '../orders/tabs';

const home: HomeSettings = {
  route: '/homeseller',
  of: 'seller',
  earner: 'seller',
  back: '/selectrolestart5vi',
  signIn: '/loginseller',
  notices: '/sellerchat',
  orders: {
    heading: 'Đơn hàng',
    history: 'Xem lịch sử đơn hàng',
    list: '/sellerorderlist',
    counts: 'CountOrder.php',
    tiles: tilesOf(tabs, '/sellerorderlist'),
  },
  chart: { heading: 'Biểu đồ doanh số', title: 'Doanh thu', script: 'SalesChart.php', series: 'sales' },
  shop: {
    func: 'gInfoSellerbyid',
    read: ({ status = '', shop_name = '', photo_url }) => ({ status, name: shop_name, picture: photo_url }),
    profile: '/sellerinfo',
    dossier: { text: 'Vui lòng hoàn thành hồ sơ để bán hàng', opens: '/registerseller' },
    goods: 'count_product',
    noGoods: 'Vui lòng đăng sản phẩm mới!',
    report: { heading: 'Báo cáo bán hàng', opens: '/sellerreportlist?pageName=homeseller', orders: 'Số đơn hàng' },
  },
};

export const HomeSellerPage = () => <ProviderHome home={home} />;
