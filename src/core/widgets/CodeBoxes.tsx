import { useRef } from 'react';
import './widgets.css';

interface Props {
  /** What each box holds: one digit or nothing. */
  boxes: string[];
  onChange: (boxes: string[]) => void;
}

/** A short code, one digit in each box. Typing goes on from box to box; a code that is pasted fills them all. */
export function CodeBoxes({ boxes, onChange }: Props) {
  const row = useRef<HTMLDivElement>(null);
  const focus = (at: number) => (row.current?.children[at] as HTMLElement | undefined)?.focus();

  const type = (at: number, text: string) => {
    const held = boxes[at] ?? '';
    const typed = text.replace(/\D/g, '');
    if (typed === held) return;
    // Over the digit that was there goes the new one, on whichever side of it that was typed.
    const digits = typed.length === 2 ? typed.replace(held, '') : typed;
    const filled = boxes.map((digit, index) => (index === at ? (digits[0] ?? '') : (digits[index - at] ?? digit)));
    onChange(filled);
    if (!digits) return;
    const next = at + digits.length;
    if (filled.every(Boolean)) (document.activeElement as HTMLElement | null)?.blur();
    else focus(Math.min(next, boxes.length - 1));
  };

  return (
    <div ref={row} className="code-boxes">
      {boxes.map((digit, at) => (
        <input
          key={at}
          className="field"
          aria-label={`Chữ số thứ ${at + 1} của mã OTP`}
          inputMode="numeric"
          autoComplete={at ? 'off' : 'one-time-code'}
          value={digit}
          onChange={({ target }) => type(at, target.value)}
          onKeyDown={({ key }) => key === 'Backspace' && !digit && focus(at - 1)}
        />
      ))}
    </div>
  );
}
