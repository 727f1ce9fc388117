import { inDong } from '~/core/format/numbers';
import { open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { useDraft } from '~/core/screen/useDraft';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { pickItems } from '~/core/widgets/ItemPicker';
import type { ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { loadOwnServices } from './api';

/**
 * Lets a worker choose what else was done at a job, and goes on to the order of that. `untouched` stands for the count
 * until something has been ticked.
 */
export function useMoreServices(
  { id, account, entry, ready, afterLoading }: ProviderOrder<unknown>,
  untouched: '0' | '',
): () => Promise<void> {
  const dialogs = useDialogs();
  const work = useWork();
  const draft = useDraft(`${id} ${entry}`, () => ({ chosen: [] as (number | string)[], touched: false }));
  const options = useRecord({
    key: id && account ? `${account} ${entry}` : null,
    load: () => afterLoading(() => loadOwnServices(account ?? '')),
    failed: () => void dialogs.message(NETWORK),
  });

  return async () => {
    if (!ready()) return;
    await pickItems({
      title: 'Chọn dịch vụ',
      items: options.data,
      load: () => loadOwnServices(account ?? ''),
      draw: ({ name, price }) => (
        <>
          <span className="two-lines">{name}</span>
          <span className="muted">Giá: {inDong(price)}</span>
        </>
      ),
      chosen: draft.chosen,
      onTick: (chosen) => Object.assign(draft, { chosen, touched: true }),
      count: (chosen) => `Đã chọn : ${draft.touched ? chosen : untouched} dịch vụ`,
      action: 'Tạo dơn hàng',
      submit(chosen, service) {
        if (!chosen.length) {
          void dialogs.message('Vui lòng chọn dịch vụ!');
          return false;
        }
        void work.run(() => open('/repairworkershippedorderdetailservice', { service, order_id: id }));
        return true;
      },
    });
  };
}
