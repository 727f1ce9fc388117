import { useCallback, useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { messageOf, Refused } from '~/core/backend/reply';
import { type Position, readPosition } from '~/core/device/position';
import type { Visit } from '~/core/screen/frame';
import { signedInId, useSignedInId } from '~/core/screen/session';
import { usePosition } from '~/core/screen/usePosition';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK } from '~/core/texts';
import { logView } from '../detail/api';
import { useNews } from '../detail/useNews';
import { NOWHERE, NoPosition, SWITCH_ON } from '../whereabouts';
import { loadService, type ServiceDetail } from './api';

export const NO_SERVICE = 'Không tìm thấy dịch vụ';

/** The device's position, read once for each entry. Fails where the device doesn't tell, however long it searches. */
export function useDevicePosition(entry: number, read = readPosition): () => Promise<Position> {
  const once = usePosition(entry, read);
  return useCallback(async () => {
    const position = await once();
    if (!position) throw new NoPosition(NOWHERE);
    return position;
  }, [once]);
}

interface Options {
  visit: Visit;
  /** From where the way to the service's worker is reckoned. */
  position: () => Promise<Position>;
  /** Asks again, for another position. */
  revision?: string;
  /** What to do where there is none, if not to switch it on. */
  advice?: string;
}

/** The service that a page was opened for, or why there is nothing to show of it. Each look at it is counted. */
export function useService({ visit: { entry, query }, position, revision = '', advice = SWITCH_ON }: Options) {
  const id = query.id ?? '';
  const buyer = useSignedInId('buyer');
  const news = useNews();
  const [problem, setProblem] = useVisitState(entry, '');

  useEffect(() => {
    const buyer = signedInId('buyer');
    if (entry && id && buyer) logView(0, id, buyer).catch((error) => logFailure('View not counted', error));
  }, [entry, id]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each entry
  useEffect(() => {
    if (entry && !id) news.tell(NO_SERVICE);
  }, [entry, id]);

  const { data, error, missing, reload, update } = useRecord<ServiceDetail>({
    key: entry && id ? id : null,
    revision: `${entry} ${revision}`,
    covered: 'first',
    load: async () => loadService(id, buyer, await position()),
    failed(error) {
      const otherwise = error instanceof Refused ? NO_SERVICE : NETWORK;
      const why = error instanceof NoPosition ? `${error.message} ${advice}` : messageOf(error, otherwise);
      setProblem(why);
      news.tell(why);
    },
  });
  const isGone = error instanceof Refused;
  return {
    data: isGone ? undefined : data,
    problem: missing || isGone ? problem : '',
    error,
    reload,
    /** After a refusal; resolves with whether the buyer has been told what is new. */
    lookAgain: () => news.since(reload),
    /** What has become of the service since. */
    show: (now: ServiceDetail) => update(() => now),
  };
}
