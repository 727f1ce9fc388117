import { useCallback, useRef } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import type { Count } from '../notices/count';
import { changeItem, type ItemScripts, type ListedItem } from './itemLists';

const changes = {
  hide: {
    question: 'Ẩn sản phẩm này khỏi danh mục ?',
    done: 'Ẩn sản phẩm thành công!',
    failed: 'Ẩn sản phẩm không thành công. Vui lòng thử lại!',
  },
  show: {
    question: 'Hiện sản phẩm này khỏi danh mục ?',
    done: 'Hiện sản phẩm thành công!',
    failed: 'Hiện sản phẩm không thành công. Vui lòng thử lại!',
  },
  remove: {
    question: 'Xóa sản phẩm này khỏi danh mục ?',
    done: 'Xóa sản phẩm thành công!',
    failed: 'Xóa không thành công. Vui lòng thử lại!',
  },
};

interface Options {
  scripts: ItemScripts;
  /** The item as it is now; undefined when it is gone. */
  find: (id: Count) => Promise<ListedItem | undefined>;
  /** 0 may publish, 2 waits for its review; with any other one the dossier is incomplete. */
  accountStatus: () => Promise<number>;
  /** Told which item is gone, if it was deleted. */
  changed: (removed?: Count) => void;
}

/** Hides, shows and deletes what a provider offers, each after a question. It stays the same from drawing to drawing. */
export function useItemChange(options: Options) {
  const dialogs = useDialogs();
  const work = useWork();
  // A late answer finds the screen entered again, and that visit's list is the one to renew.
  const latest = useRef(options);
  latest.current = options;

  const change = useCallback(async (kind: keyof typeof changes, id: Count): Promise<string> => {
    const { scripts, find, accountStatus } = latest.current;
    if (kind === 'show') {
      const status = await accountStatus();
      if (status === 2) return 'Vui lòng chờ xét duyệt hồ sơ của bạn!';
      if (status !== 0) return 'Vui lòng hoàn thành hồ sơ để đăng sản phẩm';
    }
    try {
      await changeItem(scripts[kind], id, kind, find);
    } catch {
      return changes[kind].failed;
    }
    latest.current.changed(kind === 'remove' ? id : undefined);
    return changes[kind].done;
  }, []);

  return useCallback(
    async (kind: keyof typeof changes, id: Count) => {
      if (!(await dialogs.confirm(changes[kind].question))) return;
      const news = await work.run(() => change(kind, id));
      if (news) void dialogs.message(news);
    },
    [dialogs, work, change],
  );
}
