import { popoverController } from '@ionic/core/components';
import { defineCustomElement as definePopover } from '@ionic/core/components/ion-popover.js';
import { informationCircleOutline } from 'ionicons/icons';
import { showOver } from '../screen/overlay';
import { Icon } from './Icon';
import './widgets.css';

definePopover();

async function showNote(event: Event, text: string): Promise<void> {
  const component = document.createElement('p');
  component.className = 'note';
  component.textContent = text;
  await showOver(await popoverController.create({ component, event, arrow: false, dismissOnSelect: true }));
}

/** An icon beside a word; a tap explains the word there. */
export const InfoNote = ({ about, text }: { about: string; text: string }) => (
  <button
    type="button"
    className="plain info-note"
    aria-label={`Giải thích: ${about}`}
    onClick={({ nativeEvent }) => void showNote(nativeEvent, text)}
  >
    <Icon icon={informationCircleOutline} />
  </button>
);
