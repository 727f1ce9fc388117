import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { openSheet, Sheet } from '../../src/core/screen/sheet';
import { useRecord } from '../../src/core/screen/useRecord';
import type { Order } from '../tables/orders';

const openCodes = async (): Promise<string[]> => {
  const orders: Order[] = await (await fetch('/sandbox/control/rows?table=orders')).json();
  return orders.filter(({ stage }) => stage === 1).map(({ code }) => code);
};

/** In place of the camera: a code can be typed, or picked from the orders that wait for someone. */
export const scanCode = (): Promise<string | undefined> =>
  openSheet<string>({ label: 'Quét mã' }, (close) => <Scanner close={close} />);

function Scanner({ close }: { close: (code?: string) => void }) {
  const [typed, setTyped] = useState('');
  const { data: codes = [] } = useRecord({ key: 'codes', load: openCodes });
  return (
    <Sheet title="Quét mã" close={close} footer={<IonButton onClick={() => close(typed)}>Quét</IonButton>}>
      <div className="card">
        <input
          className="field"
          style={{ width: '100%', paddingInline: 14 }}
          aria-label="Mã vạch hoặc mã QR"
          placeholder="Mã vạch hoặc mã QR"
          value={typed}
          onChange={({ target }) => setTyped(target.value)}
        />
        {codes.map((code) => (
          <button key={code} type="button" className="plain row" onClick={() => close(code)}>
            {code}
          </button>
        ))}
      </div>
    </Sheet>
  );
}
