import { star } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import './reviews.css';

const five = [1, 2, 3, 4, 5];

/** Five stars, lit up to a value: 4.5 lights four. */
export const StarRating = ({ value, large }: { value: number | string | undefined; large?: boolean }) => (
  <span
    className={`stars ${large ? 'stars-large' : ''}`}
    role="img"
    aria-label={Number(value) ? `${value}/5 sao` : 'Chưa có đánh giá'}
  >
    {five.map((place) => (
      <Icon key={place} icon={star} className={place <= Number(value) ? 'star-lit' : ''} />
    ))}
  </span>
);

/** Five stars to be tapped. */
export const StarPicker = ({ value, onPick }: { value: number; onPick: (value: number) => void }) => (
  <div className="stars stars-large star-picker">
    {five.map((place) => (
      <button
        key={place}
        type="button"
        className="plain"
        aria-label={`${place} sao`}
        aria-pressed={place === value}
        onClick={() => onPick(place)}
      >
        <Icon icon={star} className={place <= value ? 'star-lit' : ''} />
      </button>
    ))}
  </div>
);
