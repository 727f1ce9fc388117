import { typedNumber } from '~/core/format/numbers';
import { uploadsOf } from '~/marketplace/editor/pictures';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { useUpdating } from '~/marketplace/editor/useUpdating';
import { lacks } from '~/marketplace/vehicles/useVehicleFit';
import { addProduct, type ProductSubmission, type SellerProductDetail, updateProduct } from './api';
import { factsOf, isAsSent, isMissing } from './fields';
import type { ProductFormState } from './useProductForm';
import { isIncomplete, tableOf, type VariantRow } from './variants';

/** Sends a product's form: a new one as a whole, of a stored one only what was added. */
export function useSaveProduct(form: ProductFormState): () => void {
  const { id, seller, load, fields, partType, fit, pictures, storedVariants, variantPicture } = form;
  const save = useSave();
  const add = useAdding({ earner: 'seller', counts: 'CountProductSeller.php' }, seller, addProduct);
  const update = useUpdating<SellerProductDetail, VariantRow>();
  const facts = factsOf(fields, partType, fit.choices);
  const added = { media: pictures.gallery.held, variants: form.variants.on ? form.variants.rows : [] };

  const submissionOf = ({ media, variants }: typeof added): ProductSubmission => ({
    ...facts,
    sellerID: seller,
    tableVariantValue: tableOf(variants),
    imageProduct: media.length ? JSON.stringify(uploadsOf(media)) : '',
    imageAvatarProduct: JSON.stringify(pictures.avatar),
    imageVariantProduct: JSON.stringify(variantPicture.held[0] ?? ''),
  });

  const adding = () => ({ ...add(() => submissionOf(added)), saved: 'Thêm sản phẩm thành công' });
  const updating = () => ({
    ...update({
      ...{ load, added, stored: { media: pictures.storedMedia.items, variants: storedVariants.items } },
      update: (rest) => updateProduct(submissionOf(rest), id),
      isAsSent: (now) => isAsSent(now, facts),
    }),
    saved: 'Cập nhật sản phẩm thành công',
  });

  return () => void save({ checks: checksOf(form), list: '/sellerlistproduct', ...(id ? updating() : adding()) });
}

function checksOf(form: ProductFormState): Check[] {
  const { id, fields, fit, variants, storedVariants } = form;
  const isNew = !id;
  const { on, rows } = variants;
  const [vehicles, makers] = fit.choices;
  return [
    [isNew && !form.pictures.avatar, 'Vui lòng chọn hình ảnh sản phẩm!'],
    [!fields.name, 'Vui lòng nhập tên sản phẩm!'],
    [!fields.description, 'Vui lòng nhập mô tả sản phẩm!'],
    [isNew && !form.partType, 'Vui lòng chọn danh mục sản phẩm!'],
    [!vehicles?.length, 'Vui lòng chọn loại phương tiện!'],
    [!makers?.length, 'Vui lòng chọn hãng sản xuất!'],
    [lacks(fit, 3), 'Vui lòng chọn Model!'],
    [lacks(fit, 4), 'Vui lòng chọn năm sản xuất!'],
    [on && (isNew || rows.length > 0) && !form.variantPicture.held.length, 'Vui lòng chọn hình ảnh của biến thể!'],
    [
      on && (isIncomplete(rows) || rows.length + storedVariants.items.length === 0),
      'Vui lòng nhập giá và số lượng biến thể!',
    ],
    [!on && !typedNumber(fields.price), 'Vui lòng nhập giá sản phẩm!'],
    [!on && !fields.count, `Vui lòng nhập số lượng sản phẩm${isNew ? '' : ' '}!`],
    [!fields.unit, 'Vui lòng nhập đơn vị sản phẩm!'],
    [isMissing(fields.long), 'Vui lòng nhập chiều dài sản phẩm!'],
    [isMissing(fields.wide), 'Vui lòng nhập chiều rộng sản phẩm!'],
    [isMissing(fields.high), 'Vui lòng nhập chiều cao sản phẩm!'],
    [isMissing(fields.weight), 'Vui lòng nhập khối lượng sản phẩm!'],
  ];
}
