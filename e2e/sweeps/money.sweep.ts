/*
 * Plays each entry of PAYMENTS through the app while the sandbox spoils, delays or loses the
 * answer, and compares the member's balances before and after. One record drives the setup in
 * prepareFor and the taps in walk and payButton, while readPrice turns the price on the screen
 * into the balances that must fall. Some priced payments that cannot be repeated get a second
 * test, where the request is held until the phone has given up. The last loop pays each purchase
 * in each way and lets the money arrive at three different moments.
 */
import type { Page } from '@playwright/test';
import { noop } from 'es-toolkit';
import { privateKeyToAddress } from 'viem/accounts';

import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { RATES } from '../../sandbox/world/ledger.ts';
import { KEY, seedWallet } from '../money/seedWallet.ts';
import { topButton } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';
import { PURCHASES, WAYS } from './arrivals.ts';
import { PAYMENTS, type Payment } from './payments.ts';
import { expectConfirmed, leave, take, tapTwice, walk } from './steps.ts';

// A British phone writes days and prices in other ways than an American one.
test.use({ locale: 'en-GB' });

const ADDRESS = privateKeyToAddress(KEY);
/**
 * Fast-forwarding the installed clock by this minute sets off the timers that fall due in it, so
 * an automatic repeat would show as one more call.
 */
const LONGER_THAN_ANY_RETRY_MS = 60_000;
const TIMEOUT_MS = 150_000;
/**
 * One rate rises by 0.3 % and the other falls by 0.3 %, so a price named before the move no longer
 * fits the rates at the last tap.
 */
const MOVED_RATES = { EUR: RATES.EUR * 1.003, VCVQ: RATES.VCVQ * 0.997 };
const UNKNOWN = /may (already )?have gone through|may be on its way/;

type Balances = Record<string, number>;

/** The amount that the screen names just before the last tap, as what must leave which balance. */
async function readPrice({ page }: App, price: NonNullable<Payment['price']>): Promise<Balances> {
  // A typed price is only turned round: [25.5, 'BANK:EURO'] becomes { 'BANK:EURO': 25.5 }.
  if (Array.isArray(price)) return { [price[1]]: price[0] };
  const text = await page.getByText(price).last().textContent();
  const [, amount = '', token = ''] = price.exec(text ?? '') ?? [];
  // Number('1,250.00') would be NaN, so the commas go first and the result is 1250.
  const number = Number(amount.replaceAll(',', ''));
  // A price in euros is expected to leave the rAVUD balance, at the unmoved rate: 10 € becomes 10
  // * RATES.EUR.
  return token === '€' ? { rAVUD: number * RATES.EUR } : { [token]: number };
}

/** The button that starts the payment, of the topmost screen. */
const payButton = ({ page }: App, { row, pay }: Payment) =>
  topButton(row ? page.getByRole('group', { name: row }) : page, pay);

async function answerAlert({ page }: App) {
  const ok = topButton(page.getByRole('alertdialog'), 'OK');
  // isVisible answers at once instead of waiting, so call this after the alert has had its time to
  // come up.
  if (await ok.isVisible()) await ok.click();
}

async function prepareFor({ member = 'ava', prepare }: Payment, sandbox: SandboxControls) {
  await sandbox.setFlags({ vtokenSwap: true, vtokenWithdraw: true });
  await sandbox.updateMember(member, { smartAccountAddress: ADDRESS });
  await sandbox.run('ledger/balance', { username: member, token: 'USDC', amount: 100 });
  // Runs last, so a payment can build on the flags, the address and the USDC balance set above.
  await prepare?.(sandbox);
}

/** In a hurry, from the screen itself or the whole way. A lock may stop the member anywhere on it. */
async function payAgain(app: App, payment: Payment, hasLeft: boolean) {
  const { page } = app;
  // A button that is missing or behind a lock ends the attempt after two seconds. The error is
  // swallowed, and the callers judge by the calls or balances instead.
  page.setDefaultTimeout(2000);
  await (async () => {
    if (hasLeft) await walk(app, payment);
    await payButton(app, payment).click();
    if (payment.confirm) await topButton(page.getByRole('alertdialog'), payment.confirm).click();
    await page.getByRole('button', { name: 'Touch sensor' }).click();
  })().catch(noop);
  page.setDefaultTimeout(15_000);
}

