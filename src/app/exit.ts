import { exitApp, isPhoneApp, onBackButton } from '~/core/device/phone';
import { choose } from '~/core/screen/useDialogs';

async function askToExit(): Promise<void> {
  const exit = await choose({
    header: 'Thông báo',
    message: 'Bạn Chắc chắn muốn thoát?',
    buttons: [
      { text: 'Hủy', value: false },
      { text: 'Đồng Ý', value: true },
    ],
  });
  if (exit) await exitApp();
}

/** On the start screen the phone's back button leaves the app, after a question; elsewhere it goes back as usual. */
export function guardExit(): void {
  if (!isPhoneApp()) return;
  onBackButton(() => {
    if (window.location.pathname !== '/selectrolestart5vi') return false;
    void askToExit();
    return true;
  });
}
