import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MyGroupPage } from './MyGroupPage';

const sandbox = setUpSandbox();

it('names no next rank before it knows where the member stands', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET me/rank', { data: {} }, { times: Infinity });
  const release = await sandbox.holdAnswer('GET me/referrals');
  await render(<MyGroupPage />, { wrapper: onScreen });
  expect(await screen.findByText('Generating your link…')).toBeOnTheScreen();
  expect(screen.queryByText(/^Next rank/)).toBeNull();
  await release();
  expect(await screen.findByText(/^Next rank/)).toBeOnTheScreen();
  await settle(sandbox);
});
