import { Screen } from '~/core/screen/Screen';
import { Performance } from './Performance';

interface Props {
  title: string;
  back: string;
  about: string;
  /** What is looked at, and the most that it may come to. */
  criteria: [name: string, limit: string][];
}

const note = 'Nội dung đang cập nhật';

/** What shops and repair workers will be judged by. The backend counts nothing yet, so everyone sees the same. */
export const PerformanceOverview = ({ title, back, about, criteria }: Props) => (
  <Screen title={title} back={back}>
    <Performance
      about={about}
      grade="Tốt"
      note={note}
      points={{ now: 0, before: 0, levels: 0 }}
      criteria={criteria.map(([name, limit]) => ({ name, value: 0, limit, note }))}
    />
  </Screen>
);
