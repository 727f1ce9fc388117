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

/** The UI kit's dialogs and sheets, loaded soon after the start. Undefined if that fails: use the browser's dialogs. */
export const overlayKit = () =>
  import('./overlayKit').catch((error) => {
    logFailure('Dialogs not loaded', error);
    return undefined;
  });

/** Makes the screen usable again: the UI kit leaves it locked if two overlays close at the same time. */
function giveBack(): void {
  if (document.querySelector('ion-alert, ion-modal:not(.overlay-hidden), ion-popover')) return;
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}

/**
 * Shows a dialog or a sheet and resolves when it is closed. If it is `ofScreen`, it closes at the next navigation, also at
 * one that shows another order on the same screen. It closes when `until` resolves, too.
 */
export async function showOver<T>(
  overlay: Overlay,
  ofScreen = true,
  until?: Promise<unknown>,
): Promise<OverlayEventDetail<T>> {
  const closed = overlay.onDidDismiss<T>();
  void overlay.onWillDismiss().then(() => dropSecondTap(closed));
  if (ofScreen) void nextEntry().then(() => overlay.dismiss());
  // Ignores taps outside the overlay at first: the second of two taps would close it. The back button still works.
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
