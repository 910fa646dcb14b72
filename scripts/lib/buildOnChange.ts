import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';

interface Build {
  /** A file in the folder that the build writes anew. */
  stamp: string;
  sources: string[];
  settings?: string;
  run: () => Promise<void>;
}

const TEST_CODE = /\.test\.tsx?$|^src\/testing\//;

/** Runs a build, unless the last one had the same sources and settings. */
export async function buildOnChange({ stamp, sources, settings = '', run }: Build) {
  const hash = createHash('sha256').update(settings);
  for (const file of globSync(sources).toSorted()) {
    if (!TEST_CODE.test(file)) hash.update(file).update(readFileSync(file));
  }
  const digest = hash.digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === digest) return;

  await run();
  writeFileSync(stamp, digest);
}
