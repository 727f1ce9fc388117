export interface OpenPage {
  close(): Promise<void>;
}

const real = () => import('@capacitor/inappbrowser');
const standIn = () => import('../../../sandbox/device/inAppBrowser');

/** Brings what `openPage` needs, for a page that must open at once or not at all. */
export const loadBrowser = (): Promise<unknown> => (__SANDBOX__ ? standIn() : real());

/** Opens a web page over the app, without an address bar, and tells of each page that finished loading in it. */
export async function openPage(url: string, loaded: (url: string) => void): Promise<OpenPage> {
  if (__SANDBOX__) return (await standIn()).openPage(url, loaded);
  const { DefaultWebViewOptions, InAppBrowser } = await real();
  const listeners = [
    await InAppBrowser.addListener('browserPageNavigationCompleted', (page) => page.url && loaded(page.url)),
    await InAppBrowser.addListener('browserClosed', () => stop()),
  ];
  const stop = () => {
    for (const listener of listeners) void listener.remove();
  };
  await InAppBrowser.openInWebView({ url, options: { ...DefaultWebViewOptions, showURL: false } });
  return {
    async close() {
      stop();
      await InAppBrowser.close();
    },
  };
}
