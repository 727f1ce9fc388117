import { Screen } from '~/core/screen/Screen';
import { InfoNote } from '~/core/widgets/InfoNote';
import { OrderSection } from '../orders/OrderCard';
import './home.css';

interface Props {
  title: string;
  back: string;
  /** What the grade is about. */
  graded: string;
  /** What is looked at, and the most that it may come to. */
  criteria: [name: string, limit: string][];
}

const GRADE = 'Tốt';
const NOTE = 'Nội dung đang cập nhật';

/** How well a provider works. Nothing is counted yet: everyone begins with the same good grade. */
export const PerformanceOverview = ({ title, back, graded, criteria }: Props) => (
  <Screen title={title} back={back}>
    <section className="card">
      <p className="muted">{graded}</p>
      <p className="accent grade">
        {GRADE} <InfoNote about={GRADE} text={NOTE} />
      </p>
    </section>
    <section className="card">
      <div className="home-figures">
        <p>
          <strong className="grade">0</strong>
          <span>Điểm phạt</span>
          <span className="small muted">Tuần trước: 0</span>
        </p>
        <p>
          <strong className="grade">0</strong>
          <span>Các mức phạt hiện tại</span>
        </p>
      </div>
    </section>
    <OrderSection title="Các tiêu chí đánh giá">
      <dl className="money-rows">
        {criteria.map(([name, limit]) => (
          <div key={name}>
            <dt className="strong">
              {name} <InfoNote about={name} text={NOTE} />
            </dt>
            <dd>
              <strong>0</strong>
              <br />
              <span className="small muted whole">Chỉ tiêu: {limit}</span>
            </dd>
          </div>
        ))}
      </dl>
    </OrderSection>
  </Screen>
);
