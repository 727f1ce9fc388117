import { add, remove } from 'ionicons/icons';
import { useState } from 'react';
import { typedNumber } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import './detail.css';

interface Props {
  value: number;
  onStep: (step: 1 | -1) => void;
  /** There are no more than that. */
  all?: boolean;
  /** At least 1, whatever is typed. */
  onType?: (value: number) => void;
}

/** How many, by steps or typed. */
export function Quantity({ value, onStep, all, onType }: Props) {
  const [typed, setTyped] = useState<string>();
  return (
    <span className="quantity">
      <button type="button" aria-label="Giảm số lượng" onClick={() => onStep(-1)}>
        <Icon icon={remove} />
      </button>
      <input
        inputMode="numeric"
        aria-label="Số lượng"
        value={typed ?? value}
        onChange={({ target }) => {
          setTyped(target.value);
          onType?.(typedNumber(target.value) || 1);
        }}
        onBlur={() => setTyped(undefined)}
      />
      <button type="button" aria-label="Tăng số lượng" disabled={all} onClick={() => onStep(1)}>
        <Icon icon={add} />
      </button>
    </span>
  );
}
