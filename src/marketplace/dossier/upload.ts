import { type Params, requestUrl } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { jsonOf } from '~/core/backend/json';
import { accepted, Refused } from '~/core/backend/reply';

/** One kind of document. */
export interface UploadStep<Key extends string> {
  /** The kind, as the script calls it. */
  method: string;
  /** The field that holds it. */
  field: string;
  /** Pictures as text, or a file. Without any, the field is left out. */
  content: string | File | undefined;
  /** Under which key the reply tells how it was stored. */
  stored: Key;
}

interface UploadSettings {
  script: string;
  /** Whose documents they are. */
  owner: Params;
  /** A kind of which there is nothing may fail. */
  maySpareEmpty?: boolean;
}

/** A document hasn't reached the backend: nothing must be filed without it. Counts as refused, so nobody looks for it. */
export class NotUploaded extends Refused {
  override name = 'NotUploaded';
}

const isEmpty = (content: UploadStep<string>['content']) => !content || content === '[]';

/** Uploads one kind after the other and tells how each was stored. The first that fails ends it with `NotUploaded`. */
export async function uploadInTurn<Key extends string>(
  { script, owner, maySpareEmpty = false }: UploadSettings,
  steps: UploadStep<Key>[],
): Promise<Partial<Record<Key, unknown>>> {
  const result: Partial<Record<Key, unknown>> = {};
  for (const { method, field, content, stored } of steps) {
    try {
      const reply = await requestUrl(script, 'post', { ...owner, [field]: content, method });
      const kept = accepted<Partial<Record<string, unknown>>>(reply)[stored];
      // An answer that names nothing has kept nothing.
      if (!isEmpty(content) && !String(kept || '')) throw new Refused({});
      result[stored] = kept;
    } catch (error) {
      if (maySpareEmpty && isEmpty(content)) continue;
      logFailure(`${method} failed`, error);
      throw new NotUploaded({});
    }
  }
  return result;
}

/** What was stored, as the save passes most of it on: as JSON text, and nothing as the empty text. */
export const storedText = (stored: unknown): string => (stored ? jsonOf(stored) : '');
