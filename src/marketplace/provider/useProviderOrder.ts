import { useEffect, useRef } from 'react';
import { messageOf, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import type { RouteState } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import type { OrderStage } from '../orders/records';
import { isAt } from '../orders/stage';
import { type OrderChange, useOrderChange } from '../orders/useOrderChange';

/** What makes the screens of one order differ before there is anything in them. */
export interface ProviderOrderSettings<T> {
  route: string;
  title: string;
  role: 'seller' | 'worker';
  load: (order_id: string, account: string) => Promise<T>;
  /** Where the back control leads, or what it does, by what the screen was opened with. */
  back: (state: RouteState, id: string | undefined) => string | (() => void);
  /** Under which name the address has the order. */
  idKey?: string;
  /** May be opened without an order, and then says nothing. */
  optional?: boolean;
  /** Covers the screen while the order loads. */
  covered?: boolean | 'first';
  /** Shows a message when the backend refuses the order. Otherwise the screen is just empty. */
  tellsRefusal?: boolean;
}

interface ProviderOrderChange<T> extends Pick<OrderChange, 'told' | 'next' | 'over'> {
  send: (order_id: string, account: string) => Promise<unknown>;
  /** The stages at which the order is then, or that it is somebody else's: whose, the backend doesn't tell. */
  leadsTo: OrderStage[] | 'others';
  /**
   * Whether the order is stored with what was chosen: who does it, or why it ends. Nothing when it has come there without
   * its provider.
   */
  asChosen?: (order: T, order_id: string, account: string) => boolean | Promise<boolean | undefined>;
  /** Told when it wasn't done and the backend has no words for that. */
  failure?: string;
}

export interface ProviderOrder<T> {
  /** In the address: actions are about this one, whether or not its record is here. */
  id: string | undefined;
  entry: number;
  account: string | null;
  data: T | undefined;
  /** What the settings say of the screen. */
  bar: { title: string; back: string | (() => void) };
  /** It couldn't be asked for, and there is nothing of it to show. */
  missing: boolean;
  reload: () => Promise<void>;
  /** False, and told, when there is no order that one could do something with. */
  exists: () => boolean;
  /** As `exists`, for what needs its record: one that didn't come is asked for again. */
  ready: () => boolean;
  /** Sends another request when the one for the order has ended. */
  afterLoading: <R>(request: () => Promise<R>) => Promise<R>;
  /** Changes the order; true when that is done. Whoever asks runs it as the work of a tap. */
  change: (change: ProviderOrderChange<T>) => Promise<boolean>;
}

/** One order as a shop or a repair worker sees it: the one in the address, and nothing of any other. */
export function useProviderOrder<T>(settings: ProviderOrderSettings<T>): ProviderOrder<T> {
  const {
    route,
    title,
    role,
    load,
    back,
    covered,
    tellsRefusal = false,
    idKey = 'order_id',
    optional = false,
  } = settings;
  const { entry, query, state } = useVisit(route);
  const account = useSignedInId(role);
  const id = query[idKey];
  const known = Boolean(id && account);
  const dialogs = useDialogs();
  const changeOrder = useOrderChange();
  const answer = useRef<Promise<unknown>>(undefined);
  const tapped = useRef(false);

  const record = useRecord<T | undefined>({
    key: known ? `${account} ${id}` : null,
    revision: entry,
    load() {
      const loading = load(id ?? '', account ?? '');
      answer.current = loading.catch(() => undefined);
      return loading;
    },
    failed: (error) => {
      const isRefusal = error instanceof Refused;
      if (isRefusal) record.update(() => undefined);
      if (tellsRefusal || tapped.current || !isRefusal) void dialogs.message(NETWORK);
    },
    covered,
  });

  useEffect(() => {
    if (entry && !known && !optional) void dialogs.message(NETWORK_SHORT);
  }, [entry, known, optional, dialogs]);

  const exists = () => {
    if (!known) void dialogs.message('Không tồn tại đơn hàng!');
    return known;
  };

  const change = async (wanted: ProviderOrderChange<T>): Promise<boolean> => {
    const { send, leadsTo, asChosen = () => true, failure = NETWORK, told, next, over } = wanted;
    if (!id || !account) return exists();
    return changeOrder({
      order: id,
      told,
      next,
      over,
      send: () => send(id, account),
      look: () =>
        load(id, account).then(
          async (order) =>
            leadsTo !== 'others' && (await isAt(id, leadsTo)) ? asChosen(order, id, account) : undefined,
          (error) => (leadsTo === 'others' && error instanceof Refused ? false : undefined),
        ),
      failure: (error) => messageOf(error, failure),
    });
  };

  const { data, reload } = record;
  const ready = () => {
    if (data) return true;
    if (exists()) {
      // Whoever taps gets an answer.
      tapped.current = true;
      void reload().finally(() => {
        tapped.current = false;
      });
    }
    return false;
  };

  const afterLoading = async <R>(request: () => Promise<R>) => {
    await answer.current;
    return request();
  };
  const bar = { title, back: back(state, id) };
  const missing = record.missing && !(record.error instanceof Refused);
  return { id, entry, account, data, bar, missing, reload, exists, ready, afterLoading, change };
}
