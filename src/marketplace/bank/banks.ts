import { get } from '~/core/backend/client';
import { rowsOf } from '~/core/backend/reply';

/** A bank that an account can belong to. */
export interface BankOption {
  id: number | string;
  short_name: string;
  name: string;
}

type Named = Pick<BankOption, 'short_name' | 'name'>;

/** "( X ) Y" */
export const bankTitle = ({ short_name, name }: Named): string => `( ${short_name} ) ${name}`;

/** "(X) Y" */
export const tightBankTitle = ({ short_name, name }: Named): string => `(${short_name}) ${name}`;

export const loadBanks = async (): Promise<BankOption[]> => rowsOf(await get<BankOption[]>({ func: 'gComboBank' }));
