import { messageOf } from '~/core/backend/reply';
import { findable } from '~/core/format/search';
import { NETWORK_SHORT } from '~/core/texts';
import { uploadsOf } from '~/marketplace/editor/pictures';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { addProduct, type ManyChoicesSubmission, productLists } from './api';
import { amountOf, type ManyChoices } from './useManyChoices';
import { lacksTick } from './useVehicleTicks';

const ids = (options: { id: number | string }[] = []) => JSON.stringify(options.map(({ id }) => id));

const submissionOf = ({ fields, repairs, avatar, gallery }: ManyChoices, sellerID: string): ManyChoicesSubmission => ({
  nameProduct: fields.name,
  textDescription: fields.description,
  selectProductTypeId: ids(fields.categories),
  selectVehicleTypeId: ids(fields.vehicles[0]),
  selectManufacturerId: ids(fields.vehicles[1]),
  selectModelId: ids(fields.vehicles[2]),
  selectYearSXId: ids(fields.vehicles[3]),
  price: amountOf(fields.price),
  discountProduct: amountOf(fields.discount),
  priceHotdeal: amountOf(fields.hotDeal),
  countProduct: amountOf(fields.count),
  selectServiceOtherId: ids(repairs),
  sellerID,
  imageProduct: JSON.stringify(uploadsOf(gallery.held)),
  imageAvatarProduct: JSON.stringify(avatar.held[0]),
  hashtag: findable(fields.hashtag),
});

const checksOf = ({ fields, avatar, vehicles }: ManyChoices): Check[] => [
  [!fields.name, 'Vui lòng nhập tên sản phẩm!'],
  [!avatar.held.length, 'Vui lòng chọn hình ảnh sản phẩm!'],
  [!fields.description, 'Vui lòng nhập mô tả sản phẩm!'],
  [!vehicles.ticks[0]?.length, 'Vui lòng chọn loại phương tiện!'],
  [!vehicles.ticks[1]?.length, 'Vui lòng chọn hãng sản xuất!'],
  [lacksTick(vehicles, 3), 'Vui lòng chọn Model!'],
  [lacksTick(vehicles, 4), 'Vui lòng chọn năm sản xuất!'],
  [!amountOf(fields.price), 'Vui lòng nhập giá sản phẩm!'],
  [!amountOf(fields.count), 'Vui lòng nhập số lượng sản phẩm!'],
  [amountOf(fields.discount) > 100, 'Giảm giá không được quá 100%!'],
];

/** Sends the form as a new product. Since the form stays, so does what it has tried. */
export function useSaveManyChoices(form: ManyChoices, seller: string, route: string): () => void {
  const save = useSave(route);
  const add = useAdding(productLists, seller, addProduct, route);
  return () =>
    void save({
      ...add(() => submissionOf(form, seller)),
      checks: checksOf(form),
      failed: (error) => messageOf(error, NETWORK_SHORT),
      list: '/sellerlistproduct1',
    });
}
