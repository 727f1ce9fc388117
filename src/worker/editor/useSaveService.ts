import { typedNumber } from '~/core/format/numbers';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { uploadsOf } from '~/marketplace/editor/pictures';
import { vehicleFacts } from '~/marketplace/editor/upToDate';
import { useAdding } from '~/marketplace/editor/useAdding';
import { type Check, useSave } from '~/marketplace/editor/useSave';
import { useUpdating } from '~/marketplace/editor/useUpdating';
import { lacks } from '~/marketplace/vehicles/useVehicleFit';
import { addService, type ServiceSubmission, serviceLists, updateService, type WorkerServiceDetail } from './api';
import { factsOf, isBlank, type ServiceFacts, storedFacts, type VariantRow, variantsIn, vehiclesOf } from './fields';
import type { ServiceFormState } from './useServiceForm';

/** Sends a service's form: a new one as a whole, of a stored one only what was added. */
export function useSaveService(form: ServiceFormState): () => void {
  const { stored, worker, fields, fit, pictures } = form;
  const save = useSave();
  const add = useAdding(serviceLists, worker, addService);
  const update = useUpdating<WorkerServiceDetail, ServiceFacts, VariantRow>();
  const facts = factsOf(fields, fit.choices);

  const submissionOf = (facts: ServiceFacts, media: string[], variants: VariantRow[]): ServiceSubmission => ({
    ...facts,
    idCalendar: JSON.stringify(facts.idCalendar),
    repairworkerID: worker,
    imageService: JSON.stringify(uploadsOf(media)),
    appendProductVariantChild: variantsIn(variants),
  });

  const adding = () => ({
    ...add(() => ({
      ...submissionOf(facts, pictures.gallery.held, fields.variants),
      imageAvatarService: pictures.avatar,
    })),
    saved: 'Thêm dịch vụ thành công',
  });
  const updating = (stored: Edited<WorkerServiceDetail>) => ({
    ...update({
      stored,
      factsOf: storedFacts,
      said: facts,
      together: [vehicleFacts],
      added: { media: pictures.gallery.held, variants: fields.variants.filter((row) => !isBlank(row)) },
      // Blank rows are sent like all others, but nothing comes of them.
      update: (facts, { media, variants }, { phivanchuyen }) =>
        updateService({
          ...submissionOf(facts, media, [...variants, ...fields.variants.filter(isBlank)]),
          service_id: stored.id,
          feeService: phivanchuyen ?? '',
        }),
    }),
    saved: 'Cập nhật dịch vụ thành công',
  });

  return () =>
    void save({ checks: checksOf(form), list: '/repairworkerlistproduct', ...(stored ? updating(stored) : adding()) });
}

function checksOf({ stored, fields, fit, lists, pictures }: ServiceFormState): Check[] {
  const isNew = !stored;
  const { days, categories } = lists;
  const [vehicles] = fit.choices;
  // A stored service may be for all cars. One for some models only doesn't become that because its makers change.
  // Some types of vehicle have no makers, and need none.
  const [, , models = [], years = []] = stored ? vehiclesOf(stored.detail) : [];
  const [needsModels, needsYears] = [isNew || models.length > 0, isNew || years.length > 0];
  const hasNone = ({ loaded, options }: typeof days | typeof categories) => loaded && !options.length;
  return [
    [isNew && hasNone(days), 'Vui lòng chọn thời gian hoạt động của shop!'],
    [isNew && !pictures.avatar, 'Vui lòng chọn hình ảnh dịch vụ!'],
    [!fields.name, 'Vui lòng nhập tên dịch vụ!'],
    [!fields.description, 'Vui lòng nhập mô tả dịch vụ!'],
    [!fields.category && !hasNone(categories), 'Vui lòng chọn danh mục dịch vụ!'],
    [!vehicles?.length, 'Vui lòng chọn loại phương tiện!'],
    [(needsModels || needsYears) && lacks(fit, 2), 'Vui lòng chọn hãng sản xuất!'],
    [needsModels && lacks(fit, 3), 'Vui lòng chọn Model!'],
    [needsYears && lacks(fit, 4), 'Vui lòng chọn năm sản xuất!'],
    [!fields.hashtag, 'Vui lòng nhập hashtag của dịch vụ!'],
    [!typedNumber(fields.price), 'Vui lòng nhập giá dịch vụ!'],
    [!fields.rebook, 'Vui lòng chọn thời gian đặt lại!'],
    [isNew && !fields.days.length, 'Vui lòng chọn thời gian dịch vụ!'],
  ];
}
