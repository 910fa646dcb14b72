import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MarketHomepage } from './MarketHomepage';

const sandbox = setUpSandbox();

it('does not call holdings worth nothing whose balances did not come', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET user/balances');
  const { unmount } = await render(<MarketHomepage />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.queryAllByText(/^\$/)).toHaveLength(0);

  await unmount();
  await render(<MarketHomepage />, { wrapper: onScreen });
  expect(await screen.findAllByText(/^\$[1-9]/)).not.toHaveLength(0);
  await settle(sandbox);
});
