import { useState } from 'react';
import { Refused } from '~/core/backend/reply';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { NETWORK_SHORT } from '~/core/texts';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { useOnePicture } from '~/marketplace/editor/onePicture';
import { usePictures } from '~/marketplace/editor/pictures';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { useStored } from '~/marketplace/editor/useStored';
import { loadCatalogue } from '~/marketplace/vehicles/catalogue';
import { useVehicleFit } from '~/marketplace/vehicles/useVehicleFit';
import {
  deleteMedia,
  deleteVariant,
  loadProduct,
  loadProductTypes,
  replaceAvatar,
  type SellerProductDetail,
} from './api';
import { fieldsOf, type ProductFields, vehiclesOf } from './fields';
import { useVariants } from './variants';

export type ProductFormState = ReturnType<typeof useProductForm>;

/** All that a shop says of a product: of a new one, or of one that is `stored`. */
export function useProductForm(stored?: Edited<SellerProductDetail>) {
  const { id = '', detail } = stored ?? {};
  const seller = signedInId('seller') ?? '';
  const dialogs = useDialogs();
  const load = () => loadProduct(id, seller);

  const [fields, setFields] = useState(() => fieldsOf(detail));
  const [partType, setPartType] = useState(detail?.category.at(-1));
  const fit = useVehicleFit(detail && vehiclesOf(detail), seller);
  const lists = useOptionLists({ vehicles: () => loadCatalogue(1, 0), parts: loadProductTypes }, (name, error) => {
    if (name === 'parts' && error instanceof Refused) void dialogs.message(NETWORK_SHORT);
  });

  const pictures = usePictures(
    detail && {
      avatar: detail.imageCourse,
      media: detail.imageProduct,
      replaceAvatar: (picture) => replaceAvatar(seller, picture, id),
      loadAvatar: async () => (await load()).imageCourse,
      removeMedia: (item) => deleteMedia(item.id, load),
      removed: 'Xóa hình ảnh thành công',
    },
  );

  const variants = useVariants(Boolean(detail?.variant.length));
  const variantPicture = useOnePicture('Bạn muốn xóa hình ảnh biến thể?');
  const storedVariants = useStored(detail?.variant ?? [], {
    question: 'Bạn muốn xóa biến thể này không ?',
    remove: (variant) => deleteVariant(variant.id, load),
  });

  return {
    seller,
    /** Nothing for a new product. */
    stored,
    fields,
    type: (change: Partial<ProductFields>) => setFields((fields) => ({ ...fields, ...change })),
    partType,
    setPartType,
    fit,
    lists,
    pictures,
    variants,
    variantPicture,
    storedVariants,
    toggleVariants() {
      if (storedVariants.items.length) void dialogs.message('Bạn không được đóng khi còn biến thể !');
      else variants.toggle();
    },
  };
}
