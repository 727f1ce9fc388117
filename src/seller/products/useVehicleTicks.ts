import { unlessRefused } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_CALM } from '~/core/texts';
import type { OptionList } from '~/marketplace/editor/useOptionLists';
import { loadVehicleLevel, type VehicleLevelOption } from '~/marketplace/vehicles/catalogue';

export type TickLevel = 1 | 2 | 3 | 4;

/** What is ticked at each level, the types first. Nothing for a level that nobody has touched since the one above. */
export type VehicleTicks = VehicleLevelOption[][];

export interface VehicleTicked {
  ticks: VehicleTicks;
  options: Record<TickLevel, OptionList<VehicleLevelOption>>;
  /** Changes a level. All that was ticked below it goes. */
  tick: (level: TickLevel, change: (ticked: VehicleLevelOption[]) => VehicleLevelOption[]) => void;
}

/** Any number of types, and of manufacturers, models and years below them, each level offered whole at every tick. */
export function useVehicleTicks(
  types: OptionList<VehicleLevelOption>,
  ticks: VehicleTicks,
  onTick: (change: (ticks: VehicleTicks) => VehicleTicks) => void,
): VehicleTicked {
  return {
    ticks,
    options: { 1: types, 2: useBelow(2, ticks), 3: useBelow(3, ticks), 4: useBelow(4, ticks) },
    tick: (level, change) => onTick((ticks) => [...ticks.slice(0, level - 1), change(ticks[level - 1] ?? [])]),
  };
}

/** Whether something must still be ticked at a level: only where something is offered, or nobody knows yet. */
export const lacksTick = ({ ticks, options }: VehicleTicked, level: 3 | 4): boolean =>
  Boolean(ticks[level - 2]?.length) &&
  (options[level].options.length > 0 || !options[level].loaded) &&
  !ticks[level - 1]?.length;

function useBelow(level: 2 | 3 | 4, ticks: VehicleTicks): OptionList<VehicleLevelOption> {
  const { message } = useDialogs();
  const parents = ticks[level - 2]?.map(({ id }) => id);
  const { data, missing, reload } = useRecord({
    key: parents ? JSON.stringify(parents) : null,
    load: () => unlessRefused(loadVehicleLevel(level, parents ?? []), []),
    failed: () => void message(NETWORK_CALM),
  });
  // Below nothing there is nothing, and nothing to wait for.
  return { options: data ?? [], loaded: !parents || data !== undefined, onRetry: missing ? reload : undefined };
}
