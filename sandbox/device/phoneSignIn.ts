import type { PhoneVerification } from '../../src/core/device/phoneSignIn';

async function ask(step: string, fields: object): Promise<Record<string, string>> {
  const answer = await fetch(`/sandbox/signin/${step}`, { method: 'POST', body: JSON.stringify(fields) });
  if (!answer.ok) throw new Error(`Phone sign-in refused to ${step}`);
  return answer.json();
}

export async function sendCode(phone: string): Promise<PhoneVerification> {
  const { verification } = await ask('send', { phone });
  return { confirm: async (code) => (await ask('confirm', { verification, code })).uid ?? '' };
}
