/*
 * Checks the payment card against a sandbox ledger: which balance is enough, and which taps may
 * count as a payment. The status has quotes but nothing free, so the card has to ask for money.
 * The last two tests raise a balance that was too low, which swaps "Top up" for a usable pay
 * button, and look at the tap that follows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import type { GestureResponderEvent } from 'react-native';

import { readAiStoreStatus } from '@/ai/shop/client/AiStoreStatus';
import { runOnPayment } from '@/core/payment/useOnPayment';
import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { isStrayTap } from '@/ui/basics/isStrayTap';

import { PayToGenerate } from './PayToGenerate';

const sandbox = setUpSandbox();
const status = readAiStoreStatus({ enabled: true, quotes: { rAVUD: 5.39, vCVQ: 539 } })!;

// The price is 539 vCVQ. Of 4538 the seller can spend 4538 - 4000 = 538, which is one short and
// brings the alert. Of 4539 exactly 539 are left, and a balance equal to the price is enough.
it.each([
  ['refuses', 4538, 1],
  ['takes', 4539, 0],
])('%s a payment in vCVQ by what is unlocked', async (_, amount, warnings) => {
  await signInAs(sandbox);
  // 4,000 of them are locked.
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount });
  await render(<PayToGenerate mode="interview" status={status} busy={false} onGenerate={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  await press('539 vCVQ');
  expect(screen.getByText(new RegExp(`^Your balance: .* ${amount - 4000} vCVQ$`))).toBeOnTheScreen();
  expect(screen.queryAllByRole('alert')).toHaveLength(warnings);
});

it('does not pay by a tap that was meant for "Top up", which has just gone', async () => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1 });
  const onGenerate = jest.fn();
  await render(<PayToGenerate mode="interview" status={status} busy={false} onGenerate={onGenerate} />, {
    wrapper: onScreen,
  });
  await screen.findByRole('button', { name: 'Top up' });
  // The balance of 1 is below 5.39. The money arrives while the app is in the background, and the
  // return to the foreground makes the card read it.
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 50 });
  await act(async () => device.app.setState('active'));
  const pay = await screen.findByRole('button', { name: /^✨ Pay/, disabled: false });
  // A bare press right after the change is the late tap and must be dropped. The press() after it
  // must pay, exactly once.
  await fireEvent.press(pay, { nativeEvent: { pageX: 200, pageY: 500 } });
  expect(onGenerate).not.toHaveBeenCalled();
  await press(/^✨ Pay/);
  expect(onGenerate).toHaveBeenCalledTimes(1);
});

it('takes no tap from the screen above it, on which the money has come', async () => {
  // The taps of the last test.
  await delay(DOUBLE_TAP_MS);
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1 });
  // Here another screen covers the card when the money comes.
  const { cover } = await renderCoverable(() => (
    <PayToGenerate mode="interview" status={status} busy={false} onGenerate={jest.fn()} />
  ));
  await screen.findByRole('button', { name: 'Top up' });
  await cover();
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 50 });
  await act(runOnPayment);
  await settle(sandbox);
  const nativeEvent = { pageX: 200, pageY: 500, timestamp: Date.now() };
  // The card beneath must not claim this tap, which belongs to a button of the covering screen.
  expect(isStrayTap({ nativeEvent } as GestureResponderEvent, 'Done')).toBe(false);
});
