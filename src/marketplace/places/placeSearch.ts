import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { logFailure } from '~/core/backend/http';
import { type Position, readPosition } from '~/core/device/position';
import { plain } from '~/core/format/search';
import { type Dialogs, useDialogs } from '~/core/screen/useDialogs';
import { addressOfPosition, PLACE_UNKNOWN, type PlacedAddress, PlaceUnknown, positionOfAddress } from './geocoding';

/** An address and its position while the user looks for them: 0, 0 is the position of nothing. */
export interface Place extends PlacedAddress {
  searching: boolean;
  /** The address that was typed to find the position; empty where the device told it. */
  named: string;
}

const wordsOf = (text: string) =>
  plain(text)
    .split(/[\s,]+/)
    .filter(Boolean);

/** Whether a text has all words of another one, in their order: the 1 of "Phường 1" isn't the number of a house. */
function holdsAll(text: string, wanted: string): boolean {
  const missing = wordsOf(wanted);
  for (const word of wordsOf(text)) if (word === missing[0]) missing.shift();
  return missing.length === 0;
}

export const hasPosition = ({ lat, lng }: Position): boolean => lat !== 0 || lng !== 0;

/**
 * Keeps an address text and its position together. Only the newest search counts, and nothing that is found by itself
 * takes the place of what the user has typed since.
 *
 *   known   the text and the position belong together, or there is no text
 *     │ type, write
 *   typed   the text is newer than the position
 *     │ lookUpTyped: the field is left, or `settle` wants to go on
 *   searching ─► known, with the position found; or, where the service has none, with the earlier one, and a miss is told;
 *             └► typed again, where no answer came
 *
 * `locate` goes the other way: from the device's position to its text.
 */
export class PlaceSearch {
  place: Place;
  /** What the user typed last, whatever a search has made of it; empty where the device told the place since. */
  wish = '';
  /** The text that `place` has its position from, or that has none. */
  private known: string | undefined;
  /** True while the text was typed and not looked up. */
  private typed: boolean;
  /** The text that the place came with, or that was suggested: it stays as it is, whatever a search calls the place. */
  private given: string;
  private newest = 0;
  private misses = 0;
  /** The address of which the user knows that it wasn't found. */
  private missed: string | undefined;
  private running: Promise<unknown> | undefined;
  private ended = false;
  private readonly listeners = new Set<() => void>();

  constructor(
    start: Partial<PlacedAddress>,
    private readonly tell: Dialogs['message'],
  ) {
    this.place = { address: '', lat: 0, lng: 0, ...start, searching: false, named: '' };
    this.given = this.place.address;
    this.typed = this.place.address !== '' && !hasPosition(this.place);
    this.known = this.typed ? undefined : this.place.address;
  }

  type = (address: string): void => {
    this.wish = address;
    this.newest++;
    this.running = undefined;
    this.typed = address.trim() !== '' && address !== this.known;
    this.set({ address, searching: false });
  };

  /** As `type`, where the text stays as the user writes it, whatever a search calls the place. */
  write = (address: string): void => {
    this.given = address;
    this.type(address);
  };

  /** Takes a place that was suggested. */
  choose = (suggested: string): void => {
    this.write(suggested);
    this.lookUpTyped();
  };

  /** Looks up the typed text, unless that has been done: for when the user leaves the field. */
  lookUpTyped = (): void => this.lookUp(false);

  /** `asCalled` takes the service's own text, whatever it lacks. */
  private lookUp(asCalled: boolean): void {
    if (!this.typed) return;
    this.typed = false;
    const { address } = this.place;
    const found = positionOfAddress(address).then((place) => {
      // Many services leave out the floor, the alley or the number of the house.
      const isWhole = asCalled || holdsAll(place.address, address);
      return address !== this.given && isWhole ? place : { lat: place.lat, lng: place.lng };
    });
    this.follow(this.look(found, true));
  }

  /** Takes the device's position and its address; `unknown` is said where that has none, unless it is empty. */
  locate = (read: () => Promise<Position> = readPosition, unknown = PLACE_UNKNOWN): void => {
    // Some phones let a button work before the field is left: the typed text is still the earlier wish.
    this.lookUpTyped();
    this.follow(this.readDevice(read, unknown));
  };

