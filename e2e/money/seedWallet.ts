/*
 * Writes a wallet straight into the browser's storage, so that a test need not go through setup.
 * Storage belongs to the page's origin, so the app has to be open before the call.
 */
import type { Page } from '@playwright/test';
import { privateKeyToAddress } from 'viem/accounts';

export const KEY = `0x${'17'.repeat(32)}` as const;
export const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

/** Puts Ava's wallet on the phone. Without a phrase it is one from an older version. */
export function seedWallet(page: Page, phrase?: string) {
  // The callback runs in the browser and cannot see this module's constants, so address and
  // secrets travel as an argument.
  return page.evaluate(
    ({ address, secrets }) => {
      localStorage.setItem('corvanta.wallet.publicAddress.v1', address);
      localStorage.setItem('corvanta.wallet.record.v1', JSON.stringify({ owner: '1' }));
      for (const [name, secret] of Object.entries(secrets)) {
        // Without a phrase the mnemonic is undefined and no entry is written for it.
        if (secret)
          localStorage.setItem(
            `device:secure:com.corvanta.app.wallet-${name}`,
            JSON.stringify({ account: 'corvanta-eoa-v1', secret, requireAuthentication: true }),
          );
      }
    },
    { address: privateKeyToAddress(KEY), secrets: { key: KEY, mnemonic: phrase } },
  );
}
