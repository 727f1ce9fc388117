import { chevronForward } from 'ionicons/icons';
import type { ComponentProps, ReactNode } from 'react';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { appLogoImage } from '~/core/widgets/pictures';
import { genuine } from './slogans';
import './start.css';

export interface Choice {
  text: string;
  icon?: string;
  /** Tells more about it. */
  about?: string;
  color?: 'primary' | 'danger' | 'success' | 'warning';
}

export interface Choices extends Pick<ComponentProps<typeof Screen>, 'back' | 'end'> {
  /** Stand in the header, below the logo. Without them the logo stands above the choices. */
  slogans?: string[];
  question?: ReactNode;
  choices: Choice[];
  look: 'cards' | 'raised' | 'raised dark' | 'raised floating' | 'outlined' | 'coloured' | 'glass' | 'stairs' | 'told';
  /** Where all of them lead: to a screen, to the notice that it isn't built yet, or nowhere. */
  to: `/${string}` | 'notice' | 'nowhere';
  /** Below the choices. */
  children?: ReactNode;
  className?: string;
}

/** Asks for one of a few things, each on a large tile. */
export function ChoicePage({ slogans, question, choices, look, to, children, ...screen }: Choices) {
  const { inDevelopment } = useDialogs();
  return (
    <Screen title={slogans && <LogoTitle lines={slogans} />} {...screen}>
      {slogans ? (
        <h1 className="choice-question">{question}</h1>
      ) : (
        <header className="choice-head">
          <h1>
            <img src={appLogoImage} alt="Drivana" width="224" height="44" />
          </h1>
          <strong>{genuine}</strong>
        </header>
      )}
      <div className={`choices ${look}`}>
        {choices.map(({ text, icon, about, color }) => {
          const tile = (
            <>
              {icon && <Icon icon={icon} />}
              <span className="grow">
                <strong>{text}</strong>
                {about && <span className="muted">{about}</span>}
              </span>
              {look === 'cards' && <Icon icon={chevronForward} className="muted" />}
            </>
          );
          const className = `choice ${color ? `ion-color-${color}` : ''}`;
          return to === 'nowhere' ? (
            <div key={text} className={className}>
              {tile}
            </div>
          ) : (
            <button
              key={text}
              type="button"
              className={`plain ${className}`}
              onClick={() => (to === 'notice' ? inDevelopment() : open(to))}
            >
              {tile}
            </button>
          );
        })}
      </div>
      {children}
    </Screen>
  );
}
