import { render, screen, waitFor } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { StoresScreen } from './StoresScreen';

const sandbox = setUpSandbox();

it('sells no days in the sponsored row to a store that buyers cannot find', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.actAs('sofia', 'PUT', '/market/stores/1/close');
  await render(<StoresScreen />, { wrapper: onScreen });
  await screen.findByText('Terra Ceramics');
  await press('Store actions: Terra Ceramics');
  await screen.findByText('Reopen store');
  expect(screen.queryByText('Sponsor store')).toBeNull();
  await press('Reopen store');
  await waitFor(() => expect(screen.queryByText('Reopen store')).toBeNull());
  await press('Store actions: Terra Ceramics');
  expect(await screen.findByText('Sponsor store')).toBeOnTheScreen();
});
