import { callOutline } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { unlessRefused } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { useRecord } from '~/core/screen/useRecord';
import { chooseOption } from '~/core/widgets/chooseOption';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { loadStaff, type WorkerStaff } from '~/marketplace/provider/workerOrders';
import '~/marketplace/provider/provider.css';

/** An account that isn't shown any has none. */
const offered = (account: string | null) => unlessRefused(loadStaff(account), []);

/** To whom an order can be given, once they have come. */
export const useStaff = ({ id, entry, account }: { id: string | undefined; entry: number; account: string | null }) =>
  useRecord({ key: id ? account : null, revision: entry, load: () => offered(account) }).data;

interface Choice {
  /** Undefined while they haven't come: the sheet then asks for them again. */
  staff: WorkerStaff[] | undefined;
  account: string | null;
  chosen: WorkerStaff | undefined;
}

type Own = Pick<Parameters<typeof chooseOption<WorkerStaff>>[0], 'submit' | 'onChoose'>;

/** Lets a company or a worker choose who is to do a job. */
export const chooseWorker = ({ staff, account, chosen }: Choice, own: Own = {}): Promise<WorkerStaff | undefined> =>
  chooseOption<WorkerStaff>({
    title: 'Chọn thợ sửa chữa',
    options: staff,
    load: () => offered(account),
    search: 'Tìm theo tên',
    chosen: chosen?.id,
    nameOf: ({ hoten }) => hoten,
    draw: (worker) => <WorkerChoiceItem worker={worker} />,
    ...own,
  });

/** One of them: picture, name and number. */
export const WorkerChoiceItem = ({ worker: { image, hoten, sdt } }: { worker: WorkerStaff }) => (
  <span className="row worker-choice">
    <Picture className="person-picture" src={uploaded(image)} fallback={defaultAvatarImage} />
    <span className="grow">
      <span className="strong person-name">{hoten}</span>
      <span className="small muted">
        <Icon icon={callOutline} /> {formatPhoneNumber(sdt)}
      </span>
    </span>
  </span>
);
