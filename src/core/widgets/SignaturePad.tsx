import { IonButton } from '@ionic/react';
import { type SyntheticEvent, useEffect, useRef } from 'react';
import Pad, { type PointGroup } from 'signature_pad';
import './widgets.css';

export interface Signature {
  strokes: PointGroup[];
  /** As a PNG's data URL; empty without a stroke. */
  picture: string;
}

/** A sheet would follow the finger that signs on it. */
const keepTouch = (event: SyntheticEvent) => event.stopPropagation();

/** Lets someone sign with a finger. What is drawn is kept in the signature that it was given. */
export function SignaturePad({ signature }: { signature: Signature }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const pad = useRef<Pad>(undefined);

  const show = (strokes: PointGroup[]) => {
    pad.current?.fromData(strokes);
    Object.assign(signature, { strokes, picture: strokes.length ? pad.current?.toDataURL() : '' });
  };

  useEffect(() => {
    const element = canvas.current as HTMLCanvasElement;
    const drawn = new Pad(element, { minWidth: 3, maxWidth: 3, minDistance: 2 });
    // A sheet that is being opened has no size yet, and phones are turned.
    const observer = new ResizeObserver(() => {
      // As many dots as the screen has.
      const scale = Math.max(window.devicePixelRatio, 1);
      element.width = element.offsetWidth * scale;
      element.height = element.offsetHeight * scale;
      element.getContext('2d')?.scale(scale, scale);
      drawn.fromData(signature.strokes);
    });
    observer.observe(element);
    drawn.addEventListener('endStroke', () => {
      Object.assign(signature, { strokes: drawn.toData(), picture: drawn.toDataURL() });
    });
    pad.current = drawn;
    element.scrollIntoView({ block: 'nearest' });
    return () => {
      observer.disconnect();
      drawn.off();
    };
  }, [signature]);

  return (
    <div>
      <div className="row">
        <span className="grow">Ký nhận</span>
        <IonButton size="small" fill="outline" onClick={() => show(signature.strokes.slice(0, -1))}>
          Hoàn tác
        </IonButton>
        <IonButton size="small" fill="outline" onClick={() => show([])}>
          Xóa
        </IonButton>
      </div>
      <canvas
        ref={canvas}
        className="signature"
        role="img"
        aria-label="Ký nhận"
        onTouchStart={keepTouch}
        onMouseDown={keepTouch}
      />
    </div>
  );
}
