import { equals } from '~/core/backend/reply';
import { typedNumber } from '~/core/format/numbers';
import { whetherLeft } from '~/core/screen/navigation';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';
import { untilItsEnd, workerCalendar } from '../times/calendars';
import { pickDayAndSlot } from '../times/pickDayAndSlot';
import * as api from './api';
import { chooseOne } from './ChoiceSheet';
import { isProduct } from './chosen';
import type { CartGroup, CartLine } from './records';

interface Cart {
  buyer: string | null;
  renew: () => Promise<void>;
  /** A line fell into another one, which takes its place in the selection. */
  merged: (line: CartLine, into: CartLine['id']) => void;
  work: Work;
  dialogs: Dialogs;
}

const NOT_CHANGED = 'Cập nhật thất bại. Vui lòng thử lại sau!';

let lastTyped = Promise.resolve();

export type LineEdits = ReturnType<typeof lineEdits>;

/** What the buyer can do to a line. Each try ends with the cart as the backend then has it, whatever came of it. */
export function lineEdits({ buyer, renew, merged, work, dialogs }: Cart) {
  const say = (text: string) => void dialogs.toast(text, { duration: 1500 });

  const change = async (task: () => Promise<unknown>, failure = () => say(NOT_CHANGED)) => {
    await work.run(async () => {
      await task().catch(failure);
      await renew();
    });
  };

  const remove = async (line: CartLine) => {
    const question = isProduct(line)
      ? 'Bạn muốn xóa sản phẩm này khỏi giỏ hàng'
      : 'Bạn muốn xóa dịch vụ này khỏi giỏ hàng';
    // Nothing else runs meanwhile: whoever types 0 and goes on to pay at once would order what was to go.
    if (await work.run(() => dialogs.confirm(question, { yes: 'Đồng Ý' })))
      await change(
        () => api.deleteLine(line.id, buyer),
        () => say('Xóa thất bại. Vui lòng thử lại sau!'),
      );
  };

  const setQuantity = (line: CartLine, how: keyof typeof api.quantity, number = 1) =>
    change(async () => {
      const now = await api.loadQuantity(line.id);
      const wanted = { less: now - 1, more: now + 1, exactly: number }[how];
      const stock = Number(line.soluongcon);
      if (wanted > stock) say('Số lượng trong kho không đủ. Vui lòng thử lại sau!');
      const [kind, value] = wanted > stock ? (['exactly', stock] as const) : ([how, number] as const);
      // Nothing is left of it here or there: the cart tells.
      if (wanted < 1 || value < 1) return;
      await api.changeQuantity(line.id, api.quantity[kind], value, Math.min(wanted, stock));
    });

  /** Offers what a product can be had with; resolves with the id that was taken instead of the present one. */
  const offer = async <T>(load: () => Promise<T[]>, sheet: (options: T[]) => ReturnType<typeof chooseOne>) => {
    const options = await work.run(() => load().catch(() => undefined));
    return options && sheet(options);
  };

  const exchange = (line: CartLine, update: () => Promise<CartLine['id'] | undefined>) =>
    change(async () => {
      const into = await update();
      if (into !== undefined) merged(line, into);
    });

  return {
    remove,
    more: (line: CartLine) => setQuantity(line, 'more'),
    less: (line: CartLine) => (Number(line.soluong) > 1 ? setQuantity(line, 'less') : remove(line)),

    /** One after the other: the next field is typed into while the change of the one before is on its way. */
    typed(line: CartLine, text: string): Promise<void> {
      const number = text.trim() === '' ? 0 : typedNumber(text);
      const hasLeft = whetherLeft();
      lastTyped = lastTyped
        .catch(() => undefined)
        .then(async () => {
          // A question that comes late doesn't follow the buyer to the next visit.
          if (number === 0) return hasLeft() ? undefined : remove(line);
          if (number !== undefined && !equals(line.soluong, number)) await setQuantity(line, 'exactly', number);
        });
      return lastTyped;
    },

    async variant(line: CartLine) {
      const id = await offer(
        () => api.loadVariants(line.service_id),
        (variants) =>
          chooseOne({
            title: 'Chọn loại hàng',
            label: 'Dung tích:',
            options: variants.map(({ id, product_code, soluong }) => ({
              id,
              text: product_code,
              disabled: !(Number(soluong) > 0),
            })),
            chosen: line.service_capacity_id,
          }),
      );
      if (id !== undefined) await exchange(line, () => api.changeVariant(line, id, buyer));
    },

    async addOn(line: CartLine) {
      const id = await offer(
        () => api.loadAddOns(line.service_id),
        (addOns) =>
          chooseOne({
            title: 'Chọn dịch vụ',
            label: 'Dịch vụ:',
            options: addOns.map(({ id, services_name }) => ({ id, text: services_name })),
            chosen: line.services_other_id,
            optional: true,
          }),
      );
      if (id !== undefined) await exchange(line, () => api.changeAddOn(line, id, buyer));
    },

    async time({ thosuachua_id = '' }: CartGroup, line: CartLine) {
      const choice = await pickDayAndSlot(
        {
          calendar: workerCalendar(thosuachua_id, line.services_other_id),
          chosen: { day: line.calendar_id, slot: line.timing_id },
          otherwiseDay: 'today',
          opens: untilItsEnd.opens,
        },
        work,
        dialogs,
      );
      if (!choice) return;
      await change(
        async () => {
          await api.saveServiceSlot(line.id, choice, buyer);
          say('Cập nhật thời gian giao thành công.');
        },
        () => void dialogs.message(NETWORK_SHORT, 'Thông Báo'),
      );
    },
  };
}