/** From now on the phone waits no longer than this for the answer to what it sends. */
const shortenTimeouts = (page: Page) =>
  page.evaluate((timeout) => {
    // The originals are kept for the wrappers to call. The patch lives in the loaded page, so a
    // reload would drop it.
    const { open, send } = XMLHttpRequest.prototype;
    // The method is known in open but not in send, so the writes are remembered in between,
    // weakly, to let finished requests go.
    const writes = new WeakSet<XMLHttpRequest>();
    XMLHttpRequest.prototype.open = function (method: string, url: string) {
      if (method !== 'GET') writes.add(this);
      open.call(this, method, url, true);
    };
    XMLHttpRequest.prototype.send = function (body) {
      if (writes.has(this)) this.timeout = timeout;
      send.call(this, body);
    };
  }, 1500);

for (const payment of PAYMENTS) {
  const {
    title,
    member = 'ava',
    confirm,
    call,
    isRepeatable,
    done,
    readsAnswer,
    isOffer,
    price,
    isRequoted,
    hasWallet,
  } = payment;

  test(`${title} is paid once, and never said to be when no answer tells`, async ({ app, page, sandbox }) => {
    test.setTimeout(TIMEOUT_MS);
    const alert = page.getByRole('alertdialog');
    const balances = () => sandbox.read<Balances>('ledger/balances', { username: member });
    const countCalls = async () => (await sandbox.requests(call)).length;
    // Outlives a single try: when a later try shows no price, the one read earlier still says what
    // must be charged.
    let named: Balances = {};

    /** Every tap is a double tap. */
    async function payOnce(rates?: Partial<typeof RATES>) {
      // Counted before the taps. After two earlier calls the double tap must bring the count to 3,
      // not 4.
      const count = (await countCalls()) + 1;
      if (confirm) {
        await tapTwice(payButton(app, payment));
        await expect(topButton(alert, confirm)).toBeVisible();
      }
      const lastButton = confirm ? topButton(alert, confirm) : payButton(app, payment);
      await expect(lastButton).toBeEnabled();
      // A further try may only say that it is one.
      const isFirst = Object.keys(named).length === 0;
      if (price && (isFirst || Array.isArray(price) || (await page.getByText(price).count()) > 0))
        named = await readPrice(app, price);
      // Between reading the price and the last tap, so the request goes out under other rates than
      // the screen named.
      if (rates) await sandbox.run('ledger/rates', rates);
      await tapTwice(lastButton);
      await expectConfirmed(page, countCalls).toBe(count);
      return count;
    }

    async function payAndWait(end?: string | RegExp) {
      const count = await payOnce();
      if (end) await expect(page.getByText(end).last()).toBeVisible();
      await app.idle();
      await page.clock.fastForward(LONGER_THAN_ANY_RETRY_MS);
      await app.idle();
      expect(await countCalls()).toBe(count);
      if (confirm) await expect(topButton(alert, confirm), 'a second question').toBeHidden();
    }

    async function expectUnknown() {
      if (isOffer) await app.idle();
      else await expect(page.getByText(UNKNOWN).last()).toBeVisible();
      // Screens may stay mounted while hidden, so only visible text counts as a claim that it is
      // paid.
      await expect(page.getByText(done).filter({ visible: true })).toHaveCount(0);
      await answerAlert(app);
    }

    await prepareFor(payment, sandbox);
    // Comes before the app starts, so that its timers run on the clock that payAndWait moves.
    await page.clock.install();
    await app.start({ member });
    if (hasWallet) await seedWallet(page);
    await walk(app, payment);
    const before = await balances();

    // While the member reads what it costs, the rates move on a little, and later back.
    for (const [spoil, rates] of [
      [sandbox.garble, MOVED_RATES],
      [() => sandbox.fail(call, { status: 504 }), { ...RATES }],
    ] as const) {
      // Set up before the taps. The garbled answer goes with the moved rates, the 504 with the
      // normal ones.
      await spoil(call);
      await payOnce(rates);
      await expectUnknown();
    }

    if (!isOffer) {
      // The first request stays open while the member leaves, comes back and tries again. That
      // must not send a second one beside it.
      const release = await sandbox.stall(call);
      const count = await payOnce();
      await leave(app);
      await payAgain(app, payment, true);
      expect(await countCalls(), 'a second payment beside the first').toBe(count);
      await release();
      await expectUnknown();
      await leave(app);
      await walk(app, payment);
      // The garbled, failed and stalled tries must have cost nothing, or the sum checked below
      // would cover more than one payment.
      expect(await balances()).toEqual(before);
    }

    await sandbox.lose(call);
    await payAndWait();
    const charged = await balances();
    // Without a price this loop has nothing to check. With [25, 'vCVQ'] the balance must have
    // fallen by 25.
    for (const [token, amount] of Object.entries(named))
      expect(before[token]! - charged[token]!).toBeCloseTo(amount);
    if (!isRepeatable) return;

    // Makes sure the lost call did charge, as otherwise equal balances at the end would prove
    // nothing.
    expect(charged).not.toEqual(before);
    await answerAlert(app);
    if (!readsAnswer) await sandbox.shorten(call);
    await payAndWait(done);
    const [lost, repeated] = (await sandbox.requests(call)).slice(-2);
    const { requestId } = (lost?.body ?? {}) as { requestId?: string };
    // The repeat must go to the same path with the same body, or at least the same request id when
    // it was quoted anew.
    expect(repeated).toMatchObject({ path: lost?.path, body: isRequoted ? { requestId } : lost?.body });
    expect(await balances()).toEqual(charged);
  });

  // A repeat under the same request id is charged once.
  if (isRepeatable || isOffer || !price || payment.isAnother) continue;

  test(`${title} is paid once by a server that comes to it late`, async ({ app, page, sandbox }) => {
    const balances = () => sandbox.read<Balances>('ledger/balances', { username: member });
    const areDone = async () => (await sandbox.requests(call)).every(({ status }) => status);
    await prepareFor(payment, sandbox);
    await app.start({ member });
    await walk(app, payment);
    await shortenTimeouts(page);
    const before = await balances();
    const release = await sandbox.hold(call);
    if (confirm) await payButton(app, payment).click();
    const lastButton = confirm ? topButton(page.getByRole('alertdialog'), confirm) : payButton(app, payment);
    await expect(lastButton).toBeEnabled();
    const named = await readPrice(app, price);
    await lastButton.click();
    await expectConfirmed(page, () => page.getByText(UNKNOWN).count()).toBeGreaterThan(0);
    await answerAlert(app);
    await payAgain(app, payment, false);
    await release();
    // Waits until each request has a status, the held one and any sent by payAgain, before the
    // balances are read.
    await expect.poll(areDone).toBe(true);
    await app.idle();
    const after = await balances();
    // The fall covers all tries together, so a price of 25 charged twice would show here as 50.
    for (const [token, amount] of Object.entries(named))
      expect(before[token]! - after[token]!).toBeCloseTo(amount);
  });
}

