import { IonRadio, IonRadioGroup, IonToggle } from '@ionic/react';
import { format } from 'date-fns';
import { useRef, useState } from 'react';
import { equals, listOf } from '~/core/backend/reply';
import { formatDate, marketTime } from '~/core/format/dates';
import { formatPrice, wholeNumber } from '~/core/format/numbers';
import { useSignedInId } from '~/core/screen/session';
import { Sheet, useSheet } from '~/core/screen/sheet';
import { useKeptRef } from '~/core/screen/useKeptState';
import { DayField } from '~/core/widgets/DayField';
import { Form } from '~/core/widgets/Form';
import { PriceField } from '~/core/widgets/PriceField';
import { ChoiceRow } from '../editor/ChoiceRow';
import { changing } from '../editor/changing';
import type { Edited } from '../editor/EditorScreen';
import { FormPart } from '../editor/FormSection';
import { useSave } from '../editor/useSave';
import type { Count } from '../notices/count';
import { ItemsRow } from './ItemsRow';
import { change, lacksLastDay, type Marketer } from './marketers';
import '../editor/editor.css';
import '../profile/profile.css';
import './marketing.css';

/** How a provider's goods are advertised. Numbers may arrive as text; nothing is there until something was saved. */
export interface Advertisement {
  is_ngansach?: Count;
  sotien?: Count;
  ngaybatdau?: string;
  ngayketthuc?: string;
  /** 1 while the market chooses the words by itself. */
  is_khonggioihan?: Count;
  product?: { service_item_id: Count }[];
  service?: { service_sub_id: Count }[];
}

export interface SponsorSettings {
  marketer: Marketer;
  /** Where the items come from, where that isn't the role's usual list. */
  load?: Marketer['loadItems'];
  title: string;
  noItems: string;
  saved?: string;
}

const UNLIMITED = 'Không giới hạn';
const TITLE = 'Ngân sách và thời gian áp dụng';
const digits = (text: string) => text.replace(/\D/g, '');
const today = () => format(marketTime(), 'yyyy-MM-dd');

const startOf = ({
  is_ngansach,
  sotien,
  ngaybatdau,
  ngayketthuc,
  is_khonggioihan,
  product,
  service,
}: Advertisement) => ({
  budget: is_ngansach === undefined ? '' : String(is_ngansach),
  money: sotien ? formatPrice(wholeNumber(sotien)) : '',
  time: ngaybatdau === undefined ? '' : ngayketthuc ? '1' : '0',
  first: ngaybatdau ?? today(),
  last: ngayketthuc ?? '',
  automatic: equals(is_khonggioihan, 1),
  items: [
    ...listOf(product).map(({ service_item_id }) => service_item_id),
    ...listOf(service).map(({ service_sub_id }) => service_sub_id),
  ],
});

type Ads = ReturnType<typeof startOf>;

/** As it travels. */
const termsOf = ({ budget, money, time, first, last, automatic, items }: Ads) => ({
  budget,
  money: digits(money) || 0,
  time,
  selectedDateStart: first,
  selectedDateEnd: last,
  productAdvertisement: items,
  is_khonggioihan: automatic ? 1 : 0,
});

