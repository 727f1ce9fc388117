import type { App } from './app';
import { closed, sheet } from './forms';

/** Takes pictures of a document. */
export const photograph = async (app: App, document: string, times = 1) => {
  for (let taken = 0; taken < times; taken++) await app.button(`Chụp hình: ${document}`).click();
};

const fewOptions = ['Chọn quốc gia', 'Loại hình kinh doanh', 'Công ty', 'Cá nhân'];

/** Chooses from the list that a field opens. */
export const choose = async (app: App, placeholder: string, option: string | RegExp) => {
  await app.button(placeholder).click();
  await sheet(app)
    .getByRole(fewOptions.includes(placeholder) ? 'button' : 'radio', { name: option })
    .click();
  await closed(app);
};

export const pdf = { name: 'lylich.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

export const attach = async (app: App, files: typeof pdf | (typeof pdf)[], button = 'Đính kèm tài liệu') => {
  const picker = app.page.waitForEvent('filechooser');
  await app.button(button).click();
  await (await picker).setFiles(files);
};
