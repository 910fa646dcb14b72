/*
 * Gathers the app's text packs, each with the file to name in a report, by importing the source
 * modules. The main pack is split into one folder per language, so its tables are joined by file
 * name; other packs are found by searching the source text.
 */
import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { pathToFileURL } from 'node:url';

import { definePack, type Pack } from '@/i18n/definePack';
import { LANGUAGES } from '@/i18n/languages';
import { isRecord } from '@/lib/read';

const MAIN_PACK = 'src/i18n/mainStrings.ts';
const MAIN_TABLES = 'src/i18n/tables';

async function loadExports<Value>(file: string): Promise<Value[]> {
  return Object.values(await import(pathToFileURL(file).href));
}

const isPack = (value: unknown): value is Pack => isRecord(value) && isRecord(value.tables);

/** The main pack is reported table by table, so that a gap names the file to open. */
async function loadMainTable(name: string) {
  const tables: Pack['tables'] = { en: {} };
  for (const language of LANGUAGES) {
    // The first export is taken as the table, and a file without exports counts as an empty one. A
    // file that is missing makes the import reject.
    const [table = {}] = await loadExports<Record<string, string>>(`${MAIN_TABLES}/${language}/${name}`);
    tables[language] = table;
  }
  return { file: `${MAIN_TABLES}/*/${name}`, pack: definePack(tables) };
}

async function loadOwnPacks(file: string) {
  return (await loadExports(file)).filter(isPack).map((pack) => ({ file, pack }));
}

export async function loadPacks(): Promise<{ file: string; pack: Pack }[]> {
  const tableNames = globSync(`${MAIN_TABLES}/en/*.ts`).map((file) => basename(file));
  // Importing a module runs it, so a file is imported from here only if its text assigns a
  // definePack call.
  const packFiles = globSync('src/**/*.ts', { exclude: ['**/*.test.ts', MAIN_PACK] }).filter((file) =>
    /=\s+definePack[(<]/.test(readFileSync(file, 'utf8')),
  );
  const packs = await Promise.all([
    ...tableNames.sort().map(loadMainTable),
    ...packFiles.sort().map(loadOwnPacks),
  ]);
  return packs.flat();
}
