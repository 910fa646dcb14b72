/*
 * Runs the activity hook against the sandbox to see that paging neither loses nor repeats entries.
 * The first test covers failed requests, and the other two a push that brings a new entry, before
 * or during the loading of a further page. `openActivity` prepares those two: it makes real
 * transfers, signs the receiver in and waits for the first page of 20.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';
import { createElement, type PropsWithChildren } from 'react';

import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { getOnchainHistory } from '@/money/wallet/history/historyApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { describeActivity } from './describeActivity';
import { useWalletActivity } from './useWalletActivity';

const sandbox = setUpSandbox();
const HISTORY = 'GET user/me/onchain-history';

it('asks for no second page before the first has come, and then keeps twin entries and a filed withdrawal', async () => {
  // Has no id, so two of them are equal in every field, and yet both have to be listed.
  const twin = {
    type: 'INTERNAL_TRANSFER_IN',
    timestamp: '2026-03-01',
    token: 'vCVQ',
    amount: 5,
    counterpartyId: 7,
  };
  await signInAs(sandbox, 'ava');
  await sandbox.fail(HISTORY, { status: 503 });
  await sandbox.answer('GET user/payout', [{ id: 1, status: 1, amount: 60, createdAt: '2026-04-01' }]);
  const { result } = await renderHook(useWalletActivity);
  await waitFor(() =>
    expect([result.current.entries.status, result.current.ledger.status]).toEqual(['failed', 'ready']),
  );

  // With the first page failed there is nothing to continue from, so the count of requests has to
  // stay at 1.
  await act(() => result.current.entries.loadMore());
  expect(await sandbox.requests(HISTORY)).toHaveLength(1);

  // The record of an unknown type is expected to drop out, which leaves the two twins.
  await sandbox.answer(HISTORY, { list: [twin, twin, { type: 'SOMETHING_NEW' }] });
  await act(() => result.current.entries.refresh());
  // The payout has been read once by now. This reload fails, and the withdrawal must stay listed
  // all the same.
  await sandbox.fail('GET user/payout', { status: 503 });
  await act(() => result.current.payouts.reload());
  // The withdrawal is from April and the twins are from March, so it comes first.
  expect(result.current.items.map((item) => describeActivity(item, 'en').title)).toEqual([
    'Withdrawal',
    'Received 5 vCVQ',
    'Received 5 vCVQ',
  ]);
});

async function openActivity(count: number) {
  // The amount doubles as the request id. Each call uses another amount, so each is a transfer of
  // its own and can be told apart in the list.
  const receive = (amount: number) =>
    sandbox.actAs('liam', 'POST', '/api/user/transfer-token', {
      receiverId: 1,
      token: 'USDT',
      amount,
      requestId: String(amount),
    });
  // Enough for every transfer: 1 to 61 add up to 1891.
  await sandbox.run('ledger/balance', { username: 'liam', token: 'USDT', amount: 10_000 });
  for (const amount of range(1, count + 1)) await receive(amount);
  await signInAs(sandbox, 'ava');
  const news = createEmitter();
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(RecordNews, { value: news.subscribe }, children);
  const { result } = await renderHook(useWalletActivity, { wrapper });
  // The ids are taken off so that the rows can be compared with what `getOnchainHistory` returns.
  const shown = () => result.current.entries.items.map(({ id: _id, ...entry }) => entry);
  await waitFor(() => expect(shown()).toHaveLength(20));
  return { receive, news, shown, loadMore: () => result.current.entries.loadMore() };
}

it('lacks no earlier entry, and lists none twice, once a push has brought a new one', async () => {
  const { receive, news, shown, loadMore } = await openActivity(40);
  await act(loadMore);
  expect(shown()).toHaveLength(40);

  await receive(41);
  const { list } = await getOnchainHistory(1, 100);
  await act(async () => news.emit());
  // With 41 entries and 40 places, the new one comes in at the top and the oldest drops off the
  // end. The next page has to bring back just that one.
  await waitFor(() => expect(shown()).toEqual(list.slice(0, 40)));
  await act(loadMore);
  expect(shown()).toEqual(list);
});

it('lacks none either when the push came while an earlier page was on its way', async () => {
  const { receive, news, shown, loadMore } = await openActivity(60);
  const arrive = async (count: number) =>
    waitFor(async () => expect(await sandbox.requests(HISTORY)).toHaveLength(count));
  // Holding the answers fixes their order: the page is asked for before transfer 61 and the news
  // after it, and the page is answered first.
  const releaseMore = await sandbox.holdAnswer(HISTORY);
  // The promise is not awaited, because its answer is held and `act` would never finish.
  await act(async () => void loadMore());
  await arrive(2);
  await receive(61);
  const releaseNews = await sandbox.holdAnswer(HISTORY);
  await act(async () => news.emit());
  await arrive(3);
  await act(releaseMore);
  // The held page still counts once it arrives: 20 and 20 make 40, before the news is let through.
  await waitFor(() => expect(shown()).toHaveLength(40));
  await act(releaseNews);
  const { list } = await getOnchainHistory(1, 60);
  await waitFor(() => expect(shown()[0]).toEqual(list[0]));

  // Three pages make 60, so the list has to match the newest 60 of the 61 transfers, with no gap
  // where the push moved the pages on.
  await act(loadMore);
  expect(shown()).toEqual(list);
});
