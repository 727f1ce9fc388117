/*
 * Shows a heading over a grid of pictures, where the presence of `to` decides what they are: with
 * it each is a button that opens that one screen, without it a bare picture with no click handler.
 */
import { goBack, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import { genuine } from './slogans';
import './wizard.css';

export interface PictureTiles {
  heading: string;
  /**
   * `picture` is also the React key, so it must differ between tiles; `label` is drawn only when
   * `to` is given.
   */
  tiles: { picture: string; label?: string }[];
  /** Where they all lead. */
  to?: string;
}

/** Pictures to choose from: three to a row with their names, four without. */
export const PictureTilesPage = ({ heading, tiles, to }: PictureTiles) => (
  <Screen title={<LogoTitle lines={[genuine]} />} back={goBack}>
    <h1 className="list-heading upper-case-heading">{heading}</h1>
    <div className={`picture-tiles ${to ? 'three' : ''}`}>
      {tiles.map(({ picture, label }) =>
        to ? (
          <button key={picture} type="button" className="plain" onClick={() => open(to)}>
            <Picture src={picture} />
            <strong className="capitals">{label}</strong>
          </button>
        ) : (
          <Picture key={picture} src={picture} />
        ),
      )}
    </div>
  </Screen>
);
