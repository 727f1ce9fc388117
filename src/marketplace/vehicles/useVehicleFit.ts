import { useState } from 'react';
import { equals, unlessRefused } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { type PagedList, usePagedList } from '~/core/screen/usePagedList';
import { NETWORK_CALM } from '~/core/texts';
import { loadVehicleLevel, searchYears, type VehicleLevelOption } from './catalogue';

/** Of what lies below a vehicle's type. */
export type LowerLevel = 2 | 3 | 4;
type Ids = VehicleLevelOption['id'][];

/** What is chosen at each level, the type first, in the order in which it was chosen. */
export type FitChoices = VehicleLevelOption[][];

interface LevelState {
  chosen: VehicleLevelOption[];
  /** What the offered options lie below. Without it there are none. */
  parents?: Ids;
  /** Whether all that lies below the choice is meant, as long as nothing is chosen there. */
  isWhole?: boolean;
}

export interface VehicleFit {
  choices: FitChoices;
  offered: Record<LowerLevel, PagedList<VehicleLevelOption>>;
  /**
   * Changes a level's choice. All that was chosen and offered below it goes, unless it `keeps`, as "Chọn tất cả" does:
   * that means all that lies below, too, if `isWhole` doesn't say otherwise.
   */
  choose: (
    level: 1 | LowerLevel,
    change: (chosen: VehicleLevelOption[]) => VehicleLevelOption[],
    keeps?: boolean,
    isWhole?: boolean,
  ) => void;
  /** Adds to a level's choice what there is beyond its `first` pages, unless something else is chosen by then. */
  chooseAll: (level: LowerLevel, first: VehicleLevelOption[]) => Promise<void>;
  /** Offers what lies below a level's choice. */
  offerBelow: (level: 1 | LowerLevel) => void;
  /** Whether all there is at a level is meant without being chosen: what fits every car needs no models and years. */
  isMeant: (level: LowerLevel) => boolean;
  /** Whether what is offered at a level is what there is: not before it was asked for, nor without an answer. */
  isKnown: (level: LowerLevel) => boolean;
  /** Years can be searched for: the text, and what changes it. */
  yearSearch: [text: string, onType: (text: string) => void];
}

const PAGE = 15;
const nothing: LevelState = { chosen: [] };

const idsOf = (options: VehicleLevelOption[] = []): Ids => options.map(({ id }) => id);

/**
 * The vehicles that a product or a service fits: a type, and any number of manufacturers, models and years below it.
 * `stored` is what was chosen before.
 */
export function useVehicleFit(stored: FitChoices = [], sellerID?: string): VehicleFit {
  const [levels, setLevels] = useState<LevelState[]>(() =>
    [0, 1, 2, 3].map((at) => {
      const parents = idsOf(stored[at - 1]);
      return {
        chosen: stored[at] ?? [],
        parents: parents.length ? parents : undefined,
        // A type alone isn't enough: its makers are always asked for.
        isWhole: at > 0 && !stored[at + 1]?.length,
      };
    }),
  );
  const [text, setText] = useState('');
  const offered = {
    2: useOffered(2, levels[1]?.parents),
    3: useOffered(3, levels[2]?.parents),
    4: useOffered(4, levels[3]?.parents, text.trim(), sellerID),
  };

  const choose: VehicleFit['choose'] = (level, change, keeps = false, isWhole = keeps) => {
    // What was searched for among the years goes with them.
    if (level < 4 && !keeps) setText('');
    setLevels((levels) =>
      levels.map((state, at) => {
        if (at !== level - 1) return at < level || keeps ? state : nothing;
        const chosen = change(state.chosen);
        return chosen === state.chosen ? state : { ...state, chosen, isWhole };
      }),
    );
  };

  return {
    choices: levels.map(({ chosen }) => chosen),
    offered,
    isKnown(level) {
      const { missing, loading } = offered[level];
      // A search that finds nothing says nothing of the years there are.
      if (level === 4 && text.trim()) return false;
      return !missing && !loading && (Boolean(levels[level - 1]?.parents) || !levels[level - 2]?.chosen.length);
    },
    choose,
    isMeant(level) {
      const lowest = levels.findLastIndex(({ chosen }) => chosen.length > 0);
      return lowest < level - 1 && levels[lowest]?.isWhole === true;
    },
    async chooseAll(level, first) {
      const all = await loadVehicleLevel(level, levels[level - 1]?.parents ?? []);
      const others = all.filter(({ id }) => !first.some((one) => equals(one.id, id)));
      choose(level, (chosen) => (chosen === first ? [...first, ...others] : chosen), true);
    },
    offerBelow(level) {
      setText('');
      setLevels((levels) =>
        levels.map((state, at) => (at === level ? { ...state, parents: idsOf(levels[at - 1]?.chosen) } : state)),
      );
    },
    yearSearch: [text, setText],
  };
}

/** A level's choice as it travels. */
export const idsIn = (choices: FitChoices, level: LowerLevel): string => JSON.stringify(idsOf(choices[level - 1]));

/** Whether something must still be chosen at a level: only where something is offered, or nobody knows yet. */
export const lacks = ({ choices, offered, isKnown, isMeant }: VehicleFit, level: LowerLevel): boolean =>
  (offered[level].items.length > 0 || !isKnown(level)) && !choices[level - 1]?.length && !isMeant(level);

function useOffered(level: LowerLevel, parents: Ids | undefined, search = '', sellerID?: string) {
  const dialogs = useDialogs();
  return usePagedList({
    // What a search has found never stands for all there are, not even when these can't be loaded.
    key: parents ? JSON.stringify([parents, search !== '']) : null,
    revision: search,
    size: PAGE,
    covered: true,
    async load(page) {
      if (!search)
        return { items: await unlessRefused(loadVehicleLevel(level, parents ?? [], page), []), total: undefined };
      const items = await unlessRefused(searchYears(search, parents ?? [], sellerID), []);
      // A search has no further pages.
      return { items, total: items.length };
    },
    failed: () => void dialogs.message(NETWORK_CALM),
  });
}
