import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { preview } from 'vite';
import { Sandbox } from '../sandbox/server';
import { CODE } from '../sandbox/tables/people';
import type { Role } from '../src/core/screen/session';

export { expect };

declare global {
  interface Window {
    openScreen(address: string, state?: object): Promise<void>;
  }
}

const keys: Record<Role, string> = {
  buyer: 'admin_id',
  seller: 'sellerID',
  shipper: 'ShipperID',
  worker: 'repairworkerID',
};

/** Takes away what the oldest phones that the README names don't have yet. */
function age() {
  for (const name of ['canParse', 'parse']) Reflect.deleteProperty(URL, name);
  for (const name of ['toSorted', 'toReversed', 'toSpliced', 'with']) Reflect.deleteProperty(Array.prototype, name);
  for (const [owner, name] of [
    [Object, 'groupBy'],
    [Map, 'groupBy'],
    [Promise, 'withResolvers'],
    [AbortSignal, 'any'],
  ] as const)
    Reflect.deleteProperty(owner, name);
}

/** The app as a person has it in hand. */
export class App {
  constructor(readonly page: Page) {}

  /** The screen in front. Others stay mounted behind it, with the same buttons and texts. */
  get screen(): Locator {
    return this.page.locator('[data-shown]');
  }

  /** Starts the app anew at an address, without the animations. */
  async open(address: string, device: Record<string, unknown> = {}): Promise<void> {
    await this.page.addInitScript(age);
    await this.page.addInitScript(
      (entries) => {
        // It also runs in frames, and a film's may store nothing.
        if (window !== window.top || sessionStorage.getItem('prepared')) return;
        sessionStorage.setItem('prepared', 'yes');
        for (const [key, value] of entries) localStorage.setItem(key, value);
      },
      Object.entries(device).map(
        ([key, value]) => [key, typeof value === 'string' ? value : JSON.stringify(value)] as const,
      ),
    );
    const [path, query] = address.split('?');
    await this.page.goto(`${path}?${query ? `${query}&` : ''}ionic:_testing=true&ionic:persistConfig=true`);
    await expect(this.screen).toBeVisible();
  }

  /** Lets things move from now on as they do on a phone, for what happens meanwhile. */
  async animate(): Promise<void> {
    await this.page.evaluate(() => {
      const { Ionic } = window as unknown as { Ionic: { config: Map<string, unknown> } };
      Ionic.config.set('animated', true);
    });
  }

  /** Has the phone in the pocket for some minutes. */
  async putAway(minutes: number): Promise<void> {
    const show = (hidden: boolean) =>
      this.page.evaluate((hidden) => {
        Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      }, hidden);
    await show(true);
    await this.page.evaluate(runAhead, minutes * 60_000);
    await show(false);
  }

  /** Goes on to another screen as a tap would, without starting anew. */
  async goTo(address: string, state?: object): Promise<void> {
    await this.page.evaluate(([address, state]) => window.openScreen(address, state), [address, state] as const);
  }

  button = (name: string | RegExp) => this.screen.getByRole('button', { name });

  /** The dialog in front; it lies over the screens, not in one. */
  get dialog(): Locator {
    return this.page.locator('ion-alert');
  }

  /** Reads a dialog and answers it. */
  async answer(message: string | RegExp, button = 'Đóng'): Promise<void> {
    const dialog = this.dialog.filter({ hasText: message });
    await expect(dialog).toBeVisible();
    await dialog.getByRole('button', { name: button, exact: true }).click();
    await expect(dialog).toHaveCount(0);
  }

  /** Has calls refused for as long as there is nothing to tell: some backends do that in place of an empty list. */
  async refuseWhile(isEmpty: () => boolean, calls: RegExp): Promise<void> {
    await this.page.route(calls, (route) => (isEmpty() ? route.fulfill({ json: { status: 0 } }) : route.fallback()));
  }

