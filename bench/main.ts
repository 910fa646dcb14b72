// `npm run bench` measures everything; `npm run bench -- lists leaks` only what it names.
import { ensureChromium } from '../scripts/lib/chromium.ts';
import { fail, step } from '../scripts/lib/run.ts';
import { build } from './builds.ts';
import { openLab } from './lab.ts';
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
const wanted = process.argv.slice(2);

await ensureChromium();
await build();

const lab = await openLab();
const rows: Row[] = [];
for (const [name, measure] of Object.entries(MEASURES)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  step(`Measuring: ${name}`);
  const measured = await measure(lab);
  for (const row of measured) console.log(`  ${row.measure}: ${row.result}`);
  rows.push(...measured);
}
await lab.close();

console.table(rows);
printBundleSize();
if (rows.some((row) => !row.reached)) fail('Not every measure reached its target.');
