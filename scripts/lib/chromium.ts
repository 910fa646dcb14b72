/*
 * Finds a Chromium to run, and installs one when there is none. ensureChromium chooses the way: as
 * root with apt-get on the path it installs system packages, and otherwise it has Playwright fetch
 * its own browser. It searches again afterwards, so what it returns is a path that exists.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { fail, run, step } from './run.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];
const FONTS = ['fonts-noto-core', 'fonts-noto-color-emoji', 'fonts-noto-cjk'];

function findOnPath(name: string): string | undefined {
  return (process.env.PATH ?? '')
    .split(path.delimiter)
    .map((folder) => path.join(folder, name))
    .find(existsSync);
}

/** The setting CHROMIUM_PATH, else a Chromium on the path, else Playwright's own. */
export function findChromium(): string | undefined {
  // Playwright's executablePath() tells where its browser belongs, installed or not, hence the
  // check. A CHROMIUM_PATH that does not exist is passed over in the same way.
  return [process.env.CHROMIUM_PATH, ...NAMES.map(findOnPath), chromium.executablePath()].find(
    (file) => file && existsSync(file),
  );
}

/** A machine of our own gets fonts for every language too: without them, a picture shows boxes. */
async function installPackages() {
  // dpkg fails when even one of the fonts is absent, and then all three are requested.
  const hasFonts = spawnSync('dpkg', ['--status', ...FONTS], { stdio: 'ignore' }).status === 0;
  const missing = [...(findChromium() ? [] : ['chromium']), ...(hasFonts ? [] : FONTS)];
  if (missing.length === 0) return;

  step(`Installing ${missing.join(', ')}`);
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', ['update', '-qq'], { env });
  await run('apt-get', ['install', '-y', '-qq', ...missing], { env });
}

export async function ensureChromium(): Promise<string> {
  if (process.getuid?.() === 0 && findOnPath('apt-get')) {
    await installPackages();
  } else if (!findChromium()) {
    step('Installing Chromium');
    await run('playwright', ['install', 'chromium']);
  }
  return findChromium() ?? fail('No Chromium was found. Install one, or name it in CHROMIUM_PATH.');
}
