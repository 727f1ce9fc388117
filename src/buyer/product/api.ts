import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, isSet, listOf, Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import type { Position } from '~/core/device/position';
import type { GalleryItem } from '~/marketplace/media/Gallery';

// Numbers may arrive as text.

/** Everything that a product's page shows but reviews and other products. */
export interface ProductDetail {
  info: ProductInfo;
  Files: { file_name: string; is_video: number | string }[];
  /** What kind of part it is and what it fits, as nodes of the vehicle tree. */
  Category: { id: number | string; name: string; level: number | string }[];
  services_other: AddOnService[];
  /** Of the shop. */
  vouchers: { name: string }[];
  /** Empty for a product that comes in one form only. */
  Capacity: ProductVariant[];
}

export interface ProductInfo {
  title: string;
  /** Counts for a product without variants. */
  price: number | string;
  /** In percent. */
  discount?: number | string;
  star?: number | string;
  daban?: number | string;
  /** How far away the shop is, as the backend words it. */
  kilomet?: string;
  /** 0 in stock; anything else, also nothing, is sold out. */
  role?: number | string;
  /** Anything but 0 and nothing: the buyer has marked it. */
  favourite?: number | string;
  nhacungcap_id: number | string;
  tennhacungcap: string;
  /** The shop's picture. */
  files?: string;
  thuonghieu?: string;
  origin?: string;
  /** HTML, as the seller wrote it. */
  description?: string;
  /** Where the shop is. */
  lat?: number | string;
  lng?: number | string;
}

export interface ProductVariant {
  id: number | string;
  product_code: string;
  price: number | string;
  /** In stock. */
  soluong: number | string;
}

/** A repair service that is sold with a product. */
export interface AddOnService {
  id: number | string;
  services_name: string;
  price: number | string;
  /** The repair worker who does it. */
  ncc_id: number | string;
}

/** Who looks at a product. Without a position the reply doesn't tell how far away the shop is. */
interface Viewer extends Partial<Position> {
  /** Empty for a visitor: this script alone takes a missing buyer so. */
  nguoilienhe?: string;
}

export async function loadProduct(service_id: string, viewer: Viewer = {}): Promise<ProductDetail> {
  const product = dataOf(
    await requestUrl<Partial<ProductDetail>>('Detail-service.php', 'post', { service_id, delf: 0, ...viewer }),
  );
  const { info, Files, Category, services_other, vouchers, Capacity } = product;
  if (!info) throw new Refused({});
  // What a product doesn't have may be left out.
  return {
    info,
    Files: listOf(Files),
    Category: listOf(Category),
    services_other: listOf(services_other),
    vouchers: listOf(vouchers),
    Capacity: listOf(Capacity),
  };
}

export const galleryOf = ({ Files }: ProductDetail): GalleryItem[] =>
  Files.map(({ file_name, is_video }) => ({ file: file_name, video: equals(is_video, 1) }));

export const isFavourite = ({ favourite }: ProductInfo): boolean => isSet(favourite);

/**
 * Puts a product on the buyer's wishlist, or takes it off. The backend only turns the mark over, so it is asked first
 * how that is: another phone may have set it, or a tap that nobody has answered.
 */
export async function markFavourite(service_id: string, nguoilienhe: string, wanted: boolean): Promise<void> {
  const isSo = async () => isFavourite((await loadProduct(service_id, { nguoilienhe })).info) === wanted;
  if (await isSo()) return;
  await sure<unknown>(
    async () => accepted(await requestUrl('service_favourite.php', 'post', { status: 0, service_id, nguoilienhe })),
    isSo,
  );
}
