import { ANOTHERIMGURL, INFOUPLOADURL, UPLOADURL } from './settings';

/**
 * A stored picture of a product, service, vehicle or person. Its path begins with "/" and is appended unchanged. What
 * holds the whole picture needs no folder.
 */
export const uploaded = (path: string | undefined): string | undefined =>
  path?.startsWith('data:') ? path : path ? UPLOADURL + path : undefined;

/** What buyers see of a shop without a picture, and what providers without one see of themselves. */
const defaultShopPicture = `${ANOTHERIMGURL}store-default.png`;
export const defaultProviderPicture = `${INFOUPLOADURL}1651799912store-default.png`;

export const shopPicture = (file: string | undefined, otherwise = defaultShopPicture): string =>
  file ? INFOUPLOADURL + file : otherwise;
