import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { loadProfile } from './api';

/** Who is signed in, and what the backend knows of them, asked anew at each entry. */
export function useProfile(entry: number) {
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const profile = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    load: () => loadProfile(buyer),
    failed: () => void dialogs.message('Không tìm thấy dữ liệu. Vui lòng thử lại sau', 'Thông Báo'),
    covered: true,
  });
  return { buyer, profile };
}
