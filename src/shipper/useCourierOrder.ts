import { useEffect } from 'react';
import { useIsHere, useVisit } from '~/core/screen/frame';
import { back, replace } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { announce, useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_CALM } from '~/core/texts';
import { COLLEAGUES, loadTaken } from './taken';

const HEADER = 'Thông Báo';

/**
 * The order in the address, as a courier's screen needs it. A visit without one goes on to another screen, and so does
 * one to an order that a colleague was faster to take: whom that is for isn't anybody else's business.
 */
export function useCourierOrder<T>(route: string, load: (id: string) => Promise<T>, otherwise = '/shipperhome') {
  const { entry, query, state } = useVisit(route);
  const id = query.banhang_id;
  const shipper = useSignedInId('shipper');
  const dialogs = useDialogs();
  const isHere = useIsHere();

  useEffect(() => {
    if (entry && !id) void back(otherwise);
  }, [entry, id, otherwise]);

  const { data, missing, reload } = useRecord({
    key: id ? `${id} ${entry}` : null,
    // What one drives for may be changed or called off on the way.
    revision: entry,
    async load() {
      // Whoever can't look goes on: the goods may be in their hands.
      const whose = loadTaken(id).catch(() => undefined);
      const [order, taken] = await Promise.all([load(id ?? ''), whose]);
      return taken?.by === 'colleague' ? { isColleagues: true } : { order };
    },
    failed: () => void dialogs.message(NETWORK_CALM, HEADER),
    covered: true,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for what has just come
  useEffect(() => {
    if (data?.isColleagues && isHere()) void replace('/shipperhistoryorder').then(() => announce(COLLEAGUES, HEADER));
  }, [data]);

  const retry = missing ? reload : undefined;
  return { entry, query, state, id, shipper, order: data?.order, reload, retry, dialogs, isHere };
}
