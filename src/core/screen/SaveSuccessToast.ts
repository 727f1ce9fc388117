import { checkmarkCircle } from 'ionicons/icons';
import { toast } from './useDialogs';

/** Says that a change was saved. It stays while the editor closes and its list comes back. */
export const SaveSuccessToast = (text: string): Promise<void> =>
  toast(text, { duration: 5000, position: 'top', color: 'success', icon: checkmarkCircle });
