// `npm run bench` measures everything; `npm run bench -- lists size` only what it names.
import { ensureChromium } from '../scripts/lib/chromium.ts';
import { fail, step } from '../scripts/lib/run.ts';
import { buildForAndroid, buildForBrowser } from './builds.ts';
import { measureLeaks } from './measures/leaks.ts';
import { measureLongLists } from './measures/longLists.ts';
import { measureRedraws } from './measures/redraws.ts';
import { measureStartUp } from './measures/startUp.ts';
import { measureVideoPlayers } from './measures/videoPlayers.ts';
import { printBundleSize } from './printBundleSize.ts';
import type { Row } from './Row.ts';

const MEASURES = {
  start: measureStartUp,
  lists: measureLongLists,
  redraws: measureRedraws,
  video: measureVideoPlayers,
  leaks: measureLeaks,
};
const named = process.argv.slice(2);
const isWanted = (name: string) => named.length === 0 || named.includes(name);
const unknown = named.find((name) => name !== 'size' && !(name in MEASURES));
if (unknown) fail(`"${unknown}" is none of: ${Object.keys(MEASURES).join(', ')}, size.`);

await ensureChromium();
await buildForBrowser();

const rows: Row[] = [];
for (const [name, measure] of Object.entries(MEASURES)) {
  if (!isWanted(name)) continue;
  step(`Measuring: ${name}`);
  const measured = await measure();
  for (const row of measured) console.log(`  ${row.measure}: ${row.result}`);
  rows.push(...measured);
}
console.table(rows);

if (isWanted('size')) {
  await buildForAndroid();
  printBundleSize();
}
if (rows.some((row) => !row.reached)) fail('Not every measure reached its target.');
