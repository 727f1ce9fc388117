// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { Refused } from '~/core/backend/reply';
import { describeBought } from '~/marketplace/reviews/ReviewRow';
import { emptyReview, type ReviewDraft } from '~/marketplace/reviews/reviews';
import { ReviewForm } from './ReviewForm';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

// What the device and the user answer
const device = { source: 'files', files: [] as File[] };
const messages: string[] = [];
vi.mock('~/marketplace/media/PhotoSourceSheet', () => ({ PhotoSourceSheet: async () => device.source }));
vi.mock('~/core/device/camera', () => ({ takePhoto: async () => 'data:image/jpeg;base64,camera' }));
vi.mock('~/core/device/files', () => ({
  pickFiles: async () => device.files,
  readAsDataUrl: async (file: File) => `data:${file.type};base64,${file.name}`,
}));
vi.mock('~/core/screen/useDialogs', () => ({
  useDialogs: () => ({ message: async (text: string) => void messages.push(text) }),
}));

beforeEach(() => {
  messages.length = 0;
  localStorage.setItem('admin_id', '11');
});

const photo = (name: string, type = 'image/png') => new File([], name, { type });

/** The form as a person sees it. */
function open(draft: ReviewDraft, options: { missing?: string; answer?: () => Promise<void> } = {}) {
  const place = document.createElement('div');
  const sent: ReviewDraft[] = [];
  const signIn = vi.fn();
  const onSent = vi.fn();
  const send = async (review: ReviewDraft) => {
    await options.answer?.();
    sent.push(review);
  };
  act(() =>
    createRoot(place).render(
      <ReviewForm
        action="Đánh giá"
        missing={options.missing}
        draft={draft}
        signIn={signIn}
        send={send}
        onSent={onSent}
      />,
    ),
  );
  const buttons = () => [...place.querySelectorAll<HTMLElement>('button, ion-button')];
  return {
    sent,
    signIn,
    onSent,
    tap: (name: string) =>
      act(async () =>
        buttons()
          .find((button) => (button.getAttribute('aria-label') ?? button.textContent) === name)
          ?.click(),
      ),
    lit: () => place.querySelectorAll('.star-lit').length,
    pressed: () => [...place.querySelectorAll('[aria-pressed="true"]')].map((star) => star.getAttribute('aria-label')),
  };
}

const written = (changes: Partial<ReviewDraft> = {}): ReviewDraft => ({
  ...emptyReview(),
  content: ' Tốt ',
  ...changes,
});

test('a review is sent as it was written, and the form is empty again', async () => {
  const draft = written();
  const form = open(draft);
  await form.tap('4 sao');
  await form.tap('1 sao');
  expect(form.lit()).toBe(1);
  device.source = 'camera';
  await form.tap('Thêm hình ảnh');
  await form.tap('Đánh giá');
  expect(form.sent).toEqual([{ star: 1, content: ' Tốt ', photos: ['data:image/jpeg;base64,camera'] }]);
  expect(form.onSent).toHaveBeenCalledOnce();
  expect(draft).toEqual(emptyReview());
});

test('what was written outlives the form', async () => {
  const draft = written();
  await open(draft).tap('2 sao');
  const form = open(draft);
  expect(form.lit()).toBe(2);
  // Whoever hears the stars doesn't hear of another one.
  expect(form.pressed()).toEqual(['2 sao']);
});

test('it tells what is missing, and sends nothing', async () => {
  for (const [draft, missing] of [
    [written({ content: '' }), 'Không tìm thấy sản phẩm.'],
    [written({ content: ' \n' })],
    [written({ star: 0 })],
  ] as const) {
    const form = open(draft, { missing });
    await form.tap('Đánh giá');
    expect(form.sent).toEqual([]);
  }
  expect(messages).toEqual([
    'Không tìm thấy sản phẩm.',
    'Vui lòng nhập nội dung đánh giá!',
    'Vui lòng chọn số sao muốn đánh giá!',
  ]);
  localStorage.clear();
  const form = open(written());
  await form.tap('Đánh giá');
  expect(form.signIn).toHaveBeenCalledOnce();
});

test('a refused review stays in the form', async () => {
  const draft = written();
  const form = open(draft, { answer: () => Promise.reject(new Refused({})) });
  await form.tap('Đánh giá');
  expect(messages).toEqual(['Gửi đánh giá thất bại. Vui lòng thử lại sau!']);
  expect(draft).toEqual(written());
});

test('it holds five photos, and a pick that would make more is refused whole', async () => {
  const draft = written({ photos: ['a', 'b', 'c', 'd'] });
  const form = open(draft);
  device.source = 'files';
  device.files = [photo('e'), photo('f')];
  await form.tap('Thêm hình ảnh');
  expect(draft.photos).toHaveLength(4);
  await form.tap('Xóa hình ảnh 2');
  device.files = [photo('e'), photo('list.pdf', 'application/pdf')];
  await form.tap('Thêm hình ảnh');
  expect(draft.photos).toEqual(['a', 'c', 'd', 'data:image/png;base64,e']);
  device.files = [photo('f')];
  await form.tap('Thêm hình ảnh');
  device.source = 'camera';
  await form.tap('Thêm hình ảnh');
  expect(draft.photos).toHaveLength(5);
  expect(messages).toEqual(['Bạn chỉ có thể tải lên tất cả 5 ảnh.', 'Bạn chỉ có thể tải lên 5 ảnh.']);
});

test.each([
  [[{ product_code: 'Đen', services_name: 'Lắp đặt' }], 'Phân loại hàng:Đen,Dịch vụ:Lắp đặt'],
  [[{ product_code: 'Đen' }, { product_code: 'Be' }], 'Phân loại hàng:Đen,Phân loại hàng:Be'],
])('%o is described as %s', (bought, text) => expect(describeBought(bought)).toBe(text));
