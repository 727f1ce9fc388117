import { IonIcon } from '@ionic/react';
import { constructOutline, mapOutline } from 'ionicons/icons';
import type { Position } from '~/core/device/position';
import { useVisit } from '~/core/screen/frame';
import { back, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { OwnPositionMap } from '~/core/widgets/maps';
import { NO_CONNECTION } from '~/core/widgets/RetryNotice';
import { addressForWorker, homeOf } from '~/marketplace/profile/workerHome';
import '~/marketplace/road/road.css';
import { usePositionReport } from '~/marketplace/road/usePositionReport';
import { loadNextJob, reportPosition } from './api';
import { step } from './frames';

const ROUTE = '/repairworkershipper';

/** Where a worker is, and the way to the next job. */
export default function RepairworkerShipperPage() {
  const { entry } = useVisit(ROUTE);
  const account = useSignedInId('worker');
  const dialogs = useDialogs();
  const work = useWork();
  const [at, setAt] = useVisitState<Position | undefined>(entry, undefined);
  const job = useRecord({
    key: entry && account ? `${account} ${entry}` : null,
    load: async () => ({ id: await loadNextJob(account ?? '') }),
  });

  usePositionReport({
    ...{ route: ROUTE, entry, first: 0, waits: true, apply: setAt },
    post: (position) => reportPosition(position, account),
  });

  const goBack = async () => {
    const address = await addressForWorker(homeOf);
    if (address) await back(address);
  };

  const setOut = () =>
    work.run(async () => {
      const { id } = job.data ?? { id: await loadNextJob(account ?? '').catch(() => null) };
      if (id === null) return void dialogs.message(NO_CONNECTION);
      if (id === undefined) return void dialogs.message('Bạn không có đơn hàng nào!');
      await open(step('/shipperorderdetailworker', String(id)));
    });

  return (
    <Screen title="Vận chuyển" back={goBack}>
      <div className="road">
        {at ? (
          <OwnPositionMap locat={at} />
        ) : (
          <div className="map">
            <IonIcon icon={mapOutline} aria-hidden="true" />
          </div>
        )}
        <div className="road-buttons">
          <button
            type="button"
            className="plain road-button road-button-main"
            aria-label="Đơn hàng hiện tại"
            onClick={setOut}
          >
            <IonIcon icon={constructOutline} aria-hidden="true" />
          </button>
        </div>
      </div>
    </Screen>
  );
}
