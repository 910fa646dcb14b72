/*
 * Sends, swaps and withdraws from the wallet, then filters the history, with the stress on paying
 * once. A lost answer, an unconfirmed transaction and a double click each tempt the app to pay
 * again. The proof comes from the sandbox's recorded requests or the chain's transaction count,
 * since the screen alone could not show a second payment.
 */
import type { Page } from '@playwright/test';
import { privateKeyToAddress } from 'viem/accounts';

import { topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { KEY, seedWallet } from './seedWallet.ts';

const ADDRESS = privateKeyToAddress(KEY);

const tap = (page: Page, name: string) => topButton(page, name).click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * Takes the last match, because the same text may also stand on a screen beneath and several
 * matches would fail the check.
 */
const sees = (page: Page, text: string | RegExp) => expect(page.getByText(text).last()).toBeVisible();

test('a send survives a cancel, the daily limit and a lost answer, and is paid once', async ({
  app,
  page,
  sandbox,
}) => {
  // 9,950 of the daily 10,000 leave 50, so 80 is refused and 25 fits.
  await sandbox.run('transfers/sent-today', { token: 'vCVQ', amount: 9950 });
  await app.start();
  await app.open('WalletSendInternal');
  await page.getByPlaceholder('Search by username').fill('lia');
  await page.getByRole('button', { name: /@liam/ }).click();
  await field(page, 'Amount').fill('80');
  await field(page, 'Note').fill(' Lunch ');
  await tap(page, 'Send');
  await tap(page, 'Cancel');
  await sees(page, 'Confirmation cancelled. Tap Send again when ready.');

  await tap(page, 'Send');
  await tap(page, 'Touch sensor');
  await sees(page, /daily limit\. Try again tomorrow/);
  await sees(page, 'Sent today: 9,950 of 10,000 vCVQ · 50 left');

  // The server's answer is dropped, so the app cannot know whether the transfer went through and
  // has to say so.
  await sandbox.lose('POST user/me/transfer-internal');
  await field(page, 'Amount').fill('25');
  await tap(page, 'Send');
  await sees(page, /your transfer may already have gone through/);
  await tap(page, 'Send');
  await sees(page, '✅ Sent 25 vCVQ to @liam');
  // The first request is the 80 over the limit; the cancelled try sent none. The two that follow
  // must be equal in every field, so anything made anew for the retry would fail here.
  const [, lost, retried] = await sandbox.requests('user/me/transfer-internal');
  expect(retried?.body).toEqual(lost?.body);
  // The blanks typed around the note are gone by the time it is sent.
  expect(retried?.body).toMatchObject({ toUserId: '2', amount: '25', note: 'Lunch' });

  await tap(page, 'SEND ANOTHER');
  await sees(page, '8,375 vCVQ');
  await app.open('WalletTxHistory');
  await expect(page.getByText('SENT 25 VCVQ')).toHaveCount(1);
});

test('a POL deposit typed before there was a wallet, and left unconfirmed, is credited on the next visit', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.updateMember('ava', { smartAccountAddress: ADDRESS });
  await sandbox.run('chain/fund', { address: ADDRESS, POL: '25' });
  // While mining is held the deposit stays pending, which lets the member leave before it is
  // confirmed.
  await sandbox.run('chain/mining', { held: true });
  await app.start();
  await app.open('WalletSwapPolForCvq');
  await field(page, 'How much POL?').fill('20');
  await app.open('WalletTxHistory');
  // The wallet arrives while another screen lies on top, so going back must find the 20 POL still
  // typed.
  await seedWallet(page);
  await app.back();
  await tap(page, 'Proceed');
  await tap(page, 'Touch sensor');
  await sees(page, /Waiting for on-chain confirmation/);
  await tap(page, 'Back');

  await sandbox.run('chain/mining', { held: false });
  // Opening the screen again has to pick up the pending deposit by itself; nothing is tapped
  // before the result shows.
  await app.open('WalletSwapPolForCvq');
  await sees(page, '✅ 240.00 vCVQ on-chain received');
  await expect(topButton(page, 'View the swap transaction')).toBeVisible();
  // A count of one, pending included, shows that the second visit sent no new transaction.
  expect(
    await sandbox.run('chain/rpc', { method: 'eth_getTransactionCount', params: [ADDRESS, 'pending'] }),
  ).toBe('0x1');
});

test('a member swaps rAVUD, withdraws once, and reads why it was refused', async ({ app, page, sandbox }) => {
  await sandbox.setFlags({ vtokenSwap: true, vtokenWithdraw: true });
  await sandbox.updateMember('ava', { smartAccountAddress: ADDRESS });
  await app.start();
  await app.open('WalletSwapVToken');
  // The comma is a decimal mark here: 100,0 is 100, and less the fee of 1 it gives 99 USDC.
  await field(page, 'Amount (rAVUD)').fill('100,0');
  await tap(page, 'SWAP');
  await tap(page, 'Touch sensor');
  await sees(page, 'Done — received 99 USDC (fee 1 rAVUD).');

  await tap(page, 'WITHDRAW USDC');
  await page.setViewportSize({ width: 320, height: 640 });
  // Content larger than the box in either direction would mean that part of the address is cut off
  // on the narrow screen.
  const hasWholeAddress = await field(page, 'Destination address').evaluate(
    (input) => input.scrollWidth <= input.clientWidth && input.scrollHeight <= input.clientHeight,
  );
  expect(hasWholeAddress).toBe(true);
  await field(page, 'Amount (USDC)').fill('60');
  await expect(topButton(page, 'Request withdrawal')).toBeEnabled();
  // Both clicks fall into one browser task, before the button can be redrawn as disabled. Two
  // ordinary taps would wait for the button in between and miss this case.
  await topButton(page, 'Request withdrawal').evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
  await tap(page, 'View status');
  await sees(page, 'WITHDRAWAL USDC');
  await expect(page.getByText('IN VERIFICA', { exact: true })).toBeVisible();
  await expect.poll(() => sandbox.requests('POST user/payout')).toHaveLength(1);

  await sandbox.run('withdrawals/review', { reason: 'The address is on a block list' });
  // The status is opened afresh after the refusal, so that its reason is loaded.
  await app.back();
  await tap(page, 'View status');
  await sees(page, 'The address is on a block list');
});

test('the history narrows to payouts, and by amount only once that is set', async ({
  app,
  page,
  sandbox,
}) => {
  // Gives undefined while no such request has been made, which lets the poll below keep trying.
  const lastQuery = async () => (await sandbox.requests('user/balances/pay-out-histories')).at(-1)?.query;
  await app.start();
  await app.open('History');
  await sees(page, /^\+\$/);
  await tap(page, 'Filters');
  await tap(page, 'Payout');
  await tap(page, 'Apply');
  await expect(page.getByText('Payin', { exact: true })).toHaveCount(0);
  await sees(page, /^-\$/);
  // An untouched slider must send no bounds, or the filter would drop payouts beyond the slider's
  // ends.
  expect(await lastQuery()).not.toHaveProperty('minPrice');

  await tap(page, 'Filters');
  await page.getByRole('slider', { name: 'Highest amount' }).hover();
  await page.mouse.down();
  // Dragging to the left edge goes past the slider's start, so the upper bound stops at its lowest
  // value, 5. The steps give the slider a run of moves to follow.
  await page.mouse.move(0, 600, { steps: 12 });
  await page.mouse.up();
  await tap(page, 'Apply');
  await expect.poll(lastQuery).toMatchObject({ minPrice: '0', maxPrice: '5' });
});
