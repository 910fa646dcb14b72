import { fireEvent, render, screen } from '@testing-library/react-native';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { WalletSendInternal } from './WalletSendInternal';

const sandbox = setUpSandbox();

it('takes a transfer off the balance once, although its answer was lost and it is sent again', async () => {
  await signInAs(sandbox);
  await sandbox.lose('POST user/me/transfer-internal');
  await render(<WalletSendInternal />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '25');
  await press('Send');
  await settle(sandbox);
  await press('Send');
  await screen.findByText('Sent');
  await settle(sandbox);
  expect(getCurrentUser()?.qvrToken).toBe('12375');
});
