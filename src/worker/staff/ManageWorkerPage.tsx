import { IonButton } from '@ionic/react';
import { add } from 'ionicons/icons';
import { useEffect } from 'react';
import { unlessRefused } from '~/core/backend/reply';
import { AppLink } from '~/core/screen/AppLink';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { WorkerStaff } from '~/marketplace/provider/workerOrders';
import { WorkerChoiceItem } from '../chooseStaff';
import { loadOwnStaff } from './api';
import './staff.css';

/** Who works for a repair company. */
export function ManageWorkerPage() {
  const { entry } = useVisit('/manageworker');
  const account = useSignedInId('worker');
  const dialogs = useDialogs();
  const staff = useRecord({
    key: entry ? account : null,
    revision: entry,
    load: () => unlessRefused(loadOwnStaff(account), []),
    covered: true,
  });

  useEffect(() => {
    if (entry && !account) void dialogs.message(NETWORK_SHORT);
  }, [entry, account, dialogs]);

  return (
    <Screen
      title="Quản lý thợ"
      back="/repairworkerinfo"
      end={
        <IonButton aria-label="Thêm thợ" onClick={() => open('/repairworkerprofilecompanydetail')}>
          <Icon slot="icon-only" icon={add} />
        </IonButton>
      }
    >
      {staff.missing && <RetryNotice onRetry={staff.reload} />}
      {(staff.data?.length === 0 || !account) && <EmptyDataNotice text="Chưa có thợ sửa chữa" />}
      {staff.data && <Rows items={staff.data} keyOf={({ id }) => id} draw={drawWorker} />}
    </Screen>
  );
}

const drawWorker = (worker: WorkerStaff) => (
  <AppLink to={link('/repairworkerinfodetail', { id: worker.id })} className="card row provider-card worker-row">
    <WorkerChoiceItem worker={worker} />
    <span className="small muted">Điện</span>
  </AppLink>
);
