import { topUps } from '@/money/balance/client/topUps';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { giftPayIns } from './GiftCards';

const sandbox = setUpSandbox();

it.each([
  ['a top-up', 'POST wallet-offline/payin', 'GET wallet-offline/payin', () => pay(topUps.begin(), 25)],
  [
    'a gift card',
    'POST giftcards/products/:id/buy',
    'GET giftcards/mine',
    () => pay(giftPayIns.begin(), '2'),
  ],
])('begins no second payment for %s while nobody can tell of the first', async (_, begin, look, start) => {
  await signInAs(sandbox);
  const send = start();
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, begin, look, async () => {
    first = expect(send()).rejects.toThrow();
  });
  await first;
  await sandbox.answer(look, { data: {} });
  await expect(send()).rejects.toThrow();
  await send();
  expect(await sandbox.requests(begin)).toHaveLength(1);
});

function pay<Body>(make: (body: Body) => Promise<unknown>, body: Body) {
  return () => make(body);
}
