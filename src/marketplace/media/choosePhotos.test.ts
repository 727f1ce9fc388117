// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { choosePhotos, type PhotoSettings } from './choosePhotos';
import { PhotoSourceSheet } from './PhotoSourceSheet';

const picked = vi.hoisted(() => [] as File[]);
vi.mock('./PhotoSourceSheet', () => ({ PhotoSourceSheet: vi.fn(async () => 'files') }));
vi.mock('~/core/device/camera', () => ({ takePhoto: async () => 'taken' }));
vi.mock('~/core/device/files', () => ({
  pickFiles: async () => picked,
  readAsDataUrl: async ({ name }: File) => name,
}));

const message = vi.fn(async () => undefined);
const choose = (settings: PhotoSettings, held?: number) =>
  choosePhotos(settings, { run: (task) => task(() => true) } as Work, { message } as Partial<Dialogs> as Dialogs, held);

beforeEach(() => void message.mockClear());

test('a form says what it takes', async () => {
  picked.push(
    new File([], 'a.png', { type: 'image/png' }),
    new File([], 'b.mp4', { type: 'video/mp4' }),
    new File([], 'c.jpg', { type: 'image/jpeg' }),
  );
  expect(await choose({ accept: 'image/*,video/*' })).toEqual(['a.png', 'b.mp4', 'c.jpg']);
  expect(message).not.toHaveBeenCalled();
  expect(await choose({ notPicture: 'no picture' })).toEqual(['a.png', 'c.jpg']);
  expect(message).toHaveBeenCalledWith('no picture', undefined);

  vi.mocked(PhotoSourceSheet).mockClear();
  expect(await choose({ source: 'camera', most: 2 }, 1)).toEqual(['taken']);
  expect(await choose({ source: 'camera', most: 2, full: 'two at most' }, 2)).toEqual([]);
  expect(message).toHaveBeenLastCalledWith('two at most', undefined);
  expect(await choose({ source: 'camera', most: 2, tooMany: 'dropped' }, 2)).toEqual([]);
  expect(message).toHaveBeenLastCalledWith('dropped', undefined);
  expect(PhotoSourceSheet).not.toHaveBeenCalled();
});
