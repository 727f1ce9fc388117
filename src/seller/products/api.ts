import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, type Id, rowsOf, withLists } from '~/core/backend/reply';
import { sureGone } from '~/core/backend/sure';
import { orGone } from '~/marketplace/editor/gone';
import type { StoredMedia } from '~/marketplace/editor/pictures';
import { type ItemLists, isItemGone } from '~/marketplace/provider/itemLists';
import type { ProductFacts } from './fields';

interface Named {
  id: Id;
  name: string;
}

/** The tree of part types. A node without others below it can be chosen. */
export interface ProductTypeNode extends Named {
  danhmuc1?: ProductTypeNode[];
  danhmuc2?: ProductTypeNode[];
}

/** A repair that can be offered with a product. */
export interface SellerServiceOption extends Named {
  price: Id;
}

export const loadRepairs = async (ncc_id: string): Promise<SellerServiceOption[]> =>
  rowsOf(await get({ func: 'gServiceOtherSub', ncc_id }));

export const loadProductTypes = async (): Promise<ProductTypeNode[]> =>
  rowsOf(await requestUrl('ListProductType.php', 'post'));

export interface StoredProductVariant {
  id: Id;
  mausac: string;
  dungtich: string;
  price: Id;
  soluong: Id;
}

/** A product as its shop edits it. Numbers may arrive as text. */
export interface SellerProductDetail {
  title: string;
  description: string;
  price: Id;
  count: Id;
  donvitinh: string;
  /** In kg. */
  weight: Id;
  /** In cm, as the next two. */
  chieudai: Id;
  chieurong: Id;
  chieucao: Id;
  hashtag?: string | string[];
  imageCourse?: string;
  imageProduct: StoredMedia[];
  variant: StoredProductVariant[];
  /** The last one counts, as of the vehicle types in `service`. */
  category: Named[];
  service: Named[];
  manufacturer: Named[];
  model: Named[];
  year: Named[];
}

export const productLists: ItemLists = {
  earner: 'seller',
  list: 'ListProductSeller.php',
  counts: 'CountProductSeller.php',
};

export const loadProduct = orGone(
  async (product_id: string, sellerID: string) => {
    const reply = await requestUrl<SellerProductDetail>('DetailProductSeller.php', 'post', { product_id, sellerID });
    return withLists(dataOf(reply), 'imageProduct', 'variant', 'category', 'service', 'manufacturer', 'model', 'year');
  },
  (id, account) => isItemGone(productLists, account, id),
);

/** What the backend takes of a product. Lists and pictures travel as JSON. */
export interface ProductSubmission extends ProductFacts {
  sellerID: string;
  tableVariantValue: string;
  imageProduct: string;
  imageAvatarProduct: string;
  imageVariantProduct: string;
}

/** What it takes from the earlier form with many choices. Lists travel as JSON. */
export interface ManyChoicesSubmission {
  nameProduct: string;
  textDescription: string;
  selectProductTypeId: string;
  selectVehicleTypeId: string;
  selectManufacturerId: string;
  selectModelId: string;
  selectYearSXId: string;
  price: number;
  /** In percent. */
  discountProduct: number;
  priceHotdeal: number;
  countProduct: number;
  selectServiceOtherId: string;
  sellerID: string;
  imageProduct: string;
  imageAvatarProduct: string;
  hashtag: string;
}

/** What it takes from the earlier form with one choice at each level. The ids of several are joined by commas. */
export interface OneChoiceSubmission {
  nameProduct: string;
  textDescription: string;
  selectVehicleTypeId: Id;
  selectManufacturerId: Id;
  selectModelId: Id;
  selectYearSXId: Id;
  selectSparePartsTypeId: Id;
  price: number;
  countProduct: number;
  originProduct: string;
  colorProduct: string;
  /** In percent. */
  discountProduct: number;
  selectServiceOtherId: string;
  statusProduct: string;
  sellerID: string;
}

/** A new product has pictures besides, as JSON. */
export interface NewOneChoice extends OneChoiceSubmission {
  imageProduct: string;
  imageAvatarProduct: string;
}

export const addProduct = async (product: ProductSubmission | ManyChoicesSubmission | NewOneChoice) =>
  accepted(await requestUrl('AddProductSeller.php', 'post', { ...product }));

export const updateProduct = async (product: ProductSubmission, product_id: string) =>
  accepted(await requestUrl('UpdateProductSeller.php', 'post', { ...product, product_id }));

export const updateOneChoice = async (product: OneChoiceSubmission, service_id: string) =>
  accepted(await requestUrl('UpdateProductSeller.php', 'post', { ...product, service_id }));

export const replaceAvatar = async (sellerID: string, imageAvatarProductNew: string, product_id: string) =>
  accepted(await requestUrl('ChangeImageProduct.php', 'post', { sellerID, imageAvatarProductNew, product_id }));

export const deleteMedia = (image_id: Id, product: () => Promise<SellerProductDetail>) =>
  sureGone(
    async () => accepted(await requestUrl('DeleteImageProduct.php', 'post', { image_id })),
    async () => !(await product()).imageProduct.some(({ id }) => equals(id, image_id)),
  );

export const deleteVariant = (id: Id, product: () => Promise<SellerProductDetail>) =>
  sureGone(
    async () => accepted(await get({ func: 'dVariantProduct', id })),
    async () => !(await product()).variant.some((one) => equals(one.id, id)),
  );
