import { open, type RouteState } from '~/core/screen/navigation';
import { Picture } from '~/core/widgets/Picture';
import { ProfileRow, ProfileSection } from './ProfileRow';

export interface HubRow {
  label: string;
  value?: string | number;
  /** Where it leads: an address, or what to do. Without it the row is only read. */
  opens?: string | (() => unknown);
  state?: RouteState;
}

export interface HubSection {
  title: string;
  rows: HubRow[];
}

interface PictureProps {
  src: string;
  fallback?: string;
  onChange: () => void;
}

/** A provider's own picture, with the way to another one over its lower edge. */
export const HubPicture = ({ onChange, ...picture }: PictureProps) => (
  <button type="button" className="plain profile-picture" aria-label="Sửa ảnh đại diện" onClick={onChange}>
    <Picture {...picture} />
    <span>Sửa</span>
  </button>
);

export const HubSections = ({ sections }: { sections: HubSection[] }) =>
  sections.map(({ title, rows }) => (
    <ProfileSection key={title} title={title}>
      {rows.map(({ label, value, opens, state }) => (
        <ProfileRow
          key={label}
          label={label}
          value={value}
          onOpen={opens ? () => void (typeof opens === 'string' ? open(opens, state) : opens()) : undefined}
        />
      ))}
    </ProfileSection>
  ));
