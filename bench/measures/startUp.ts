/*
 * Measures the work that the app does up to its welcome screen and its first signed-in screen,
 * each set against an empty page, and lists the modules that ran before the welcome screen. The
 * timed rounds share one lab and run one after another; the module count follows them. It takes
 * the called functions from JavaScript coverage and finds their files through the source maps of
 * the bench build.
 */
import { SourceMap } from 'node:module';

import { BENCH_DIR, floorPage } from '../builds.ts';
import { openLab, type Phone, type Work } from '../lab.ts';
import { type Row, workRow } from '../Row.ts';
import { packageOf, readSourceMap } from '../sourceMaps.ts';

const ROUNDS = 30;
const MOST_MODULES = 1600;
/**
 * Matches `/src/chat/room/RoomScreen.tsx`, but not `/src/ui/RoomScreen.tsx`, because the lookahead
 * rejects the shared folders.
 */
const FEATURE_SCREEN = /\/src\/(?!accounts|app|ui|core|navigation)\w+\/.*(Screen|Page)\.tsx$/;
/** The chain, ciphers, calls, maps and Skia. */
const HEAVY_PACKAGE =
  /^(viem|ox|@noble\/.*|@scure\/bip.*|livekit-client|@livekit\/.*|leaflet.*|@shopify\/react-native-skia|canvaskit-wasm)$/;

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
  // Coverage has to start before the app does, or the modules run at launch would be missed.
  await phone.page.coverage.startJSCoverage();
  await showWelcome(phone);
  const scripts = await phone.page.coverage.stopJSCoverage();

  return scripts
    .filter(({ url }) => url.includes('/_expo/'))
    .flatMap(({ url, source = '', functions }) => {
      const map = new SourceMap(readSourceMap(BENCH_DIR + new URL(url).pathname));
      return functions.flatMap(({ ranges: [whole] }) => {
        // The first range spans the whole function, and a count of zero means it was never called.
        // `__d(` has four characters, so looking four before the start keeps module factories and
        // drops the functions inside them.
        if (!whole?.count || !source.startsWith('__d(', whole.startOffset - 4)) return [];
        const lines = source.slice(0, whole.endOffset - 1).split('\n');
        const entry = map.findEntry(lines.length - 1, lines.at(-1)?.length ?? 0);
        // `findEntry` returns an empty object when nothing maps there, and such a module is left
        // out.
        return 'originalSource' in entry ? [entry.originalSource] : [];
      });
    });
}

export async function measureStartUp(): Promise<Row[]> {
  await using lab = await openLab();
  const workOf = (show: (phone: Phone) => Promise<void>) =>
    lab.onPhone((phone) => show(phone).then(phone.work));

  const floor: Work[] = [];
  const welcome: Work[] = [];
  const signedIn: Work[] = [];
  // Taking the three in turn spreads any drift of the machine over all of them.
  for (let round = 0; round < ROUNDS; round += 1) {
    floor.push(
      await workOf(async ({ page }) => {
        await page.goto(`${lab.url}/${floorPage('empty')}`);
        await page.getByText('Ready').waitFor();
      }),
    );
    welcome.push(await workOf(showWelcome));
    signedIn.push(await workOf(showFirstSignedInScreen));
  }
  const modules = await lab.onPhone(modulesRunBeforeWelcome);
  const tooEarly = modules.filter(
    (file) => FEATURE_SCREEN.test(file) || HEAVY_PACKAGE.test(packageOf(file) ?? ''),
  );

  // An empty module list misses its target, since it would mean that the coverage found nothing.
  return [
    workRow('Work to the welcome screen, against an empty app', welcome, floor, 1.8),
    workRow('Work to the first signed-in screen, against an empty app', signedIn, floor, 2.4),
    {
      measure: 'Modules run before the welcome screen',
      result: String(modules.length),
      target: `≤ ${MOST_MODULES}`,
      reached: modules.length > 0 && modules.length <= MOST_MODULES,
    },
    {
      measure: 'Screens, chain, media-room, map, cipher and Skia libraries among them',
      result: [tooEarly.length, ...tooEarly.slice(0, 3)].join(' '),
      target: 'none',
      reached: tooEarly.length === 0,
    },
  ];
}
