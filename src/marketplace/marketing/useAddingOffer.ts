import { useRef } from 'react';
import { equals } from '~/core/backend/reply';
import { useFirstTry } from '../editor/useFirstTry';
import { change, loadAllOffers, type Marketer } from './marketers';
import type { Offer } from './PeriodList';

/**
 * `send` and `made` of `useSave`, for a form that adds a voucher or a promotion. After a request without a response, the
 * offer counts as stored if the lists have one like it that they didn't have before the first request.
 */
export function useAddingOffer<Row extends Offer>(
  marketer: Marketer,
  what: 'Voucher' | 'Programme',
  account: string | null,
) {
  const firstTry = useFirstTry();
  const before = useRef<Row[]>(undefined);
  const load = () => loadAllOffers<Row>(marketer, what, account);

  return <Form extends object>(form: () => Form, isAsSent: (offer: Row, sent: Form) => boolean) =>
    firstTry({
      form,
      async add(offer) {
        before.current ??= await load();
        await change(marketer, `Add${what}`, account, offer);
      },
      async isThere(sent) {
        const known = before.current;
        const isNew = ({ id }: Row) => !known?.some((one) => equals(one.id, id));
        return known !== undefined && (await load()).some((offer) => isNew(offer) && isAsSent(offer, sent));
      },
    });
}
