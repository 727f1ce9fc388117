import { get } from '~/core/backend/client';
import { answered, dataOf, listOf, succeeded } from '~/core/backend/reply';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { type Count, loadCount, unread, withZeros } from '../notices/count';
import type { OrderCounts } from '../orders/records';
import { askFor, idFields } from './earner';
import type { HomeSettings } from './ProviderHome';
import { useTurns } from './useTurns';

/** How something went lately, and in words how that differs from before. */
export interface SalesFigure {
  count: Count;
  percent: string;
}

/** What the home's figures and its chart show. The chart's newest point comes first. */
export interface SalesChart {
  order: SalesFigure;
  totalsales: SalesFigure;
  accesstime: SalesFigure;
  ngayketthuc?: string[];
  sales?: Count[];
  /** Repairs done; of repair workers only. */
  services?: Count[];
}

/** Who the provider is, in the words of the home. */
export interface ProviderSummary {
  /** 1 while the dossier is incomplete, 2 once it is. */
  status: Count;
  name: string;
  /** The picture's file name. */
  picture?: string;
}

interface Chart {
  /** Orders, sales, visits; none for a worker without a shop. */
  figures: SalesFigure[];
  labels: string[];
  values: Count[];
}

const nothing: SalesFigure = { count: 0, percent: '' };
const withCount = (figure: SalesFigure): SalesFigure => ({ ...figure, count: figure?.count ?? 0 });
const noFigures = [nothing, nothing, nothing];

/** What a provider's home shows: each part stays as it was until the next visit's own reply. */
export function useProviderHome({ earner, silent = false, chart: asked, orders, shop }: HomeSettings, entry: number) {
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const inTurn = useTurns(entry);
  const visit = { key: entry ? id : null, revision: entry };
  const failed = () => void (silent || dialogs.message(NETWORK));

  const chart = useRecord<Chart>({
    ...visit,
    load: (before) =>
      inTurn(async () => {
        const reply = await askFor<SalesChart>(asked.script, earner, id);
        if (!succeeded(reply)) return { figures: before?.figures ?? noFigures, labels: [], values: [] };
        const { order, totalsales, accesstime, ngayketthuc, [asked.series]: values } = dataOf(reply);
        return {
          figures: shop ? [order, totalsales, accesstime].map(withCount) : [],
          labels: [...listOf(ngayketthuc)].reverse(),
          values: [...listOf(values)].reverse(),
        };
      }),
    failed,
  });

  const counts = useRecord<OrderCounts>({
    ...visit,
    load: (before) =>
      inTurn(async () => {
        const reply = await askFor<OrderCounts>(orders.counts, earner, id);
        if (succeeded(reply)) return withZeros(dataOf(reply));
        const none = Object.fromEntries(orders.tiles.map(({ counter }) => [counter, 0]));
        // A refusal says nothing about what is on offer.
        return shop ? { ...none, [shop.goods]: before?.[shop.goods] } : none;
      }),
    failed,
    covered: !silent,
  });

  const summary = useRecord<ProviderSummary | undefined>({
    ...visit,
    key: shop ? visit.key : null,
    load: (before) =>
      inTurn(async () => {
        const reply = await get<Record<string, string>[]>({ func: shop?.func ?? '', [idFields[earner]]: id });
        const row = succeeded(answered(reply)) ? reply.data?.[0] : undefined;
        return row && shop ? shop.read(row) : before;
      }),
  });

  const notices = useRecord({
    ...visit,
    load: () => inTurn(() => loadCount(unread[earner], id), !shop),
  });

  return { id, chart, counts, summary, notices };
}
