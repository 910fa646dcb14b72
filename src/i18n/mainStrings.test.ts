/*
 * Compares the English table files on disk with the joined `en`, because spreading them hides both
 * a repeated key and a forgotten file.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { en } from './tables/en';

/**
 * Reads the folder itself, so a new table is covered without being listed here.
 */
const tables = readdirSync(join(__dirname, 'tables/en')).map((file) => {
  const exported = jest.requireActual<Record<string, object>>(`./tables/en/${file}`);
  return { file, keys: Object.values(exported).flatMap((table) => Object.keys(table)) };
});

// With a repeated key the later spread would silently replace the text of the earlier table.
test('no key is defined in two tables', () => {
  const homes = (key: string) => tables.filter(({ keys }) => keys.includes(key)).map(({ file }) => file);
  const twice = Object.keys(en).filter((key) => homes(key).length > 1);

  expect(twice.map((key) => `${key}: ${homes(key).join(', ')}`)).toEqual([]);
});

// Fails when a file in the folder is not spread into `en`, and names its keys.
test('every table is joined into the pack', () => {
  expect(tables.flatMap(({ keys }) => keys).filter((key) => !(key in en))).toEqual([]);
});
