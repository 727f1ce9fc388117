import { useEffect } from 'react';
import { useIsHere, useVisit } from '~/core/screen/frame';
import { back } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_CALM } from '~/core/texts';

/** The order in the address, as a courier's screen needs it. A visit without one goes on to another screen. */
export function useCourierOrder<T>(route: string, load: (id: string) => Promise<T>, otherwise = '/shipperhome') {
  const { entry, query, state } = useVisit(route);
  const id = query.banhang_id;
  const shipper = useSignedInId('shipper');
  const dialogs = useDialogs();
  const isHere = useIsHere();

  useEffect(() => {
    if (entry && !id) void back(otherwise);
  }, [entry, id, otherwise]);

  const {
    data: order,
    missing,
    reload,
  } = useRecord({
    key: id ? `${id} ${entry}` : null,
    load: () => load(id ?? ''),
    failed: () => void dialogs.message(NETWORK_CALM, 'Thông Báo'),
    covered: true,
  });
  const retry = missing ? reload : undefined;
  return { entry, query, state, id, shipper, order, reload, retry, dialogs, isHere };
}
