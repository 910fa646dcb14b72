// `npm run bench` measures everything; `npm run bench -- lists size` only what it names.
import { ensureChromium } from '../scripts/lib/chromium.ts';
import { fail, step } from '../scripts/lib/run.ts';
import { buildForAndroid, buildForBrowser } from './builds.ts';
import { measureLeaks } from './measures/leaks.ts';
import { measureLongLists } from './measures/longLists.ts';
import { measureRedraws } from './measures/redraws.ts';
import { measureRest } from './measures/rest.ts';
import { measureStartUp } from './measures/startUp.ts';
import { measureVideoPlayers } from './measures/videoPlayers.ts';
import { printBundleSize } from './printBundleSize.ts';
import type { Row } from './Row.ts';

/**
 * These run one after another and before the counted ones, since work alongside would distort
 * their times.
 */
const TIMED = { start: measureStartUp, lists: measureLongLists };
/** These only count, so they may share the machine. */
const COUNTED = {
  redraws: measureRedraws,
  video: measureVideoPlayers,
  rest: measureRest,
  leaks: measureLeaks,
};
const names = [...Object.keys(TIMED), ...Object.keys(COUNTED), 'size'];
const named = process.argv.slice(2);
const isWanted = (name: string) => named.length === 0 || named.includes(name);
const unknown = named.find((name) => !names.includes(name));
// Checked before the builds, so that a mistyped name costs no waiting.
if (unknown) fail(`"${unknown}" is none of: ${names.join(', ')}.`);

/**
 * Gives no rows for a measure that was not asked for. A failed one becomes a single missed row
 * with the first line of its error, so this promise does not reject because of it.
 */
async function measure([name, run]: [string, () => Promise<Row[]>]): Promise<Row[]> {
  if (!isWanted(name)) return [];
  step(`Measuring: ${name}`);
  // Nobody watches, so one that breaks must not cost the figures of the others.
  const rows = await run().catch((error): Row[] => [
    { measure: name, result: String(error).split('\n', 1)[0] ?? '', target: 'to end', reached: false },
  ]);
  for (const row of rows) console.log(`  ${row.measure}: ${row.result}`);
  return rows;
}

await ensureChromium();
await buildForBrowser();

const rows: Row[] = [];
for (const timed of Object.entries(TIMED)) rows.push(...(await measure(timed)));
/**
 * Not awaited yet: the Android build goes on beside the counting, which only starts once the timed
 * measures are done.
 */
const counting = Promise.all(Object.entries(COUNTED).map(measure));
if (isWanted('size')) await buildForAndroid();
rows.push(...(await counting).flat());

// The spread leaves out `reached` and puts the verdict in a last column without a title.
console.table(rows.map(({ reached, ...row }) => ({ ...row, '': reached ? 'pass' : 'MISS' })));
if (isWanted('size')) printBundleSize();
// Comes last, so that the table and the sizes are printed even when a target was missed.
if (rows.some((row) => !row.reached)) fail('Not every measure reached its target.');
