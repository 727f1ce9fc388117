import { messageOf } from '~/core/backend/reply';
import { typedNumber } from '~/core/format/numbers';
import { useSignedInId } from '~/core/screen/session';
import { NETWORK_SHORT } from '~/core/texts';
import { changing } from '~/marketplace/editor/changing';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { vehicleFacts } from '~/marketplace/editor/upToDate';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { lacksChoice } from '~/marketplace/vehicles/useVehicleChoice';
import { addProduct, type OneChoiceSubmission, productLists, updateOneChoice } from './api';
import { nodesAt, type ShownProduct, vehicleOf } from './shownProduct';
import { fieldsOf, type OneChoice, type OneChoiceFields } from './useOneChoice';

const amountOf = (typed: string): number => typedNumber(typed) ?? 0;

type Option = { id: number | string } | undefined;

const factsOf = (fields: OneChoiceFields, vehicle: Option[], partType: Option) => ({
  nameProduct: fields.name,
  textDescription: fields.description,
  selectVehicleTypeId: vehicle[0]?.id ?? '',
  selectManufacturerId: vehicle[1]?.id ?? '',
  selectModelId: vehicle[2]?.id ?? '',
  selectYearSXId: vehicle[3]?.id ?? '',
  selectSparePartsTypeId: partType?.id ?? '',
  price: amountOf(fields.price),
  countProduct: amountOf(fields.count),
  originProduct: fields.origin,
  colorProduct: fields.color,
  discountProduct: amountOf(fields.discount),
  selectServiceOtherId: fields.repairs.map(({ id }) => id),
  statusProduct: fields.status,
});

const storedFacts = (product: ShownProduct) =>
  factsOf(fieldsOf(product), vehicleOf(product), nodesAt(product, 5).at(-1));

/** Sends the form as a new product, or over the one that is stored. */
export function useSaveOneChoice(form: OneChoice, stored?: Edited<ShownProduct>): () => void {
  const seller = useSignedInId('seller') ?? '';
  const save = useSave();
  const add = useAdding(productLists, seller, addProduct);
  const { chosen } = form.vehicle;
  const facts = factsOf(form.fields, [chosen[1], chosen[2], chosen[3], chosen[4]], form.partType);
  const submissionOf = ({ selectServiceOtherId, ...rest }: typeof facts): OneChoiceSubmission => ({
    ...rest,
    selectServiceOtherId: selectServiceOtherId.join(),
    sellerID: seller,
  });

  const adding = () =>
    add(() => ({
      ...submissionOf(facts),
      imageProduct: JSON.stringify(form.gallery.held),
      imageAvatarProduct: JSON.stringify(form.avatar),
    }));
  const updating = (stored: Edited<ShownProduct>) =>
    changing({
      stored,
      factsOf: storedFacts,
      said: facts,
      together: [vehicleFacts],
      update: (facts) => updateOneChoice(submissionOf(facts), stored.id),
    });

  return () =>
    void save({
      ...(stored ? updating(stored) : adding()),
      checks: checksOf(form, !stored),
      failed: (error) => messageOf(error, NETWORK_SHORT),
      list: '/sellerlistproduct1',
    });
}

const checksOf = ({ fields, avatar, vehicle, partType }: OneChoice, isNew: boolean): Check[] => [
  [!fields.name, 'Vui lòng nhập tên sản phẩm!'],
  [isNew && !avatar, 'Vui lòng chọn hình ảnh sản phẩm!'],
  [!fields.description, 'Vui lòng nhập mô tả sản phẩm!'],
  [!vehicle.chosen[1], 'Vui lòng chọn loại phương tiện!'],
  [!vehicle.chosen[2], 'Vui lòng chọn hãng sản xuất!'],
  [lacksChoice(vehicle, 3), 'Vui lòng chọn Model!'],
  [lacksChoice(vehicle, 4), 'Vui lòng chọn năm sản xuất!'],
  [!partType, 'Vui lòng chọn loại phụ tùng - dịch vụ!'],
  [!amountOf(fields.price), 'Vui lòng nhập giá sản phẩm!'],
  // A stored product may be sold out.
  [isNew ? !amountOf(fields.count) : typedNumber(fields.count) === undefined, 'Vui lòng nhập số lượng sản phẩm!'],
  [!fields.status, 'Vui lòng chọn trạng thái hoạt động!'],
  [amountOf(fields.discount) > 100, 'Giảm giá không được quá 100%!'],
];
