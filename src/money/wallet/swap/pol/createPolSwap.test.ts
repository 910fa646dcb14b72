/*
 * Drives createPolSwap against the sandbox's server and chain, mostly to show that one intended
 * deposit leaves the wallet once, whatever gets lost on the way. The tests break a single link,
 * such as storage, the report, the node's answer or the visit itself, and then call proceed or
 * load again. They judge by the swap's state, by the pending record and, where a second payment is
 * the danger, by the number of transactions sent from the address. The last table checks
 * checkDeposit by itself.
 */
import { waitFor } from '@testing-library/react-native';

import { plainHttp } from '@/core/http/plainHttp';
import { privateKeyToAccount } from '@/money/keys/chain/chainLibrary';
import { findOpenDeposit } from '@/money/keys/record/findOpenDeposit';
import { clearPendingSwap, loadPendingSwap, savePendingSwap } from '@/money/keys/record/pendingSwap';
import { myWallet } from '@/money/keys/record/phoneWallet';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { garbleNextSend, leaveOldWallet } from '@/testing/walletFixtures';

import { checkDeposit } from './checkDeposit';
import { createPolSwap } from './createPolSwap';

const sandbox = setUpSandbox();
const REPORT = 'POST wallet/swap-pol-for-cvq';
const KEY = `0x${'17'.repeat(32)}`;
const { address } = privateKeyToAccount(KEY);
/**
 * One POL in wei. With the sandbox's rate of 12, a deposit of 10 POL is expected to bring 120n
 * times this.
 */
const POL = 10n ** 18n;

// A record left behind would be picked up by the next test's load, so it is removed by the hash it
// was stored under.
afterEach(async () => {
  const wallet = await myWallet();
  await clearPendingSwap(wallet, (await loadPendingSwap(wallet))?.txHash ?? '');
});

it('deposits once, through a double tap, a record that cannot be stored and a failed report', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  const swap = createPolSwap();
  await swap.load();

  // The failed write below is expected to warn, and just that one warning is silenced.
  jest.spyOn(console, 'warn').mockImplementationOnce(() => undefined);
  device.storage.failNext('write', 'cq_pending_swap_v1');
  await sandbox.drop(REPORT);
  // Both calls start before either has finished, as with a double tap. The deposit leaves, but its
  // report is lost, so the swap ends in an error.
  await Promise.all([swap.proceed('10'), swap.proceed('10')]);
  expect(swap.state.get()).toMatchObject({ phase: 'error', message: 'Errore sconosciuto durante lo swap.' });

  // This has to report the deposit that already left, not pay again. The transaction count of 0x1
  // below is the proof, as it includes pending ones.
  await swap.proceed('10');
  expect(swap.state.get()).toMatchObject({ phase: 'done', result: { amountCVQ: String(120n * POL) } });
  expect(
    await sandbox.run('chain/rpc', { method: 'eth_getTransactionCount', params: [address, 'pending'] }),
  ).toBe('0x1');
  expect(await loadPendingSwap(await myWallet())).toBeNull();
});

it('takes POL that came while the member was away to get some', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  const swap = createPolSwap();
  await swap.load();
  expect(swap.state.get().balance?.wei).toBe(0n);

  // The funds arrive after load, so the new balance can come from readBalance alone.
  await sandbox.run('chain/fund', { address, POL: '50' });
  await swap.readBalance();
  expect(swap.state.get()).toMatchObject({ phase: 'ready', balance: { wei: 50n * POL } });
});

it('pays from the wallet of an earlier version whose address the account got after the sign-in', async () => {
  // Signing in comes before the address is set, so the account data fetched at sign-in does not
  // have it yet.
  await signInAs(sandbox, 'ava');
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  leaveOldWallet(KEY);
  const swap = createPolSwap();
  await swap.load();
  expect(swap.state.get().balance?.wei).toBe(50n * POL);
});

it('asks for no POL at an address whose key is on another phone', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox, 'ava');
  // The account names a funded address, but this phone holds no key for it. Showing that address
  // would invite the member to send POL to a wallet that cannot pay from here.
  const swap = createPolSwap();
  await swap.load();
  await swap.readBalance();
  expect(swap.state.get()).toMatchObject({ phase: 'ready', address: undefined, balance: undefined });

  // Once the key is there, reading the balance is enough to find the wallet; no second load is
  // needed.
  leaveOldWallet(KEY);
  await swap.readBalance();
  expect(swap.state.get()).toMatchObject({ phase: 'ready', balance: { wei: 50n * POL } });
});

