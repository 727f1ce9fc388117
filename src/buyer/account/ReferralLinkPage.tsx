import { copyOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { copyText } from '~/core/device/clipboard';
import { useVisit } from '~/core/screen/frame';
import { replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { Icon } from '~/core/widgets/Icon';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import './account.css';
import { loadProfile } from './api';
import invitation from './invitation.svg';

const ROUTE = '/referrallink';

/** The code by which a buyer invites friends. */
export function ReferralLinkPage() {
  const { entry } = useVisit(ROUTE);
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const cart = useCartCount(entry);
  const code = useRecord({
    key: entry && buyer ? `${buyer} ${entry}` : null,
    load: async () => (await loadProfile(buyer)).uid,
  });

  useEffect(() => {
    if (entry && !buyer) void replace('/registerbuyer', { linknavigate: 'referrallink' });
  }, [entry, buyer]);

  const copy = async () => {
    if (!code.data) return;
    await copyText(code.data);
    void dialogs.toast('Sao chép mã thành công.');
  };

  return (
    <Screen title="Kết nối bạn bè với Velmora" back="/tab5" end={<CartButton count={cart.count} from="referrallink" />}>
      <img className="invitation" src={invitation} alt="" />
      <section className="card">
        <h2 className="referral-title">Mã giới thiệu</h2>
        <button type="button" className="plain field row referral-code" onClick={copy}>
          <span className={`grow ${code.data ? '' : 'muted'}`}>{code.data || 'Mã giới thiệu'}</span>
          <Icon icon={copyOutline} label="Sao chép" color="primary" />
        </button>
      </section>
    </Screen>
  );
}
