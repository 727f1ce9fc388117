import { constructOutline } from 'ionicons/icons';
import { useState } from 'react';
import { Refused } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { backForWorker, homeOf } from '~/marketplace/profile/workerHome';
import { RoadButton, RoadHome } from '~/marketplace/road/RoadHome';
import { usePositionReport } from '~/marketplace/road/usePositionReport';
import { loadNextJob, reportPosition } from './api';
import { step } from './settings';

const ROUTE = '/repairworkershipper';

/** The backend refuses to look where there is no job; null means that nobody knows. */
const whyNone = (error: unknown) => (error instanceof Refused ? undefined : null);

/** Where a worker is, and the way to the next job. */
export default function RepairworkerShipperPage() {
  const { entry } = useVisit(ROUTE);
  const account = useSignedInId('worker');
  const dialogs = useDialogs();
  const work = useWork();
  const [at, setAt] = useState<Position>();
  const job = useRecord({
    key: entry && account ? `${account} ${entry}` : null,
    load: async () => ({ id: await loadNextJob(account ?? '') }),
  });

  usePositionReport({
    route: ROUTE,
    entry,
    first: 0,
    waits: true,
    apply: setAt,
    post: account ? (position) => reportPosition(position, account) : undefined,
  });

  const setOut = () =>
    work.run(async (isHere) => {
      // One may have come since.
      const id = job.data?.id ?? (await loadNextJob(account ?? '').catch(whyNone));
      if (id === null) return void dialogs.message(NETWORK);
      if (id === undefined) return void dialogs.message('Bạn không có đơn hàng nào!');
      if (isHere()) await open(step('/shipperorderdetailworker', String(id)));
    });

  return (
    <Screen title="Vận chuyển" back={() => void backForWorker(homeOf)}>
      <RoadHome at={at}>
        <RoadButton label="Đơn hàng hiện tại" icon={constructOutline} main onClick={setOut} />
      </RoadHome>
    </Screen>
  );
}
