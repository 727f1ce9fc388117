import { IonIcon } from '@ionic/react';
import { qrCodeOutline } from 'ionicons/icons';
import './road.css';

/** Takes an order over by its code. */
export const ScanTile = ({ onScan }: { onScan: () => void }) => (
  <button type="button" className="plain scan-tile" onClick={onScan}>
    <IonIcon icon={qrCodeOutline} aria-hidden="true" />
    Bấm để quét mã
  </button>
);
