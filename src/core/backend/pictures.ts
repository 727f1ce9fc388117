import { ANOTHERIMGURL, INFOUPLOADURL, UPLOADURL } from './settings';

/** A stored picture of a product, service, vehicle or person. Its path begins with "/" and is appended unchanged. */
export const uploaded = (path: string | null | undefined): string | undefined => (path ? UPLOADURL + path : undefined);

/** A shop's picture, or the one that shops without a picture share. */
export const shopPicture = (file: string | null | undefined): string =>
  file ? INFOUPLOADURL + file : `${ANOTHERIMGURL}store-default.png`;
