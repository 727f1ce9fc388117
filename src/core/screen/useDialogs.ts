import { useMemo } from 'react';
import { isHere, useFrame, useVisitedAddress } from './frame';
import { arrival, open, whetherLeft } from './navigation';
import { overlayKit, showOver } from './overlay';

interface Choice<T> {
  header?: string;
  message: string;
  /** Each button closes the dialog, and the call resolves with its `value`. */
  buttons: { text: string; value: T }[];
  /** False: a tap outside doesn't close it. */
  backdrop?: boolean;
  /** Closes the dialog when it resolves, because there is nothing to choose any more. */
  until?: Promise<unknown>;
}

interface ToastOptions {
  duration?: number;
  position?: 'top' | 'bottom';
  color?: string;
  icon?: string;
}

const openMessages = new Set<string>();

/** Asks with the browser's dialogs, if the UI kit's didn't load. "OK" is the last button, "Cancel" the first. */
function askPlainly<T>({ header, message, buttons }: Choice<T>): T | undefined {
  const text = header ? `${header}\n\n${message}` : message;
  if (buttons.length > 1) return buttons.at(window.confirm(text) ? -1 : 0)?.value;
  window.alert(text);
  return buttons[0]?.value;
}

/**
 * Asks the user to choose one of the buttons; undefined when the dialog was closed without a choice. Its texts are plain
 * text. If it is `ofScreen`, it closes when the user leaves the screen; otherwise it stays.
 */
export async function choose<T>(choice: Choice<T>, ofScreen = false): Promise<T | undefined> {
  const { header, message, buttons, backdrop = true, until } = choice;
  // When several requests of a screen fail, their message is shown once.
  const same = `${header}\n${message}`;
  if (openMessages.has(same)) return undefined;
  openMessages.add(same);
  try {
    const hasLeft = whetherLeft();
    const kit = await overlayKit();
    if (ofScreen && hasLeft()) return undefined;
    if (!kit) return askPlainly(choice);
    const alert = await kit.alertController.create({
      header,
      message,
      mode: 'ios',
      backdropDismiss: backdrop,
      buttons: buttons.map(({ text }, index) => ({ text, role: `choice-${index}` })),
    });
    // On a slow phone, creating the dialog takes a moment, too.
    if (ofScreen && hasLeft()) return void alert.remove();
    const { role } = await showOver(alert, ofScreen, until);
    return buttons.find((_, index) => role === `choice-${index}`)?.value;
  } finally {
    openMessages.delete(same);
  }
}

/** Shows a message that stays even if the user has gone to another screen. */
export const announce = (message: string, header = 'Thông báo'): void =>
  void choose({ header, message, buttons: [{ text: 'Đóng', value: true }] });

/** The buttons at the bottom of the sheet or screen in front. A toast is shown above them, so that they stay usable. */
function footInFront(): HTMLElement | undefined {
  const sheet = Array.from(document.querySelectorAll('ion-modal.show-modal')).at(-1);
  const screen = document.querySelector('[data-shown]');
  const foot = sheet
    ? sheet.querySelector<HTMLElement>('.actions')
    : (screen?.querySelector<HTMLElement>('.tab-bar-centre') ?? screen?.querySelector<HTMLElement>('ion-footer'));
  return foot ?? undefined;
}

/** A toast at the top is shown below the header, so that the back button stays usable. */
const headerInFront = () => document.querySelector<HTMLElement>('[data-shown] ion-header') ?? undefined;

/** The newest toast at each end of the screen. */
const shownAt = new Map<string, HTMLIonToastElement>();

export async function toast(text: string, options: ToastOptions = {}): Promise<void> {
  const { duration = 1000, position = 'bottom', color = 'dark', icon } = options;
  const kit = await overlayKit();
  if (!kit) return window.alert(text);
  await arrival();
  const positionAnchor = position === 'bottom' ? footInFront() : headerInFront();
  const shown = await kit.toastController.create({ message: text, duration, position, positionAnchor, color, icon });
  // Two toasts at the same end would overlap.
  void shownAt.get(position)?.dismiss();
  shownAt.set(position, shown);
  await shown.present();
}

export interface Dialogs {
  /** A message with "Đóng". */
  message(text: string, header?: string): Promise<void>;
  /** The message that a change failed. Whoever has left the screen would take it for done: a toast tells them. */
  failure(text: string, header?: string): Promise<void>;
  /** A question; true when the user agreed. */
  confirm(question: string, texts?: { header?: string; no?: string; yes?: string }): Promise<boolean>;
  choose<T>(choice: Choice<T>): Promise<T | undefined>;
  /** Offers to sign in. After that, the user returns to `returnTo` (a route without its leading slash). */
  signIn(returnTo: string, options?: { cancel?: boolean; cancelled?: () => void; address?: string }): Promise<void>;
  inDevelopment(): Promise<void>;
  toast(text: string, options?: ToastOptions): Promise<void>;
}

/** The dialogs of one screen. They close with it. If the user leaves before a response arrives, its dialog isn't shown. */
export function useDialogs(): Dialogs {
  const frame = useFrame();
  const address = useVisitedAddress();
  return useMemo(() => {
    const ask = async <T>(choice: Choice<T>) => (isHere(frame, address) ? choose(choice, true) : undefined);
    const message = async (text: string, header = 'Thông báo') => {
      await ask({ header, message: text, buttons: [{ text: 'Đóng', value: true }] });
    };
    return {
      message,
      async failure(text, header) {
        if (isHere(frame, address)) return message(text, header);
        // Otherwise the toast would be over before the phone is taken out of the pocket.
        if (document.hidden)
          await new Promise((seen) => document.addEventListener('visibilitychange', seen, { once: true }));
        await toast(`Thay đổi trước đó: ${text}`, { duration: 5000, position: 'top', color: 'danger' });
      },
      choose: ask,
      async confirm(question, { header = 'Xác nhận', no = 'Hủy', yes = 'Đồng ý' } = {}) {
        const buttons = [
          { text: no, value: false },
          { text: yes, value: true },
        ];
        return (await ask({ header, message: question, buttons })) ?? false;
      },
      async signIn(returnTo, { cancel = true, cancelled, address = '/registerbuyer' } = {}) {
        const answer = await ask({
          header: 'Thông Báo',
          message: 'Vui lòng đăng nhập để sử dụng chức năng này!',
          buttons: [...(cancel ? [{ text: 'Hủy', value: 'cancel' }] : []), { text: 'Đăng nhập', value: 'signIn' }],
        });
        if (answer === 'signIn') void open(address, { linknavigate: returnTo });
        if (answer === 'cancel') cancelled?.();
      },
      inDevelopment: () => message('Chức năng đang được phát triển'),
      toast: async (text, options) => (isHere(frame, address) ? toast(text, options) : undefined),
    };
  }, [frame, address]);
}
