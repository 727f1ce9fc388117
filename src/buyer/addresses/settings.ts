import { back, goBack, link } from '~/core/screen/navigation';
import { CartHandOff, type DeliveryAddress } from '../cart/records';

export interface AddressListSettings {
  route: string;
  title: string;
  back: (query: Readonly<Record<string, string | undefined>>) => string | (() => void);
  /** Where addresses are added and edited. */
  form: string;
  /** Takes a tapped address to where it was wanted; without it the list is just a book. */
  pick?: (id: DeliveryAddress['id']) => void;
  /** As the list was first: without the cart, with the way to a new address at its foot, and phones as they are stored. */
  earlier?: true;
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

/** The checkout goes on with the address that was tapped. */
const pickForCheckout: AddressListSettings['pick'] = (id) => {
  CartHandOff.address = id;
  void back(link('/checkout1', { id }));
};

export const lists = {
  checkout: {
    route: '/listplace',
    title: 'Địa chỉ',
    // The checkout goes on with the address that it came with.
    back: ({ id }) => link('/checkout1', { id }),
    form: '/addnewplacemap',
    pick: pickForCheckout,
  },
  earlier: {
    route: '/listplace1',
    title: 'Địa chỉ giao hàng',
    back: () => goBack,
    form: '/addnewplacemap',
    pick: pickForCheckout,
    earlier: true,
  },
  book: {
    route: '/listplacetab5',
    title: 'Địa chỉ',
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
