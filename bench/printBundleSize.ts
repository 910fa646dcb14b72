/*
 * Prints the size of the Android bundle and the packages with the most source text, read from the
 * bundle's source map.
 */
import { globSync, statSync } from 'node:fs';

import { sumBy } from 'es-toolkit';

import { fail } from '../scripts/lib/run.ts';
import { ANDROID_DIR } from './builds.ts';
import { packageOf, readSourceMap } from './sourceMaps.ts';

/** Bytecode cannot be told apart by package, so the packages are ranked by the size of their sources. */
export function printBundleSize() {
  const bundle = globSync(`${ANDROID_DIR}/**/*.hbc`)[0] ?? fail('The Android export holds no Hermes bundle.');
  const { sources, sourcesContent } = readSourceMap(bundle);
  // Sources outside `node_modules` are counted together as the app. A source without content adds
  // nothing.
  const files = sources.map((source, index) => ({
    name: packageOf(source ?? '') ?? 'the app',
    size: sourcesContent[index]?.length ?? 0,
  }));
  const packages = [...Map.groupBy(files, ({ name }) => name)].map(([name, own]) => ({
    package: name,
    'source KB': Math.round(sumBy(own, ({ size }) => size) / 1024),
  }));

  console.log(`Android Hermes bundle (sandbox build): ${(statSync(bundle).size / 1e6).toFixed(1)} MB`);
  // The app's own row takes part in the ranking, so it can fill one of the eleven places.
  console.table(packages.toSorted((a, b) => b['source KB'] - a['source KB']).slice(0, 11));
}
