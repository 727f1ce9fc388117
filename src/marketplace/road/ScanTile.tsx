import { qrCodeOutline } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import './road.css';

/** Takes an order over by its code. */
export const ScanTile = ({ onScan }: { onScan: () => void }) => (
  <button type="button" className="plain scan-tile" onClick={onScan}>
    <Icon icon={qrCodeOutline} />
    Bấm để quét mã
  </button>
);
