import { Refused } from '~/core/backend/reply';
import { finish } from '~/core/screen/navigation';
import { announce } from '~/core/screen/useDialogs';

/** What is edited has been deleted, on another phone or by the market. */
export class Gone extends Refused {
  override name = 'Gone';
  constructor() {
    super({});
  }
}

/** A refusal alone doesn't say that something is gone: `isGone` looks for it where an accepted answer proves it. */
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

/** Says so, and goes back to the list, which no longer has it. */
export async function leaveGone(list: string): Promise<void> {
  announce('Nội dung này đã bị xóa. Danh sách đã được cập nhật!');
  await finish(list);
}
