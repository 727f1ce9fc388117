import { equals } from '~/core/backend/reply';
import type { HotDealItem, ProductCard, ServiceCard } from '~/marketplace/items/records';
import type { ServiceRule } from '../openItem';
import {
  type LoadFeed,
  loadHotDealFeed,
  loadMoreProducts,
  loadMoreServices,
  loadProductFeed,
  loadRescueFeed,
  loadServiceFeed,
  type TypedHashtag,
} from './api';

/** What each feed holds, by the name that the detail pages give back when they return to it. */
export interface FeedItems {
  producTab: ProductCard;
  ServicesTab: ServiceCard;
  helpService: ServiceCard;
  Hotdeal: HotDealItem;
}

export type FeedSegment = keyof FeedItems;

/** A label has a line for each text. `timed`: can be sorted by who comes first. */
export const segments: Record<FeedSegment, { label: string[]; timed?: boolean }> = {
  producTab: { label: ['Sản', 'phẩm'] },
  ServicesTab: { label: ['Dịch', 'vụ'], timed: true },
  helpService: { label: ['SOS'], timed: true },
  Hotdeal: { label: ['Ưu đãi', 'hot deal'] },
};

export interface HomeSettings {
  route: string;
  /** In the order of the segment control. */
  feeds: { [Segment in FeedSegment]?: LoadFeed<FeedItems[Segment]> };
  tabBar: boolean;
  /** Whether the opener may name another way back than the choice of vehicles. */
  returns: boolean;
  /** What the chooser is called while there is no vehicle. */
  noVehicle: string;
  placeholder: string;
  /** Whether the search field begins with what the buyer said to need; else it begins empty, with the focus. */
  needs: boolean;
  /** The kind of goods to which a hashtag leads. */
  kindOf: (hashtag: TypedHashtag) => 0 | 1 | 2;
  services: ServiceRule;
  reducedUnit: ' đ' | 'đ';
}

export const buyerHome: HomeSettings = {
  route: '/vehicleservice',
  feeds: {
    producTab: loadProductFeed,
    ServicesTab: loadServiceFeed,
    helpService: loadRescueFeed,
    Hotdeal: loadHotDealFeed,
  },
  tabBar: true,
  returns: true,
  noVehicle: 'Không có phương tiện nào được chọn',
  placeholder: 'Tên sản phẩm, dịch vụ',
  needs: true,
  kindOf: ({ type }) => (equals(type, 0) ? 1 : equals(type, 2) ? 2 : 0),
  services: 'unless 0 a rescue',
  reducedUnit: ' đ',
};

/** Where the buyer goes on shopping after an order. */
export const freeShoppingHome: HomeSettings = {
  route: '/vehicleservicefreeshopping',
  feeds: {
    producTab: loadMoreProducts,
    ServicesTab: loadMoreServices,
    Hotdeal: loadHotDealFeed,
  },
  tabBar: false,
  returns: false,
  noVehicle: '',
  placeholder: 'Tìm kiếm sản phẩm, dịch vụ',
  needs: false,
  kindOf: ({ type }) => (equals(type, 0) ? 1 : 0),
  services: 'always a repair',
  reducedUnit: 'đ',
};
