import { readFileSync } from 'node:fs';
import type { AxeResults, RunOptions } from 'axe-core';
import { routes } from '../src/app/routes';
import { type App, expect, test } from './app';
import { misfits } from './misfits';
import { device, needs } from './screens';

const checker = readFileSync(new URL(import.meta.resolve('axe-core/axe.min.js')), 'utf8');

/** What keeps people from using the dialog, sheet or screen in front, also those who like large text. */
async function findings({ page }: App): Promise<string[]> {
  const found: string[] = [];
  // What has just come takes no tap for a moment.
  await page.evaluate(() => {
    for (const animation of document.getAnimations()) {
      if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
    }
  });
  for (const size of ['100%', '130%']) {
    await page.addStyleTag({ content: `html { font-size: ${size} }` });
    found.push(...(await page.evaluate(misfits)));
  }
  const barriers = await page.evaluate(async () => {
    const { axe } = window as unknown as { axe: { run(what: string, options: RunOptions): Promise<AxeResults> } };
    const front =
      ['ion-alert', 'ion-modal.show-modal', '[data-shown]'].find((one) => document.querySelector(one)) ?? '';
    // Phones scroll by touch, and browsers let the keyboard scroll as well.
    const rules = { 'scrollable-region-focusable': { enabled: false } };
    const { violations } = await axe.run(front, { rules, resultTypes: ['violations'], preload: false });
    return (
      violations
        .filter(({ impact }) => impact === 'serious' || impact === 'critical')
        // The UI kit marks the chosen day of its calendar in a way that buttons don't have.
        .map(({ id, nodes }) => ({ id, nodes: nodes.filter(({ html }) => !html.includes('calendar-day-active')) }))
        .filter(({ nodes }) => nodes.length)
        .map(({ id, nodes: [first, ...more] }) => `${id}: ${first?.html.slice(0, 200)} (and ${more.length} more)`)
    );
  });
  return [...found, ...barriers];
}

/** Resolves once nothing is on its way to the screen any more. */
function watchRequests({ page }: App) {
  const waiting = new Set<unknown>();
  page.on('request', (request) => request.resourceType() === 'fetch' && waiting.add(request));
  page.on('response', (response) => waiting.delete(response.request()));
  page.on('requestfailed', (request) => waiting.delete(request));
  return async () => {
    for (let quiet = 0; quiet < 2; quiet = waiting.size ? 0 : quiet + 1) await page.waitForTimeout(30);
  };
}

const paths = Object.keys(routes);
const AT_ONCE = 12;

for (let first = 0; first < paths.length; first += AT_ONCE) {
  const some = paths.slice(first, first + AT_ONCE);

  // On a small phone, what doesn't fit shows first.
  test(`everybody can use the screens from ${some[0]} to ${some.at(-1)}`, async ({ app }) => {
    test.setTimeout(90_000);
    const { page } = app;
    const settled = watchRequests(app);
    await page.setViewportSize({ width: 320, height: 640 });
    await app.open('/selectrolestart5vi', device);
    await page.addStyleTag({ content: 'html { --ion-safe-area-top: 40px; --ion-safe-area-bottom: 30px }' });
    await page.evaluate(checker);

    const found: string[] = [];
    const look = async (where: string) => {
      await settled();
      for (const finding of await findings(app)) found.push(`${where}: ${finding}`);
    };
    for (const path of some) {
      const { query, state, way, device: own, sheets = [], empty = false } = needs[path] ?? {};
      await page.evaluate((entries) => Object.assign(localStorage, entries), { ...device, ...own });
      await (way ? way(app) : app.goTo(query ? `${path}?${query}` : path, state));
      await page
        .locator(`[data-screen="${path}"][data-shown]`)
        .waitFor({ timeout: 3000 })
        .catch(() => undefined);
      await settled();
      const shown = await app.screen.getAttribute('data-screen');
      const [said] = await app.dialog.or(app.screen.locator('.empty-notice')).allTextContents();
      if (shown !== path || (said && !empty)) {
        found.push(`${path} has nothing to show, tell screens.ts what it needs: ${said ?? `it leads to ${shown}`}`);
        continue;
      }
      await look(path);
      for (const sheet of sheets) {
        await app.button(sheet).first().click();
        const opened = page.locator('ion-alert, ion-modal.show-modal');
        await expect(opened).toBeVisible();
        await look(`${path}, ${sheet}`);
        await opened.evaluate((overlay: HTMLIonModalElement) => overlay.dismiss());
        await expect(opened).toHaveCount(0);
      }
    }
    expect(found).toEqual([]);
  });
}
