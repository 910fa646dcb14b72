import { render, screen } from '@testing-library/react-native';

import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { bankTransfers } from './bankTransfers';
import { BankOrdersScreen } from './list/BankOrdersScreen';

const sandbox = setUpSandbox();
const CREATE = 'POST bank-orders/topup';

it('makes a new order once the member was shown the one whose answer got lost', async () => {
  await signInAs(sandbox);
  const order = () => bankTransfers.begin()({ kind: 'topup', body: { amount: 25 } });
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, CREATE, 'GET bank-orders', async () => {
    first = expect(order()).rejects.toThrow();
  });
  await first;

  await render(<BankOrdersScreen />, { wrapper: onScreen });
  await screen.findByText('Waiting for your transfer');
  await press('Bank details');
  await order();
  expect(await sandbox.requests(CREATE)).toHaveLength(2);
});
