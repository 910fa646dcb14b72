/*
 * Tests paying for gifts where it can go wrong: lost answers, double taps, stale prices. Some
 * tests call the hook directly to see its balance and busy state, others press the button in the
 * real sheet. The measure is mostly the number of gift requests that reached the sandbox, as each
 * may cost the member money, and the balance afterwards.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { GiftSheet } from './GiftSheet';
import { useGifts } from './useGifts';

const sandbox = setUpSandbox();

it('sends no second gift before the balance after a lost answer is known', async () => {
  await signInAs(sandbox, 'ava');
  // Mounted hidden and opened afterwards, since the loads hang on the key of an opening.
  const { result, rerender } = await renderHook(
    (visible: boolean) => useGifts({ visible, liveId: '1', topOnly: false }),
    { initialProps: false, wrapper: onScreen },
  );
  await rerender(true);
  await waitFor(() => expect(result.current.catalog.data).toBeDefined());
  const before = result.current.catalog.data?.balance ?? 0;
  await act(async () => result.current.select(3));

  // Holding the answer leaves time to break the catalog after the gift has reached the service and
  // before its answer is lost.
  const loseNow = await sandbox.holdAnswer('POST live/:id/gift');
  await sandbox.lose('POST live/:id/gift');
  await act(async () => result.current.send());
  await waitFor(async () => expect(await sandbox.requests('POST live/:id/gift')).toHaveLength(1));
  // From here the balance cannot be read either, so nothing can tell whether the gift was paid.
  await sandbox.drop('GET live/gifts', { times: 9 });
  await loseNow();
  await waitFor(() => expect([device.alerts.open.length, result.current.busy]).toEqual([1, false]));
  // This send must end without a request, which the count below, still one, shows.
  await act(async () => result.current.send());
  await waitFor(() => expect(result.current.busy).toBe(false));
  expect(await sandbox.requests('POST live/:id/gift')).toHaveLength(1);

  await sandbox.restore('GET live/gifts');
  await act(async () => result.current.send());
  // One price of 10 has left the balance: the first gift was paid although its answer never came.
  await waitFor(() => expect(result.current.catalog.data?.balance).toBe(before - 10));
});

it('knows a gift as sent by its price, which has left the balance, when the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  const onSent = jest.fn();
  const { result, rerender } = await renderHook(
    (visible: boolean) => useGifts({ visible, liveId: '1', topOnly: false, onSent }),
    { initialProps: false, wrapper: onScreen },
  );
  await rerender(true);
  await waitFor(() => expect(result.current.catalog.data).toBeDefined());
  const before = result.current.catalog.data?.balance ?? 0;
  await act(async () => result.current.select(3));
  // Another phone sends one as well, which is no sign that this one's has arrived.
  await sandbox.actAs('ava', 'POST', '/api/live/1/gift', { giftId: 3 });
  // With a balance of 100 the other phone leaves 90, and a gift of 10 should then leave 80. The
  // dropped request leaves 90, so nothing was sent. The lost answer leaves 80, so the gift counts
  // as sent.
  for (const isPaid of [false, true]) {
    await (isPaid ? sandbox.lose('POST live/:id/gift') : sandbox.drop('POST live/:id/gift'));
    await act(async () => result.current.send());
    // Still one alert after the second round, as a gift recognised by the balance adds none.
    await waitFor(() => expect([device.alerts.open.length, result.current.busy]).toEqual([1, false]));
    expect(onSent).toHaveBeenCalledTimes(isPaid ? 1 : 0);
  }
  // Two gifts of 10 are gone, the other phone's and this one's.
  expect(result.current.catalog.data?.balance).toBe(before - 20);
});

it('sends one gift for a double tap, also where the answer is there before the second tap', async () => {
  await signInAs(sandbox, 'ava');
  const sheet = (visible: boolean) => <GiftSheet visible={visible} liveId="1" onClose={jest.fn()} />;
  await render(sheet(false), { wrapper: onScreen });
  await screen.rerender(sheet(true));
  await fireEvent.press(await screen.findByText('Rose'));
  // The second tap comes 300 ms after the first and sends nothing. The third, 700 ms after the
  // first, is meant as a new gift.
  for (const [timestamp, count] of [
    [1000, 1],
    [1300, 1],
    [1700, 2],
  ] as const) {
    const send = await screen.findByRole('button', { name: /^Send/ });
    // The event carries its own time and place, so the distance between taps does not depend on
    // how fast the test runs.
    await fireEvent.press(send, { nativeEvent: { pageX: 90, pageY: 500, timestamp } });
    await settle(sandbox);
    expect(await sandbox.requests('POST live/:id/gift')).toHaveLength(count);
    // Until the viewer can have seen that it is sent.
    await delay(DOUBLE_TAP_MS);
  }
});

it('has the prices and the balance of now for whoever comes back to the open sheet', async () => {
  await signInAs(sandbox, 'ava');
  const { result, rerender } = await renderHook(
    (visible: boolean) => useGifts({ visible, liveId: '1', topOnly: false }),
    { initialProps: false, wrapper: onScreen },
  );
  await rerender(true);
  await waitFor(() => expect(result.current.catalog.data).toBeDefined());
  await act(async () => device.app.setState('background'));
  // Set while the app is in the background, so that a balance of 7 can only come from a reading
  // made on return.
  await sandbox.answer('GET live/gifts', { balance: 7, gifts: [] });
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(result.current.catalog.data?.balance).toBe(7));
});

it('sends no gift that has become dearer while its sheet was open', async () => {
  await signInAs(sandbox, 'ava');
  const sheet = (visible: boolean) => <GiftSheet visible={visible} liveId="1" onClose={jest.fn()} />;
  await render(sheet(false), { wrapper: onScreen });
  await screen.rerender(sheet(true));
  await fireEvent.press(await screen.findByText('Rose'));
  const { data } = await sandbox.actAs<{ data: { gifts: object[] } }>('ava', 'GET', '/api/live/gifts');
  // Two readings at the new price, one for each press below: the first finds 9 where 1 was shown
  // and sends nothing, the second finds the 9 that the button shows by then.
  await sandbox.answer(
    'GET live/gifts',
    { ...data, gifts: data.gifts.map((gift) => ({ ...gift, price: 9 })) },
    { times: 2 },
  );
  await press(/^Send .* 1 vCVQ/);
  await settle(sandbox);
  expect(await sandbox.requests('POST live/:id/gift')).toEqual([]);
  await press(/^Send .* 9 vCVQ/);
  await settle(sandbox);
  expect(await sandbox.requests('POST live/:id/gift')).toHaveLength(1);
});
