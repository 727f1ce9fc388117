import { IonButton } from '@ionic/react';
import { addCircleOutline } from 'ionicons/icons';
import { isSet } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { SelectField } from '~/core/widgets/SelectField';
import { type EditorSettings, StoredEditorScreen } from '../editor/EditorScreen';
import { FormPart } from '../editor/FormSection';
import { useSave } from '../editor/useSave';
import { useWeek, type WeekKeeper } from './useWeek';
import { loadTimings, loadWeek, newTime, type TimingOption, timesOf, type WorkingDay, type WorkingTime } from './week';

export interface WorkingHoursSettings extends WeekKeeper {
  route: string;
  earner: 'seller' | 'worker';
  /** Told after a save. */
  saved: string;
  profile: string;
}

interface Plan {
  account: string;
  timings: TimingOption[];
  days: WorkingDay[];
}

/** When a provider works: for each day of the week any number of times. Buyers choose from them. */
export function WorkingHours({ hours }: { hours: WorkingHoursSettings }) {
  const { route, earner, profile } = hours;
  const editor: EditorSettings = { route, title: 'Ngày giờ làm việc', of: earner, list: profile, failure: NETWORK };
  const load = async (_: string, account: string) => ({
    account,
    timings: await loadTimings(),
    days: await loadWeek(hours, account),
  });
  return (
    <StoredEditorScreen settings={editor} load={load}>
      {({ detail }) => <WeekForm hours={hours} plan={detail} />}
    </StoredEditorScreen>
  );
}

function WeekForm({ hours, plan }: { hours: WorkingHoursSettings; plan: Plan }) {
  const week = useWeek(hours, plan.account, plan.days);
  const dialogs = useDialogs();
  const work = useWork();
  const save = useSave();
  const { days } = week;
  const ranges = plan.timings.map(({ id, giobatdau, gioketthuc }) => ({
    value: id,
    text: `${giobatdau} - ${gioketthuc}`,
  }));

  const remove = async (time: WorkingTime) => {
    if (!(await dialogs.confirm('Bạn muốn xóa ngày giờ làm việc này?'))) return;
    await work.run(() =>
      week.remove(time).catch(() => void dialogs.message('Xóa không thành công. Vui lòng thử lại!')),
    );
  };

  const isUnset = !days.length || days.flatMap(timesOf).some(({ timing_id }) => !isSet(timing_id));
  const send = () =>
    save({
      checks: [[isUnset, 'Vui lòng chọn giờ bắt đầu và giờ kết thúc']],
      send: week.send,
      made: week.made,
      failed: () => NETWORK,
      saved: hours.saved,
      list: hours.profile,
    });

  return (
    <Form onSend={send}>
      {days.map((day) => (
        <section key={day.id} className="card">
          <FormPart
            label={day.ngay}
            end={
              <IonButton
                fill="clear"
                aria-label={`Thêm giờ làm việc ${day.ngay}`}
                onClick={() => week.change((times, one) => (one.id === day.id ? [...times, newTime()] : times))}
              >
                <Icon slot="icon-only" icon={addCircleOutline} />
              </IonButton>
            }
          >
            {timesOf(day).map((time) => (
              <div key={time.id} className="row">
                <SelectField
                  placeholder="Giờ bắt đầu - Giờ kết thúc"
                  options={ranges}
                  value={time.timing_id}
                  onPick={(timing_id) =>
                    week.change((times) => times.map((one) => (one.id === time.id ? { ...one, timing_id } : one)))
                  }
                />
                <IonButton fill="clear" color="danger" onClick={() => void remove(time)}>
                  Xóa
                </IonButton>
              </div>
            ))}
          </FormPart>
        </section>
      ))}
    </Form>
  );
}
