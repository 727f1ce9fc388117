import { RequestFailed } from './http';

/** What every script and func answers; some add keys of their own beside `data`. */
export type Reply<T = unknown, More extends object = object> = {
  status?: number | string;
  data?: T;
  message?: string;
} & Partial<More>;

/** Numbers arrive as numbers or as text. An absent value equals nothing. */
export const equals = (value: unknown, wanted: number | string): boolean =>
  value !== null &&
  value !== undefined &&
  value !== '' &&
  wanted !== '' &&
  (String(value) === String(wanted) || Number(value) === Number(wanted));

/** Whether an id or a mark stands for anything. The backend tells of none by 0, by nothing or by the text "null". */
export const isSet = (value: unknown): boolean => Boolean(value) && value !== 'null' && !equals(value, 0);

/** What a person has told; the backend also stores "null" for nothing. */
export const written = (text: string | undefined): string => (text && text !== 'null' ? text : '');

export const succeeded = (reply: Reply): boolean => equals(reply.status, 1);

/** The backend answered, but not with success. `message` is its own text for it, often empty. */
export class Refused extends Error {
  override name = 'Refused';
  readonly status: number | undefined;
  constructor(reply: Reply) {
    super(reply.message ?? '');
    this.status = reply.status === undefined ? undefined : Number(reply.status);
  }
}

/** A reply of any status. One without any is none of the backend's: it says nothing, not even that there is nothing. */
export function answered<R extends Reply>(reply: R): R {
  if (reply.status === undefined) throw new RequestFailed(undefined, 'No answer of the backend');
  return reply;
}

/** The reply of a successful call; any other status throws Refused. */
export function accepted<R extends Reply>(reply: R): R {
  if (!succeeded(answered(reply))) throw new Refused(reply);
  return reply;
}

/** The `data` of a successful call; a success without data counts as a refusal. */
export function dataOf<T>(reply: Reply<T>): T {
  const { data } = accepted(reply);
  if (data === undefined) throw new Refused({});
  return data;
}

/** A list in a reply. An empty one may come as null, false or an empty text. */
export const listOf = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list : []);

/** A record of a reply in which each of the named lists is one, be it empty. */
export const withLists = <T extends object, Name extends keyof T>(record: T, ...names: Name[]) =>
  ({ ...record, ...Object.fromEntries(names.map((name) => [name, listOf(record[name] as [])])) }) as T &
    Required<Pick<T, Name>>;

/** The rows of a list. Only a success proves that there are none: whoever looks for something relies on it. */
export const rowsOf = <T>(reply: Reply<T[]>): T[] => listOf(accepted(reply).data);

/** For what is only shown: what stands there instead when the backend refuses to tell. */
export const unlessRefused = <T>(answer: Promise<T>, otherwise: T): Promise<T> =>
  answer.catch((error) => {
    if (error instanceof Refused) return otherwise;
    throw error;
  });

/** The backend's own text where it refused with one, else the screen's text. */
export const messageOf = (error: unknown, otherwise: string): string =>
  (error instanceof Refused && error.message) || otherwise;
