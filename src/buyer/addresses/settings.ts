import { back, link } from '~/core/screen/navigation';
import { CartHandOff, type DeliveryAddress } from '../cart/records';

export interface AddressListSettings {
  route: string;
  back: (query: Readonly<Record<string, string | undefined>>) => string;
  /** Where addresses are added and edited. */
  form: string;
  /** Takes a tapped address to where it was wanted; without it the list is just a book. */
  pick?: (id: DeliveryAddress['id']) => void;
}

export interface AddressFormSettings {
  route: string;
  back: string;
  title: { add: string; edit: string };
  save: { add: string; edit: string };
  /** What a new address is sent as: 1 makes it the default. */
  statusOfNew: 0 | 1;
  /** Where a saved address leads, and whether the checkout takes it up. */
  saved: string;
  picks: boolean;
}

export const lists = {
  checkout: {
    route: '/listplace',
    // The checkout goes on with the address that it came with.
    back: ({ id }) => link('/checkout1', { id }),
    form: '/addnewplacemap',
    pick(id) {
      CartHandOff.address = id;
      void back(link('/checkout1', { id }));
    },
  },
  book: {
    route: '/listplacetab5',
    back: ({ tabid }) => (tabid === 'tab2' ? '/tab2' : '/tab5'),
    form: '/addnewplacemaptab5',
  },
} satisfies Record<string, AddressListSettings>;

export const forms = {
  checkout: {
    route: '/addnewplacemap',
    back: '/listplace',
    title: { add: 'Thêm địa chỉ', edit: 'Thêm địa chỉ' },
    save: { add: 'Hoàn thành', edit: 'Xác nhận' },
    statusOfNew: 1,
    saved: '/checkout1',
    picks: true,
  },
  book: {
    route: '/addnewplacemaptab5',
    back: '/listplacetab5',
    title: { add: 'Thêm địa chỉ', edit: 'Chỉnh sửa địa chỉ' },
    save: { add: 'Hoàn thành', edit: 'Hoàn thành' },
    statusOfNew: 0,
    saved: '/listplacetab5',
    picks: false,
  },
} satisfies Record<string, AddressFormSettings>;
