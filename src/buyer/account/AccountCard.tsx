import type { ReactNode } from 'react';
import { open } from '~/core/screen/navigation';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import './account.css';
import type { CustomerProfile } from './api';

interface Props {
  /** Nothing of it while it isn't known. */
  profile: Partial<CustomerProfile> | undefined;
  /** As it is to be read. */
  phone: string | undefined;
  /** Where a tap leads. */
  to: string;
  /** At the end of the card. */
  children?: ReactNode;
}

/** Whose account it is. */
export const AccountCard = ({ profile = {}, phone, to, children }: Props) => (
  <button type="button" className="plain card row account-card" onClick={() => open(to)}>
    <Picture src={profile.photo_url} fallback={defaultAvatarImage} />
    <span className="grow">
      <strong>{profile.fullname || 'Người mua hàng'}</strong>
      <span>{phone}</span>
      <span className="small muted">Tham gia từ: {profile.timestart}</span>
    </span>
    {children}
  </button>
);
