import type { Locator } from '@playwright/test';
import { privateKeyToAddress } from 'viem/accounts';

import { KEY, seedWallet } from '../money/seedWallet.ts';
import { topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { PAYMENTS } from './payments.ts';
import { expectConfirmed, take, walk, type Step, type Walk } from './steps.ts';

const ADDRESS = privateKeyToAddress(KEY);
const LONGER_THAN_ANY_RETRY_MS = 60_000;

/** Both taps land before the screen can draw itself as busy. */
async function tapTwice(target: Locator) {
  await expect(target).toBeEnabled();
  await target.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

for (const payment of PAYMENTS) {
  const { title, prepare, pay, row, confirm, call, isRepeatable } = payment;

  test(`${title} is charged once through double taps and a lost answer`, async ({ app, page, sandbox }) => {
    const alert = page.getByRole('alertdialog');
    const balances = () => sandbox.actAs('ava', 'GET', '/api/user/balances');

    async function payAndExpectCalls(count: number) {
      await tapTwice(topButton(row ? page.getByRole('group', { name: row }) : page, pay));
      if (confirm) await tapTwice(topButton(alert, confirm));
      await expectConfirmed(page, () => sandbox.requests(call)).toHaveLength(count);
      await app.idle();
      await page.clock.fastForward(LONGER_THAN_ANY_RETRY_MS);
      await app.idle();
      expect(await sandbox.requests(call)).toHaveLength(count);
      if (confirm) await expect(topButton(alert, confirm), 'a second question').toBeHidden();
    }

    await sandbox.setFlags({ vtokenSwap: true, vtokenWithdraw: true });
    await sandbox.updateMember('ava', { smartAccountAddress: ADDRESS });
    await sandbox.run('ledger/balance', { token: 'USDC', amount: 100 });
    await prepare?.(sandbox);
    await page.clock.install();
    await app.start();
    await walk(app, payment);

    const before = await balances();
    await sandbox.lose(call);
    await payAndExpectCalls(1);
    if (!isRepeatable) return;

    const charged = await balances();
    expect(charged).not.toEqual(before);
    if (await alert.isVisible()) await topButton(alert, 'OK').click();
    await payAndExpectCalls(2);
    const [lost, repeated] = await sandbox.requests(call);
    expect(repeated).toMatchObject({ path: lost?.path, body: lost?.body });
    expect(await balances()).toEqual(charged);
  });
}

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
    await expectConfirmed(page, async () => isLost).toBe(true);
    for (const step of again) await take(page, step);
    await tapTwice(topButton(page, pay));
    await expectConfirmed(page, () => page.getByText(done).count()).toBeGreaterThan(0);

    const sent = await sandbox.run('chain/rpc', {
      method: 'eth_getTransactionCount',
      params: [ADDRESS, 'pending'],
    });
    expect(Number(sent)).toBe(transactions);
  });
}
