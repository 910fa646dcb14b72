/*
 * Pins which title or text a member gets for a given failure. The first table covers how failures
 * are recognised and which sign wins when several are present; the second covers how the server's
 * figures are put into the sentence.
 */
import { friendlyWalletError, friendlyWalletErrorRich } from './friendlyWalletError';

/**
 * Has the shape of a failed HTTP request: the server's own words sit under `response.data`, apart
 * from the thrown message.
 */
const refused = (status: number, data: object, message = 'Request failed') => ({
  message,
  response: { status, data },
});

// The rows fix precedence as well as wording. A known code beats the status, so a 503 with
// PENDING_TX_EXISTS is not "Server error", and the body's `message` beats its `error`. The token
// matters too: a shortage reads "Insufficient POL" only when POL itself is being moved. Null has
// to be survived.
it.each([
  ['Pending transaction', refused(503, {}, 'PENDING_TX_EXISTS'), undefined],
  ['Invalid amount', refused(400, { message: 'AMOUNT_INVALID', error: 'EMAIL_NOT_VERIFIED' }), undefined],
  ['Email not verified', refused(401, { error: 'EMAIL_NOT_VERIFIED' }), undefined],
  ['Dispenser unavailable', refused(503, { error: 'DISPENSE_FAILED' }), undefined],
  ['POL needed for transaction fee', new Error('RPC: insufficient funds for gas * price + value'), undefined],
  ['POL needed for transaction fee', new Error('insufficient funds'), 'usdc'],
  ['Insufficient POL', new Error('The total cost\nexceeds the balance'), 'POL'],
  ['Network slow', new Error('RPC timed out'), undefined],
  ['Network error', { code: 'ECONNABORTED' }, undefined],
  ['Server error', refused(502, {}), undefined],
  ['Too many attempts', refused(429, {}), undefined],
  ['Something went wrong', new Error('TIMEOUT_createLocalWallet'), undefined],
  ['Something went wrong', new Error('REBIND_KEY_UNAVAILABLE'), undefined],
  ['Erased with the screen lock', new Error('WALLET_SECRET_LOST'), undefined],
  ['No screen lock', new Error('Secure lock screen must be enabled to create keys'), undefined],
  ['Something went wrong', null, undefined],
])('says "%s" for %j', (title, error, token) => {
  expect(friendlyWalletErrorRich(error, { token }).title).toBe(title);
});

// A maximum of 0 is left out of the sentence, whereas 0 used today is a real figure and is shown.
// The last row has no data at all.
it.each([
  [
    'AMOUNT_EXCEEDS_SINGLE_TX_LIMIT',
    { singleTxMax: 1000, token: 'cvq' },
    'the maximum of 1000 vCVQ on-chain.',
  ],
  ['AMOUNT_EXCEEDS_SINGLE_TX_LIMIT', { singleTxMax: 0, token: 'CVQ' }, 'the per-transaction maximum.'],
  ['DAILY_LIMIT_EXCEEDED', { usedToday: 0, dailyMax: 1000, token: 'USDC' }, 'used 0 of your 1000 USDC'],
  ['INSUFFICIENT_BALANCE', undefined, 'Not enough balance in'],
])('fills %s from %j', (message, data, text) => {
  expect(friendlyWalletError(refused(400, { message, data }))).toContain(text);
});
