import { ANOTHERIMGURL, INFOUPLOADURL, UPLOADURL } from './settings';

/**
 * The address of a stored picture of a product, service, vehicle or person. Its path begins with "/". A data URL is
 * returned unchanged.
 */
export const uploaded = (path: string | undefined): string | undefined =>
  path?.startsWith('data:') ? path : path ? UPLOADURL + path : undefined;

/** For shops without a picture: what buyers see, and what the shop or worker itself sees. */
const defaultShopPicture = `${ANOTHERIMGURL}store-default.png`;
export const defaultProviderPicture = `${INFOUPLOADURL}1651799912store-default.png`;

export const shopPicture = (file: string | undefined, otherwise = defaultShopPicture): string =>
  file ? INFOUPLOADURL + file : otherwise;