// The two wallets hold different sums, 70 and 12.5, so the balance tells which one was counted.
it('counts the POL of the wallet that pays, also when another phone has bound its own to the account', async () => {
  const elsewhere = privateKeyToAccount(`0x${'18'.repeat(32)}`).address;
  await sandbox.run('chain/fund', { address: elsewhere, POL: '70' });
  await sandbox.run('chain/fund', { address, POL: '12.5' });
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  // The account now points to the other phone's wallet, while the key on this phone still belongs
  // to the first.
  await sandbox.updateMember('ava', { smartAccountAddress: elsewhere });
  const swap = createPolSwap();
  await swap.load();
  expect(swap.state.get().balance?.formatted).toBe('12.5');
});

it('sends nothing at a rate or to a treasury from before the phone was in a pocket', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  // Rate and treasury both differ from what the sandbox gives afterwards: 24 against 12, and the
  // member's own address as the treasury.
  const old = { minPolWei: String(POL), maxPolWei: String(20n * POL), rate: 24, treasuryAddress: address };
  await sandbox.answer('wallet/swap-config', { data: old });
  const swap = createPolSwap();
  await swap.load();
  // The config is read again before anything is sent. The changed terms end the attempt, and the
  // new rate is put in the state for the member to see.
  await swap.proceed('10');
  expect(swap.state.get()).toMatchObject({
    phase: 'error',
    message: 'The price has changed. Check it, then confirm again.',
    config: { rate: 12 },
  });

  // The market never stands still.
  const { treasuryAddress } = swap.state.get().config!;
  // From 12 to 11.95 is a drop of about 0.4 percent, small enough to go through without asking
  // again. The treasury is the current one, so that the rate is the only difference.
  await sandbox.answer('wallet/swap-config', { data: { ...old, rate: 11.95, treasuryAddress } });
  await swap.proceed('10');
  expect(swap.state.get()).toMatchObject({ phase: 'done', result: { amountCVQ: String(120n * POL) } });
});

it('reports the deposit that left, although the node’s answer is unreadable', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  const swap = createPolSwap();
  await swap.load();
  // The node takes the transaction but its answer cannot be read, so the swap cannot tell from it
  // that the deposit left.
  garbleNextSend(plainHttp);
  await swap.proceed('10');
  expect(swap.state.get().phase).toBe('error');

  // The second attempt must work from the record: paying again would raise the transaction count
  // to 0x2.
  await swap.proceed('10');
  expect(swap.state.get()).toMatchObject({ phase: 'done', result: { amountCVQ: String(120n * POL) } });
  expect(
    await sandbox.run('chain/rpc', { method: 'eth_getTransactionCount', params: [address, 'pending'] }),
  ).toBe('0x1');
});

it('lets a deposit that the chain has dropped bar no other, and reports it if it comes back', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  const wallet = await myWallet();
  const dropped = { txHash: `0x${'ab'.repeat(32)}`, amountPOLWei: String(POL), smartAccountAddress: address };
  // A deposit recorded just now counts as open even though the chain does not know it, since it
  // may still be on its way.
  await savePendingSwap(wallet, { ...dropped, ts: Date.now() });
  expect(await findOpenDeposit(wallet)).toMatchObject(dropped);

  // The same record, now two minutes old, no longer holds up a new deposit.
  await savePendingSwap(wallet, { ...dropped, ts: Date.now() - 120_000 });
  const swap = createPolSwap();
  await swap.load();
  // Losing the report keeps the new deposit on record, so that the next lines can look at it.
  await sandbox.drop(REPORT);
  await swap.proceed('10');
  // The old deposit is not thrown away: it travels inside the new record under `replaces`.
  expect(await loadPendingSwap(wallet)).toMatchObject({ replaces: dropped });
  await swap.proceed('10');
  // With the new deposit settled, the old one is the record again, so it can still be reported
  // should the chain bring it back.
  expect([swap.state.get().phase, await loadPendingSwap(wallet)]).toMatchObject(['done', dropped]);
  expect(await findOpenDeposit(wallet)).toBeNull();
  await clearPendingSwap(wallet, dropped.txHash);
});

