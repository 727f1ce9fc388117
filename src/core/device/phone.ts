import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';

/** True inside the phone app, false in a browser. */
export const isPhoneApp = (): boolean => Capacitor.isNativePlatform();
export const isIos = (): boolean => Capacitor.getPlatform() === 'ios';
export const isAndroid = (): boolean => Capacitor.getPlatform() === 'android';

/**
 * Offers each press of the hardware back button to `take`. Where that doesn't take it, the UI kit goes on as usual:
 * it closes what lies over the screen, or goes back.
 */
export function onBackButton(take: () => boolean): void {
  const BEFORE_GOING_BACK = 10;
  document.addEventListener('ionBackButton', (event) => {
    (event as CustomEvent).detail.register(BEFORE_GOING_BACK, (next: () => void) => take() || next());
  });
}

export const exitApp = (): Promise<void> => App.exitApp();
