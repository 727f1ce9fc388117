import { memo } from 'react';
import { ProductTile } from '~/marketplace/items/tiles';
import { goBackFromProductDetail } from '../detail/goBack';
import type { OtherCard } from '../detail/OtherProducts';
import { ProductPage, type ProductPageSettings } from './ProductPage';

const present: ProductPageSettings = {
  route: '/productdetail2',
  back: goBackFromProductDetail,
  sendsViewer: true,
  marked: 'Thêm thành công vào mục Đã thích!',
  unmarked: 'Xóa thành công khỏi mục Đã thích!',
  noDescription: 'Chưa có mô tả',
};

const OtherTile: OtherCard = memo(({ item, onOpen }) => (
  <ProductTile item={{ ...item, kilomet: '2km' }} onOpen={onOpen} soldOut="below the name" />
));

const alternate: ProductPageSettings = {
  route: '/productdetail3',
  // It takes nobody back into a shop's list.
  back: ({ linknavigate, segmentName, segmentNameCategory }) =>
    goBackFromProductDetail({ linknavigate, segmentName, segmentNameCategory }),
  sendsViewer: false,
  anyVariant: true,
  marked: 'Đã thêm vào sản phẩm yêu thích',
  unmarked: 'Xóa sản phẩm yêu thích thành công',
  earlierGallery: true,
  photosInRow: 5,
  otherCard: OtherTile,
};

export const ProductDetail2Page = () => <ProductPage settings={present} />;
export const ProductDetail3Page = () => <ProductPage settings={alternate} />;