it('makes one deposit for two visits, on record before the node has heard of it', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox, 'ava');
  leaveOldWallet(KEY);
  const [first, second] = [createPolSwap(), createPolSwap()];
  await first.load();

  // Slowing every call to the node keeps the first deposit unfinished long enough for a second
  // visit to begin.
  await sandbox.delay('POST /chain', 400, { times: Infinity });
  const deposit = first.proceed('10');
  await waitFor(() => expect(first.state.get().phase).toBe('signing'));
  // Closing the first visit does not stop its deposit; the second visit finds it under way and
  // shows it as broadcasting.
  first.close();
  const visit = second.load();
  await waitFor(() => expect(second.state.get().phase).toBe('broadcasting'));
  // A press during the other visit's deposit must not start one of its own.
  await second.proceed('10');
  // The record has to exist before the node replies, marked as in doubt. Otherwise an app that is
  // closed at this moment would forget a deposit that may have left.
  await waitFor(async () =>
    expect(await loadPendingSwap(await myWallet())).toMatchObject({ isInDoubt: true }),
  );
  await Promise.all([deposit, visit]);

  // The first report may come before the deposit is on the chain.
  await waitFor(() =>
    expect(second.state.get()).toMatchObject({ phase: 'done', result: { amountCVQ: String(120n * POL) } }),
  );
  expect(await loadPendingSwap(await myWallet())).toBeNull();
});

it('forgets a deposit in doubt only when the node says that it never arrived', async () => {
  await signInAs(sandbox, 'ava');
  const txHash = `0x${'ab'.repeat(32)}`;
  await savePendingSwap(await myWallet(), {
    txHash,
    amountPOLWei: '1',
    smartAccountAddress: address,
    ts: 0,
    isInDoubt: true,
  });
  await sandbox.drop(REPORT);
  // With the node out of reach as well, nothing can settle whether the transaction exists, so the
  // record has to stay.
  await sandbox.drop('POST /chain', { times: Infinity });
  await createPolSwap().load();
  expect(await loadPendingSwap(await myWallet())).toMatchObject({ txHash });

  // Now the node can answer that it does not know the hash, and the record goes.
  await sandbox.restore();
  await createPolSwap().load();
  expect(await loadPendingSwap(await myWallet())).toBeNull();
});

// The first two codes leave the record in place for another report; the last two end the matter
// and remove it.
it.each([
  ['DISPENSE_FAILED', true],
  ['WRONG_SENDER', true],
  ['TX_REVERTED', false],
  ['ALREADY_SWAPPED', false],
])('after %s, keeping the record is %s', async (code, isKept) => {
  await signInAs(sandbox, 'ava');
  await savePendingSwap(await myWallet(), {
    txHash: '0x1',
    amountPOLWei: '1',
    smartAccountAddress: address,
    ts: 0,
  });
  await sandbox.fail(REPORT, { status: 400, body: { error: code } });
  // Loading alone reports a deposit left on record, without any call to proceed.
  await createPolSwap().load();
  expect((await loadPendingSwap(await myWallet())) !== null).toBe(isKept);
});

// The amounts sit on the edges or one wei beyond: 1 is the minimum and passes, one wei less does
// not. 20 uses up the whole balance and passes, while one wei more is within the maximum of 100
// but not covered.
it.each([
  ['1', POL],
  ['20', 20n * POL],
  ['0.999999999999999999', 'Amount out of range'],
  ['', 'Amount out of range'],
  ['1,5', 'Invalid amount'],
  ['1،5', 'Invalid amount'],
  ['20.000000000000000001', 'Insufficient POL'],
])('checks a deposit of "%s"', (typed, expected) => {
  const config = { minPolWei: POL, maxPolWei: 100n * POL, rate: 12, treasuryAddress: address };
  const checked = checkDeposit(typed, {
    config,
    address,
    balance: { wei: 20n * POL, formatted: '20' },
    isEmailVerified: true,
  });
  expect(checked).toEqual(
    typeof expected === 'bigint' ? { wei: expected } : { objection: expect.stringContaining(expected) },
  );
});
