import { store, storedList } from '~/core/device/storage';

/** A card payment for which no order has been made yet: the buyer must not be charged again. */
export interface UnusedPayment {
  nguoilienhe: string;
  total: number;
  /** The cart's lines that were to be ordered with it. */
  lines: string[];
  transaction_ref: string;
}

export const UnusedPayments = 'unused_payments';

const isPayment = (entry: unknown): entry is UnusedPayment => Array.isArray(Object(entry).lines);

const kept = (): UnusedPayment[] => storedList(UnusedPayments, isPayment);

/** On the device, since the app may be closed before the order request gets through. */
export const keepPayment = (payment: UnusedPayment): void =>
  store(UnusedPayments, JSON.stringify([...kept(), payment]));

export const forgetPayment = (transaction_ref: string): void =>
  store(UnusedPayments, JSON.stringify(kept().filter((payment) => payment.transaction_ref !== transaction_ref)));

/** What the account has paid for exactly this total, and not got yet. */
export const unusedPayment = (nguoilienhe: string | null, total: number): UnusedPayment | undefined =>
  kept().find((payment) => payment.nguoilienhe === nguoilienhe && payment.total === total);
