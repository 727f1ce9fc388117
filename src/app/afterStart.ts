// What a start can do without; it comes as soon as the first screen has been drawn.
import '~/core/screen/overlayKit';
import { guardExit } from './exit';
import { lookAhead } from './lookAhead';
import './FailedPage';

// The UI kit would fetch it at the first way to another screen, which would wait for it.
export { mdTransitionAnimation } from '@ionic/core/components';
export { OrderOffer as default } from './OrderOffer';

guardExit();
void lookAhead();
