import type { App } from './app';
import { closed, sheet } from './forms';

/** Takes pictures of a document. */
export const photograph = async (app: App, document: string, times = 1) => {
  for (let taken = 0; taken < times; taken++) await app.button(`Chụp hình: ${document}`).click();
};

/** Chooses from the list that a field opens. */
export const choose = async (app: App, placeholder: string, option: string | RegExp) => {
  await app.button(placeholder).click();
  await sheet(app)
    .getByRole(placeholder === 'Chọn quốc gia' ? 'button' : 'radio', { name: option })
    .click();
  await closed(app);
};

export const pdf = { name: 'lylich.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

export const attach = async (app: App, file: typeof pdf) => {
  const picker = app.page.waitForEvent('filechooser');
  await app.button('Đính kèm tài liệu').click();
  await (await picker).setFiles(file);
};
