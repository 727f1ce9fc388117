import { lazy, Suspense } from 'react';
import { listOf } from '../backend/reply';
import type { ChartLook } from './chartDrawing';
import './widgets.css';

interface BarProps {
  /** There are none before the first reply, nor in every reply. */
  DataLabel?: string[];
  /** One for each label, as the backend sends them. */
  DataSales?: (number | string)[];
}

interface LineProps extends BarProps {
  DataTitle: string;
}

const sales: ChartLook = {
  type: 'line',
  line: { colour: 'primary' },
  fill: { colour: 'primary', opacity: 0.12 },
  points: { colour: 'warning' },
  fromZero: true,
};
const one = { colour: 'primary', opacity: 0.5 };

export const looks = {
  sales: { ...sales, titled: true },
  report: sales,
  shipper: { type: 'line', line: one, fill: one, points: one, tension: 0.4 },
  bars: { type: 'bar', fill: one },
} satisfies Record<string, ChartLook>;

export const SalesLineChart = (props: LineProps) => <Chart look={looks.sales} {...props} />;
export const ReportLineChart = (props: LineProps) => <Chart look={looks.report} {...props} />;
export const ShipperReportLineChart = (props: LineProps) => <Chart look={looks.shipper} {...props} />;
export const SalesBarChart = (props: BarProps) => <Chart look={looks.bars} DataTitle="Doanh thu" {...props} />;

// The chart library comes with the first chart that is shown.
const ChartDrawing = lazy(() => import('./chartDrawing'));

const none: never[] = [];
/** The same list at each render while there is nothing to show: the chart is drawn again for another one. */
const orNone = <T,>(list: T[] | undefined): T[] => (listOf(list).length ? (list as T[]) : none);

function Chart({ DataLabel, DataSales, ...props }: LineProps & { look: ChartLook }) {
  return (
    <div className="chart">
      <Suspense fallback={null}>
        <ChartDrawing {...props} DataLabel={orNone(DataLabel)} DataSales={orNone(DataSales)} />
      </Suspense>
    </div>
  );
}
