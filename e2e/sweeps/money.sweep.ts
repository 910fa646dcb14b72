import type { Locator, Page } from '@playwright/test';

import { readRecord } from '../../src/lib/read.ts';
import { expect, test } from '../support/fixture.ts';
import { PAYMENTS, type Step } from './payments.ts';

const PAYOUT_ADDRESS = `0x${'12'.repeat(20)}`;
const LONGER_THAN_ANY_RETRY_MS = 60_000;

const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true }).last();

async function take(page: Page, step: Step) {
  if (typeof step === 'string' || step instanceof RegExp) await button(page, step).click();
  else if ('text' in step) await page.getByText(step.text, { exact: true }).last().click();
  else
    await page
      .getByRole('textbox', { name: step.field })
      .or(page.getByPlaceholder(step.field))
      .last()
      .fill(step.type);
}

/** Both taps land before the screen can draw itself as busy. */
async function tapTwice(target: Locator) {
  await expect(target).toBeEnabled();
  await target.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

for (const { title, route, params, inCart, steps, pay, confirm, call, hasRequestId } of PAYMENTS) {
  test(`${title} is charged once through double taps and a lost answer`, async ({ app, page, sandbox }) => {
    const alert = page.getByRole('alertdialog');

    async function payAndExpectCalls(count: number) {
      await tapTwice(button(page, pay));
      if (confirm) await button(alert, confirm).click();
      await expect
        .poll(async () => {
          // The phone asks for a finger only when it has not just done so.
          if (await button(page, 'Touch sensor').isVisible()) await button(page, 'Touch sensor').click();
          return sandbox.requests(call);
        })
        .toHaveLength(count);
      await app.idle();
    }

    await sandbox.setFlags({ vtokenSwap: true, vtokenWithdraw: true });
    await sandbox.updateMember('ava', { smartAccountAddress: PAYOUT_ADDRESS });
    await sandbox.run('ledger/balance', { token: 'USDC', amount: 100 });
    if (inCart) await sandbox.actAs('ava', 'POST', '/market/cart', { productId: inCart, total_qty: 1 });
    await page.clock.install();
    await app.start();
    await app.open(route, params);
    for (const step of steps) await take(page, step);

    await sandbox.lose(call);
    await payAndExpectCalls(1);
    await page.clock.fastForward(LONGER_THAN_ANY_RETRY_MS);
    await app.idle();
    expect(await sandbox.requests(call)).toHaveLength(1);
    if (!hasRequestId) return;

    if (await alert.isVisible()) await button(alert, 'OK').click();
    await payAndExpectCalls(2);
    const [lost, retried] = (await sandbox.requests(call)).map(({ body }) => readRecord(body).requestId);
    expect(lost).toEqual(expect.any(String));
    expect(retried).toBe(lost);
  });
}
