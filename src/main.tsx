// From a style file, the font would be missing among the licences.
import '@fontsource/be-vietnam-pro/400.css';
import '@fontsource/be-vietnam-pro/500.css';
import '@fontsource/be-vietnam-pro/600.css';
import '@fontsource/be-vietnam-pro/700.css';
import '@ionic/react/css/core.css';
import './core/theme.css';
import { setupIonicReact } from '@ionic/react';
import { createRoot } from 'react-dom/client';
import { App } from './app/App';
import { moved, prepare } from './app/screens';
import { logFailure } from './core/backend/http';
import { stored } from './core/device/storage';
import { guideEnterKey } from './core/screen/enterKey';
import { tidyFocus } from './core/screen/focus';
import { open } from './core/screen/navigation';
import { countTouches } from './core/screen/secondTap';
// The app starts with it, so it comes with the first script.
import './signin/StartPage';

setupIonicReact({
  mode: 'md',
  animated: !window.matchMedia('(prefers-reduced-motion: reduce)').matches,
  focusManagerPriority: ['heading'],
  // The kit also reads its settings from the address, and these two would let a link have messages shown as HTML.
  innerHTMLTemplatesEnabled: false,
  sanitizerEnabled: true,
});
guideEnterKey();
tidyFocus();
countTouches();

const { pathname, search } = window.location;
const target = moved[pathname];
if (target) window.history.replaceState(null, '', target + search);

const draw = () => createRoot(document.getElementById('root') as HTMLElement).render(<App />);
// A screen whose script doesn't come says so itself.
void Promise.resolve(prepare(target ?? pathname)).then(draw, draw);

// The app may have been closed before an order was answered. Its buyer hears now what came of it.
if (stored('purchases')) {
  import('./buyer/ordering/ordering')
    .then(({ settleOrders }) => settleOrders())
    .catch((error) => logFailure('Orders not looked for', error));
}

// Nor may the closing dates of orders have been stored.
if (stored('receipts')) {
  import('./buyer/orders/receipts')
    .then(({ closeReceived }) => closeReceived())
    .catch((error) => logFailure('Closing dates of orders not stored yet', error));
}

// For the journeys, and for the browser's console: openScreen('/cart1') goes there as a tap would.
if (__SANDBOX__) Object.assign(window, { openScreen: open });

// Earlier versions worked offline; what they left behind would go on serving an old app.
navigator.serviceWorker?.ready
  .then((worker) => worker.unregister())
  .catch((error) => logFailure('Service worker not removed', error));
