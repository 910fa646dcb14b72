import { act } from '@testing-library/react-native';

import '@/app/startUp/prepareProcess';
import { startAddAccount } from '@/accounts/saved/startAddAccount';
import { switchAccount } from '@/accounts/saved/switchAccount';
import { testHandle } from '@/app/sandbox/testHandle';
import { persistor } from '@/core/store/store';
import { parseJson } from '@/lib/read';
import { tryClaimOnboardingAirdrop } from '@/money/keys/onboardingAirdrop';
import { device } from '@/testing/device';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

const PASSWORD = 'Corvanta#2024';
const PRIYA = '10';
/** The topics that write most to the store and to storage. */
const TOPICS =
  /^(chat\/(inbox|room)|market\/(cart|catalogue|home)|money\/(balance|wallet)|news|notifications|rewards|settings\/account|social\/(feed|profile))$/;
/** The saved accounts, the id of the installation, where the phone is, its wallet, on how many days it was used, what is the same for everybody, and what is under an id. */
const OF_THE_PHONE =
  /^(cq\.accounts\.|analytics:installId|region:v1|coinsPrices|lp:v2:|@zibbo_service_v1|@cvrq_daily_streak|corvanta\.(onboarding|wallet)\.)|[:.]1(\/|\.|$)/;

const sandbox = setUpSandbox();

/** Each number, flag and text, and the length of each list, by its path. */
function leavesOf(value: unknown, path: string): [string, unknown][] {
  // The store is kept as texts within a text.
  const record = typeof value === 'string' ? (parseJson(value) ?? value) : value;
  if (typeof record !== 'object' || record === null) return [[path, record]];
  const length: [string, unknown][] = Array.isArray(record) ? [[`${path}#`, record.length]] : [];
  return [
    ...length,
    ...Object.entries(record).flatMap(([key, member]) => leavesOf(member, `${path}/${key}`)),
  ];
}

async function readHeld() {
  // The store is written with a delay.
  await persistor.flush();
  return new Map([
    ...leavesOf(JSON.stringify(testHandle.getState()), 'store'),
    ...[...device.storage.values]
      .filter(([key]) => !OF_THE_PHONE.test(key))
      .flatMap(([key, text]) => leavesOf(text, key)),
  ]);
}

async function signIn(username: string) {
  await act(async () => {
    await testHandle.signIn(`${username}@example.com`, PASSWORD);
    await testHandle.home();
  });
  await settle(sandbox);
}

it('leaves no number, flag or list of one member to the next', async () => {
  const smartAccountAddress = `0x${'12'.repeat(20)}`;
  await sandbox.updateMember('ava', { smartAccountAddress });
  await renderApp(sandbox, null);
  await signIn('priya');
  const clean = await readHeld();
  await act(() => startAddAccount());
  await signIn('ava');
  const routes = readSampledRoutes(require).filter(
    ({ topic, member }) => member === 'ava' && TOPICS.test(topic),
  );
  for (const { name, params } of routes) {
    await openAndSettle(sandbox, name, params);
    await act(async () => testHandle.home());
  }
  await act(() => tryClaimOnboardingAirdrop(smartAccountAddress, 'verified'));
  const avas = await readHeld();

  await act(() => switchAccount(PRIYA));
  await settle(sandbox);
  const left = [...(await readHeld())].filter(
    ([path, value]) => value !== 0 && avas.get(path) === value && clean.get(path) !== value,
  );
  expect(left).toEqual([]);
});
