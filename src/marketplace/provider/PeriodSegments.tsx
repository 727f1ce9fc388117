import { IonSegment, IonSegmentButton, IonToolbar } from '@ionic/react';
import { periods, type ReportPeriod } from './reports';

interface Props {
  period: ReportPeriod;
  onChoose: (period: ReportPeriod) => void;
}

/** For the header of a report. */
export const PeriodSegments = ({ period, onChoose }: Props) => (
  <IonToolbar>
    <IonSegment value={period} onIonChange={({ detail }) => onChoose(detail.value as ReportPeriod)}>
      {Object.entries(periods).map(([value, label]) => (
        <IonSegmentButton key={value} value={value}>
          {label}
        </IonSegmentButton>
      ))}
    </IonSegment>
  </IonToolbar>
);
