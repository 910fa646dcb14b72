import { SourceMap } from 'node:module';

import { median } from 'es-toolkit';

import { BENCH_DIR, FLOOR_PAGE } from '../builds.ts';
import { openLab, type Phone } from '../lab.ts';
import { ratioRow, type Row } from '../Row.ts';
import { readSourceMap } from '../sourceMaps.ts';

const FEATURE_SCREEN = /\/src\/(?!accounts|app|ui|core|navigation)\w+\/.*(Screen|Page)\.tsx$/;
const HEAVY_LIBRARY = /node_modules\/(viem|ox|@shopify\/react-native-skia|canvaskit-wasm)\//;

async function showWelcome({ app, page }: Phone) {
  await app.start({ member: null });
  await page.getByRole('button').first().waitFor({ state: 'attached' });
}

async function showFirstSignedInScreen({ app, page }: Phone) {
  await app.start();
  await page.locator('video').first().waitFor({ state: 'attached' });
}

/** Metro writes each module as a factory behind `__d(`, so a factory that was called is a module that ran. */
async function modulesRunBeforeWelcome(phone: Phone): Promise<string[]> {
  await phone.page.coverage.startJSCoverage();
  await showWelcome(phone);
  const scripts = await phone.page.coverage.stopJSCoverage();

  return scripts
    .filter(({ url }) => url.includes('/_expo/'))
    .flatMap(({ url, source = '', functions }) => {
      const map = new SourceMap(readSourceMap(BENCH_DIR + new URL(url).pathname));
      return functions.flatMap(({ ranges: [whole] }) => {
        if (!whole?.count || !source.startsWith('__d(', whole.startOffset - 4)) return [];
        const lines = source.slice(0, whole.endOffset - 1).split('\n');
        const entry = map.findEntry(lines.length - 1, lines.at(-1)?.length ?? 0);
        return 'originalSource' in entry ? [entry.originalSource] : [];
      });
    });
}

export async function measureStartUp(): Promise<Row[]> {
  await using lab = await openLab();
  const timeTo = async (show: (phone: Phone) => Promise<void>) =>
    median(await lab.repeat((phone) => show(phone).then(phone.scriptTimeMs)));

  const floor = await timeTo(async ({ page }) => {
    await page.goto(`${lab.url}/${FLOOR_PAGE}`);
    await page.getByText('Ready').waitFor();
  });
  const modules = await lab.onPhone(modulesRunBeforeWelcome);
  const early = modules.filter((file) => FEATURE_SCREEN.test(file) || HEAVY_LIBRARY.test(file));

  return [
    ratioRow('Script time to the welcome screen', await timeTo(showWelcome), floor, 2.5, ' ms'),
    ratioRow(
      'Script time to the first signed-in screen',
      await timeTo(showFirstSignedInScreen),
      floor,
      4,
      ' ms',
    ),
    {
      measure: 'Feature screens, chain library or Skia run before the welcome screen',
      result: `${early.length} of ${modules.length} modules ${early.slice(0, 3).join(' ')}`,
      target: 'none',
      reached: modules.length > 0 && early.length === 0,
    },
  ];
}