/** Budget, period and goods of a provider's advertisements. */
export function SponsorForm({ settings, stored }: { settings: SponsorSettings; stored: Edited<Advertisement> }) {
  const { marketer, load = marketer.loadItems, title, noItems, saved } = settings;
  const account = useSignedInId(marketer.earner);
  const save = useSave();
  /** Until something is saved, what was chosen on an earlier visit is still there, but for the first day. */
  const isFirst = Object.keys(stored.detail).length === 0;
  const draft = useKeptRef<Partial<Ads>>(isFirst ? `ads ${marketer.earner} ${account}` : undefined);
  const [ads, setAds] = useState<Ads>(() => {
    const start = startOf(stored.detail);
    return { ...start, ...draft.current, first: start.first };
  });
  const { budget, money, time, first, last, automatic, items } = ads;
  const set = (part: Partial<Ads>) => {
    setAds((ads) => ({ ...ads, ...part }));
    draft.current = { ...draft.current, ...part };
  };
  /** Goods of an earlier visit may be gone by now: nobody could take them back. An empty list may be a refusal, though. */
  const offered = useRef<Awaited<ReturnType<typeof load>>>([]);
  const present = (items: Count[]) =>
    isFirst && offered.current.length ? items.filter((id) => offered.current.some((one) => equals(one.id, id))) : items;
  const loadOffered = async (id: string | null) => {
    offered.current = await load(id);
    setAds((ads) => ({ ...ads, items: present(ads.items) }));
    return offered.current;
  };

  const openTerms = useSheet({ label: TITLE }, (close) => (
    <Sheet title={TITLE} close={close}>
      <div className="ad-terms">
        <Limit
          title="Ngân sách"
          limited="Thiết lập giới hạn trong ngân sách"
          note="Nội dung đang cập nhật"
          value={budget}
          onChoose={(budget) => set({ budget })}
        />
        {budget === '1' && (
          <PriceField label="Nhập giới hạn ngân sách" value={money} onType={(money) => set({ money })} />
        )}
        <Limit
          title="Thời gian áp dụng"
          limited="Thiết lập ngày băt đầu / ngày kết thúc"
          value={time}
          // Without an end there is no field for the first day, which may have been emptied.
          onChoose={(time) => set({ time, first: first || today() })}
        />
        {time === '1' && (
          <div>
            <DayField label="Ngày bắt đầu" value={first} asPicked onPick={(first) => set({ first })} />
            <DayField label="Ngày kết thúc" value={last} asPicked onPick={(last) => set({ last })} />
          </div>
        )}
        <h3>Từ khóa</h3>
        <IonToggle
          className="profile-switch"
          checked={automatic}
          onIonChange={({ detail }) => set({ automatic: detail.checked })}
        >
          Quảng cáo tự động
        </IonToggle>
      </div>
    </Sheet>
  ));

  const send = () =>
    save({
      checks: [
        [!budget, 'Vui lòng chọn ngân sách!'],
        [budget === '1' && !Number(digits(money)), 'Vui lòng nhập ngân sách!'],
        [!time, 'Vui lòng chọn thời gian áp dụng!'],
        [time === '1' && !first, 'Vui lòng chọn ngày bắt đầu!'],
        [time === '1' && lacksLastDay(first, last), 'Vui lòng chọn ngày kết thúc!'],
        [!items.length, noItems],
      ],
      ...changing({
        stored,
        factsOf: (ads) => termsOf(startOf(ads)),
        said: termsOf(ads),
        together: [
          ['budget', 'money'],
          ['time', 'selectedDateStart', 'selectedDateEnd'],
        ],
        // An amount without a limit and a last day without an end are sent all the same.
        keptOf: (terms) => ({
          ...terms,
          money: terms.budget === '1' && terms.money,
          selectedDateEnd: terms.time === '1' && terms.selectedDateEnd,
        }),
        update: (terms) => change(marketer, 'UpdateAdvertisement', account, terms),
      }),
      saved,
      list: marketer.hub,
    });

  const ends = first && last && `${formatDate(first)} đến ${formatDate(last)}`;
  const facts = [
    ['Ngân sách', budget === '0' ? UNLIMITED : money],
    ['Thời gian áp dụng', time === '0' ? `${formatDate(first)} đến không giới hạn` : time && ends],
    ['Từ khóa', automatic && 'Quảng cáo tự động'],
  ] as const;

  return (
    <Form className="card" onSend={() => void send()}>
      <ChoiceRow label={TITLE} placeholder="Chọn" value={undefined} onOpen={() => void openTerms()} />
      {facts.map(([label, value]) => (
        <div key={label} className="row wraps ad-fact">
          <span className="grow">{label}</span>
          <span className="muted">{value}</span>
        </div>
      ))}
      <ItemsRow
        marketer={marketer}
        label={`${marketer.unit === 'dịch vụ' ? 'Dịch vụ' : 'Sản phẩm'} (Đã chọn ${items.length})`}
        title={title}
        chosen={items}
        onChoose={(items) => set({ items: present(items) })}
        load={loadOffered}
        counted
      />
    </Form>
  );
}

interface LimitProps {
  title: string;
  limited: string;
  note?: string;
  value: string;
  onChoose: (value: string) => void;
}

const Limit = ({ title, limited, note, value, onChoose }: LimitProps) => (
  <FormPart label={title} note={note}>
    <IonRadioGroup value={value} onIonChange={({ detail }) => onChoose(detail.value)}>
      {[UNLIMITED, limited].map((text, at) => (
        <IonRadio key={text} className="ad-limit" value={String(at)} justify="space-between">
          {text}
        </IonRadio>
      ))}
    </IonRadioGroup>
  </FormPart>
);
