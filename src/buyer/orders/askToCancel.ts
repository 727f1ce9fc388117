import { finish } from '~/core/screen/navigation';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import type { Cancelled } from './useBuyerOrder';

/** For an order that needs no reason: asks, cancels it, and leads to the list in which it is then, or to another one. `cancel` answers false when it failed. */
export async function askToCancel(
  cancel: () => Promise<Cancelled | false>,
  work: Work,
  dialogs: Dialogs,
  list?: string,
): Promise<void> {
  const texts = { header: 'Thông báo', yes: 'Đống Ý' };
  if (!(await dialogs.confirm('Bạn muốn hủy đơn hàng này.', texts))) return;
  await work.run(async (isHere) => {
    const cancelled = await cancel();
    if (cancelled && isHere()) await finish(list ?? cancelled.list);
  });
}
