import type { PushFacility, PushListeners, PushNotice } from '../../src/core/device/push';

const TOKEN_KEY = 'sandbox-device';
const listeners: PushListeners[] = [];
let connected = false;

/** One browser is one device, as long as its storage lasts. */
function deviceToken(): string {
  const known = localStorage.getItem(TOKEN_KEY) ?? `browser-${crypto.randomUUID()}`;
  localStorage.setItem(TOKEN_KEY, known);
  return known;
}

function connect(): void {
  if (connected) return;
  connected = true;
  const socket = new WebSocket(`${location.origin.replace('http', 'ws')}/sandbox/push/listen?token=${deviceToken()}`);
  socket.onmessage = ({ data }) => {
    const { event, notice } = JSON.parse(data) as { event: 'received' | 'tapped'; notice: PushNotice };
    for (const listener of listeners) listener[event]?.(notice);
  };
}

/** "denied" under this key is a user who refuses notifications. */
const permission = async () => localStorage.getItem('sandbox-push') ?? 'granted';

export const push: PushFacility = {
  permission,
  askPermission: permission,
  async register() {
    connect();
    for (const { token } of listeners) token?.(deviceToken());
  },
  async listen(listener) {
    listeners.push(listener);
  },
};
