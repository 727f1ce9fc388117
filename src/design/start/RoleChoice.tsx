/*
 * Shows a question with one card for each role. Pressing a card opens `/homestart3d` without
 * passing on which role it was, and the caller sets through `back` where the way back leads.
 */
import { chevronForward } from 'ionicons/icons';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import './start.css';

/**
 * Each text is both label and React key, so no two may be equal.
 */
const roles = ['Mua phụ tùng', 'Bán phụ tùng', 'Cung cấp dịch vụ sửa chữa', 'Cung cấp dịch vụ giao hàng'];

/** Asks what one wants of the market. All answers lead the same way. */
export const RoleChoice = ({ back }: { back: string }) => (
  <Screen title={<LogoTitle lines={['Phụ tùng chính hãng – Sửa chữa tận nơi']} />} back={back}>
    <h1 className="role-question">
      Bạn muốn <span className="danger">?</span>
    </h1>
    {roles.map((role) => (
      <button key={role} type="button" className="plain card row role-card" onClick={() => open('/homestart3d')}>
        <strong className="grow">{role}</strong>
        <Icon icon={chevronForward} className="muted" />
      </button>
    ))}
  </Screen>
);
