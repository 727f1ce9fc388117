import {
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  type ChartConfiguration,
  Filler,
  Legend,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  Title,
  Tooltip,
} from 'chart.js';
import { useEffect, useRef } from 'react';
import { numberOf } from '../format/numbers';

Chart.register(BarController, LineController, CategoryScale, LinearScale, PointElement, LineElement, BarElement);
Chart.register(Title, Tooltip, Legend, Filler);

const theme = getComputedStyle(document.documentElement);
Chart.defaults.font.family = theme.getPropertyValue('--ion-font-family');
Chart.defaults.color = theme.getPropertyValue('--muted');
Chart.defaults.borderColor = theme.getPropertyValue('--line');
Chart.defaults.locale = 'vi-VN';

interface Ink {
  /** The name of a theme colour. */
  colour: string;
  opacity?: number;
}

export interface ChartLook {
  type: 'line' | 'bar';
  line?: Ink;
  fill: Ink;
  points?: Ink;
  tension?: number;
  /** Shows 0 even when every value is far above it. */
  fromZero?: boolean;
  /** Keeps the place of a title. */
  titled?: boolean;
}

interface Props {
  look: ChartLook;
  DataLabel: string[];
  DataSales: (number | string)[];
  DataTitle: string;
}

const colourOf = (ink?: Ink) =>
  ink && `rgba(${theme.getPropertyValue(`--ion-color-${ink.colour}-rgb`)}, ${ink.opacity ?? 1})`;

export function configOf({
  type,
  line,
  fill,
  points,
  tension,
  fromZero,
  titled = false,
}: ChartLook): ChartConfiguration {
  return {
    type,
    data: {
      datasets: [
        {
          data: [],
          backgroundColor: colourOf(fill),
          borderColor: colourOf(line),
          borderWidth: line && 2,
          pointBackgroundColor: colourOf(points),
          pointBorderColor: colourOf(points),
          pointRadius: 3,
          fill: type === 'line',
          tension,
        },
      ],
    },
    options: {
      aspectRatio: 1.6,
      plugins: { title: { display: titled, padding: 0 }, legend: { labels: { boxWidth: 12 } } },
      scales: {
        x: { grid: { display: false } },
        // What is counted here has no fraction, and is never below 0: orders, đồng. Without a largest value to expect, an
        // axis for nothing but zeros would begin at -1.
        y: { ...(fromZero && { beginAtZero: true }), suggestedMax: 1, ticks: { precision: 0 } },
      },
    },
  };
}

/** One for each label: the backend sends null where there is nothing to count, and no list where there is nothing at all. */
const valuesOf = (labels: string[], values: Props['DataSales']) => labels.map((_, index) => numberOf(values[index]));

export default function ChartDrawing({ look, DataLabel, DataSales, DataTitle }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const chart = useRef<Chart>(undefined);

  useEffect(() => {
    const drawn = new Chart(canvas.current as HTMLCanvasElement, configOf(look));
    chart.current = drawn;
    return () => drawn.destroy();
  }, [look]);

  useEffect(() => {
    const { data } = chart.current as Chart;
    data.labels = DataLabel;
    for (const series of data.datasets)
      Object.assign(series, { label: DataTitle, data: valuesOf(DataLabel, DataSales) });
    chart.current?.update();
  }, [DataLabel, DataSales, DataTitle]);

  const points = valuesOf(DataLabel, DataSales).map(
    (value, at) => `${DataLabel[at]}: ${value.toLocaleString('vi-VN')}`,
  );
  return <canvas ref={canvas} role="img" aria-label={[DataTitle, ...points].join(', ')} />;
}
