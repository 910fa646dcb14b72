/*
 * Tests the top-up sheet from the form to the invoice, above all after a lost answer or request.
 * The sandbox plays the server, and the number and content of the create requests show whether an
 * invoice was reused or made anew.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { BtcTopUpSheet } from './BtcTopUpSheet';

const sandbox = setUpSandbox();
const CREATE = 'POST btc/invoices';
const onInvoiceLeft = jest.fn();

/**
 * Waits for the button, so it also works for a second try, once the form is ready again.
 */
const create = async () =>
  userEvent.press(await screen.findByRole('button', { name: 'Get payment details' }));

beforeEach(async () => {
  await signInAs(sandbox);
  await render(<BtcTopUpSheet visible onClose={jest.fn()} onInvoiceLeft={onInvoiceLeft} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
});

it('shows the invoice whose answer got lost, and makes no second one', async () => {
  await sandbox.lose(CREATE);
  // The look for the lost invoice fails too. Otherwise the first try would already show it and no
  // message would come.
  await sandbox.fail('GET btc/invoices');
  await create();
  await screen.findByText('No answer came, so this may have gone through.');
  await create();
  await screen.findByText('Lightning invoice');
  expect(await sandbox.requests(CREATE)).toHaveLength(1);
});

it('tells of an invoice that is left unpaid, since its money may come later', async () => {
  await create();
  await screen.findByText('Lightning invoice');
  // "Done" leads back to the form, not out of the sheet, and still has to report the invoice as
  // left.
  await userEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect(onInvoiceLeft).toHaveBeenCalledTimes(1);
});

it('makes another invoice for another amount after a lost answer', async () => {
  await sandbox.lose(CREATE);
  await sandbox.fail('GET btc/invoices');
  await create();
  await screen.findByText('No answer came, so this may have gone through.');
  await userEvent.press(screen.getByRole('button', { name: '€100,00' }));
  await create();
  await screen.findByText('Lightning invoice');
  // The last request counts, as the lost one came before it. Its amount differs from the €100
  // agreed to now, so that invoice is no match.
  expect((await sandbox.requests(CREATE)).at(-1)?.body).toMatchObject({ input: { amountEur: 100 } });
});

it('makes the first invoice after a lost request, where the service leaves out an empty list', async () => {
  // The answer has no `data` at all, each time it is asked. That must count as "no invoices" and
  // not block the second try.
  await sandbox.answer('GET btc/invoices', {}, { times: Infinity });
  await sandbox.drop(CREATE);
  await create();
  await waitFor(async () => expect(await sandbox.requests(CREATE)).toHaveLength(1));
  await settle(sandbox);
  await create();
  await screen.findByText('Lightning invoice');
});
