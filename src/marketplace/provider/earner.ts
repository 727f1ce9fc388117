import { type Params, requestUrl } from '~/core/backend/client';
import { answered, type Reply } from '~/core/backend/reply';

/** What calls about earnings name their sender by. */
export const idFields = { seller: 'sellerID', worker: 'repairworkerID', shipper: 'ShipperID' } as const;

/** Who earns something in the market. Companies and single workers are both workers. */
export type Earner = keyof typeof idFields;

/** Asks for something that the backend works out for an earner. What isn't its answer doesn't say that there is none. */
export const askFor = async <T, More extends object = object>(
  script: string,
  earner: Earner,
  id: string | null,
  params: Params = {},
): Promise<Reply<T, More>> =>
  answered(await requestUrl<T, More>(script, 'post', { ...params, [idFields[earner]]: id }));
