import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { RefundedProducts } from './RefundedProducts';

const sandbox = setUpSandbox();

it('shows a return parcel as saved when only the answer got lost', async () => {
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Add return tracking');
  await fireEvent.changeText(screen.getByLabelText('Courier'), 'BRT');
  await fireEvent.changeText(screen.getByLabelText('Tracking number'), 'BRT42');
  await sandbox.lose('POST shipment/refund/:id');
  await press('Save tracking');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Add return tracking' })).toBeNull());
  await settle(sandbox);
});