  /** Fills in the sign-in form in front, which is the same for all roles. */
  async signIn(phone: string, code = CODE): Promise<void> {
    await this.screen.getByPlaceholder('Số điện thoại').fill(phone);
    await this.button('Gửi mã OTP').click();
    await this.answer('Mã OTP đã được gửi.');
    await this.screen.getByPlaceholder('Nhập mã OTP').fill(code);
    await this.screen.getByRole('checkbox').click();
    await this.button('Xác nhận').click();
  }

  async expectAt(path: string | RegExp): Promise<void> {
    await expect(this.page).toHaveURL(typeof path === 'string' ? (url) => url.pathname + url.search === path : path);
    // The address changes before the screen does.
    const isThere = async () => (await this.screen.getAttribute('data-screen')) === new URL(this.page.url()).pathname;
    await expect.poll(isThere).toBe(true);
  }
}

export const signedIn = (role: Role, id: number) => ({ [keys[role]]: String(id) });

/** When a journey begins, in Vietnam's time: on a Tuesday morning, unless it or whoever runs it says otherwise. */
const NOW = process.env.AT ?? '2027-01-12T09:00';

/** Lets the clock of a phone's page run ahead of the machine's, or that of the sandbox, which runs in here. */
function runAhead(by: number): void {
  globalThis.Date = new Proxy(Date, {
    construct: (date, words, kind) => Reflect.construct(date, words.length ? words : [date.now() + by], kind),
    get: (date, key) => (key === 'now' ? () => date.now() + by : Reflect.get(date, key)),
  });
}
const MachineDate = Date;

interface Worker {
  server: { sandbox: Sandbox; url: string };
}

/** Whoever uses the phone notes what goes wrong in it. */
function phoneWith(page: Page, errors: string[]): App {
  page.on('pageerror', (error) => errors.push(error.message));
  // A screen that fails while it is drawn is replaced by a notice, and only the console tells.
  page.on('console', (message) => {
    if (message.type() === 'error' && !message.text().startsWith('Failed to load')) errors.push(message.text());
  });
  return new App(page);
}

interface Market {
  /** When the journey begins, for one that is about an hour or a day: test.use({ now: '2027-01-16T21:30' }). */
  now: string;
  /** By how many ms everybody's clock runs ahead. */
  ahead: number;
  app: App;
  sandbox: Sandbox;
  /** Gives one more person a phone. */
  morePhones: () => Promise<App>;
}

export const test = base.extend<Market, Worker>({
  // One market and one server for each worker, so tests side by side don't meet.
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: the fixture's first argument must be a pattern
    async ({}, use, { workerIndex }) => {
      const sandbox = new Sandbox();
      const server = await preview({
        configFile: false,
        logLevel: 'warn',
        build: { outDir: process.env.APP_BUILD ?? 'dist-sandbox' },
        preview: { port: 5400 + workerIndex },
        plugins: [
          {
            name: 'sandbox',
            configurePreviewServer({ middlewares, httpServer }) {
              middlewares.use(sandbox.handle);
              httpServer.on('upgrade', sandbox.upgrade);
            },
          },
        ],
      });
      await use({ sandbox, url: server.resolvedUrls?.local[0] ?? '' });
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server.url),
  now: [NOW, { option: true }],
  ahead: async ({ now }, use) => {
    globalThis.Date = MachineDate;
    const ahead = new Date(now).getTime() - Date.now();
    runAhead(ahead);
    await use(ahead);
  },
  context: async ({ context, ahead }, use) => {
    await context.addInitScript(runAhead, ahead);
    await use(context);
  },
  sandbox: async ({ server, ahead: _ }, use) => {
    server.sandbox.reset();
    await use(server.sandbox);
  },
  app: async ({ page, sandbox: _ }, use) => {
    const errors: string[] = [];
    await use(phoneWith(page, errors));
    expect(errors).toEqual([]);
  },
  morePhones: async ({ browser, ahead, sandbox: _ }, use) => {
    const errors: string[] = [];
    const pages: Page[] = [];
    await use(async () => {
      const page = await browser.newPage();
      await page.addInitScript(runAhead, ahead);
      pages.push(page);
      return phoneWith(page, errors);
    });
    for (const page of pages) await page.close();
    expect(errors).toEqual([]);
  },
});
