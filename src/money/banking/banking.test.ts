/*
 * Runs the banking thunks against a sandboxed server and the real store, then checks the state
 * they leave in `bankingReducer`. Every test begins with a sign-in on the one sandbox they share.
 * Answers are failed, held or dropped before the dispatch they are meant for, because a thunk
 * sends its request as soon as it is dispatched.
 */
import { waitFor } from '@testing-library/react-native';

import { setTransactionLoading } from '@/core/store/slices/bankingSlice';
import { store } from '@/core/store/store';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getOutputTokenForUser, getUserBalances } from './balanceThunks';
import { getTransactionHistories } from './historyThunks';
import { internalPayOut } from './payoutThunks';

const sandbox = setUpSandbox();
const HISTORIES = 'user/balances/histories';
const banking = () => store.getState().bankingReducer;

beforeEach(() => signInAs(sandbox));

it('keeps the rows after a failed page, and lets it be asked for again', async () => {
  await store.dispatch(getTransactionHistories(1));
  await sandbox.fail(HISTORIES);
  // The thunk never raises the loading flag itself, so it is raised here; otherwise `false` below
  // would prove nothing.
  store.dispatch(setTransactionLoading());
  await store.dispatch(getTransactionHistories(2));
  expect(banking()).toMatchObject({ payTransactionLoading: false, payTransactionPageNumber: 1 });

  // Only page 1 starts a new list, so page 2 can be repeated and adds its 10 rows to the first 10.
  await store.dispatch(getTransactionHistories(2));
  expect(banking().payTransactionHistories).toHaveLength(20);
});

it('drops a page of the filter before', async () => {
  const release = await sandbox.hold(HISTORIES);
  const oldPage = store.dispatch(getTransactionHistories(2));
  // The old request must be under way before the filter changes, or there would be no late answer
  // to drop.
  await waitFor(async () => expect(await sandbox.requests(HISTORIES)).toHaveLength(1));

  const dateRange = { startDate: new Date() };
  await store.dispatch(getTransactionHistories(1, { paymentType: 0, isZibbo: true, dateRange }));
  await release();
  await oldPage;

  expect(banking().payTransactionHistories).toMatchObject([{ amount: 42 }]);
  // Payment type 0 chose this route. The range has a start but no end, so the query carries
  // neither date.
  const [request] = await sandbox.requests('user/balances/pay-in-histories');
  expect(request?.query).toEqual({ page: '1', limit: '10', isZibbo: 'true' });
});

it('joins payout tokens with their balance and with the market of their id', async () => {
  // NOPE has no market, yet it keeps its row, with an undefined id. A token without a balance gets
  // an undefined amount, not 0.
  await sandbox.answer('blockchain-price/token-list', {
    data: ['BNB', 'ZURED', 'NOPE', 'QVR'].map((token) => ({ token })),
  });
  await store.dispatch(getUserBalances());
  await store.dispatch(getOutputTokenForUser());

  expect(banking().assets.map(({ info, amount }) => [info.id, amount])).toEqual([
    ['binancecoin', undefined],
    ['tether', undefined],
    [undefined, undefined],
    ['corvanta-coin', 12_400],
  ]);
});

it('tells the member of a payout without an answer, and calls back with null', async () => {
  const callback = jest.fn();
  // Without an answer there is no error text to read, so the alert falls back to the general
  // network message.
  await sandbox.drop('POST user/transfer-token');
  await store.dispatch(internalPayOut({}, callback));

  expect(device.alerts.open).toMatchObject([{ title: 'Network error — please retry' }]);
  expect(callback).toHaveBeenCalledWith(null);
});
