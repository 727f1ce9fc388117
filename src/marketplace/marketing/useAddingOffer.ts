import { useCallback, useEffect, useRef } from 'react';
import { equals } from '~/core/backend/reply';
import { useFirstTry } from '../editor/useFirstTry';
import { change, loadAllOffers, type Marketer } from './marketers';
import type { Offer } from './PeriodList';

/**
 * `send` and `made` of `useSave`, for a form that adds a voucher or a promotion. After a request without a response, the
 * offer counts as stored if the lists have one like it that they didn't have before. A form that changes a stored offer
 * passes null as `account`: it needs no lists.
 */
export function useAddingOffer<Row extends Offer>(
  marketer: Marketer,
  what: 'Voucher' | 'Programme',
  account: string | null,
) {
  const firstTry = useFirstTry();
  const load = useCallback(() => loadAllOffers<Row>(marketer, what, account), [marketer, what, account]);
  /**
   * The offers that there were when the form was opened: the save needn't wait for lists that came while the user was
   * filling it in. Undefined if they couldn't be loaded; then the save loads them.
   */
  const atOpening = useRef<Promise<Row[] | undefined>>(undefined);
  /** The offers that there were before the first request. */
  const before = useRef<Row[]>(undefined);

  useEffect(() => {
    if (account !== null) atOpening.current = load().catch(() => undefined);
  }, [account, load]);

  return <Form extends object>(form: () => Form, isAsSent: (offer: Row, sent: Form) => boolean) =>
    firstTry({
      form,
      async add(offer) {
        before.current ??= (await atOpening.current) ?? (await load());
        await change(marketer, `Add${what}`, account, offer);
      },
      async isThere(sent) {
        const known = before.current;
        const isNew = ({ id }: Row) => !known?.some((one) => equals(one.id, id));
        return known !== undefined && (await load()).some((offer) => isNew(offer) && isAsSent(offer, sent));
      },
    });
}
