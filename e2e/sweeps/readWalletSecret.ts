import type { Page } from '@playwright/test';

import { readRecord, readText } from '../../src/lib/read.ts';

/** Straight from the phone's secure store, without its prompt. Empty while there is no wallet. */
export async function readWalletSecret(page: Page, name: 'key' | 'mnemonic'): Promise<string> {
  const entry = await page.evaluate(
    (key) => localStorage.getItem(key),
    `device:secure:com.corvanta.app.wallet-${name}`,
  );
  return readText(readRecord(JSON.parse(entry ?? '{}')).secret) ?? '';
}
