import { useState } from 'react';
import { PickListField } from '~/core/widgets/PickListField';
import './vehicles.css';

export interface PickField {
  label: string;
  /** Shown until something is chosen. */
  prompt: string;
  search: string;
  options: string[];
  /** Stands a step below the maker. */
  ofMaker?: boolean;
}

/** Rows that are filled from lists of their own. What is chosen in one changes no other. */
export function PickFields({ fields }: { fields: PickField[] }) {
  const [chosen, setChosen] = useState<Record<string, string>>({});
  return fields.map(({ label, prompt, search, options, ofMaker }) => (
    <div key={label} className={ofMaker ? 'of-maker' : undefined}>
      <PickListField
        label={label}
        search={search}
        options={options}
        placeholder={prompt}
        value={chosen[label] ?? ''}
        onPick={(option) => setChosen({ ...chosen, [label]: option })}
      />
    </div>
  ));
}
