/*
 * Checks that an open order view follows its order without being opened again. It creates an order
 * in the sandbox, renders the view under a news source that the test controls, settles the payment
 * and then emits, after which the view must show the new status and drop the bank details.
 */
import { act, render, screen } from '@testing-library/react-native';

import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { BankOrders } from './BankOrders';
import { BankOrderView } from './BankOrderView';

const sandbox = setUpSandbox();

it('says that the money has arrived as soon as a push tells of it, and no longer where to send it', async () => {
  await signInAs(sandbox, 'ava');
  const result = await BankOrders.create('topup', { amount: 25 });
  const news = createEmitter();
  await render(
    <RecordNews value={news.subscribe}>
      <BankOrderView result={result} onDone={() => undefined} />
    </RecordNews>,
    { wrapper: onScreen },
  );
  expect(screen.getByText('Waiting')).toBeOnTheScreen();
  expect(screen.getByText('IBAN')).toBeOnTheScreen();
  await sandbox.settle('ava', 'The money arrives');
  // Settling changes only the sandbox's side; this emit plays the push that makes the view look
  // again.
  await act(async () => news.emit());
  expect(await screen.findByText('Paid')).toBeOnTheScreen();
  expect(screen.queryByText('IBAN')).toBeNull();
});
