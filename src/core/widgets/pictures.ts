// The app's own pictures, by what they stand for. A screen takes only those that it names into its script.
export { default as appLogoImage } from './pictures/app-logo.svg';
export { default as courierMarkerIcon } from './pictures/courier-marker.svg';
export { default as currentPositionMarkerIcon } from './pictures/current-position-marker.png?inline';
/** For people and shops without a picture, or whose picture doesn't load. It needs no request, so it can't fail. */
export { default as defaultAvatarImage } from './pictures/default-avatar.png?inline';
export { default as defaultCategoryImage } from './pictures/default-category.svg';
export { default as emptyChartImage } from './pictures/empty-chart.svg';
export { default as emptyDataImage } from './pictures/empty-data.svg';
export { default as emptyVoucherImage } from './pictures/empty-voucher.svg';
export { default as noConnectionImage } from './pictures/no-connection.svg';
export { default as notBuiltImage } from './pictures/not-built.svg';
export { default as orderChartImage } from './pictures/order-chart.svg';
export { default as orderNoticeIcon } from './pictures/order-notice.svg';
export { default as orderPlacedImage } from './pictures/order-placed.svg';
export { default as momoLogo } from './pictures/payment-momo.svg';
export { default as napasLogo } from './pictures/payment-napas.svg';
export { default as vnPayLogo } from './pictures/payment-vnpay.svg';
export { default as photoFallbackImage } from './pictures/photo-fallback.svg';
export { default as sampleQrImage } from './pictures/sample-qr.svg';
export { default as serviceFallbackImage } from './pictures/service-fallback.svg';
/** For a shop's banner. */
export { default as shopShelvesImage } from './pictures/shop-shelves.svg';
/** Fills a place of any shape. */
export { default as streetMapImage } from './pictures/street-map.svg';
export { default as workerMarkerIcon } from './pictures/worker-marker.svg';
