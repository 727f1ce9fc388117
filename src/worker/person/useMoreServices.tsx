import { open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { useDraft } from '~/core/screen/useDraft';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { pickItems } from '~/core/widgets/ItemPicker';
import { amount } from '~/marketplace/orders/MoneyRows';
import { NETWORK, type ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { loadOwnServices } from './api';

/** Lets a worker choose what else was done at a job, and goes on to the order of that. */
export function useMoreServices({ id, account, entry }: ProviderOrder<unknown>): () => Promise<void> {
  const dialogs = useDialogs();
  const work = useWork();
  const draft = useDraft(`${id} ${entry}`, () => ({ chosen: [] as string[] }));
  const options = useRecord({
    key: id && account ? `${account} ${entry}` : null,
    load: () => loadOwnServices(account ?? ''),
    failed: () => void dialogs.message(NETWORK),
  });

  return () =>
    pickItems({
      title: 'Chọn dịch vụ',
      items: options.data ?? [],
      draw: ({ name, price }) => (
        <>
          <span className="two-lines">{name}</span>
          <span className="muted">Giá: {amount(price)}</span>
        </>
      ),
      chosen: draft.chosen,
      onTick: (chosen) => Object.assign(draft, { chosen }),
      count: (chosen) => `Đã chọn : ${chosen} dịch vụ`,
      action: 'Tạo dơn hàng',
      submit(services) {
        if (!services.length) {
          void dialogs.message('Vui lòng chọn dịch vụ!');
          return false;
        }
        const service = services.map(({ id }) => id);
        void work.run(() => open('/repairworkershippedorderdetailservice', { service, order_id: id }));
        return true;
      },
    });
}
