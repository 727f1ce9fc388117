import { RequestFailed } from './http';

/** An id or another number of the backend, which may arrive as text. */
export type Id = number | string;

/** The response of every script and func. Some have further keys beside `data`. */
export type Reply<T = unknown, More extends object = object> = {
  status?: number | string;
  data?: T;
  message?: string;
} & Partial<More>;

/** Compares values of a reply, in which a number may be a text. A missing value equals nothing. */
export const equals = (value: unknown, wanted: number | string): boolean =>
  value !== null &&
  value !== undefined &&
  value !== '' &&
  wanted !== '' &&
  (String(value) === String(wanted) || Number(value) === Number(wanted));

/** Whether an id or a flag is set. The backend sends 0, null, an empty text or the text "null" if it isn't. */
export const isSet = (value: unknown): boolean => Boolean(value) && value !== 'null' && !equals(value, 0);

/** A text that a user has entered. The backend stores a missing one as the text "null". */
export const written = (text: string | undefined): string => (text && text !== 'null' ? text : '');

export const succeeded = (reply: Reply): boolean => equals(reply.status, 1);

/** The backend has refused a request. `message` is its own text for the user, often empty. */
export class Refused extends Error {
  override name = 'Refused';
  readonly status: number | undefined;
  constructor(reply: Reply) {
    super(reply.message ?? '');
    this.status = reply.status === undefined ? undefined : Number(reply.status);
  }
}

/** A reply of any status. One without a status isn't the backend's, and proves nothing: it throws like a failed request. */
export function answered<R extends Reply>(reply: R): R {
  if (reply.status === undefined) throw new RequestFailed(undefined, 'No answer of the backend');
  return reply;
}

/** The reply, if its status is a success. Any other status throws Refused. */
export function accepted<R extends Reply>(reply: R): R {
  if (!succeeded(answered(reply))) throw new Refused(reply);
  return reply;
}

/** The `data` of a successful reply. A success without data throws Refused, too. */
export function dataOf<T>(reply: Reply<T>): T {
  const { data } = accepted(reply);
  if (data === undefined) throw new Refused({});
  return data;
}

/** A list of a reply. The backend may send an empty one as null, false or an empty text. */
export const listOf = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list : []);

/** A record of a reply in which each of the named fields is a list, empty if need be. */
export const withLists = <T extends object, Name extends keyof T>(record: T, ...names: Name[]) =>
  ({ ...record, ...Object.fromEntries(names.map((name) => [name, listOf(record[name] as [])])) }) as T &
    Required<Pick<T, Name>>;

/** The rows of a successful reply. A refusal throws, since only a success proves that a list is empty. */
export const rowsOf = <T>(reply: Reply<T[]>): T[] => listOf(accepted(reply).data);

/** Returns `otherwise` if the backend refuses. Never take it as proof that something is missing. */
export const unlessRefused = <T>(answer: Promise<T>, otherwise: T): Promise<T> =>
  answer.catch((error) => {
    if (error instanceof Refused) return otherwise;
    throw error;
  });

/** The backend's text for a refusal, if it sent one, or else the screen's own text. */
export const messageOf = (error: unknown, otherwise: string): string =>
  (error instanceof Refused && error.message) || otherwise;
