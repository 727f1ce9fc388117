import { toastController } from '@ionic/core/components';
import { isPhoneApp } from './phone';

/** A notice of the system's own at the top of the screen, whatever screen that is. */
export async function showNativeToast(text: string): Promise<void> {
  if (isPhoneApp()) {
    const { Toast } = await import('@capacitor/toast');
    await Toast.show({ text, position: 'top', duration: 'long' });
  } else {
    const toast = await toastController.create({ message: text, position: 'top', duration: 3500 });
    await toast.present();
  }
}
