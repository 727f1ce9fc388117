import { type ChoiceTexts, OneChoiceRow } from '../editor/OneChoiceRow';
import type { ChoiceLevel, VehicleChoice } from './useVehicleChoice';

interface Props {
  choice: VehicleChoice;
  texts: Record<ChoiceLevel, ChoiceTexts>;
  /** The sheet of the types opens with what was last searched for. */
  keepsSearch?: boolean;
}

/** The rows of a single vehicle, each with its sheet. The model and the year belong to the manufacturer above them. */
export const VehicleChoiceRows = ({ choice, texts, keepsSearch }: Props) => (
  <>
    <LevelRow choice={choice} texts={texts} level={1} keepsSearch={keepsSearch} />
    <LevelRow choice={choice} texts={texts} level={2} />
    <div className="rows-below">
      <LevelRow choice={choice} texts={texts} level={3} />
      <LevelRow choice={choice} texts={texts} level={4} />
    </div>
  </>
);

const LevelRow = ({ choice, texts, level, keepsSearch }: Props & { level: ChoiceLevel }) => {
  const list = choice.options[level];
  return (
    <OneChoiceRow
      texts={texts[level]}
      list={list}
      nameOf={({ name }) => name}
      chosen={choice.chosen[level]}
      onChoose={(option) => choice.choose(level, option)}
      keepsSearch={keepsSearch}
      disabled={level > 2 && !list.options.length && !list.onRetry}
    />
  );
};
