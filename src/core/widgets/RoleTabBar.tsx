import { open } from '../screen/navigation';
import { Icon } from './Icon';
import './widgets.css';

export interface RoleTab {
  label: string;
  icon: string;
  path: string;
  /** A count over the icon, as it came; 0 is shown too. */
  badge?: number | string;
  /** False for one that looks the same on its own screen. */
  marked?: boolean;
}

interface Props {
  /** Two at each side of the raised button. */
  tabs: [RoleTab, RoleTab, RoleTab, RoleTab];
  centre: Pick<RoleTab, 'label' | 'icon' | 'path'>;
  /** The path of the screen that draws the bar. */
  here: string;
}

/** The bar with which a role moves between its main screens; for a screen's footer. */
export function RoleTabBar({ tabs, centre, here }: Props) {
  // Tapping its own tab changes nothing. At another spelling of its path a screen is shown, but not visited.
  const go = (path: string) => path !== window.location.pathname && open(path);
  const tab = ({ label, icon, path, badge, marked = true }: RoleTab) => (
    <button
      key={path}
      type="button"
      className="plain tab"
      aria-current={marked && path === here ? 'page' : undefined}
      onClick={() => go(path)}
    >
      <span className="tab-icon">
        <Icon icon={icon} />
        {badge !== undefined && <span className="tab-badge">{badge}</span>}
      </span>
      {label}
    </button>
  );
  return (
    <nav className="tab-bar way-out">
      {tabs.slice(0, 2).map(tab)}
      <div className="tab-bar-middle">
        <button
          type="button"
          className="plain tab-bar-centre"
          aria-label={centre.label}
          onClick={() => go(centre.path)}
        >
          <Icon icon={centre.icon} />
        </button>
      </div>
      {tabs.slice(2).map(tab)}
    </nav>
  );
}
