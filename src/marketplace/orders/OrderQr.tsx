import { useEffect, useState } from 'react';
import { logFailure } from '~/core/backend/http';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { Picture } from '~/core/widgets/Picture';
import { sampleQrImage } from '~/core/widgets/pictures';
import { drawCode } from './created';
import './orders.css';

interface Props {
  /** The stored picture's whole address. */
  qrcode?: string;
  /** The order's code, from which the picture is drawn where none is stored. Empty while it isn't known yet. */
  code?: string | number;
}

/** What a courier or a repair worker scans to take an order over. */
export function OrderQr({ qrcode, code }: Props) {
  const [drawn, setDrawn] = useState<{ code: Props['code']; picture: string }>();
  useEffect(() => {
    if (!code) return;
    drawCode(code)
      .then((picture) => setDrawn({ code, picture }))
      .catch((error) => {
        logFailure('Code not drawn', error);
        setDrawn({ code, picture: sampleQrImage });
      });
  }, [code]);
  const own = drawn?.code === code ? drawn?.picture : undefined;
  const fallback = code === undefined ? sampleQrImage : own;
  if (!qrcode && !fallback) return <span className="picture order-qr" />;
  return <Picture className="order-qr" src={qrcode ?? undefined} fallback={fallback} alt="Mã QR" />;
}

/** The order's code in small; a tap shows it as wide as the screen, for whoever scans it. */
export const OrderQrButton = ({ title = 'QR Code', ...order }: Props & { title?: string }) => (
  <button type="button" className="plain order-qr-button" aria-label="Xem mã QR" onClick={() => openQr(title, order)}>
    <OrderQr {...order} />
  </button>
);

const openQr = (title: string, order: Props) =>
  openSheet({ label: title }, (close) => (
    <Sheet title={title} close={close}>
      <div className="order-qr-whole">
        <OrderQr {...order} />
      </div>
    </Sheet>
  ));
