import '@ionic/react/css/core.css';
import './core/theme.css';
import { setupIonicReact } from '@ionic/react';
import { createRoot } from 'react-dom/client';
import { App } from './app/App';

setupIonicReact({ mode: 'md' });

createRoot(document.getElementById('root') as HTMLElement).render(<App />);
