import { useRef } from 'react';
import { typedNumber } from '~/core/format/numbers';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { lacks } from '~/marketplace/vehicles/useVehicleFit';
import { addProduct, type ProductSubmission, type SellerProductDetail, updateProduct } from './api';
import { factsOf, isAsSent, isMissing } from './fields';
import type { ProductFormState } from './useProductForm';
import { isIncomplete, tableOf } from './variants';

const LIST = '/sellerlistproduct';

/** Sends a product's form: a new one as a whole, of a stored one only what was added. */
export function useSaveProduct(form: ProductFormState): () => void {
  const save = useSave();
  const tried = useRef(false);
  const { id, seller, load, fields, partType, fit, pictures, storedVariants, variantPicture } = form;
  const add = useAdding({ earner: 'seller', counts: 'CountProductSeller.php' }, seller, addProduct);
  const facts = factsOf(fields, partType, fit.choices);
  const added = { uploads: pictures.uploads, rows: form.variants.on ? form.variants.rows : [] };

  const submissionOf = ({ uploads, rows }: typeof added): ProductSubmission => ({
    ...facts,
    sellerID: seller,
    tableVariantValue: tableOf(rows),
    imageProduct: uploads.length ? JSON.stringify(uploads) : '',
    imageAvatarProduct: JSON.stringify(pictures.avatar),
    imageVariantProduct: JSON.stringify(variantPicture.held[0] ?? ''),
  });

  /** What was added and isn't there yet. */
  const missingIn = ({ imageProduct = [], variant }: SellerProductDetail) => ({
    uploads: imageProduct.length > pictures.storedMedia.items.length ? [] : added.uploads,
    rows: variant.length > storedVariants.items.length ? [] : added.rows,
  });
  const updating = {
    async send() {
      // An earlier try may have brought the new pictures, and the rest has changed since.
      const rest = tried.current ? missingIn(await load()) : added;
      tried.current = true;
      await updateProduct(submissionOf(rest), id);
    },
    async made() {
      const now = await load();
      const { uploads, rows } = missingIn(now);
      return !uploads.length && !rows.length && isAsSent(now, facts);
    },
    saved: 'Cập nhật sản phẩm thành công',
  };

  return () =>
    void save({
      checks: checksOf(form),
      list: LIST,
      ...(id ? updating : { ...add(() => submissionOf(added)), saved: 'Thêm sản phẩm thành công' }),
    });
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
