import { Refused } from '~/core/backend/reply';
import { finish } from '~/core/screen/navigation';
import { announce } from '~/core/screen/useDialogs';

/** The record that a form edits has been deleted meanwhile. */
export class Gone extends Refused {
  override name = 'Gone';
  constructor() {
    super({});
  }
}

/**
 * Loads a record; throws Gone if it was deleted. A refusal alone doesn't prove that, so `isGone` looks for the record in a
 * list that the backend has accepted to send.
 */
export const orGone =
  <Names extends unknown[], Detail>(
    load: (...names: Names) => Promise<Detail>,
    isGone: (...names: Names) => Promise<boolean>,
  ) =>
  async (...names: Names): Promise<Detail> => {
    try {
      return await load(...names);
    } catch (error) {
      if (error instanceof Refused && (await isGone(...names).catch(() => false))) throw new Gone();
      throw error;
    }
  };

/** Tells the user that the record was deleted, and goes back to its list. */
export async function leaveGone(list: string): Promise<void> {
  announce('Nội dung này đã bị xóa. Danh sách đã được cập nhật!');
  await finish(list);
}
