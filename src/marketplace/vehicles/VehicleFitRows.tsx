import { IonButton } from '@ionic/react';
import { useRef } from 'react';
import { equals } from '~/core/backend/reply';
import { useSheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { InfoNote } from '~/core/widgets/InfoNote';
import { OptionSheet, OptionTicks, Tick } from '~/core/widgets/OptionSheet';
import { PagedEnd } from '~/core/widgets/PagedEnd';
import { ChoiceRow, summaryOf } from '../editor/ChoiceRow';
import { type ChoiceTexts, OneChoiceRow } from '../editor/OneChoiceRow';
import type { OptionList } from '../editor/useOptionLists';
import type { VehicleLevelOption } from './catalogue';
import type { LowerLevel, VehicleFit } from './useVehicleFit';

const yearNote = [
  'Khi gõ tìm kiếm, ví dụ : 2017-2022, sẽ tìm nhanh những phương tiện có năm sản xuất từ năm 2017 đến năm 2022.',
  'Khi gõ một năm nhất định, ví dụ: 2021, sẽ tìm nhanh những phương tiện sản xuất trong năm 2021.',
  'Nếu kết hợp cả 2 điều kiện trên, ví dụ: 2017-2022,2011 sẽ tìm nhanh những phương tiện có năm sản xuất từ năm 2017 đến năm 2022, và các phương tiện sản xuất trong năm 2011.',
].join('\n\n');

/** What the rows of the levels say, and their sheets. */
export const fitTexts = {
  1: {
    label: 'Loại phương tiện',
    placeholder: 'Chọn loại phương tiện',
    title: 'Danh mục loại phương tiện',
    search: 'Tìm loại phương tiện',
  },
  2: {
    label: 'Hãng sản xuất',
    placeholder: 'Chọn hãng sản xuất',
    title: 'Hãng sản xuất',
    search: 'Tìm hãng sản xuất...',
  },
  3: { label: 'Model', placeholder: 'Chọn Model', title: 'Model', search: 'Tìm model...' },
  4: { label: 'Năm', placeholder: 'Chọn năm', title: 'Năm sản xuất', search: 'vd: 2010-2018, 2020, 2022 ' },
} satisfies Record<number, ChoiceTexts>;

interface Props {
  fit: VehicleFit;
  types: OptionList<VehicleLevelOption>;
}

/** An editor's rows for the vehicles that something fits, each with its sheet. */
export const VehicleFitRows = ({ fit, types }: Props) => (
  <>
    <OneChoiceRow
      texts={fitTexts[1]}
      list={types}
      nameOf={({ name }) => name}
      chosen={fit.choices[0]?.[0]}
      onChoose={(type) => {
        fit.choose(1, () => [type]);
        fit.offerBelow(1);
      }}
    />
    <LevelRow fit={fit} level={2} />
    <LevelRow fit={fit} level={3} />
    <LevelRow fit={fit} level={4} />
  </>
);

const has = (options: VehicleLevelOption[], id: VehicleLevelOption['id']) => options.some((one) => equals(one.id, id));

function LevelRow({ fit, level }: { fit: VehicleFit; level: LowerLevel }) {
  const { label, placeholder, title, search } = fitTexts[level];
  const offered = fit.offered[level];
  const { items } = offered;
  const dialogs = useDialogs();
  const work = useWork();
  /** Ends when "Chọn tất cả" has ticked everything: the sheet may be closed before. */
  const choosing = useRef<Promise<void>>(undefined);
  const chosen = fit.choices[level - 1] ?? [];
  const isChosen = ({ id }: VehicleLevelOption) => has(chosen, id);
  const isLast = level === 4;
  const searches = isLast && fit.yearSearch[0] !== '';
  const onRetry = offered.missing ? offered.reload : undefined;

  const tick = (option: VehicleLevelOption, on: boolean) =>
    fit.choose(level, (chosen) => (on ? [...chosen, option] : chosen.filter(({ id }) => !equals(id, option.id))));
  const tickAll = async (on: boolean) => {
    const wasWhole = fit.isMeant(level === 2 ? 3 : 4);
    fit.choose(level, () => (on ? items : []), true);
    if (!on || !offered.more) return;
    choosing.current = work.run(async () => {
      try {
        await fit.chooseAll(level, items);
      } catch {
        fit.choose(level, (now) => (now === items ? chosen : now), true, wasWhole);
        void dialogs.message(NETWORK_CALM);
      }
    });
    await choosing.current;
  };

  const open = useSheet({ label: title }, (close) => (
    <OptionSheet
      title={title}
      close={close}
      search={search}
      searched={isLast ? fit.yearSearch : undefined}
      searchNote={isLast && <InfoNote about={title} text={yearNote} />}
      onRetry={onRetry}
      footer={<IonButton onClick={() => close()}>Xong</IonButton>}
    >
      {(matches) => (
        <>
          {/* It ticks what a search hides, too: then it isn't offered. */}
          {!isLast && items.length > 0 && matches('') && (
            <div className="options">
              <AllTick checked={items.every(isChosen)} onTick={tickAll} />
            </div>
          )}
          <OptionTicks
            options={items.filter(({ name }) => isLast || matches(name))}
            draw={({ name }) => name}
            isChosen={isChosen}
            onTick={tick}
          />
          {!items.length && !offered.loading && !onRetry && <EmptyDataNotice />}
          <PagedEnd list={offered} />
        </>
      )}
    </OptionSheet>
  ));

  return (
    <ChoiceRow
      label={label}
      placeholder={placeholder}
      value={summaryOf(chosen)}
      disabled={!items.length && !onRetry && !searches}
      onRetry={onRetry}
      onOpen={async () => {
        await open();
        await choosing.current;
        // However it was closed: without models and years to choose from, the save would ask for none.
        if (!isLast) fit.offerBelow(level);
      }}
    />
  );
}

interface AllProps {
  checked: boolean;
  onTick: (on: boolean) => Promise<void>;
}

/** Covers its sheet until everything is ticked: whoever took one out sooner would lose what is still to come. */
function AllTick({ checked, onTick }: AllProps) {
  const work = useWork();
  return (
    <Tick checked={checked} onTick={(on) => void work.run(() => onTick(on))}>
      Chọn tất cả
    </Tick>
  );
}
