export interface OpenPage {
  close(): Promise<void>;
}

/** Opens a web page over the app, without an address bar, and tells of each page that finished loading in it. */
export async function openPage(url: string, loaded: (url: string) => void): Promise<OpenPage> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/inAppBrowser')).openPage(url, loaded);
  const { DefaultWebViewOptions, InAppBrowser } = await import('@capacitor/inappbrowser');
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
