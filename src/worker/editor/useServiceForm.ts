import { useState } from 'react';
import { equals, type Id, unlessRefused } from '~/core/backend/reply';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { NETWORK } from '~/core/texts';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { usePictures } from '~/marketplace/editor/pictures';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { useStored } from '~/marketplace/editor/useStored';
import { loadCatalogue } from '~/marketplace/vehicles/catalogue';
import { useVehicleFit } from '~/marketplace/vehicles/useVehicleFit';
import {
  deleteMedia,
  deleteVariant,
  loadRebookOptions,
  loadService,
  loadServiceCategories,
  loadWorkingDays,
  replaceAvatar,
  type WorkerServiceDetail,
} from './api';
import { fieldsOf, type ServiceFields, vehiclesOf } from './fields';

export type ServiceFormState = ReturnType<typeof useServiceForm>;

/** All that a repair worker says of a service: of a new one, or of one that is `stored`. */
export function useServiceForm(stored?: Edited<WorkerServiceDetail>) {
  const { id = '', detail } = stored ?? {};
  const worker = signedInId('worker') ?? '';
  const dialogs = useDialogs();
  const load = () => loadService(id, worker);

  const [fields, setFields] = useState(() => fieldsOf(detail));
  const fit = useVehicleFit(detail && vehiclesOf(detail));
  const lists = useOptionLists(
    {
      vehicles: () => loadCatalogue(1, 0),
      categories: () => unlessRefused(loadServiceCategories(), []),
      rebooks: () => unlessRefused(loadRebookOptions(), []),
      days: () => unlessRefused(loadWorkingDays(worker), []),
    },
    (name) => {
      if (name === 'days') void dialogs.message(NETWORK);
    },
  );

  const pictures = usePictures(
    detail && {
      avatar: detail.image,
      media: detail.imageProduct,
      replaceAvatar: (picture) => replaceAvatar(worker, picture, id),
      loadAvatar: async () => (await load()).image,
      removeMedia: (item) => deleteMedia(item, load),
      removed: 'Xóa hình ảnh/video thành công',
    },
  );
  const storedVariants = useStored(detail?.variant ?? [], {
    question: 'Bạn muốn xóa biến thể này không ?',
    remove: (variant) => deleteVariant(variant.id, load),
  });

  return {
    worker,
    /** Nothing for a new service. */
    stored,
    fields,
    change: (change: Partial<ServiceFields>) => setFields((fields) => ({ ...fields, ...change })),
    // Ticks may come faster than the form is drawn.
    tickDay: (day: Id, on: boolean) =>
      setFields(({ days, ...fields }) => ({
        ...fields,
        days: on ? [...days, day] : days.filter((one) => !equals(one, day)),
      })),
    fit,
    lists,
    pictures,
    storedVariants,
  };
}
