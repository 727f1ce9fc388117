import type { ReactNode } from 'react';
import { AppLink } from '~/core/screen/AppLink';
import { useFrame } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { Icon } from '~/core/widgets/Icon';
import type { Count } from '../notices/count';
import { type ProviderBar, ProviderTabBar } from './ProviderTabBar';
import './home.css';

export interface ToolSection {
  title: string;
  tools: {
    /** On two lines where it has a line break. */
    label: string;
    icon: string;
    opens: string;
  }[];
}

interface Props {
  /** Whose tools these are, as the tab bar names them. */
  of: ProviderBar;
  unread: Count | undefined;
  sections: ToolSection[];
  children?: ReactNode;
}

/** The way to everything that a provider does now and then. */
export const ToolsHub = ({ of, unread, sections, children }: Props) => (
  <Screen tabs title="Công cụ" footer={<ProviderTabBar of={of} here={useFrame().route} unread={unread} />}>
    {sections.map((section) => (
      <Tools key={section.title} section={section} />
    ))}
    {children}
  </Screen>
);

export const Tools = ({ section: { title, tools } }: { section: ToolSection }) => (
  <section className="card">
    <h2>{title}</h2>
    <div className="tools">
      {tools.map(({ label, icon, opens }) => (
        <AppLink key={label} to={opens} className="plain tool">
          <span className="tool-icon">
            <Icon icon={icon} />
          </span>
          {label}
        </AppLink>
      ))}
    </div>
  </section>
);
