import type { ReactNode } from 'react';

interface Props {
  /** What the form's own button does, too. A form with several buttons has none: Enter only closes the keyboard there. */
  onSend?: () => void;
  className?: string;
  children: ReactNode;
}

/** Fields that belong together: Enter goes from one to the next, and from the last one sends them. */
export const Form = ({ onSend, ...rest }: Props) => (
  <form
    noValidate
    data-sends={Boolean(onSend)}
    onSubmit={(event) => {
      event.preventDefault();
      onSend?.();
    }}
    {...rest}
  />
);
