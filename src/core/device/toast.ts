import { toast } from '../screen/useDialogs';
import { isPhoneApp } from './phone';

/** A notice of the system's own at the top of the screen, whatever screen that is. */
export async function showNativeToast(text: string): Promise<void> {
  if (isPhoneApp()) {
    const { Toast } = await import('@capacitor/toast');
    await Toast.show({ text, position: 'top', duration: 'long' });
  } else {
    await toast(text, { position: 'top', duration: 3500 });
  }
}
