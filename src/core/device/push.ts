export interface PushNotice {
  title?: string;
  body?: string;
  data: Record<string, unknown>;
}

export interface PushListeners {
  token?(token: string): void;
  failed?(error: unknown): void;
  received?(notice: PushNotice): void;
  tapped?(notice: PushNotice): void;
}

export interface PushFacility {
  permission(): Promise<string>;
  askPermission(): Promise<string>;
  /** Asks the push service for this device's token; it arrives at the listeners. */
  register(): Promise<void>;
  listen(listeners: PushListeners): Promise<void>;
}

/** The device's push notifications. Rejects, at the first call, where there are none. */
export const push: PushFacility = __SANDBOX__
  ? deferred(async () => (await import('../../../sandbox/device/push')).push)
  : deferred(phonePush);

function deferred(load: () => Promise<PushFacility>): PushFacility {
  return {
    permission: async () => (await load()).permission(),
    askPermission: async () => (await load()).askPermission(),
    register: async () => (await load()).register(),
    listen: async (listeners) => (await load()).listen(listeners),
  };
}

async function phonePush(): Promise<PushFacility> {
  const { PushNotifications } = await import('@capacitor/push-notifications');
  return {
    permission: async () => (await PushNotifications.checkPermissions()).receive,
    askPermission: async () => (await PushNotifications.requestPermissions()).receive,
    register: () => PushNotifications.register(),
    async listen({ token, failed, received, tapped }) {
      const add = PushNotifications.addListener.bind(PushNotifications);
      if (token) await add('registration', ({ value }) => token(value));
      if (failed) await add('registrationError', failed);
      if (received) await add('pushNotificationReceived', received);
      if (tapped) await add('pushNotificationActionPerformed', ({ notification }) => tapped(notification));
    },
  };
}

let installReception: (() => void) | undefined;

/** The shell's reception of notices: set up once they may come, at the start or when the user allows them later. */
export const onceAllowed = (install: () => void): void => {
  installReception = install;
};

/** True when notices may come: asks the user unless that was settled before. A refusal is only logged. */
export async function pushAllowed(): Promise<boolean> {
  if ((await push.permission()) !== 'granted' && (await push.askPermission()) === 'denied') {
    console.info('Push Notification permission denied');
    return false;
  }
  installReception?.();
  installReception = undefined;
  return true;
}
