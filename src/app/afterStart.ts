// What a start can do without; it comes as soon as the first screen has been drawn.
import '~/core/screen/overlayKit';
import { guardExit } from './exit';
import { lookAhead } from './lookAhead';
import './FailedPage';

export { OrderOffer as default } from './OrderOffer';

guardExit();
void lookAhead();
