import { IonButton, IonRadio, IonRadioGroup } from '@ionic/react';
import { finish } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useKeptState } from '~/core/screen/useKeptState';
import './account.css';

const questions = [
  'Bạn có biết sử dụng xe máy không ?',
  'Bạn có biết sử dụng xe ô tô không ?',
  'Bạn có biết sửa chữa xe 2 bánh, xe ô tô cơ bản không ?',
  'Bạn từng có kinh nghiệm sửa chữa xe 2 bánh, xe ô tô bao giờ chưa ?',
];

/** Asks couriers what they can do. The answers stay on the phone, until the app starts anew. */
export function ShipperProfileChecklistPage() {
  const [answers, setAnswers] = useKeptState<Record<string, string>>('courier skills', {});
  return (
    <Screen
      title="Khảo sát thông tin"
      back="/shipperhistoryorder"
      footer={
        <div className="actions">
          <IonButton onClick={() => finish('/shipperhome')}>Xác nhận</IonButton>
        </div>
      }
    >
      {questions.map((question) => (
        <section key={question} className="card">
          <h2>{question}</h2>
          <IonRadioGroup
            className="skill"
            aria-label={question}
            value={answers[question]}
            onIonChange={({ detail }) => setAnswers({ ...answers, [question]: detail.value })}
          >
            <IonRadio value="0" justify="space-between">
              Có
            </IonRadio>
            <IonRadio value="1" justify="space-between">
              Không
            </IonRadio>
          </IonRadioGroup>
        </section>
      ))}
    </Screen>
  );
}
