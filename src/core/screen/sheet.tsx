import { IonButton } from '@ionic/react';
import { close as closeIcon } from 'ionicons/icons';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { NETWORK_CALM } from '~/core/texts';
import { Icon } from '../widgets/Icon';
import { WorkCover } from './Cover';
import { OverlayFrame } from './frame';
import { whetherLeft } from './navigation';
import { overlayKit, showOver } from './overlay';
import './sheet.css';

const openSheets = new Set<string>();

interface SheetOptions {
  /** Its name for screen readers. A second sheet of the same name doesn't open: people tap twice. */
  label: string;
  /** Whether a downward swipe closes it. False where the content is moved by vertical swipes, such as a signature. */
  swipe?: boolean;
  /** False: a tap outside doesn't close it. */
  backdrop?: boolean;
  /** False: it stays when the user goes on to another screen. */
  ofScreen?: boolean;
}

type Draw<T> = (close: (value?: T) => void) => ReactNode;

interface Content<T> {
  draw: Draw<T>;
  /** Renders the sheet again with the present `draw`. Set while it is open. */
  redraw?: () => void;
}

/**
 * Opens a sheet over the lower part of the screen. Resolves with the value that was passed to `close`; undefined when the
 * user closed the sheet by a tap outside it, by a swipe or with the phone's back button.
 */
export const openSheet = <T,>(options: SheetOptions, draw: Draw<T>): Promise<T | undefined> => lay(options, { draw });

/** As `openSheet`, for a sheet that shows state of its screen: it is rendered again whenever the screen is. */
export function useSheet<T>(options: SheetOptions, draw: Draw<T>): () => Promise<T | undefined> {
  const [content] = useState<Content<T>>({ draw });
  useLayoutEffect(() => {
    content.draw = draw;
    content.redraw?.();
  });
  return () => lay(options, content);
}

async function lay<T>(
  { label, swipe = true, backdrop = true, ofScreen = true }: SheetOptions,
  content: Content<T>,
): Promise<T | undefined> {
  if (openSheets.has(label)) return undefined;
  openSheets.add(label);
  const hasLeft = whetherLeft();
  const kit = await overlayKit();
  const holder = document.createElement('div');
  const modal = await kit?.modalController.create({
    component: holder,
    cssClass: 'sheet',
    backdropDismiss: backdrop,
    htmlAttributes: { 'aria-label': label },
    ...(swipe && { breakpoints: [0, 1], initialBreakpoint: 1, handle: false }),
  });
  const outdated = ofScreen && hasLeft();
  if (!modal || outdated) {
    openSheets.delete(label);
    modal?.remove();
    if (!outdated) window.alert(NETWORK_CALM);
    return undefined;
  }
  const root = createRoot(holder);
  const close = (value?: T) => void modal.dismiss(value, 'chosen');
  content.redraw = () =>
    root.render(
      <OverlayFrame>
        {content.draw(close)}
        <WorkCover />
      </OverlayFrame>,
    );
  content.redraw();
  // While the sheet closes, a second tap would still reach its buttons.
  void modal.onWillDismiss().then(() => holder.setAttribute('inert', ''));
  const { data, role } = await showOver<T>(modal, ofScreen);
  content.redraw = undefined;
  root.unmount();
  openSheets.delete(label);
  return role === 'chosen' ? data : undefined;
}

/** Keeps a sheet from shrinking while a search shortens its list: otherwise the search field would move. */
export function holdHeight(part: Element | null): void {
  const sheet = part?.closest<HTMLElement>('.sheet > .ion-page');
  if (!sheet) return;
  const held = Number.parseFloat(sheet.style.getPropertyValue('--held')) || 0;
  sheet.style.setProperty('--held', `${Math.max(held, sheet.offsetHeight)}px`);
}

interface SheetProps {
  title: string;
  /** A button beside the title. */
  end?: ReactNode;
  close: () => void;
  /** Buttons that stay in view below a long list. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A sheet's usual content: a title with a close control, what there is to choose from, and the button. */
export const Sheet = ({ title, end, close, footer, children }: SheetProps) => (
  <>
    <div className="sheet-head">
      <h2>{title}</h2>
      {end}
      <IonButton className="way-out" fill="clear" color="medium" aria-label="Đóng" onClick={() => close()}>
        <Icon slot="icon-only" icon={closeIcon} />
      </IonButton>
    </div>
    {/* The kit looks for this class to tell a scroll from a swipe. */}
    <div className="sheet-body ion-content-scroll-host">{children}</div>
    {footer && <div className="actions">{footer}</div>}
  </>
);
