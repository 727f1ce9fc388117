import { useEffect, useMemo } from 'react';
import { useVisit } from '~/core/screen/frame';
import { finish, goBack, link, open, replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { TRY_LATER_SHORT } from '~/core/texts';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { loadCatalogue, type VehicleCatalogueNode } from '~/marketplace/vehicles/catalogue';
import { CatalogueChoice } from './CatalogueChoice';
import { chooseInMenu, endMenuPath, menuPath } from './menuPath';

const HOME = '/vehicleservice';
const HEADER = 'Thông Báo';
/** The earlier home shows the first kinds itself. */
const KINDS_AT_HOME = 3;

export const SelectOtherVehicle1Page = () => <VehicleMenu route="/selectothervehicle1" hint="Tên loại xe cần tìm" />;
export const SelectVehiclePage = () => <VehicleMenu route="/selectvehicle" hint="Tên hãng cần tìm" below />;

interface Props {
  route: string;
  hint: string;
  /** Shows the level that the address names, below what was chosen before; otherwise the kinds of vehicles. */
  below?: boolean;
}

/** The vehicles' menu, one level after the other. */
function VehicleMenu({ route, hint, below = false }: Props) {
  const { entry, query } = useVisit(route);
  const dialogs = useDialogs();
  const work = useWork();
  const level = below ? Number(query.level) : 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a later choice belongs to a later visit
  const path = useMemo(menuPath, [entry]);
  const parent = below ? path[`parentId${level - 1}`] : 0;
  const isLost = entry > 0 && parent === undefined;

  const catalogue = useRecord({
    key: entry && parent !== undefined ? `${level} ${parent}` : null,
    revision: entry,
    load: () => loadCatalogue(level, parent ?? 0),
    covered: true,
    failed: () => below && dialogs.message(TRY_LATER_SHORT, HEADER),
  });
  const nodes = catalogue.data?.slice(below ? 0 : KINDS_AT_HOME) ?? [];

  useEffect(() => {
    if (isLost) void replace(HOME);
  }, [isLost]);

  const choose = async (node: VehicleCatalogueNode) => {
    const ended = await work.run(async (isHere) => {
      try {
        if (!(await chooseInMenu(level, node))) return true;
        if (isHere()) await open(link('/selectvehicle', { level: level + 1 }));
      } catch {
        void dialogs.message(TRY_LATER_SHORT, HEADER);
      }
      return false;
    });
    if (!ended) return;
    const message = 'Bạn đã thay đổi loại xe thành công.';
    if (!(await dialogs.choose({ header: HEADER, message, buttons: [{ text: 'Ok', value: true }] }))) return;
    endMenuPath();
    void finish(HOME);
  };

  return (
    <Screen title={<LogoTitle lines={['Phụ tùng chính hãng – Sửa chữa tận nơi']} />} back={goBack}>
      <h1 className="menu-title">{below ? `Chọn loại ${path[`MenuName${level - 1}`] ?? ''}` : 'Chọn loại xe'}</h1>
      <CatalogueChoice entry={entry} hint={hint} nodes={nodes} onChoose={choose}>
        {catalogue.missing && <RetryNotice onRetry={catalogue.reload} />}
      </CatalogueChoice>
    </Screen>
  );
}
