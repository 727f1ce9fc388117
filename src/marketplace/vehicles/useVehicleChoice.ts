import { equals, unlessRefused } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK_CALM } from '~/core/texts';
import { type OptionList, useOptionList } from '../editor/useOptionLists';
import { loadBelow, type VehicleLevelOption } from './catalogue';

export type ChoiceLevel = 1 | 2 | 3 | 4;

/** One for each level, the type first. What was stored may lack its name: the options tell it. */
export type VehiclePicks = (Pick<VehicleLevelOption, 'id'> & Partial<VehicleLevelOption>)[];

export interface VehicleChoice {
  options: Record<ChoiceLevel, OptionList<VehicleLevelOption>>;
  /** Nothing for what the options don't have, once there are any. */
  chosen: Record<ChoiceLevel, VehicleLevelOption | undefined>;
  /** Chooses at a level. All that was chosen below it goes. */
  choose: (level: ChoiceLevel, option: VehicleLevelOption) => void;
}

interface Options {
  types: OptionList<VehicleLevelOption>;
  /** What was chosen before. It may come late: what the user has chosen since stays. */
  stored?: VehiclePicks;
  /** Another one begins with what is stored, and asks for all options again. */
  visit?: number | string;
}

/** A single vehicle: one type, and one manufacturer, model and year below it. */
export function useVehicleChoice({ types, stored = [], visit = 0 }: Options): VehicleChoice {
  const [changed, setChanged] = useVisitState<VehiclePicks | undefined>(visit, undefined);
  const path = changed ?? stored;
  const below = { path, visit, covered: changed !== undefined };
  const options = { 1: types, 2: useBelow(2, below), 3: useBelow(3, below), 4: useBelow(4, below) };
  const chosenAt = (level: ChoiceLevel) => chosenOf(options[level], path[level - 1]);
  return {
    options,
    chosen: { 1: chosenAt(1), 2: chosenAt(2), 3: chosenAt(3), 4: chosenAt(4) },
    choose: (level, option) => setChanged([...path.slice(0, level - 1), option]),
  };
}

/** Whether something must still be chosen at a level: only where something is offered, or nobody knows yet. */
export const lacksChoice = ({ options, chosen }: VehicleChoice, level: 3 | 4): boolean =>
  Boolean(chosen[level === 3 ? 2 : 3]) &&
  (options[level].options.length > 0 || !options[level].loaded) &&
  !chosen[level];

/** What a list has for a stored choice. A list without any rows says nothing about it: the choice stays as it was stored. */
export function chosenOf<T extends VehicleLevelOption>(
  { options }: OptionList<T>,
  stored: VehiclePicks[number] | undefined,
): VehicleLevelOption | undefined {
  if (!stored) return undefined;
  return options.length ? options.find(({ id }) => equals(id, stored.id)) : { ...stored, name: stored.name ?? '' };
}

interface Below {
  path: VehiclePicks;
  visit: number | string;
  covered: boolean;
}

function useBelow(level: 2 | 3 | 4, { path, visit, covered }: Below): OptionList<VehicleLevelOption> {
  const { message } = useDialogs();
  const parent = path[level - 2]?.id ?? null;
  return useOptionList({
    key: parent,
    revision: visit,
    load: () => unlessRefused(loadBelow(level, parent ?? ''), []),
    covered,
    failed: () => void message(NETWORK_CALM),
  });
}
