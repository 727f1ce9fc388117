import { typedNumber } from '~/core/format/numbers';
import { uploadsOf } from '~/marketplace/editor/pictures';
import { saysSame } from '~/marketplace/editor/saysSame';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { type Additions, useUpdating } from '~/marketplace/editor/useUpdating';
import { lacks } from '~/marketplace/vehicles/useVehicleFit';
import { addService, type ServiceSubmission, updateService, type WorkerServiceDetail } from './api';
import { factsOf, fieldsOf, isBlank, type VariantRow, variantsIn, vehiclesOf } from './fields';
import type { ServiceFormState } from './useServiceForm';

/** Sends a service's form: a new one as a whole, of a stored one only what was added. */
export function useSaveService(form: ServiceFormState): () => void {
  const { id, worker, fee, load, fields, fit, pictures, storedVariants } = form;
  const save = useSave();
  const add = useAdding({ earner: 'worker', counts: 'CountProductRepairworker.php' }, worker, addService);
  const update = useUpdating<WorkerServiceDetail, VariantRow>();
  const facts = factsOf(fields, fit.choices);

  const submissionOf = (media: string[], variants: VariantRow[]): ServiceSubmission => ({
    ...facts,
    repairworkerID: worker,
    imageService: JSON.stringify(uploadsOf(media)),
    appendProductVariantChild: variantsIn(variants),
  });

  const adding = () => ({
    ...add(() => ({
      ...submissionOf(pictures.gallery.held, fields.variants),
      imageAvatarService: pictures.avatar,
    })),
    saved: 'Thêm dịch vụ thành công',
  });
  const updating = () => ({
    ...update({
      load,
      added: { media: pictures.gallery.held, variants: fields.variants.filter((row) => !isBlank(row)) },
      stored: { media: pictures.storedMedia.items, variants: storedVariants.items },
      // Blank rows are sent like all others, but nothing comes of them.
      update: ({ media, variants }: Additions<VariantRow>) =>
        updateService({
          ...submissionOf(media, [...variants, ...fields.variants.filter(isBlank)]),
          ...{ service_id: id, feeService: fee },
        }),
      isAsSent: (now) => saysSame(factsOf(fieldsOf(now), vehiclesOf(now)), facts),
    }),
    saved: 'Cập nhật dịch vụ thành công',
  });

  return () => void save({ checks: checksOf(form), list: '/repairworkerlistproduct', ...(id ? updating() : adding()) });
}

function checksOf({ id, fields, fit, lists, pictures }: ServiceFormState): Check[] {
  const isNew = !id;
  const { days, categories } = lists;
  const [vehicles, makers] = fit.choices;
  const hasNone = ({ loaded, options }: typeof days | typeof categories) => loaded && !options.length;
  return [
    [isNew && hasNone(days), 'Vui lòng chọn thời gian hoạt động của shop!'],
    [isNew && !pictures.avatar, 'Vui lòng chọn hình ảnh dịch vụ!'],
    [!fields.name, 'Vui lòng nhập tên dịch vụ!'],
    [!fields.description, 'Vui lòng nhập mô tả dịch vụ!'],
    [!fields.category && !hasNone(categories), 'Vui lòng chọn danh mục dịch vụ!'],
    [!vehicles?.length, 'Vui lòng chọn loại phương tiện!'],
    [isNew && !makers?.length, 'Vui lòng chọn hãng sản xuất!'],
    [isNew && lacks(fit, 3), 'Vui lòng chọn Model!'],
    [isNew && lacks(fit, 4), 'Vui lòng chọn năm sản xuất!'],
    [!fields.hashtag, 'Vui lòng nhập hashtag của dịch vụ!'],
    [!typedNumber(fields.price), 'Vui lòng nhập giá dịch vụ!'],
    [!fields.rebook, 'Vui lòng chọn thời gian đặt lại!'],
    [isNew && !fields.days.length, 'Vui lòng chọn thời gian dịch vụ!'],
  ];
}
