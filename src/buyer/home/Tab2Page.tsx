import { IonSegment, IonSegmentButton, IonToolbar } from '@ionic/react';
import { useEffect, useState } from 'react';
import { Refused, unlessRefused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { keepPlace, open, type RouteState } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { isActive, storedVehicles, type Vehicle, vehicleTitle } from '~/marketplace/vehicles/vehicles';
import { BuyerTabBar } from '../BuyerTabBar';
import { CartButton } from '../CartButton';
import { CategoryGrid, type CategoryTile, WaitingCategories } from '../CategoryGrid';
import { useCartCount, useNoticeCount } from '../counts';
import { loadHashtagsOfType, loadVehicleCategories, type TypedHashtag } from './api';
import { HashtagSearch } from './HashtagSearch';
import { buyerHome } from './settings';
import { VehiclePanel } from './VehiclePanel';
import './home.css';

interface Choice {
  /** The vehicle's place among the stored ones. */
  key: number;
  vehicle: Vehicle;
  /** Grows with each choice, also of the same vehicle. */
  revision: number;
}

const nothing: Choice = { key: 0, vehicle: [], revision: 0 };

/** The categories in which there is something for one of the buyer's vehicles. */
export function Tab2Page() {
  const { entry, state } = useVisit('/tab2');
  const dialogs = useDialogs();
  const cart = useCartCount(entry);
  const notices = useNoticeCount(entry);
  const [segment, setSegment] = useKeptState('/tab2', 'productList');
  const [vehicles, setVehicles] = useState(storedVehicles);
  const [chosen, setChosen] = useState(nothing);
  const products = useRecord<{ entry: number; hashtags: TypedHashtag[] }>({
    key: entry ? 'products' : null,
    revision: entry,
    load: async (before) => ({ entry, hashtags: await unlessRefused(loadHashtagsOfType(0), before?.hashtags ?? []) }),
  });
  // Asked for once those of products are there.
  const services = useRecord({
    key: products.data ? 'services' : null,
    revision: products.data?.entry,
    load: () => loadHashtagsOfType(1),
  });
  const categories = useRecord({
    key: chosen.vehicle.length ? JSON.stringify(chosen.vehicle) : null,
    revision: chosen.revision,
    load: () => loadVehicleCategories(chosen.vehicle),
    failed(error) {
      if (error instanceof Refused) return;
      void dialogs.message(NETWORK, 'Thông Báo');
    },
  });

  const choose = (key: number, vehicle: Vehicle | undefined) =>
    vehicle && setChosen(({ revision }) => ({ key, vehicle, revision: revision + 1 }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each entry
  useEffect(() => {
    if (!entry) return;
    const stored = storedVehicles();
    setVehicles(stored);
    // The result lists bring back the vehicle for which they were opened: for this visit, not for every way back to it.
    const { vehicleKey } = state;
    if (vehicleKey !== undefined) keepPlace('/tab2');
    const key = vehicleKey === undefined ? Math.max(stored.findIndex(isActive), 0) : Number(vehicleKey);
    if (stored.length) choose(key, stored[key]);
    else setChosen(nothing);
  }, [entry]);

  const waiting = categories.loading && !categories.data;
  const context = (is_product: 0 | 1) => ({ VehicleDefaultArr: chosen.vehicle, vehicleKey: chosen.key, is_product });

  const sections: (SectionProps & { value: string; label: string })[] = [
    {
      value: 'productList',
      label: 'Danh mục sản phẩm',
      placeholder: 'Tìm kiếm sản phẩm',
      hashtags: products.data?.hashtags,
      categories: categories.data?.Accessary.map(({ id, name, imgicon }) => ({ id, name, picture: imgicon })),
      waiting,
      context: context(1),
    },
    {
      value: 'serviceList',
      label: 'Danh mục dịch vụ',
      placeholder: 'Tìm kiếm dịch vụ',
      hashtags: services.data,
      categories: categories.data?.services.map(({ id, services_name, icon }) => ({
        id,
        name: services_name,
        picture: icon,
      })),
      waiting,
      context: context(0),
    },
  ];

  return (
    <Screen
      tabs
      title="Danh mục"
      end={<CartButton count={cart.count} from="tab2" />}
      header={
        <IonToolbar>
          <IonSegment value={segment} onIonChange={({ detail }) => setSegment(String(detail.value))}>
            {sections.map(({ value, label }) => (
              <IonSegmentButton key={value} value={value}>
                {label}
              </IonSegmentButton>
            ))}
          </IonSegment>
        </IonToolbar>
      }
      footer={<BuyerTabBar here="/tab2" notices={notices.count} />}
    >
      <VehiclePanel
        label={vehicleTitle(chosen.vehicle) || buyerHome.noVehicle}
        vehicles={vehicles}
        chosen={chosen.key}
        onChoose={(key) => choose(key, vehicles[key])}
        // Without a vehicle there are no categories, and nothing else to do here.
        open={!vehicles.length}
        onAdd={vehicles.length ? undefined : () => open('/addnewvehiclestep1', { linkback: 'tab2' })}
      />
      {sections.map(({ value, label, ...section }) => (
        <section key={value} className="category-section" aria-label={label} hidden={segment !== value}>
          <Section {...section} />
        </section>
      ))}
      {categories.missing && !(categories.error instanceof Refused) && <RetryNotice onRetry={categories.reload} />}
    </Screen>
  );
}

interface SectionProps {
  placeholder: string;
  hashtags?: TypedHashtag[];
  categories?: CategoryTile[];
  /** Whether these are on their way. */
  waiting: boolean;
  /** What every result list needs to know. */
  context: RouteState;
}

/** The phone's own way back finds the vehicle for which the list was opened, as the list's does. */
function openList(address: string, { vehicleKey, ...context }: RouteState): void {
  keepPlace('/tab2', { vehicleKey });
  void open(address, { vehicleKey, ...context });
}

const Section = ({ placeholder, hashtags = [], categories = [], waiting, context }: SectionProps) => (
  <>
    <HashtagSearch
      items={hashtags}
      placeholder={placeholder}
      onPick={({ name }) => openList('/listproductsbyhash', { ...context, hashtagKey: name })}
    />
    {waiting ? (
      <WaitingCategories />
    ) : (
      <CategoryGrid
        categories={categories}
        onOpen={(category) => openList('/listproductsbycategory', { ...context, category })}
      />
    )}
  </>
);
