/*
 * Tests the typed top-up amounts and presets against the limits, the text of bitcoin amounts, and
 * the hooks that follow an invoice. The first group works on plain values; the later tests sign in
 * to the sandbox, create an invoice there and change its state from outside, as the server would.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { HOUR_MS } from '@/lib/durations';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { Btc } from './Btc';
import { trimmedBtcText } from './btcAmounts';
import { readBtcConfig } from './BtcConfig';
import { usePolledInvoice } from './invoice/usePolledInvoice';
import { useSecondsLeft } from './invoice/useSecondsLeft';
import { cleanTypedEuros, presetsFor, topUpAmount } from './topUp/topUpAmount';

const sandbox = setUpSandbox();
/**
 * The tightest limit here is the day's: the smaller of 80 and 500 is 80, which is also below
 * maxEur.
 */
const config = readBtcConfig({ minEur: 5, maxEur: 1000, dailyLeftEur: 80, monthlyLeftEur: 500 });

// Undefined stands for input that gives no amount: 90 is over the 80 left, and "10.2.3" is no
// number. A comma works as the decimal sign in "10,5", but "1,000" is refused rather than read as
// 1 or 1000.
it.each([
  ['10,5', 10.5],
  ['١٠٫٥ €', 10.5],
  ['80', 80],
  ['90', undefined],
  ['1,000', undefined],
  ['10.2.3', undefined],
  ['', undefined],
])('with 80 euros left today, reads "%s" as %s', (typed, euros) => {
  expect(topUpAmount(cleanTypedEuros(typed), config)).toBe(euros);
});

it('offers only the presets that the limits allow', () => {
  expect(presetsFor(config)).toEqual([25, 50]);
  // A negative rest must not upset the choice: btcMaxNow gives 0 for it, and no preset fits.
  expect(presetsFor({ ...config, monthlyLeftEur: -3 })).toEqual([]);
});

it('trims only the zeros after the point', () => {
  expect([0.0005, 20, 0].map(trimmedBtcText)).toEqual(['0.0005 BTC', '20 BTC', '0 BTC']);
});

it('leaves an invoice open by a clock that is an hour ahead', async () => {
  // The real function is kept before the spy replaces it; calling Date.now inside the mock would
  // call the mock again without end.
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + HOUR_MS);
  await signInAs(sandbox);
  const invoice = await Btc.create('topup', 'onchain', { amountEur: 50 });
  const { result } = await renderHook(() => useSecondsLeft(invoice));
  // secondsLeft in the answer is a span and not a moment, so a wrong device clock does not alter
  // it.
  expect(result.current).toBeGreaterThan(0);
  clock.mockRestore();
});

it('drops the answer of a poll that a later one has overtaken', async () => {
  await signInAs(sandbox);
  const invoice = await Btc.create('topup', 'onchain', { amountEur: 50 });
  const poll = `GET btc/invoices/${invoice.id}`;
  // Holds back the answer to the first poll, so that a later poll can overtake it.
  const release = await sandbox.hold(poll);
  const { result } = await renderHook(() => usePolledInvoice(invoice), { wrapper: onScreen });
  await sandbox.run('btc/state', { state: 'credited' });
  await waitFor(() => expect(result.current.state).toBe('credited'));

  // With the state back at "open", the held answer says "open" whether it was made at the start or
  // is made now. Applying it would therefore show.
  await sandbox.run('btc/state', { state: 'open' });
  await act(async () => {
    await release();
    // One more round trip after the release gives the held answer time to reach the hook.
    await Btc.mine();
  });
  // Proves that no poll is still without an answer. Otherwise the last check could pass merely
  // because the held one had not arrived yet.
  expect((await sandbox.requests(poll)).map(({ status }) => status)).not.toContain(undefined);
  expect(result.current.state).toBe('credited');
});

it('hears on the way back from a wallet that what was sent late has been credited', async () => {
  await signInAs(sandbox);
  const invoice = await Btc.create('topup', 'onchain', { amountEur: 50 });
  const onChange = jest.fn();
  // Begins from an expired invoice, whose window is over although money sent late may still be
  // credited.
  const { result } = await renderHook(() => usePolledInvoice({ ...invoice, state: 'expired' }, onChange), {
    wrapper: onScreen,
  });
  await act(async () => device.app.setState('background'));
  await sandbox.run('btc/state', { state: 'credited' });
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(result.current.state).toBe('credited'));
  // The single change from expired to credited is reported once, not again for the same state.
  expect(onChange).toHaveBeenCalledTimes(1);
});
