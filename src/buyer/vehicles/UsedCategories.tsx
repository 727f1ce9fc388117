import { Refused } from '~/core/backend/reply';
import { link, open } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { entryAt } from '~/marketplace/vehicles/vehicles';
import { CategoryGrid } from '../CategoryGrid';
import { loadUsedProducts, loadUsedServices, type VehicleRecord } from './api';
import './vehicles.css';

interface Props {
  /** The vehicle that the screen shows. */
  record: VehicleRecord;
  /** Grows when the lists may have changed. */
  revision: number;
  onLeave: () => void;
}

export const UsedProductCategories = (props: Props) => (
  <UsedCategories
    {...props}
    title="Danh mục sản phẩm đã sử dụng"
    load={loadUsedProducts}
    listOf={({ id: vehicleID }, category) =>
      link('/listitemproductuse', { type: 'productCategoryUsed1', vehicleID, category })
    }
  />
);

export const UsedServiceCategories = (props: Props) => (
  <UsedCategories
    {...props}
    title="Danh mục dịch vụ đã sử dụng"
    load={loadUsedServices}
    listOf={({ id: VehicleID, vehicle }, category) =>
      link('/listserviceitemused', {
        type: 'serviceCategoryUsed2',
        VehicleID,
        ServiceId: entryAt(vehicle, 1)?.service_id,
        category,
      })
    }
  />
);

interface UsedCategoriesProps extends Props {
  title: string;
  load: typeof loadUsedProducts;
  /** The address of the goods of one category. */
  listOf: (record: VehicleRecord, category: number | string) => string;
}

function UsedCategories({ record, revision, onLeave, title, load, listOf }: UsedCategoriesProps) {
  const used = useRecord({
    key: record.id,
    revision,
    load: () => load(signedInId('buyer') ?? '', record.vehicle),
  });
  return (
    <section className="used">
      <h2>{title}</h2>
      {used.data?.length ? (
        <CategoryGrid
          categories={used.data}
          onOpen={(category) => {
            onLeave();
            void open(listOf(record, category));
          }}
        />
      ) : used.missing && !(used.error instanceof Refused) ? (
        <RetryNotice onRetry={used.reload} />
      ) : (
        !used.loading && <EmptyDataNotice />
      )}
    </section>
  );
}
