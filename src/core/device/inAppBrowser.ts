export interface OpenPage {
  close(): Promise<void>;
  /** Resolves when it has been closed, by the app or by the user. */
  closed: Promise<unknown>;
}

const real = () => import('@capacitor/inappbrowser');
const standIn = () => import('../../../sandbox/device/inAppBrowser');

/** Brings what `openPage` needs, for a page that must open at once or not at all. */
export const loadBrowser = (): Promise<unknown> => (__SANDBOX__ ? standIn() : real());

/** Opens a web page over the app, without an address bar, and tells of each page that finished loading in it. */
export async function openPage(url: string, loaded: (url: string) => void): Promise<OpenPage> {
  if (__SANDBOX__) return (await standIn()).openPage(url, loaded);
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