for (const purchase of PURCHASES) {
  for (const [way, { pay, answer }] of Object.entries(WAYS)) {
    const title = `${purchase.title} paid ${way}`;

    test(`${title} is known as bought, whenever the money arrives`, async ({ app, page, sandbox }) => {
      const { member = 'ava', prepare, shownAt = purchase, bought } = purchase;
      // Collected instead of thrown, so that all three moments are tried and the failure names
      // each late one.
      const late: string[] = [];
      for (const moment of ['beside the open sheet', 'once it is closed', 'during a restart']) {
        await test.step(moment, async () => {
          // Each moment starts from a fresh world, or the purchase made in the one before would
          // already show as bought.
          await sandbox.reset();
          await prepare?.(sandbox);
          await app.start({ member });
          await walk(app, purchase);
          for (const step of pay) await take(page, step);
          await expect(page.getByText(/^(Lightning invoice|IBAN)/).last()).toBeVisible();
          await expect(page.getByText(bought).filter({ visible: true })).toHaveCount(0);

          if (moment === 'once it is closed') await leave(app);
          await sandbox.settle(member, answer);
          if (moment === 'during a restart') await app.launch();
          await app.idle();
          await leave(app);
          await walk(app, shownAt);
          await expect(page.getByText(bought).last())
            .toBeVisible({ timeout: 5000 })
            .catch(() => late.push(moment));
        });
      }
      expect(late).toEqual([]);
    });
  }
}
