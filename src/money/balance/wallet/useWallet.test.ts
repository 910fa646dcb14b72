/*
 * Exercises the wallet hook against a sandbox server, mostly for what happens when loads overlap,
 * fail or go stale. The tests change the ledger behind the hook's back, hold or drop single
 * requests, and then check which answer the hook ends up showing. Counts of requests serve as
 * evidence of how many loads were started.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { createElement, type PropsWithChildren } from 'react';

import { loadAppConfig } from '@/config/loadAppConfig';
import { runOnPayment } from '@/core/payment/useOnPayment';
import { createEmitter } from '@/lib/createEmitter';
import { FailedLoads } from '@/lib/failedLoads';
import { RecordNews } from '@/lib/recordNews';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useWallet } from './useWallet';

const sandbox = setUpSandbox();

/**
 * Counts only requests that already have a status, so one that is being held is left out. The
 * count must match exactly.
 */
const answered = (path: string, count: number) =>
  waitFor(async () =>
    expect((await sandbox.requests(path)).filter(({ status }) => status)).toHaveLength(count),
  );

it('applies only the load started last, and keeps what that one fails to read', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useWallet(true));
  await waitFor(() => expect(result.current.vesting).toBeTruthy());

  // Keeps the second load unfinished, since a load applies its contents only after all its
  // requests have settled.
  const release = await sandbox.hold('wallet-offline/config');
  await act(async () => result.current.reload());
  // The second load must have its old balance before the ledger changes; otherwise it could read 7
  // as well, and the checks below would prove nothing.
  await answered('wallet-offline/balances', 2);
  await answered('wallet-offline/packages', 2);

  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 7 });
  // The third load now fails to read packages and vesting, so both must survive from an earlier
  // load.
  await sandbox.fail('wallet-offline/packages');
  await sandbox.fail('user/me/vcvq-balance');
  await act(async () => result.current.reload());
  await waitFor(() => expect(result.current.balances?.rAVUD).toBe(7));

  await release();
  await answered('wallet-offline/config', 3);
  // Three loads, but only two requests for the vesting: the overtaken load stops before it asks
  // for that.
  await answered('user/me/vcvq-balance', 2);
  expect(result.current.balances?.rAVUD).toBe(7);
  expect(result.current.packages).toHaveLength(3);
  expect(result.current.vesting).toBeTruthy();
});

it('has what one failed look had hidden asked for again, and drops no answer that is slow', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/api/wallet-offline/payin', { amount: 25 });
  for (const path of ['balances', 'payin', 'packages', 'transfers'])
    await sandbox.drop(`GET wallet-offline/${path}`);
  await sandbox.drop('GET user/me/vcvq-balance');
  const onUntold = jest.fn((_error: unknown, _repeat: () => unknown) => noop);
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(FailedLoads, { value: onUntold }, children);
  const { result } = await renderHook(() => useWallet(true), { wrapper });
  // Four wallet requests and the vesting balance fail, and each is reported separately with its
  // own way to repeat.
  await waitFor(() => expect(onUntold).toHaveBeenCalledTimes(5));
  expect(result.current.balances).toBeUndefined();

  const release = await sandbox.hold('wallet-offline/config');
  // All five repeats are called in one go while the config is slow. They must neither start five
  // loads nor cancel the one under way.
  await act(async () => onUntold.mock.calls.forEach(([, repeat]) => repeat()));
  await release();
  await waitFor(() => expect(result.current.vesting).toBeTruthy());
  expect(result.current).toMatchObject({ balances: {}, intents: [{}], transfers: expect.any(Array) });
  expect(result.current.packages).toHaveLength(3);
  // One request from the failed look and one from the shared repeat.
  expect(await sandbox.requests('GET wallet-offline/balances')).toHaveLength(2);
});

it('shows the money that a push has told of', async () => {
  const news = createEmitter();
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(RecordNews, { value: news.subscribe }, children);
  await signInAs(sandbox);
  const { result } = await renderHook(() => useWallet(true), { wrapper });
  await waitFor(() => expect(result.current.balances).toBeTruthy());
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 7 });
  await act(async () => news.emit());
  await waitFor(() => expect(result.current.balances?.rAVUD).toBe(7));

  const countLoads = async () => (await sandbox.requests('GET wallet-offline/balances')).length;
  const before = await countLoads();
  // A reload and a push arrive together. The push finds a load that has just begun and is content
  // with it, so the count rises by one, not two.
  await act(async () => {
    result.current.reload();
    news.emit();
  });
  await settle(sandbox);
  expect(await countLoads()).toBe(before + 1);
});

it('lets the member pay again only when it shows what is left', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useWallet(true));
  await waitFor(() => expect(result.current.vesting).toBeTruthy());
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 7 });
  // There is no `waitFor` after this on purpose: the promise given to the payment must not resolve
  // before the new balance is in the hook.
  await act(runOnPayment);
  expect(result.current.balances?.rAVUD).toBe(7);
});

it('shows a bitcoin payment that arrives after its sheet was closed', async () => {
  hurryIntervals();
  await signInAs(sandbox);
  // The invoices are asked for only if the bitcoin feature is on, and that is read from the app
  // config store.
  await loadAppConfig();
  const { result } = await renderHook(() => useWallet(true));
  await waitFor(() => expect(result.current.vesting).toBeTruthy());
  const before = result.current.balances!.rAVUD!;
  const order = { kind: 'topup', method: 'onchain', input: { amountEur: 50 } };
  await sandbox.actAs('ava', 'POST', '/api/btc/invoices', order);
  await act(async () => result.current.reload());
  await waitFor(() => expect(result.current.awaitsBitcoin).toBe(true));

  // It arrives after the balance was read, and before the invoices are.
  const balances = 'GET wallet-offline/balances';
  const asked = (await sandbox.requests(balances)).length;
  // Holds a load open between its two answers: it has the old balance, but will learn of the
  // invoice only after the payment.
  const release = await sandbox.hold('GET btc/invoices');
  await waitFor(async () => expect((await sandbox.requests(balances)).length).toBeGreaterThan(asked));
  await sandbox.settle('ava', 'The payment arrives');
  await act(async () => release());
  // The held load ends the waiting and with it the interval, yet brings the old balance. The
  // higher one can come only from the extra reload that follows when nothing is awaited any more.
  await waitFor(() => expect(result.current.balances!.rAVUD).toBeGreaterThan(before));
  expect(result.current.awaitsBitcoin).toBe(false);
});
