import { screen } from '@testing-library/react-native';

import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

const sandbox = setUpSandbox();

it('leads from the menu to a coin, and on to a top-up', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'MenuTab');
  await press('Your assets');
  await settle(sandbox, 'YourAsset');

  await press(/USDC/);
  await settle(sandbox, 'Market');
  expect(screen.getByRole('heading', { name: 'USD Coin (USDC)' })).toBeOnTheScreen();

  await openAndSettle(sandbox, 'MenuTab');
  await press('Your assets');
  await settle(sandbox, 'YourAsset');
  await press('Pay in');
  await settle(sandbox, 'CorvantaPayHome');
  await screen.findByRole('heading', { name: 'Top up rAVUD' });
});
