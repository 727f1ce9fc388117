import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, type Id, rowsOf, withLists } from '~/core/backend/reply';
import { sureGone } from '~/core/backend/sure';
import { orGone } from '~/marketplace/editor/gone';
import type { StoredMedia } from '~/marketplace/editor/pictures';
import { type ItemLists, isItemGone } from '~/marketplace/provider/itemLists';
import type { ServiceFacts } from './fields';

interface Named {
  id: Id;
  name: string;
}

export interface ServiceCategoryOption {
  id: Id;
  services_name: string;
}

/** After what time buyers are to order a service again. */
export type RebookOption = Named;

/** A day of the week on which a worker works. */
export interface WorkingDay {
  id: Id;
  /** As shown. */
  ngay: string;
  time: { giobatdau: string; gioketthuc: string }[];
}

export const loadServiceCategories = async () =>
  rowsOf(await get<ServiceCategoryOption[]>({ func: 'gServiceRepairworker' }));

export const loadRebookOptions = async () => rowsOf(await get<RebookOption[]>({ func: 'gResettimeRepairworker' }));

export const loadWorkingDays = async (repairworkerID: string) =>
  rowsOf(await requestUrl<WorkingDay[]>('WorkingHourRepairworker.php', 'post', { repairworkerID })).map((day) =>
    withLists(day, 'time'),
  );

/** A service as its worker edits it. Numbers may arrive as text. */
export interface WorkerServiceDetail {
  name: string;
  image?: string;
  /** HTML. */
  mota: string;
  price: Id;
  hashtag?: string;
  /** The id of a rebook option. */
  reset_time?: Id;
  /** Nobody types it; it goes back as it came. */
  phivanchuyen?: Id;
  imageProduct: StoredMedia[];
  /** Some have no price of their own. */
  variant: { id: Id; variant_name: string; variant_price?: Id }[];
  calendar: { id_calendar: Id }[];
  /** The category. The last one counts, as of the vehicle types in `vehicle`. */
  service: Named[];
  vehicle: Named[];
  manufacturer: Named[];
  model: Named[];
  year: Named[];
}

export const serviceLists: ItemLists = {
  earner: 'worker',
  list: 'ListProductRepairworker.php',
  counts: 'CountProductRepairworker.php',
};

const lists = [
  ...(['imageProduct', 'variant', 'calendar', 'service'] as const),
  ...(['vehicle', 'manufacturer', 'model', 'year'] as const),
];

export const loadService = orGone(
  async (service_id: string, repairworkerID: string) => {
    const fields = { service_id, repairworkerID };
    return withLists(
      dataOf(await requestUrl<WorkerServiceDetail>('DetailProductRepairworker.php', 'post', fields)),
      ...lists,
    );
  },
  (id, account) => isItemGone(serviceLists, account, id),
);

/** What the backend takes of a service, new or not. Lists and pictures travel as JSON. */
export interface ServiceSubmission extends Omit<ServiceFacts, 'idCalendar'> {
  idCalendar: string;
  repairworkerID: string;
  imageService: string;
  appendProductVariantChild: string;
}

export const addService = async (service: ServiceSubmission & { imageAvatarService: string }) =>
  accepted(await requestUrl('AddServiceRepairworker.php', 'post', { ...service }));

export const updateService = async (service: ServiceSubmission & { service_id: string; feeService: Id }) =>
  accepted(await requestUrl('UpdateServiceRepairworker.php', 'post', { ...service }));

export const replaceAvatar = async (repairworkerID: string, imageAvatarServiceNew: string, service_id: string) =>
  accepted(await requestUrl('ChangeImageService.php', 'post', { repairworkerID, imageAvatarServiceNew, service_id }));

export const deleteMedia = (
  { id: image_id, is_video: type }: StoredMedia,
  service: () => Promise<WorkerServiceDetail>,
) =>
  sureGone(
    async () => accepted(await requestUrl('DeleteImageService.php', 'post', { image_id, type })),
    async () => !(await service()).imageProduct.some(({ id }) => equals(id, image_id)),
  );

export const deleteVariant = (id: Id, service: () => Promise<WorkerServiceDetail>) =>
  sureGone(
    async () => accepted(await get({ func: 'dVariantService', id })),
    async () => !(await service()).variant.some((one) => equals(one.id, id)),
  );
