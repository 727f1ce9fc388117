import { IonButton, IonPicker, IonPickerColumn, IonPickerColumnOption } from '@ionic/react';
import type { ReactNode } from 'react';
import './wheels.css';

interface FrameProps {
  closing?: string;
  close: () => void;
  /** Nothing while the wheels show no choice. */
  choose: (() => void) | undefined;
  children: ReactNode;
}

/** Wheels side by side in a sheet, with the buttons above them. */
export const Wheels = ({ closing = 'Đóng', close, choose, children }: FrameProps) => (
  <>
    <div className="picker-buttons">
      <IonButton fill="clear" color="medium" onClick={close}>
        {closing}
      </IonButton>
      <IonButton fill="clear" disabled={!choose} onClick={choose}>
        Chọn
      </IonButton>
    </div>
    <IonPicker className="picker-wheels">{children}</IonPicker>
  </>
);

interface WheelProps<Value extends number | string> {
  label: string;
  options: { value: Value; text: string; disabled?: boolean }[];
  value: Value | undefined;
  onTurn: (value: Value) => void;
  className?: string;
}

export const Wheel = <Value extends number | string>({
  label,
  options,
  value,
  onTurn,
  className,
}: WheelProps<Value>) => (
  <IonPickerColumn
    aria-label={label}
    className={className}
    value={value}
    onIonChange={({ detail }) => onTurn(detail.value as Value)}
  >
    {options.map(({ value, text, disabled }) => (
      <IonPickerColumnOption key={value} value={value} disabled={disabled}>
        {text}
      </IonPickerColumnOption>
    ))}
  </IonPickerColumn>
);
