/*
 * Checks the customers page against a sandbox server, and the two row readers by themselves. The
 * first test walks through one visit in order: each step relies on the store, search or sheet that
 * the step before it left behind.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { readCustomer, readStoreCustomers } from './CustomerRow';
import { Customers } from './Customers';

const sandbox = setUpSandbox();

it('searches the store that is chosen, writes as it, and goes back to all stores to sort', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Customers />, { wrapper: onScreen });
  await screen.findByText('@hana');
  await fireEvent.press(screen.getByRole('button', { name: 'All Stores' }));
  await fireEvent.press(await screen.findByText('Terra Ceramics'));
  await settle(sandbox);
  // Typed in capitals to show that the search ignores case.
  await fireEvent.changeText(screen.getByRole('searchbox'), 'HANA');
  expect(screen.getAllByText(/^@/)).toHaveLength(1);

  await fireEvent.press(screen.getByRole('button', { name: 'Chat @hana' }));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  expect(device.toasts).not.toContain('Please try again later');
  expect(await sandbox.requests('POST conversation/zibbo')).toMatchObject([
    { body: { storeId: '1', storeOwnerId: '3', userId: '14' } },
  ]);

  // The filter button opens the sheet, so its options can only be pressed after this.
  await fireEvent.press(screen.getByRole('button', { name: 'Filter' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Fewest orders first' }));
  await settle(sandbox);
  // Sorting has moved the page from the chosen store back to all stores.
  expect(screen.getByRole('button', { name: 'All Stores' })).toBeOnTheScreen();
  expect((await sandbox.requests('GET customers')).at(-1)?.query).toEqual({
    page: '1',
    limit: '1000',
    orders: 'increasing',
  });
});

it('tells a customer from the order that names them', () => {
  // A total of 0 gives way to `orders`, hence 3, and the name 'null null' is read as no name.
  expect(readCustomer({ id: 4, userName: 'null null', total: 0, orders: 3, price: 45.5 })).toMatchObject({
    name: '',
    orders: 3,
    price: '45.5',
  });
  // Here `total` is the order's own 52.5, so the count must come from `orders`. Two orders of
  // customer 14 make one row, with the customer's id in place of 'a-1'.
  const order = { id: 'a-1', customerId: 14, customer: 'hana', total: 52.5, orders: 2 };
  expect(readStoreCustomers([order, { ...order, id: 'a-2' }])).toMatchObject([
    { id: '14', name: 'hana', orders: 2 },
  ]);
});
