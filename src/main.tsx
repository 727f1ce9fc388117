import '@ionic/react/css/core.css';
import './core/theme.css';
import { setupIonicReact } from '@ionic/react';
import { createRoot } from 'react-dom/client';
import { App } from './app/App';
import { guardExit } from './app/exit';
import { logFailure } from './core/backend/http';
import { guideEnterKey } from './core/screen/enterKey';
import { open } from './core/screen/navigation';

setupIonicReact({ mode: 'md', focusManagerPriority: ['heading'] });
guardExit();
guideEnterKey();
createRoot(document.getElementById('root') as HTMLElement).render(<App />);

// For the journeys, and for the browser's console: openScreen('/cart1') goes there as a tap would.
if (__SANDBOX__) Object.assign(window, { openScreen: open });

// Earlier versions worked offline; what they left behind would go on serving an old app.
navigator.serviceWorker?.ready
  .then((worker) => worker.unregister())
  .catch((error) => logFailure('Service worker not removed', error));
