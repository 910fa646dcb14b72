import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useWallet } from './useWallet';

const sandbox = setUpSandbox();

const answered = (path: string, count: number) =>
  waitFor(async () =>
    expect((await sandbox.requests(path)).filter(({ status }) => status)).toHaveLength(count),
  );

it('applies only the load started last, and keeps what that one fails to read', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useWallet(true));
  await waitFor(() => expect(result.current.vesting).toBeTruthy());

  const release = await sandbox.hold('wallet-offline/config');
  await act(async () => result.current.reload());
  await answered('wallet-offline/balances', 2);
  await answered('wallet-offline/packages', 2);

  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 7 });
  await sandbox.fail('wallet-offline/packages');
  await sandbox.fail('user/me/vcvq-balance');
  await act(async () => result.current.reload());
  await waitFor(() => expect(result.current.balances?.rAVUD).toBe(7));

  await release();
  await answered('wallet-offline/config', 3);
  await answered('user/me/vcvq-balance', 2);
  expect(result.current.balances?.rAVUD).toBe(7);
  expect(result.current.packages).toHaveLength(3);
  expect(result.current.vesting).toBeTruthy();
});

it('reads the balances again once a line that dropped is back, however slow it is', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useWallet(true));
  await waitFor(() => expect(result.current.balances).toBeTruthy());

  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 7 });
  await sandbox.drop('wallet-offline/balances');
  const setInterval = jest.spyOn(globalThis, 'setInterval');
  await act(async () => result.current.reload());
  await settle(sandbox);
  expect(result.current.balances?.rAVUD).not.toBe(7);

  const tick = () =>
    act(async () => setInterval.mock.calls.find(([, periodMs]) => periodMs === 20_000)?.[0]());
  const release = await sandbox.hold('wallet-offline/config');
  await tick();
  await tick();
  await release();
  await waitFor(() => expect(result.current.balances?.rAVUD).toBe(7));
  await settle(sandbox);
  expect(await sandbox.requests('GET wallet-offline/balances')).toHaveLength(3);
});

it('finds an awaited top-up and the packs that one failed look had hidden', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/api/wallet-offline/payin', { amount: 25 });
  for (const path of ['payin', 'packages']) await sandbox.drop(`GET wallet-offline/${path}`);
  const setInterval = jest.spyOn(globalThis, 'setInterval');
  const { result } = await renderHook(() => useWallet(true));
  await waitFor(() => expect(result.current.balances).toBeTruthy());
  await act(async () => setInterval.mock.calls.findLast(([, periodMs]) => periodMs === 20_000)?.[0]());
  await waitFor(() => expect(result.current.intents).toHaveLength(1));
  expect(result.current.packages).toHaveLength(3);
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
  await act(async () => {
    result.current.reload();
    news.emit();
  });
  await settle(sandbox);
  expect(await countLoads()).toBe(before + 1);
});
