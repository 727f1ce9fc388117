// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { OverlayFrame } from './frame';
import { useLookAgain } from './useLookAgain';
import { usePagedList } from './usePagedList';
import { useRecord } from './useRecord';
import { useWork } from './useWork';

vi.mock('./useLookAgain', async (real) => ({ ...(await real<object>()), useLookAgain: vi.fn() }));
/** What the app does when it comes back after minutes. */
const lookAgain = () => act(async () => void vi.mocked(useLookAgain).mock.lastCall?.[0]());

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Runs a hook in a component that can be drawn again with other properties. */
function show<P, R>(hook: (props: P) => R, props: NoInfer<P>) {
  const shown = { now: undefined as R, draw: (_: P) => {} };
  const root = createRoot(document.createElement('div'));
  const Probe = ({ with: props }: { with: P }) => {
    shown.now = hook(props);
    return null;
  };
  shown.draw = (props) =>
    act(() =>
      root.render(
        <OverlayFrame>
          <Probe with={props} />
        </OverlayFrame>,
      ),
    );
  shown.draw(props);
  return shown;
}

/** Requests that are answered by hand, in any order. */
function requests<T>() {
  const open: { resolve: (value: T) => void; reject: (error: Error) => void }[] = [];
  return {
    load: () => new Promise<T>((resolve, reject) => open.push({ resolve, reject })),
    answer: (index: number, value: T) => act(async () => open[index]?.resolve(value)),
    fail: (index: number) => act(async () => open[index]?.reject(new Error('cut'))),
    count: () => open.length,
  };
}

test('a record never shows another key’s data, whenever a reply comes', async () => {
  const { load, answer, fail } = requests<string>();
  const shown = show((key: string) => useRecord({ key, load }), 'order 1');
  shown.draw('order 2');
  await answer(0, 'first');
  expect(shown.now.data).toBeUndefined();
  await answer(1, 'second');
  expect(shown.now.data).toBe('second');

  await act(async () => void shown.now.reload());
  await fail(2);
  expect(shown.now).toMatchObject({ data: 'second', failed: true, loading: false });

  shown.draw('order 1');
  expect(shown.now).toMatchObject({ data: undefined, loading: true });
});

test('a record that is asked for again keeps the newest answer', async () => {
  const { load, answer } = requests<string>();
  const shown = show((revision: number) => useRecord({ key: 1, revision, load }), 1);
  shown.draw(2);
  await answer(1, 'new');
  await answer(0, 'old');
  expect(shown.now.data).toBe('new');
});

const page = (from: number, total = 20) => ({ items: Array.from({ length: 9 }, (_, index) => from + index), total });

test('a list asks for a failed page again, and for one page at a time', async () => {
  const { load, answer, fail, count } = requests<ReturnType<typeof page>>();
  const offsets: number[] = [];
  const settings = {
    key: 'a',
    size: 9,
    load({ offset }: { offset: number }) {
      offsets.push(offset);
      return load();
    },
  };
  const shown = show(() => usePagedList(settings), undefined);
  const scroll = () =>
    act(async () => {
      void shown.now.loadMore();
      void shown.now.loadMore();
      await vi.advanceTimersByTimeAsync(500);
    });

  await scroll();
  expect(count()).toBe(1);
  await answer(0, page(0));
  await scroll();
  await fail(1);
  await scroll();
  await answer(2, page(9));
  await scroll();
  await answer(3, { items: [18, 19], total: 20 });
  expect(offsets).toEqual([0, 9, 9, 18]);
  expect(shown.now.items).toEqual(Array.from({ length: 20 }, (_, index) => index));
  expect(shown.now.more).toBe(false);
});

test('a page of the old sort never lands in the new list, and the old list survives a failed change', async () => {
  const { load, answer, fail } = requests<ReturnType<typeof page>>();
  const shown = show((revision: string) => usePagedList({ key: 'a', revision, size: 9, load }), 'near');
  const scroll = () =>
    act(async () => {
      void shown.now.loadMore();
      await vi.advanceTimersByTimeAsync(500);
    });
  await answer(0, page(0));
  await scroll();
  shown.draw('cheap');
  await fail(2);
  // It doesn't wait for the page of the old sort either.
  await scroll();
  await answer(1, page(9));
  expect(shown.now.items).toHaveLength(9);
  await answer(3, page(9));
  expect(shown.now.items).toHaveLength(18);
});

test('a list keeps what it shows when there is nobody to ask, and is empty where it has nothing', async () => {
  const { load, answer } = requests<ReturnType<typeof page> | undefined>();
  const shown = show((key: string) => usePagedList({ key: key.slice(0, 1), revision: key, size: 9, load }), 'a1');
  await answer(0, page(0));
  shown.draw('a2');
  await answer(1, undefined);
  expect(shown.now).toMatchObject({ ...page(0), more: true, loading: false });
  shown.draw('b');
  await answer(2, undefined);
  expect(shown.now).toMatchObject({ items: [], more: false, missing: false, loading: false });
  // Some backends answer all there is, however few were asked for.
  shown.draw('c');
  await answer(3, { items: [...page(0).items, 9, 10], total: 11 });
  expect(shown.now).toMatchObject({ total: 11, more: false });
});

test('nobody who reads on loses their place to a list that is looked at again', async () => {
  const { load, answer } = requests<ReturnType<typeof page>>();
  const shown = show(() => usePagedList({ key: 'a', size: 9, load }), undefined);
  const scroll = () =>
    act(async () => {
      void shown.now.loadMore();
      await vi.advanceTimersByTimeAsync(500);
    });
  await answer(0, page(0));
  await lookAgain();
  await scroll();
  await answer(2, page(9));
  await answer(1, page(0));
  expect(shown.now.items).toHaveLength(18);

  // Here the look is faster, and brings something new.
  await scroll();
  await lookAgain();
  const news = { items: [-1, ...page(0).items, ...page(9).items], total: 21 };
  await answer(4, news);
  await answer(3, { items: [18, 19], total: 20 });
  expect(shown.now).toMatchObject({ items: news.items, more: true });
});

test('a second tap does nothing while the first one’s work runs, and work that fails ends too', async () => {
  const { load, answer, fail, count } = requests<string>();
  const shown = show(() => useWork(), undefined);
  const first = shown.now.run(load);
  expect(await shown.now.run(load)).toBeUndefined();
  await answer(0, 'done');
  expect(await first).toBe('done');
  const second = shown.now.run(load).catch(() => 'failed');
  await fail(1);
  expect(await second).toBe('failed');
  void shown.now.run(load);
  expect(count()).toBe(3);
});
