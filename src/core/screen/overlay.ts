import type { OverlayEventDetail } from '@ionic/core/components';
import { logFailure } from '../backend/http';
import { dropSecondTap, SECOND_TAP } from './secondTap';
import { nextEntry } from './travel';

interface Overlay extends EventTarget {
  present(): Promise<void>;
  dismiss(): Promise<boolean>;
  onWillDismiss(): Promise<unknown>;
  onDidDismiss<T>(): Promise<OverlayEventDetail<T>>;
}

/** Dialogs and sheets. They come right after the start; undefined when they can't: then the system's own must do. */
export const overlayKit = () =>
  import('./overlayKit').catch((error) => {
    logFailure('Dialogs not loaded', error);
    return undefined;
  });

/** Of two that close at once, the UI kit forgets to give the screen back to those to whom it is read out. */
function giveBack(): void {
  if (document.querySelector('ion-alert, ion-modal, ion-popover')) return;
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}

/**
 * Lays something over the screen in front and resolves when it is closed. What is `ofScreen` goes with what the screen
 * shows, however that is left: a step back may show another order on the same screen. `until` closes it, too.
 */
export async function showOver<T>(
  overlay: Overlay,
  ofScreen = true,
  until?: Promise<unknown>,
): Promise<OverlayEventDetail<T>> {
  const closed = overlay.onDidDismiss<T>();
  void overlay.onWillDismiss().then(() => dropSecondTap(closed));
  if (ofScreen) void nextEntry().then(() => overlay.dismiss());
  // A tap from before one could see it falls outside it, and would close it again. The back key may.
  const opening = new AbortController();
  const held = { capture: true, signal: opening.signal };
  overlay.addEventListener('ionBackdropTap', (event) => event.stopPropagation(), held);
  const presented = overlay.present();
  void dropSecondTap(presented);
  await presented;
  void until?.then(() => overlay.dismiss());
  setTimeout(() => opening.abort(), SECOND_TAP);
  const end = await closed;
  giveBack();
  return end;
}
