import { useRef } from 'react';
import { Refused } from '~/core/backend/reply';
import { Screen } from '~/core/screen/Screen';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK_CALM, NETWORK_SHORT } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { loadCatalogue, type VehicleCatalogueNode } from '~/marketplace/vehicles/catalogue';
import { entryAt, type VehicleLevelEntry } from '~/marketplace/vehicles/vehicles';
import { hasChildren } from './api';
import { CatalogueChoice } from './CatalogueChoice';
import { VehiclePath } from './VehiclePath';
import { useWizard } from './wizard';

export const AddNewVehicleStep1Page = () => <VehicleStep level={1} />;
export const AddNewVehicleStep2Page = () => <VehicleStep level={2} />;
export const AddNewVehicleStep3Page = () => <VehicleStep level={3} />;
export const AddNewVehicleStep4Page = () => <VehicleStep level={4} />;

type Level = 1 | 2 | 3 | 4;

const levels: Record<Level, { title: string; hint: string }> = {
  1: { title: 'Loại phương tiện', hint: 'Tìm kiếm loại phương tiện' },
  2: { title: 'Hãng sản xuất', hint: 'Tìm kiếm hãng sản xuất' },
  3: { title: 'Model', hint: 'Tìm kiếm model' },
  4: { title: 'Năm sản xuất', hint: 'Nhập năm sản xuất' },
};

/** For those who don't know the year. The vehicle then ends with its model. */
const anyYear: VehicleCatalogueNode = { id: 'any', name: 'Không xác định', imgicon: '' };

/** One level of a new vehicle, chosen from the catalogue. A tap on an option leads on at once. */
function VehicleStep({ level }: { level: Level }) {
  const { title, hint } = levels[level];
  const { entry, vehicle, forSelection, ...wizard } = useWizard(level);
  const parent = level === 1 ? 0 : entryAt(vehicle, level - 1)?.service_id;
  const [chosen, setChosen] = useVisitState(entry, entryAt(vehicle, level)?.service_id);
  const taps = useRef(0);

  const catalogue = useRecord({
    key: entry && parent !== undefined ? parent : null,
    revision: entry,
    load: () => loadCatalogue(level, parent ?? 0),
    covered: true,
    failed: (error) => !(error instanceof Refused) && wizard.tell(NETWORK_SHORT),
  });
  const above = vehicle.filter((entry) => Number(entry.level) < level);

  const choose = async (node: VehicleCatalogueNode) => {
    // Whoever taps another option before the answer is here means that one.
    const tap = ++taps.current;
    setChosen(node.id);
    const next = node === anyYear ? above : [...above, entryOf(node)];
    try {
      const asks = level < 4 || (node !== anyYear && !forSelection);
      const goesOn = asks && (await hasChildren(node.id, level + 1));
      if (tap !== taps.current) return;
      if (goesOn && level < 4) wizard.goOn((level + 1) as Level, next);
      else if (forSelection) wizard.handOver('/selectvehicletype1', next);
      else wizard.goOn(5, next);
    } catch {
      if (tap === taps.current) wizard.tell(NETWORK_CALM);
    }
  };

  const entryOf = ({ id: service_id, name, imgicon: avatar }: VehicleCatalogueNode): VehicleLevelEntry =>
    level === 1
      ? { level, service_id, name, avatar, role: forSelection ? 1 : 0, biensoxe: '' }
      : { level, service_id, name };

  return (
    <Screen title={title} back={wizard.back}>
      <CatalogueChoice
        entry={entry}
        hint={hint}
        nodes={catalogue.data ?? []}
        first={level === 4 ? anyYear : undefined}
        chosen={chosen ?? null}
        onChoose={choose}
      >
        <VehiclePath vehicle={above} />
        {catalogue.missing && !(catalogue.error instanceof Refused) && <RetryNotice onRetry={catalogue.reload} />}
      </CatalogueChoice>
    </Screen>
  );
}
