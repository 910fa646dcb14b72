import { existsSync } from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { fail, run, step } from './run.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

function findOnPath(name: string): string | undefined {
  return (process.env.PATH ?? '')
    .split(path.delimiter)
    .map((folder) => path.join(folder, name))
    .find(existsSync);
}

/** The setting CHROMIUM_PATH, else a Chromium on the path, else Playwright's own. */
export function findChromium(): string | undefined {
  return [process.env.CHROMIUM_PATH, ...NAMES.map(findOnPath), chromium.executablePath()].find(
    (file) => file && existsSync(file),
  );
}

export async function ensureChromium(): Promise<string> {
  if (!findChromium()) {
    step('Installing Chromium');
    if (process.getuid?.() === 0 && findOnPath('apt-get')) {
      const env = { DEBIAN_FRONTEND: 'noninteractive' };
      await run('apt-get', ['update', '-qq'], { env });
      await run(
        'apt-get',
        ['install', '-y', '-qq', 'chromium', 'fonts-noto-core', 'fonts-noto-color-emoji'],
        { env },
      );
    } else {
      await run('playwright', ['install', 'chromium']);
    }
  }
  return findChromium() ?? fail('No Chromium was found. Install one, or name it in CHROMIUM_PATH.');
}
