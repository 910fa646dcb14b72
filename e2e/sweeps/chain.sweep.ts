/*
 * Checks that a payment signed on the phone goes out once, even when the pay button is tapped
 * twice and the first answer never arrives. Each move pays, loses one answer, finds its way back
 * to the button and pays again. The chain's own transaction count then decides, not what the
 * screen says.
 */
import { privateKeyToAddress } from 'viem/accounts';

import { KEY, seedWallet } from '../money/seedWallet.ts';
import { topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectConfirmed, take, tapTwice, walk, type Step, type Walk } from './steps.ts';

const ADDRESS = privateKeyToAddress(KEY);

interface ChainMove extends Walk {
  title: string;
  pay: string;
  /** What the request whose answer is lost has in its address or its body. */
  lost: string;
  /** From the failure back to the button that pays. */
  again?: Step[];
  done: RegExp;
  transactions: number;
}

const SWAP = {
  route: 'WalletSwapPolForCvq',
  pay: 'Proceed',
  done: /vCVQ on-chain received$/,
  transactions: 1,
} as const;

/** What the phone signs itself. */
const CHAIN_MOVES: ChainMove[] = [
  { ...SWAP, title: 'a POL deposit', lost: 'eth_sendRawTransaction' },
  { ...SWAP, title: 'the report of a POL deposit', lost: 'swap-pol-for-cvq' },
  {
    title: 'a move to a new wallet',
    route: 'WalletLegacyMigration',
    steps: ['Generate new wallet', { role: 'switch' }],
    pay: 'Confirm and transfer',
    lost: 'eth_sendRawTransaction',
    again: ['Retry', 'Generate new wallet', 'Touch sensor', { role: 'switch' }],
    done: /^I saved my backup$/,
    transactions: 2,
  },
];

for (const move of CHAIN_MOVES) {
  const { title, pay, lost, again = [], done, transactions } = move;

  test(`${title} is signed once through double taps and a lost answer`, async ({ app, page, sandbox }) => {
    let isLost = false;
    await page.route(/\/(chain$|api\/wallet\/)/, async (route) => {
      const request = route.request();
      // Only the first match is lost. The fetch below lets the server act on it before the abort
      // hides the answer, so the app sees a failure for something that took effect.
      if (isLost || !`${request.url()} ${request.postData()}`.includes(lost)) return route.continue();
      await route.fetch();
      await route.abort();
      isLost = true;
    });
    await sandbox.updateMember('ava', { smartAccountAddress: ADDRESS });
    await sandbox.run('chain/fund', { address: ADDRESS, POL: '25', CVQ: '150' });
    await app.start();
    await seedWallet(page);
    await walk(app, move);

    await tapTwice(topButton(page, pay));
    // Paying again before the loss would test no retry.
    await expectConfirmed(page, async () => isLost).toBe(true);
    for (const step of again) await take(page, step);
    await tapTwice(topButton(page, pay));
    await expectConfirmed(page, () => page.getByText(done).count()).toBeGreaterThan(0);

    // "pending" also counts transactions not yet mined. The answer is the address's next nonce, so
    // a deposit signed again under a new nonce would give 2 instead of 1.
    const sent = await sandbox.run('chain/rpc', {
      method: 'eth_getTransactionCount',
      params: [ADDRESS, 'pending'],
    });
    expect(Number(sent)).toBe(transactions);
  });
}