  /**
   * The place to work with, once nothing is looked up any more. Fails with PlaceUnknown where there is none, and
   * otherwise when the typed text couldn't be looked up: its position would be another address's.
   */
  settle = async (): Promise<PlacedAddress> => {
    const { misses } = this;
    this.lookUpTyped();
    await this.running;
    if (this.typed) throw new Error('The address was not looked up');
    const { address, lat, lng } = this.place;
    if (misses !== this.misses || !address.trim() || !hasPosition(this.place)) throw new PlaceUnknown(PLACE_UNKNOWN);
    return { address, lat, lng };
  };

  /**
   * As `settle`, for an address that may go as it is written, with the position that was there: that it can't be found is
   * told once, and whoever insists lives there. Undefined after it was told.
   */
  settleAsWritten = async (): Promise<PlacedAddress | undefined> => {
    const insists = this.missed === this.place.address;
    try {
      return await this.settle();
    } catch {
      const { address, lat, lng } = this.place;
      if (insists) return { address, lat, lng };
      if (address.trim() && this.missed !== address) this.miss();
      return undefined;
    }
  };

  /**
   * Looks the address up as it stands and takes the service's own text for it. Whoever it doesn't know is told so, also
   * when no answer came.
   */
  confirm = async (): Promise<boolean> => {
    const { misses } = this;
    this.given = '';
    this.typed = true;
    this.lookUp(true);
    await this.running;
    if (this.typed) this.miss();
    return !this.typed && misses === this.misses;
  };

  /**
   * Nobody sees it any more, so a miss isn't told over what came after it. Answers still count: a save that was begun
   * before would otherwise go with an earlier position.
   */
  end = (): void => {
    this.ended = true;
  };

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  private set(change: Partial<Place>): void {
    this.place = { ...this.place, ...change };
    for (const listener of this.listeners) listener();
  }

  private miss(text = PLACE_UNKNOWN): void {
    this.missed = this.place.address;
    if (text) void this.tell(text);
  }

  private follow(task: Promise<void>): void {
    const all = Promise.all([this.running, task]).then(() => {
      if (this.running !== all) return;
      this.running = undefined;
      this.set({ searching: false });
    });
    this.running = all;
    this.set({ searching: true });
  }

  private async readDevice(read: () => Promise<Position>, unknown: string): Promise<void> {
    const before = this.newest;
    const position = await read().catch(() => undefined);
    if (!position) return;
    if (before === this.newest) {
      const { typed, place } = this;
      this.typed = false;
      this.wish = '';
      this.set({ ...position, named: '' });
      const found = addressOfPosition(position);
      await this.look(
        found.then((address) => (address === undefined ? {} : { address })),
        false,
        unknown,
      );
      const isKnown = (await found.catch(() => undefined)) !== undefined;
      if (isKnown || this.newest !== before + 1) return;
      // The address that still stands there is that of another place.
      this.typed = typed;
      if (place.address.trim() && hasPosition(place)) this.set({ lat: place.lat, lng: place.lng, named: place.named });
    } else if (!hasPosition(this.place)) {
      // Better than none, should the service not know the typed address.
      this.set(position);
    }
  }

  private async look(search: Promise<Partial<PlacedAddress>>, typed: boolean, unknown?: string): Promise<void> {
    const request = ++this.newest;
    try {
      const found = await search;
      if (request !== this.newest) return;
      this.known = found.address ?? this.place.address;
      this.set(typed ? { ...found, named: this.known } : found);
    } catch (error) {
      if (request !== this.newest) return;
      if (error instanceof PlaceUnknown) {
        this.misses++;
        this.known = this.place.address;
        if (!this.ended) this.miss(unknown);
      } else {
        logFailure('Address not looked up', error);
        // No answer is no answer: it is asked for again before the address is used.
        this.typed = typed;
      }
    }
  }
}

/** The search of one visit or record: another key begins another one, and nothing is told of the earlier. */
export function usePlaceSearch(key: string | number, start: Partial<PlacedAddress> = {}): PlaceSearch {
  const { message } = useDialogs();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says when to begin anew
  const search = useMemo(() => new PlaceSearch(start, message), [key]);
  useSyncExternalStore(search.subscribe, () => search.place);
  useEffect(() => search.end, [search]);
  return search;
}
