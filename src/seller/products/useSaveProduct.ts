import { uploaded } from '~/core/backend/pictures';
import { typedNumber } from '~/core/format/numbers';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { uploadsOf } from '~/marketplace/editor/pictures';
import { vehicleFacts } from '~/marketplace/editor/upToDate';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { useUpdating } from '~/marketplace/editor/useUpdating';
import { lacks } from '~/marketplace/vehicles/useVehicleFit';
import { addProduct, type ProductSubmission, productLists, type SellerProductDetail, updateProduct } from './api';
import { factsOf, isMissing, type ProductFacts, storedFacts } from './fields';
import type { ProductFormState } from './useProductForm';
import { isIncomplete, tableOf, type VariantRow } from './variants';

/** Sends a product's form: a new one as a whole, of a stored one only what was added. */
export function useSaveProduct(form: ProductFormState): () => void {
  const { stored, seller, fields, partType, fit, pictures, variantPicture } = form;
  const save = useSave();
  const add = useAdding(productLists, seller, addProduct);
  const update = useUpdating<SellerProductDetail, ProductFacts, VariantRow>();
  const facts = factsOf(fields, partType, fit.choices);
  const added = { media: pictures.gallery.held, variants: form.variants.on ? form.variants.latest : [] };

  const submissionOf = (facts: ProductFacts, { media, variants }: typeof added, avatar: string): ProductSubmission => ({
    ...facts,
    sellerID: seller,
    tableVariantValue: tableOf(variants),
    imageProduct: media.length ? JSON.stringify(uploadsOf(media)) : '',
    imageAvatarProduct: JSON.stringify(avatar),
    imageVariantProduct: JSON.stringify(variantPicture.held[0] ?? ''),
  });

  const adding = () => ({
    ...add(() => submissionOf(facts, added, pictures.avatar)),
    saved: 'Thêm sản phẩm thành công',
  });
  const updating = (stored: Edited<SellerProductDetail>) => ({
    ...update({
      stored,
      factsOf: storedFacts,
      said: facts,
      together: [vehicleFacts],
      added,
      opened: openedWith(stored.detail, form.variants.on),
      update(facts, rest, { imageCourse }) {
        // One that was chosen here is stored already.
        const avatar = pictures.avatar.startsWith('data:') ? pictures.avatar : (uploaded(imageCourse) ?? '');
        return updateProduct(submissionOf(facts, rest, avatar), stored.id);
      },
    }),
    saved: 'Cập nhật sản phẩm thành công',
  });

  return () =>
    void save({ checks: checksOf(form), list: '/sellerlistproduct', ...(stored ? updating(stored) : adding()) });
}

/** While there are variants, the price and the count are theirs: once they are gone, the form's own are new. */
function openedWith(product: SellerProductDetail, variantsOn: boolean): ProductFacts {
  const facts = storedFacts(product);
  return product.variant.length && !variantsOn ? { ...facts, priceProduct: '', countProduct: '' } : facts;
}

function checksOf(form: ProductFormState): Check[] {
  const { stored, fields, fit, variants, storedVariants } = form;
  const isNew = !stored;
  const { on, latest: rows } = variants;
  const [vehicles] = fit.choices;
  return [
    [isNew && !form.pictures.avatar, 'Vui lòng chọn hình ảnh sản phẩm!'],
    [!fields.name, 'Vui lòng nhập tên sản phẩm!'],
    [!fields.description, 'Vui lòng nhập mô tả sản phẩm!'],
    [isNew && !form.partType, 'Vui lòng chọn danh mục sản phẩm!'],
    [!vehicles?.length, 'Vui lòng chọn loại phương tiện!'],
    [lacks(fit, 2), 'Vui lòng chọn hãng sản xuất!'],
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
