import { InfoNote } from '~/core/widgets/InfoNote';
import type { Count } from '../notices/count';
import { OrderSection } from '../orders/OrderCard';
import './home.css';

interface Props {
  about: string;
  grade: Count;
  note: string;
  /** Penalty points, those of the week before, and what they have led to. */
  points: { now: Count; before: Count; levels: Count };
  criteria: { name: string; value: Count; limit?: string; note: string }[];
}

/** How well someone works in the market. */
export const Performance = ({ about, grade, note, points, criteria }: Props) => (
  <>
    <section className="card">
      <h2>{about}</h2>
      <p className="accent grade">
        {grade} <InfoNote about={about} text={note} />
      </p>
    </section>
    <section className="card">
      <div className="home-figures">
        <p>
          <strong className="grade">{points.now}</strong>
          <span>Điểm phạt</span>
          <span className="small muted">Tuần trước: {points.before}</span>
        </p>
        <p>
          <strong className="grade">{points.levels}</strong>
          <span>Các mức phạt hiện tại</span>
        </p>
      </div>
    </section>
    <OrderSection title="Các tiêu chí đánh giá">
      <dl className="money-rows">
        {criteria.map(({ name, value, limit, note }) => (
          <div key={name}>
            <dt className="strong">
              {name} <InfoNote about={name} text={note} />
            </dt>
            <dd>
              <strong>{value}</strong>
              {limit && <p className="small muted whole">Chỉ tiêu: {limit}</p>}
            </dd>
          </div>
        ))}
      </dl>
    </OrderSection>
  </>
);
