import { appLogoImage } from './pictures';
import './widgets.css';

/** The logo as the title of a screen, with what the app is for in up to two lines below it. */
export const LogoTitle = ({ lines = [] }: { lines?: string[] }) => (
  <div className="logo-title">
    <img src={appLogoImage} alt="Drivana" height="28" />
    {lines.map((line) => (
      <p key={line}>{line}</p>
    ))}
  </div>
);
