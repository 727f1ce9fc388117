import { trendingDown, trendingUp } from 'ionicons/icons';
import { type ComponentProps, type ComponentType, useEffect } from 'react';
import { dataOf, Refused, succeeded } from '~/core/backend/reply';
import { formatPrice, numberOf } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useCover } from '~/core/screen/useWork';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import type { ReportLineChart } from '~/core/widgets/charts';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { OrderSection } from '../orders/OrderCard';
import { askFor, type Earner } from './earner';
import { HeaderSegments } from './HeaderSegments';
import { type Measure, periods, type ReportPeriod, type ReportSeries } from './reports';
import './home.css';

interface Indicator {
  label: string;
  /** Names the chart; usually the label does. */
  title?: string;
  /** Of an amount: what follows its grouped digits. */
  unit?: string;
}

export interface ReportSettings<Data> {
  route: string;
  title: string;
  back: (pageName: string | undefined) => string;
  earner: Earner;
  /** Calls number them from 1. */
  indicators: Indicator[];
  /** The script that tells the figures of a period, and the one that tells an indicator's course. */
  figures: string;
  series: string;
  read: (data: Data) => Measure[];
  /** How a change for the worse looks. */
  fall: 'danger' | 'muted';
  Chart: ComponentType<ComponentProps<typeof ReportLineChart>>;
  /** Said where there is no chart for what was chosen. */
  refused?: string;
  /** Covers the screen at every choice too, not only when it is opened. */
  covers?: boolean;
}

interface Figures {
  measures: Measure[];
  day?: string;
}

interface Choice {
  period: ReportPeriod;
  indicator: number;
}

const first: Choice = { period: 'reportCurrentTime', indicator: 1 };

const none: Measure = { count: 0, percent: 0 };

/** How an earner did in a period: a few figures, and the course of one of them. */
export function IndicatorReport<Data extends { day: string }>({ report }: { report: ReportSettings<Data> }) {
  const { route, title, back, earner, indicators, Chart, covers = false } = report;
  const { entry, query } = useVisit(route);
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const [{ period, indicator }, keepChoice] = useKeptState(route, first);
  const [chosen, setChosen] = useVisitState<'period' | 'indicator' | undefined>(entry, undefined);

  useEffect(() => {
    if (entry && !id) void dialogs.message(NETWORK_SHORT);
  }, [entry, id, dialogs]);

  const figures = useRecord<Figures>({
    key: entry && id ? `${id} ${period}` : null,
    revision: entry,
    async load(before) {
      const reply = await askFor<Data>(report.figures, earner, id, { type: period });
      if (!succeeded(reply)) return { measures: indicators.map(() => none), day: before?.day };
      const data = dataOf(reply);
      return { measures: report.read(data), day: data.day };
    },
    failed: () => void dialogs.message(NETWORK),
  });

  const chart = useRecord<ReportSeries>({
    key: entry && id ? `${id} ${period} ${indicator}` : null,
    revision: entry,
    load: async () => dataOf(await askFor(report.series, earner, id, { type: period, status: indicator })),
    failed(error) {
      const refused = error instanceof Refused;
      if (refused) chart.update(() => ({ label: [], value: [] }));
      const text = refused ? report.refused : NETWORK;
      if (text) void dialogs.message(text);
    },
  });

  const unheard = [figures, chart].filter(({ missing, error }) => missing && !(error instanceof Refused));

  // What is chosen while one looks on comes without a cover. Of two replies the first gives something to read.
  useCover((covers || !chosen) && chart.loading && (figures.loading || chosen === 'indicator'));

  const choose = (choice: Choice) => {
    setChosen(choice.period === period ? 'indicator' : 'period');
    keepChoice(choice);
    if (choice.period === period && choice.indicator === indicator) void chart.reload();
  };

  const { title: name, label } = indicators[indicator - 1] as Indicator;
  const amounts = indicators.map(({ unit }, index) =>
    unit === undefined ? '' : formatPrice(figures.data?.measures[index]?.count) + unit,
  );
  const longest = Math.max(...amounts.map(({ length }) => length));
  return (
    <Screen
      title={title}
      back={back(query.pageName)}
      header={
        <HeaderSegments
          labels={periods}
          chosen={period}
          onChoose={(period) => choose({ period, indicator: 1 })}
          onAgain={() => {
            setChosen('period');
            void figures.reload();
            void chart.reload();
          }}
        />
      }
    >
      <OrderSection title="Chỉ số" end={<span className="small muted">{figures.data?.day}</span>}>
        <div className="indicators" style={{ ['--longest' as string]: `${longest}ch` }}>
          {indicators.map((one, index) => (
            <IndicatorTile
              key={one.label}
              indicator={one}
              measure={figures.data?.measures[index]}
              compared={period === 'reportCurrentTime'}
              fall={report.fall}
              chosen={index + 1 === indicator}
              onChoose={() => choose({ period, indicator: index + 1 })}
            />
          ))}
        </div>
      </OrderSection>
      {unheard.length > 0 && <RetryNotice onRetry={() => unheard.forEach(({ reload }) => void reload())} />}
      {!unheard.includes(chart) && (
        <OrderSection title="Biểu đồ đơn hàng">
          <Chart DataLabel={chart.data?.label} DataSales={chart.data?.value} DataTitle={name ?? label} />
        </OrderSection>
      )}
    </Screen>
  );
}

interface TileProps {
  indicator: Indicator;
  /** None as long as nobody knows it. */
  measure: Measure | undefined;
  compared: boolean;
  fall: string;
  chosen: boolean;
  onChoose: () => void;
}

function IndicatorTile({ indicator: { label, unit }, measure, compared, fall, chosen, onChoose }: TileProps) {
  const { count = 0, percent } = measure ?? {};
  const change = numberOf(percent);
  return (
    <button type="button" className="plain indicator" aria-pressed={chosen} onClick={onChoose}>
      <span className="small">{label}</span>
      <strong>{!measure ? '…' : unit === undefined ? count : formatPrice(count) + unit}</strong>
      {measure && compared && (
        <span className={`small ${change < 0 ? fall : 'indicator-rise'}`}>
          <Icon icon={change < 0 ? trendingDown : trendingUp} label={change < 0 ? 'Giảm' : 'Tăng'} />
          {Math.abs(change)}%
        </span>
      )}
    </button>
  );
}
