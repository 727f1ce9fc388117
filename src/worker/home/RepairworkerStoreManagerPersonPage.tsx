import { buildOutline, pulseOutline, starOutline, timeOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { rowsOf, succeeded } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { type Count, loadCount, unread } from '~/marketplace/notices/count';
import { askFor } from '~/marketplace/provider/earner';
import { type ToolSection, ToolsHub } from '~/marketplace/provider/ToolsHub';
import { useTurns } from '~/marketplace/provider/useTurns';
import { useWorkerKind } from '../workerKind';

/** A service, and how often the worker has done it. */
export interface DoneService {
  name: string;
  total: Count;
}

const tools: ToolSection['tools'] = [
  {
    label: 'Lịch sử\ndịch vụ',
    icon: timeOutline,
    opens: '/repairworkerorderlistperson?pageName=repairworkerstoremanager',
  },
  { label: 'Hiệu quả\nhoạt động', icon: pulseOutline, opens: '/repairworkeroverallreviewperson' },
  { label: 'Đánh giá\nkhách hàng', icon: starOutline, opens: '/repairworkershowcustomerrateperson' },
];

/** Those who work for a company do what it offers. */
const ofOwn: typeof tools = [...tools, { label: 'Dịch vụ', icon: buildOutline, opens: '/repairworkerlistproduct' }];

export default function RepairworkerStoreManagerPersonPage() {
  const { entry } = useVisit('/repairworkerstoremanagerperson');
  const id = useSignedInId('worker');
  const dialogs = useDialogs();
  const inTurn = useTurns(entry);
  const isAlone = useWorkerKind(entry) === 'alone';

  useEffect(() => {
    if (entry && !id) void dialogs.message('Vui lòng đăng nhập!');
  }, [entry, id, dialogs]);

  const visit = { key: entry ? id : null, revision: entry, covered: true };
  const done = useRecord<DoneService[]>({
    ...visit,
    load: () =>
      inTurn(async () => {
        const reply = await askFor<DoneService[]>('ServiceRepaired.php', 'worker', id);
        return succeeded(reply) ? rowsOf(reply) : [];
      }),
  });
  const notices = useRecord({ ...visit, load: () => inTurn(() => loadCount(unread.worker, id), false) });

  return (
    <ToolsHub
      of="person"
      unread={notices.data}
      sections={[{ title: 'Chức năng cơ bản', tools: isAlone ? ofOwn : tools }]}
    >
      <section className="card">
        <h2>Dịch vụ đã thực hiện</h2>
        {done.missing ? (
          <RetryNotice onRetry={done.reload} />
        ) : done.data?.length ? (
          <ul className="done-services">
            {done.data.map(({ name, total }) => (
              <li key={name} className="row">
                <span className="grow">{name}</span>
                <span className="tab-badge">{total}</span>
              </li>
            ))}
          </ul>
        ) : (
          <p className="muted">Không có dịch vụ nào</p>
        )}
      </section>
    </ToolsHub>
  );
}
