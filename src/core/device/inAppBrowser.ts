import { isAndroid } from './phone';

export interface OpenPage {
  close(): Promise<void>;
  /** Resolves when it has been closed, by the app or by the user. */
  closed: Promise<unknown>;
}

const real = () => import('@capacitor/inappbrowser');
const standIn = () => import('../../../sandbox/device/inAppBrowser');

/** Brings what `openPage` needs, for a page that must open at once or not at all. */
export const loadBrowser = (): Promise<unknown> => (__SANDBOX__ ? standIn() : real());

let isOpen = false;

/**
 * Whether a page lies over the app that stays open when a notice is tapped. If the app were loaded anew, it would hear no
 * more of that page. Android closes the page itself as the notice leads to the app.
 */
export const staysOpen = (): boolean => isOpen && !isAndroid();

/** Opens a web page over the app, without an address bar, and tells of each page that finished loading in it. */
export async function openPage(url: string, loaded: (url: string) => void): Promise<OpenPage> {
  isOpen = true;
  const end = () => {
    isOpen = false;
  };
  try {
    const page = await (__SANDBOX__ ? (await standIn()).openPage(url, loaded) : openOnPhone(url, loaded));
    page.closed.then(end, end);
    return page;
  } catch (error) {
    end();
    throw error;
  }
}

async function openOnPhone(url: string, loaded: (url: string) => void): Promise<OpenPage> {
  const { DefaultAndroidWebViewOptions, DefaultWebViewOptions, InAppBrowser } = await real();
  let end = () => {};
  const ended = new Promise<void>((resolve) => {
    end = resolve;
  });
  const listeners = [
    await InAppBrowser.addListener('browserPageNavigationCompleted', (page) => page.url && loaded(page.url)),
    await InAppBrowser.addListener('browserClosed', () => end()),
  ];
  await InAppBrowser.openInWebView({
    url,
    options: {
      ...DefaultWebViewOptions,
      showURL: false,
      closeButtonText: 'Đóng',
      // Beside a page in a process of its own, Android may end the app before it hears that the card was charged.
      android: { ...DefaultAndroidWebViewOptions, isIsolated: false },
      // The page shares its cache with the app.
      clearCache: false,
    },
  });
  return {
    closed: ended.then(() => Promise.all(listeners.map((listener) => listener.remove()))),
    close: () => InAppBrowser.close().finally(end),
  };
}
