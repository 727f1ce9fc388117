import { call } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { callLink } from '~/core/format/contacts';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import './orders.css';

interface Props {
  /** The stored file. */
  picture?: string;
  /** What the person is in this order. */
  label: string;
  name?: string;
  phone?: string | number;
  /** In place of the control that calls. */
  end?: ReactNode;
}

/** Someone to call about an order. */
export const PersonRow = ({ picture, label, name, phone, end }: Props) => (
  <div className="row">
    <Picture className="person-picture" src={uploaded(picture)} fallback={defaultAvatarImage} />
    <div className="grow">
      <p className="small muted">{label}</p>
      <p className="strong person-name">{name}</p>
    </div>
    {end ?? <CallLink name={name} phone={phone} />}
  </div>
);

/** A name with a capital for each of its words, however it was typed. */
export const PersonName = ({ of }: { of: string | undefined }) => <span className="person-name">{of}</span>;

/** Dials a number; nothing where there is none to read. */
export function CallLink({ name, phone }: Pick<Props, 'name' | 'phone'>) {
  const address = callLink(phone);
  if (!address) return null;
  return (
    <a href={address} className="call-link" aria-label={`Gọi ${name || 'điện thoại'}`}>
      <Icon icon={call} />
    </a>
  );
}
