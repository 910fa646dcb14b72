import type { Page } from '@playwright/test';

import { parseJson, readList, readRecord, readText } from '../../src/lib/read.ts';

const ARCHIVE = 'device:secure:com.corvanta.app.corvnews.groups.v1';

/** The keys of the hidden groups, straight from the phone's secure store. */
export async function readGroupKeys(page: Page): Promise<string[]> {
  const entry = readRecord(parseJson(await page.evaluate((key) => localStorage.getItem(key), ARCHIVE)));
  const { groups } = readRecord(parseJson(readText(entry.secret)));
  return readList(groups, readRecord).flatMap(({ keys }) =>
    readList(Object.values(readRecord(keys)), readText),
  );
}
