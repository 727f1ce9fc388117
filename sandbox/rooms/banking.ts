import { done, type Room } from '../protocol';
import { banks } from '../tables/banks';

/** Where people who earn something want their money. */
export const banking: Room = {
  get: {
    gComboBank: () => done(banks),
  },
};
