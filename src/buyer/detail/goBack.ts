import { back, link, returnAddress } from '~/core/screen/navigation';

type Arrival = Readonly<Record<string, unknown>>;

/** The feed or list, at the segment from which the buyer came. */
function atSegment(address: string, segmentName: unknown): string {
  const [path = '', query] = address.split('?');
  return link(path, { ...Object.fromEntries(new URLSearchParams(query)), segmentName: String(segmentName) });
}

/** Where the back control of a product's or a service's page leads, by what the page was opened with. */
export function goBackFromProductDetail(state: Arrival): void {
  const { linknavigate, segmentName, segmentNameCategory, linktoshop, phone, is_product } = state;
  const address = returnAddress(linknavigate, '/vehicleservice');
  const segment = segmentName || segmentNameCategory;
  // A shop's list must know its way back to the shop.
  const carried = linknavigate && linktoshop ? { linktoshop, phone, is_product } : undefined;
  void back(!carried && linknavigate && segment ? atSegment(address, segment) : address, carried);
}
