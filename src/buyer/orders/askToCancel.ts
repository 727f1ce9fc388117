import { finish } from '~/core/screen/navigation';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';

/** For an order that needs no reason: asks, cancels it, and leads to a list of the orders. `cancel` answers false when it failed. */
export async function askToCancel(
  cancel: () => Promise<string | false>,
  list: string,
  work: Work,
  dialogs: Dialogs,
): Promise<void> {
  const texts = { header: 'Thông báo', yes: 'Đống Ý' };
  if (!(await dialogs.confirm('Bạn muốn hủy đơn hàng này.', texts))) return;
  await work.run(async (isHere) => {
    if ((await cancel()) !== false && isHere()) await finish(list);
  });
}
