import { useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { messageOf } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import type { Visit } from '~/core/screen/frame';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { logView } from '../detail/api';
import { loadService, type ServiceDetail } from './api';

export const FAILED = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';
export const NOWHERE = 'Không xác định được vị trí!';

class NoPosition extends Error {}

interface Options {
  visit: Visit;
  /** From where the way to the service's worker is reckoned. */
  position: () => Promise<Position | undefined>;
  /** Changes with the position. */
  place?: string;
  /** What else to say where the device doesn't tell its position. */
  nowhere?: string;
}

/** The service that a page was opened for. Each look at it is counted. */
export function useService({ visit: { entry, query }, position, place = '', nowhere = '' }: Options) {
  const id = query.id ?? '';
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();

  useEffect(() => {
    if (entry && id && buyer) logView(0, id, buyer).catch((error) => logFailure('View not counted', error));
  }, [entry, id, buyer]);

  useEffect(() => {
    if (entry && !id) void dialogs.message('Không tìm thấy dịch vụ');
  }, [entry, id, dialogs]);

  return useRecord<ServiceDetail>({
    key: entry && id ? id : null,
    revision: `${entry} ${place}`,
    covered: 'first',
    async load() {
      const at = await position();
      if (!at) throw new NoPosition();
      return loadService(id, buyer, at);
    },
    failed: (error) =>
      void dialogs.message(
        error instanceof NoPosition ? [NOWHERE, nowhere].join(' ').trim() : messageOf(error, FAILED),
      ),
  });
}
