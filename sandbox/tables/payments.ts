/** One visit to the card payment's page. Money was taken when its `code` is "00". */
export interface Payment {
  /** The reference under which the app tells of it. */
  id: string;
  buyer: number;
  amount: number;
  code: string;
  /** The orders that were paid with it. */
  orders: number[];
}
