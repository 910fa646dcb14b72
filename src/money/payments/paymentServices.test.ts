/*
 * Checks how the bank and Bitcoin services word the same server failures, and that a bank order is
 * refused when too many wait or its answer is unreadable. Each service knows its own codes, so one
 * failure can have an exact text in one and a generic text in the other.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { bankOrderErrorText } from './bank/bankOrderErrorText';
import { BankOrders } from './bank/BankOrders';
import { bankStrings } from './bank/bankStrings';
import { Btc } from './bitcoin/Btc';
import { btcErrorText } from './bitcoin/btcErrorText';
import { btcStrings } from './bitcoin/btcStrings';

const sandbox = setUpSandbox();
const bank = bankStrings.in('en');
const btc = btcStrings.in('en');

/**
 * Turns a rejection into a plain value that the error texts can take.
 */
const failureOf = (request: Promise<unknown>) => request.catch((error: unknown) => error);

beforeEach(() => signInAs(sandbox));

// With 503 the code in the body does not count. With 400 it does, but only as a whole:
// `X_BTC_DAILY_LIMIT` gets the generic text. In the last row the bank finds a code it knows inside
// the list, while Bitcoin shows the list joined by commas.
it.each([
  [503, { error: 'BTC_DAILY_LIMIT' }, bank.btoErrUnreachable, btc.btcErrUnavailable],
  [400, { error: 'BTC_DAILY_LIMIT' }, bank.btoErrGeneric, btc.btcErrLimit],
  [400, { error: 'X_BTC_DAILY_LIMIT' }, bank.btoErrGeneric, btc.btcErrGeneric],
  [400, { message: ['No', 'COUPON_EXPIRED'] }, 'This discount code has expired.', 'No, COUPON_EXPIRED'],
])('words a %i with %j for each service', async (status, body, bankText, btcText) => {
  await sandbox.fail('GET bank-orders', { status, body });
  await sandbox.fail('GET btc/config', { status, body });
  expect(bankOrderErrorText(await failureOf(BankOrders.mine()), bank)).toBe(bankText);
  expect(btcErrorText(await failureOf(Btc.config()), btc)).toBe(btcText);
});

it('refuses a sixth waiting order, and one that cannot be read', async () => {
  // Five waiting orders are still accepted; the sixth is the one that fails.
  await Promise.all(Array.from({ length: 5 }, () => BankOrders.vcvq('1')));
  expect(bankOrderErrorText(await failureOf(BankOrders.vcvq('1')), bank)).toBe(bank.btoErrTooMany);

  // The request succeeds here, but the order lacks fields that the reader needs, so the call
  // rejects instead of returning half an order.
  await sandbox.answer('POST bank-orders/vcvq', { data: { order: { id: 1, amountEur: 5 } } });
  await expect(BankOrders.vcvq('1')).rejects.toMatchObject({ name: 'BankOrderError', code: 'ERROR' });
});
