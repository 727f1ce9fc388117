import { formOf } from './form';
import { fetchJson } from './http';
import type { Reply } from './reply';
import { APIURL, BASEURL, needed } from './settings';

export type Param = string | number | File | null | undefined;
export type Params = Record<string, Param>;

function queryOf(params: Params): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (value !== undefined && value !== null && !(value instanceof File)) query.append(name, String(value));
  }
  return query.toString();
}

export const getJson = <T extends object>(url: string, params: Params) =>
  fetchJson<T>(`${url}${url.includes('?') ? '&' : '?'}${queryOf(params)}`);

/** Calls a script of the backend. For any method but "get" and "post", it sends no request and returns an empty list. */
export async function requestUrl<T, More extends object = object>(
  script: string,
  method: string,
  params: Params = {},
): Promise<Reply<T, More>> {
  needed('BASEURL', BASEURL);
  switch (method.toLowerCase()) {
    case 'get':
      return getJson<Reply<T, More>>(APIURL + script, params) as Promise<Reply<T, More>>;
    case 'post':
      return fetchJson<Reply<T, More>>(APIURL + script, { method: 'POST', ...formOf(params) }) as Promise<
        Reply<T, More>
      >;
    default:
      return [] as unknown as Reply<T, More>;
  }
}

/** Sends a request that reads data to get.php. `func` names the operation. */
export const get = <T, More extends object = object>(params: Params & { func: string }) =>
  requestUrl<T, More>('get.php', 'get', params);

/** Sends a request that changes data to post.php. `func` names the operation. */
export const post = <T, More extends object = object>(params: Params & { func: string }) =>
  requestUrl<T, More>('post.php', 'post', params);
