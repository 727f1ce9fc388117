import type { Locator } from '@playwright/test';
import { type App, expect } from './app';

const pixel = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
export const picture = (name: string, more = 0) => ({
  name: `${name}.png`,
  mimeType: 'image/png',
  buffer: Buffer.concat([Buffer.from(pixel, 'base64'), Buffer.alloc(more)]),
});
export const film = { name: 'film.mp4', mimeType: 'video/mp4', buffer: Buffer.from('film') };

export const field = (app: App, name: string) => app.screen.getByRole('textbox', { name, exact: true });
export const sheet = (app: App) => app.page.locator('ion-modal.show-modal');

export async function closed(app: App) {
  await expect(sheet(app)).toHaveCount(0);
}

/** Takes files from the device for the tile of that place. */
export async function addPictures(app: App, tile: Locator, ...files: (typeof film)[]) {
  const picker = app.page.waitForEvent('filechooser');
  await tile.click();
  await sheet(app).getByRole('button', { name: 'Tải hình từ máy' }).click();
  await (await picker).setFiles(files);
  await closed(app);
}

/** Ticks some of what a row offers. */
export async function choose(app: App, row: RegExp, ...options: (string | RegExp)[]) {
  await app.button(row).click();
  for (const option of options) await sheet(app).getByRole('checkbox', { name: option, exact: true }).click();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await closed(app);
}
