import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createPortfolioReader } from './createPortfolioReader';

const sandbox = setUpSandbox();

it('turns whatever is asked during a read into one more read, with the latest prices', async () => {
  await signInAs(sandbox, 'ava');
  const { load, state } = createPortfolioReader();
  await Promise.all(
    [1, 2, 3].map((rate) => load({ prices: [{ code: 'USDC', rate }], hasSmartAccount: false })),
  );

  expect(await sandbox.requests('GET user/balances')).toHaveLength(2);
  expect(state.get().portfolio?.assets.at(-1)).toMatchObject({ id: 'USDC', priceUsd: 3 });
});
