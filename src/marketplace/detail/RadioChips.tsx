import './detail.css';

interface Props {
  label: string;
  options: { text: string; disabled?: boolean }[];
  /** The place of the chosen one. */
  chosen: number;
  onChoose: (at: number) => void;
  /** One row, which scrolls sideways. */
  inRow?: boolean;
}

/** One of a few, all in view. */
export const RadioChips = ({ label, options, chosen, onChoose, inRow = false }: Props) => (
  <div className={inRow ? 'strip' : 'chips'} role="radiogroup" aria-label={label}>
    {options.map(({ text, disabled }, at) => (
      // biome-ignore lint/a11y/useSemanticElements: a chip is a button that looks chosen
      <button
        key={at}
        type="button"
        role="radio"
        className="chip"
        aria-checked={at === chosen}
        disabled={disabled}
        onClick={() => onChoose(at)}
      >
        {text}
      </button>
    ))}
  </div>
);
