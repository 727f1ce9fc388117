import { useState } from 'react';

export interface Typed {
  value: string;
  onType: (text: string) => void;
}

/** The texts of a form, by name, and what binds a field to one of them. */
export function useTexts<Name extends string>(...names: Name[]): [Record<Name, string>, (name: Name) => Typed] {
  const [texts, setTexts] = useState(() => Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, string>);
  return [
    texts,
    (name) => ({
      value: texts[name],
      onType: (text) => setTexts((texts) => ({ ...texts, [name]: text })),
    }),
  ];
}
