import type { OpenPage } from '../../src/core/device/inAppBrowser';

/** A frame over the app. Its pages come from the sandbox itself, so their addresses can be read. */
export async function openPage(url: string, loaded: (url: string) => void): Promise<OpenPage> {
  const holder = document.createElement('div');
  holder.className = 'in-app-browser';
  const frame = document.createElement('iframe');
  frame.title = 'Trình duyệt';
  const close = document.createElement('button');
  close.textContent = 'Đóng trình duyệt';
  const closed = new Promise<void>((resolve) => {
    close.onclick = () => {
      holder.remove();
      resolve();
    };
  });
  holder.append(close, frame);
  Object.assign(holder.style, { position: 'fixed', inset: '0', zIndex: '99999', display: 'grid', background: '#fff' });
  holder.style.gridTemplateRows = '44px 1fr';
  Object.assign(frame.style, { width: '100%', height: '100%', border: '0' });
  frame.onload = () => {
    loaded(frame.contentWindow?.location.href ?? '');
    // A browser of its own wouldn't add its pages to the app's history.
    frame.contentDocument?.addEventListener('click', (event) => {
      const link = (event.target as Element).closest('a');
      if (!link) return;
      event.preventDefault();
      frame.contentWindow?.location.replace(link.href);
    });
  };
  frame.src = url;
  // A page from the network isn't there yet when the second of two taps comes.
  holder.inert = true;
  setTimeout(() => {
    holder.inert = false;
  }, 400);
  document.body.append(holder);
  return { closed, close: async () => close.click() };
}
