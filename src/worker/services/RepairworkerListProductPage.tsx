import { buildOutline, eyeOutline } from 'ionicons/icons';
import { get } from '~/core/backend/client';
import { uploaded } from '~/core/backend/pictures';
import { rowsOf } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { link } from '~/core/screen/navigation';
import { serviceFallbackImage } from '~/core/widgets/pictures';
import type { Count } from '~/marketplace/notices/count';
import type { ListedItem } from '~/marketplace/provider/itemLists';
import { Price } from '~/marketplace/provider/ProviderItemCard';
import { type ItemListSettings, ProviderItemList } from '~/marketplace/provider/ProviderItemList';
import { useWorkerKind } from '../workerKind';

export interface WorkerCatalogueItem extends ListedItem {
  name: string;
  image: string;
}

const settings: ItemListSettings<WorkerCatalogueItem> = {
  route: '/repairworkerlistproduct',
  title: 'Dịch vụ của tôi',
  of: 'company',
  earner: 'worker',
  list: 'ListProductRepairworker.php',
  counts: 'CountProductRepairworker.php',
  status: 'checkStatusRepairworker',
  hide: 'uProductRepairworkerHidden',
  show: 'uProductRepairworkerShow',
  remove: 'dProductRepairwworker',
  tabs: {
    stockProduct: { label: 'Khả dụng', counter: 'soluongkhadung' },
    outstockProduct: { label: 'Không khả dụng', counter: 'soluongkhongkhadung' },
    violateProduct: { label: 'Vi phạm', counter: 'soluongvipham' },
    hideProduct: { label: 'Ẩn', counter: 'soluongbian' },
  },
  categories: {
    placeholder: 'Lọc theo danh mục dịch vụ',
    load: async () =>
      rowsOf(await get<{ id: Count; services_name: string }[]>({ func: 'gListServiceOther' })).map(
        ({ id, services_name }) => ({ value: id, text: services_name }),
      ),
  },
  orders: [
    { icon: buildOutline, label: 'Sắp xếp theo đã dùng', direction: 'filterByProduct' },
    { icon: eyeOutline, label: 'Sắp xếp theo lượt xem', direction: 'filterByView' },
  ],
  adds: { label: 'Thêm dịch vụ', opens: '/addnewservice' },
  edits: ({ id }) => link('/editservice', { id }),
  cardOf: ({ image, name, price, daban, luotxem }) => ({
    picture: uploaded(image),
    fallback: serviceFallbackImage,
    name,
    price: <Price of={price} />,
    figures: [
      { icon: buildOutline, text: `Đã dùng: ${daban ?? 0}` },
      { icon: eyeOutline, text: `Lượt xem: ${luotxem ?? 0}` },
    ],
  }),
};

const ofPerson: typeof settings = { ...settings, of: 'person' };

export function RepairworkerListProductPage() {
  const kind = useWorkerKind(useVisit(settings.route).entry);
  return <ProviderItemList settings={kind === 'alone' ? ofPerson : settings} />;
}
