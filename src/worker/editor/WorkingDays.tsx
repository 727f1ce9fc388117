import { useState } from 'react';
import { equals, type Id } from '~/core/backend/reply';
import { Tick } from '~/core/widgets/OptionSheet';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { OptionList } from '~/marketplace/editor/useOptionLists';
import type { WorkingDay } from './api';
import './services.css';

interface Props {
  days: OptionList<WorkingDay>;
  chosen: Id[];
  onTick: (day: Id, on: boolean) => void;
}

/** The days of the week on which a service is done, of those on which its worker works. */
export function WorkingDays({ days: { options, loaded, onRetry }, chosen, onTick }: Props) {
  /** Of the day that was ticked last. */
  const [times, setTimes] = useState<WorkingDay['time']>([]);

  const tick = ({ id, time }: WorkingDay, on: boolean) => {
    if (on) setTimes(time);
    onTick(id, on);
  };

  if (onRetry) return <RetryNotice onRetry={onRetry} />;
  if (!options.length) return loaded && <p className="muted">Không có thời gian đã tạo</p>;
  return (
    <>
      <div className="working-days">
        {options.map((day) => (
          <Tick key={day.id} checked={chosen.some((id) => equals(id, day.id))} onTick={(on) => tick(day, on)}>
            {day.ngay}
          </Tick>
        ))}
      </div>
      {times.length > 0 && (
        <ul className="working-times muted">
          {times.map(({ giobatdau, gioketthuc }, index) => (
            <li key={index}>
              {giobatdau} - {gioketthuc}
            </li>
          ))}
        </ul>
      )}
    </>
  );
}
