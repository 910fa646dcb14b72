import { writeFileSync } from 'node:fs';

import { run, step } from '../scripts/lib/run.ts';
import { publishCanvasKit, SANDBOX_ENV } from '../scripts/lib/webBuild.ts';

export const BENCH_DIR = 'dist/bench';
export const ANDROID_DIR = 'dist/bench-android';

/** The screens of the floor, each a page with a bundle of its own. */
const FLOORS = ['empty', 'list'] as const;

export const floorPage = (floor: (typeof FLOORS)[number]) => `floor-${floor}.html`;

const expo = (args: string) =>
  run('expo', args.split(' '), { env: SANDBOX_ENV, stdio: ['ignore', 'ignore', 'inherit'] });

/** Production builds, with the source maps that tell which module a piece of code came from. */
export async function buildForBrowser() {
  step('Building the app and the floor');
  publishCanvasKit();
  await expo(`export --platform web --source-maps --output-dir ${BENCH_DIR}`);
  for (const floor of FLOORS) {
    await expo(
      `export:embed --platform web --dev false --minify true --entry-file bench/floor/${floor}.tsx --bundle-output ${BENCH_DIR}/floor-${floor}.js`,
    );
    writeFileSync(
      `${BENCH_DIR}/${floorPage(floor)}`,
      `<!doctype html><div id="root" style="display:flex;height:100vh"></div><script src="/floor-${floor}.js" defer></script>`,
    );
  }
}

export async function buildForAndroid() {
  step('Building the Android bundle');
  await expo(`export --platform android --source-maps --output-dir ${ANDROID_DIR}`);
}
