import { actionSheetController } from '@ionic/core/components';
import { defineCustomElement as defineActionSheet } from '@ionic/core/components/ion-action-sheet.js';
import { showOver } from '~/core/screen/overlay';

defineActionSheet();

export type PhotoSource = 'camera' | 'files';

let asking = false;

async function ask(choose: (source?: PhotoSource) => void): Promise<void> {
  if (asking) return choose();
  asking = true;
  try {
    const sheet = await actionSheetController.create({
      buttons: [
        { text: 'Chụp hình', handler: () => choose('camera') },
        { text: 'Tải hình từ máy', handler: () => choose('files') },
        { text: 'Đóng', role: 'cancel' },
      ],
    });
    await showOver(sheet);
    choose();
  } finally {
    asking = false;
  }
}

/** Asks where a photo is to come from. It answers with the tap itself: only then may a web view open a file picker. */
export const PhotoSourceSheet = (): Promise<PhotoSource | undefined> =>
  new Promise((resolve, reject) => {
    ask(resolve).catch(reject);
  });
