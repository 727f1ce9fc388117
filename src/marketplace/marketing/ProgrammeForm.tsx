import { useState } from 'react';
import { listOf } from '~/core/backend/reply';
import { formatPrice, wholeNumber } from '~/core/format/numbers';
import { useSignedInId } from '~/core/screen/session';
import { DayField } from '~/core/widgets/DayField';
import { Form } from '~/core/widgets/Form';
import { PriceField } from '~/core/widgets/PriceField';
import { changing } from '../editor/changing';
import type { Edited } from '../editor/EditorScreen';
import { FormPart } from '../editor/FormSection';
import { saysSame } from '../editor/saysSame';
import { LongTextPart, TextPart } from '../editor/TextPart';
import { useSave } from '../editor/useSave';
import type { Count } from '../notices/count';
import { ItemsRow } from './ItemsRow';
import { change, isOnDays, lacksLastDay, type Marketer } from './marketers';
import type { Programme } from './programmes';
import { useAddingOffer } from './useAddingOffer';
import '../editor/editor.css';
import './marketing.css';

interface Props {
  marketer: Marketer;
  list: string;
  /** What the sheet counts in, and what is said when nothing is chosen. */
  unit?: string;
  noItems: string;
  stored?: Edited<Programme>;
}

const digits = (text: string) => text.replace(/\D/g, '');
/** A whole percentage: 12,5 is 12, not 125. */
const wholePercent = (text: string) => /^\s*0*(\d+)/.exec(text)?.[1] ?? '';

/** More than all of it would pay the buyer. */
const isPercentage = (percent: number): boolean => percent > 0 && percent <= 100;

const idsOf = ({ product, service }: Programme): Count[] => [
  ...listOf(product).map(({ sanpham_id }) => sanpham_id),
  ...listOf(service).map(({ dichvu_id }) => dichvu_id),
];

const startOf = (programme: Programme | undefined) => ({
  name: programme?.title ?? '',
  first: programme?.ngaybatdau ?? '',
  last: programme?.ngayhethan ?? '',
  percent: programme ? String(wholeNumber(programme.mucthuong)) : '',
  limit: programme ? formatPrice(wholeNumber(programme.gioihan)) : '',
  items: programme ? idsOf(programme) : [],
});

/** As it travels. */
const termsOf = ({ name, first, last, percent, limit, items }: ReturnType<typeof startOf>) => ({
  nameProgramme: name,
  selectedDateStart: first,
  selectedDateEnd: last,
  discountProgramme: wholePercent(percent),
  limitProgramme: digits(limit),
  productProgramme: items,
});

/** A new promotion, or a stored one. */
export function ProgrammeForm({ marketer, list, unit, noItems, stored }: Props) {
  const account = useSignedInId(marketer.earner);
  const save = useSave();
  const add = useAddingOffer<Programme>(marketer, 'Programme', stored ? null : account);
  const [programme, setProgramme] = useState(() => startOf(stored?.detail));
  const { name, first, last, percent, limit, items } = programme;
  const set = (part: Partial<typeof programme>) => setProgramme((programme) => ({ ...programme, ...part }));

  const adding = () => add(() => termsOf(programme), isAsSent);
  const updating = (stored: Edited<Programme>) =>
    changing({
      stored,
      factsOf: (programme) => termsOf(startOf(programme)),
      said: termsOf(programme),
      together: [['selectedDateStart', 'selectedDateEnd']],
      update: (terms) => change(marketer, 'UpdateProgramme', account, { ...terms, programme_id: stored.id }),
    });

  const send = () =>
    save({
      ...(stored ? updating(stored) : adding()),
      checks: [
        [!name, 'Vui lòng nhập tên chương trình!'],
        [!first, 'Vui lòng chọn ngày bắt đầu!'],
        [lacksLastDay(first, last), 'Vui lòng chọn ngày kết thúc!'],
        [!isPercentage(Number(wholePercent(percent))), 'Vui lòng nhập mức giảm giá!'],
        [!Number(digits(limit)), 'Vui lòng nhập giới hạn đặt hàng!'],
        [!items.length, noItems],
      ],
      saved: stored ? 'Cập nhật chiến dịch thành công' : 'Thêm chiến dịch thành công',
      list,
    });

  return (
    <Form className="card form-section" onSend={() => void send()}>
      <LongTextPart
        label="Tên chương trình"
        placeholder="Nhập tên chương trình"
        value={name}
        onType={(name) => set({ name })}
      />
      <div>
        <DayField label="Bắt đầu" value={first} asPicked={!!stored} onPick={(first) => set({ first })} />
        <DayField label="Kết thúc" value={last} asPicked={!!stored} onPick={(last) => set({ last })} />
      </div>
      <TextPart label="Giảm giá" placeholder="% Giảm" number value={percent} onType={(percent) => set({ percent })} />
      <FormPart label="Giới hạn đặt hàng">
        <PriceField
          label="Giới hạn đặt hàng"
          placeholder="Mặc định: không giới hạn"
          value={limit}
          onType={(limit) => set({ limit })}
        />
      </FormPart>
      <ItemsRow
        marketer={marketer}
        label={marketer.unit === 'dịch vụ' ? 'Dịch vụ' : 'Sản phẩm'}
        title="Chọn sản phẩm"
        unit={unit}
        chosen={items}
        onChoose={(items) => set({ items })}
        sorted={!stored}
      />
    </Form>
  );
}

const isAsSent = (programme: Programme, sent: ReturnType<typeof termsOf>) =>
  saysSame([programme.title], [sent.nameProgramme]) &&
  wholeNumber(programme.mucthuong) === Number(sent.discountProgramme) &&
  isOnDays(programme, sent);
