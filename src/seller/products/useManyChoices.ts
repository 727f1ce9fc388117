import { equals } from '~/core/backend/reply';
import { typedNumber } from '~/core/format/numbers';
import { useKeptState } from '~/core/screen/useKeptState';
import type { WheelDate } from '~/core/widgets/DateWheel';
import { type OptionList, useOptionLists } from '~/marketplace/editor/useOptionLists';
import { NOT_PICTURE } from '~/marketplace/media/useNewPicture';
import { usePhotos } from '~/marketplace/media/usePhotos';
import { loadCatalogue, loadPartTypes, type VehicleLevelOption } from '~/marketplace/vehicles/catalogue';
import { loadRepairs, type SellerServiceOption } from './api';
import { useVehicleTicks, type VehicleTicks } from './useVehicleTicks';

/** One kind of a product, as typed: its colour, what it costs, how many there are. */
export interface TypedVariant {
  kind: string;
  value: string;
  price: string;
  count: string;
}
export const noVariant: TypedVariant = { kind: '', value: '', price: '', count: '' };

const nothing = {
  name: '',
  description: '',
  hashtag: '',
  arrival: '',
  unit: '',
  fee: '',
  price: '',
  discount: '',
  hotDeal: '',
  count: '',
  variants: [] as TypedVariant[],
  categories: [] as VehicleLevelOption[],
  vehicles: [] as VehicleTicks,
  repairs: [] as SellerServiceOption[],
  /** Where the wheels of the arrival were left. */
  wheels: undefined as WheelDate | undefined,
};

export type ManyChoicesFields = typeof nothing;

export interface ManyChoicesStart {
  route: string;
  /** What the form begins with. */
  start?: Partial<ManyChoicesFields>;
  /** What is taken beside pictures; only these without it. */
  accept?: string;
}

/** What was chosen at an earlier visit may be offered no more: then nobody could take it back. */
const stillOffered = ({ options, loaded }: OptionList<SellerServiceOption>, chosen: SellerServiceOption[]) =>
  loaded ? chosen.filter(({ id }) => options.some((one) => equals(one.id, id))) : chosen;

/** All that the form holds. It stays between visits, also after the product was saved. */
export function useManyChoices({ route, start, accept }: ManyChoicesStart, seller: string) {
  const [fields, setFields] = useKeptState<ManyChoicesFields>(`form ${route}`, { ...nothing, ...start });
  const set = (change: Partial<ManyChoicesFields> | ((now: ManyChoicesFields) => Partial<ManyChoicesFields>)) =>
    setFields((now) => ({ ...now, ...(typeof change === 'function' ? change(now) : change) }));
  const lists = useOptionLists({
    vehicles: () => loadCatalogue(1, 0),
    categories: loadPartTypes,
    repairs: () => loadRepairs(seller),
  });
  const photos = { noCamera: true, removal: 'Bạn muốn xóa ảnh này khỏi danh sách ?' };
  return {
    fields,
    set,
    lists,
    repairs: stillOffered(lists.repairs, fields.repairs),
    vehicles: useVehicleTicks(lists.vehicles, fields.vehicles, (change) =>
      set(({ vehicles }) => ({ vehicles: change(vehicles) })),
    ),
    avatar: usePhotos({
      ...photos,
      most: 1,
      notPicture: NOT_PICTURE,
      keptAs: `avatar ${route}`,
      removal: 'Bạn muốn xóa hình ảnh đại diện ?',
    }),
    gallery: usePhotos({ ...photos, accept, keptAs: `gallery ${route}` }),
  };
}

export type ManyChoices = ReturnType<typeof useManyChoices>;

export const amountOf = (typed: string): number => typedNumber(typed) ?? 0;
