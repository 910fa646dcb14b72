/*
 * Checks that a payment whose answer got lost is not begun twice, for top-ups and gift cards
 * alike. Each test loses the first request, sends again through the same function and counts the
 * begin requests that the sandbox saw.
 */
import { HOUR_MS } from '@/lib/durations';
import { topUps } from '@/money/balance/client/topUps';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { GiftCards, giftPayIns } from './GiftCards';

const sandbox = setUpSandbox();

describe.each([
  ['a top-up', 'POST wallet-offline/payin', 'GET wallet-offline/payin', () => pay(topUps.begin(), 25)],
  [
    'a gift card',
    'POST giftcards/products/:id/buy',
    'GET giftcards/mine',
    () => pay(giftPayIns.begin(), '2'),
  ],
])('for %s', (_, begin, look, start) => {
  async function loseFirst() {
    await signInAs(sandbox);
    // `begin()` runs once, in `start`, so every later `send()` repeats the same pay-in.
    const send = start();
    let first: Promise<unknown> = Promise.resolve();
    await loseForGood(sandbox, begin, look, async () => {
      // Stored and not awaited here, so the callback can return while the request is pending.
      first = expect(send()).rejects.toThrow();
    });
    await first;
    return send;
  }

  it('begins no second payment while nobody can tell of the first', async () => {
    const send = await loseFirst();
    await sandbox.answer(look, { data: {} });
    // The first repeat rejects and the second resolves, still with one begin request.
    await expect(send()).rejects.toThrow();
    await send();
    expect(await sandbox.requests(begin)).toHaveLength(1);
  });

  it('begins another once the first has expired', async () => {
    const send = await loseFirst();
    await sandbox.passTime(3 * HOUR_MS);
    // From their answers the phone learns the time.
    for (const ask of [GiftCards.catalog, GiftCards.mine]) await ask();
    await send();
    expect(await sandbox.requests(begin)).toHaveLength(2);
  });
});

function pay<Body>(make: (body: Body) => Promise<unknown>, body: Body) {
  return () => make(body);
}
