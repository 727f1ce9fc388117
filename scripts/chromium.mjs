// The browser of the journeys: the one that CHROMIUM names, or one found on PATH.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {
        // Not here.
      }
    }
  }
  return undefined;
}

/** `findChromium`, where there must be one: a Debian machine run as root gets the package first, anyone else reads how to. */
export async function needChromium() {
  const found = findChromium();
  if (found) return found;
  if (process.platform !== 'linux') {
    // There, Chrome isn't on the PATH. Playwright knows where it is, or how to get it.
    const browser = await chromium.launch({ channel: 'chrome' });
    await browser.close();
    return undefined;
  }
  const debian = existsSync('/etc/debian_version');
  if (debian && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    const apt = (...words) => spawnSync('apt-get', words, { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;
    const installed = apt('update', '-qq') && apt('install', '-y', '-qq', '--no-install-recommends', 'chromium');
    const browser = installed && findChromium();
    if (browser) return browser;
  }
  const how = debian ? 'sudo apt-get install chromium' : 'install Chromium or Chrome';
  console.error(`The journeys need Chromium: ${how}, or name one with CHROMIUM=/path/to/chromium`);
  process.exit(1);
}
