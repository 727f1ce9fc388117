import type { Page } from './services/outside';
export function picture(url: URL): Page | undefined {
  return undefined;
}
