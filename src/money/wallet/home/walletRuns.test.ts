/*
 * Runs random sequences of wallet actions against a sandbox, with faults, restarts and member
 * switches between them, and checks what must hold afterwards. `startApp` loads the app's modules
 * afresh, `Phone` drives them and notes who was funded and which addresses were given up, and the
 * property at the end compares those notes with the secure store, the server and the chain. An act
 * may fail without failing the test, since only the final state is judged. Each run starts from
 * emptied phone stores and unbound members.
 */
import { waitFor } from '@testing-library/react-native';
import type { AxiosInstance } from 'axios';
import { delay } from 'es-toolkit';
import fc from 'fast-check';

import { deriveWallet, privateKeyToAccount } from '@/money/keys/chain/chainLibrary';
import type { MigrationOutcome } from '@/money/keys/migration/runMigration';
import { device } from '@/testing/device';
import { fakes } from '@/testing/device/fakes';
import { setUpSandbox } from '@/testing/sandbox';
import { garbleNextSend, leaveOldWallet } from '@/testing/walletFixtures';

const sandbox = setUpSandbox();
const MEMBERS = ['ava', 'liam'] as const;
type Member = (typeof MEMBERS)[number];

const TREASURY = '0x7ea5000000000000000000000000000000c0ffee';
const CVQ_PER_POL = 12;
const FUNDS = { POL: '6', CVQ: '10' };

/** As the app has it after a start: what was in memory is gone, and the phone's stores are not. */
function startApp() {
  // Has to come before the requires: without it they would return the modules already loaded, with
  // their memory intact.
  jest.resetModules();
  return {
    ...(require('@/core/http/plainHttp') as typeof import('@/core/http/plainHttp')),
    ...(require('@/money/keys/localWallet') as typeof import('@/money/keys/localWallet')),
    ...(require('@/money/keys/onboarding/createWalletSetup') as typeof import('@/money/keys/onboarding/createWalletSetup')),
    ...(require('@/money/keys/migration/startMigration') as typeof import('@/money/keys/migration/startMigration')),
    ...(require('@/money/keys/migration/runMigration') as typeof import('@/money/keys/migration/runMigration')),
    ...(require('@/money/keys/record/phoneWallet') as typeof import('@/money/keys/record/phoneWallet')),
    ...(require('@/money/keys/unbinding') as typeof import('@/money/keys/unbinding')),
    ...(require('@/money/wallet/home/deleteWallet') as typeof import('@/money/wallet/home/deleteWallet')),
    ...(require('@/money/wallet/swap/pol/createPolSwap') as typeof import('@/money/wallet/swap/pol/createPolSwap')),
    ...(require('@/testing/signInAs') as typeof import('@/testing/signInAs')),
  };
}

/** What goes wrong in the next act. */
const FAULTS: Record<string, (http: AxiosInstance) => unknown> = {
  'a key cannot be written': () => device.secureStore.failNext('write'),
  'a key cannot be erased': () => device.secureStore.failNext('remove'),
  'the prompt is cancelled': () => device.secureStore.cancelNextRead(),
  'the address cannot be stored': () => device.storage.failNext('write', 'corvanta.wallet.publicAddress.v1'),
  'the node drops a request': () => sandbox.drop('POST /chain', { times: 3 }),
  'the node’s answer is lost': () => sandbox.lose('POST /chain'),
  'the answer to a transfer is unreadable': garbleNextSend,
  'the binding’s answer is lost': () => sandbox.lose('PUT user/me/smart-account', { times: 3 }),
  'the binding is refused': () => sandbox.fail('PUT user/me/smart-account', { status: 400 }),
  'the notice’s answer is lost': () => sandbox.lose('POST user/me/wallet-rotated'),
  'the report’s answer is lost': () => sandbox.lose('POST wallet/swap-pol-for-cvq'),
  'the chain is slow to confirm': () =>
    sandbox.fail('POST wallet/swap-pol-for-cvq', { status: 404, body: { error: 'TX_NOT_FOUND_YET' } }),
};

class Phone {
  private app = startApp();
  private member: Member = 'ava';
  /** Whose money went where. */
  readonly funded = new Map<string, Member>();
  /** What its owner has agreed to lose. */
  readonly given = new Set<string>();
  /** The CVQ that came with the money. */
  gifts = 0;

  async signIn(member: Member) {
    this.member = member;
    await this.app.signInAs(sandbox, member);
    // A failed settling is swallowed, because a fault may still be waiting and the member must be
    // signed in all the same.
    await this.app.settleUnbinding().catch(() => undefined);
  }

  async restart() {
    this.app = startApp();
    await this.signIn(this.member);
  }

  /**
   * Takes `plainHttp` from the app that is running now, as a restart replaces it with another
   * instance.
   */
  spoil = async (fault: string) => FAULTS[fault]?.(this.app.plainHttp);

  /** Money comes to whatever address the member can see as their own. */
  async fund() {
    const address = await this.app.getCachedWalletAddress();
    // An address is funded once and belongs to the member who saw it first. One made by an upgrade
    // is already in the map, so it gets no gift, and `gifts` stays equal to 10 CVQ for each
    // funding.
    if (!address || this.funded.has(address)) return;
    this.funded.set(address, this.member);
    this.gifts += Number(FUNDS.CVQ);
    await sandbox.run('chain/fund', { address, ...FUNDS });
  }

  async make() {
    await this.app.createWalletSetup('none', () => undefined).run();
    // As the pay home does, where the address was lost.
    if (!(await this.shown())) await this.app.loadLocalWallet();
  }

  async remove() {
    const address = await this.app.getCachedWalletAddress();
    // Left pending on purpose: the deletion waits for the two alerts answered below, so awaiting
    // it here would block the presses it needs.
    const removal = this.app.deleteWallet(true);
    for (const button of ['Delete', 'Yes, delete'])
      await waitFor(() => device.alerts.press(button), { timeout: 10_000 });
    // Only a deletion that reports success gives the address up. After a failed or cancelled one
    // its key must still be found.
    if ((await removal) && address) this.given.add(address);
  }

  async upgrade() {
    const address = await this.app.getCachedWalletAddress();
    const { newAddress } = await this.app.startMigration();
    let outcome: MigrationOutcome | undefined;
    // Subscribed before the run, so that an end announced while it is still going is not missed.
    const stop = this.app.onMigrationEnd((ended) => (outcome = ended));
    await this.app.runMigration(newAddress);
    stop();
    // Noted whatever the outcome was, while the old address is given up only at 'done'. After an
    // unfinished upgrade both keys must therefore still be on the phone.
    this.funded.set(newAddress, this.member);
    if (outcome?.phase === 'done' && address) this.given.add(address);
  }

  async buy() {
    const swap = this.app.createPolSwap();
    await swap.load();
    await swap.proceed('1');
    swap.close();
  }

  /** Opens the page until it offers a new purchase: one that the chain was slow to confirm is reported there again. */
  async revisit() {
    await waitFor(async () => {
      const swap = this.app.createPolSwap();
      await swap.load();
      swap.close();
      expect(swap.state.get().phase).toBe('ready');
    });
  }

  async act(name: 'make' | 'remove' | 'upgrade' | 'buy') {
    // Without an address there is nothing to remove, upgrade or buy with, so any act turns into
    // 'make'.
    const act = (await this.shown()) ? name : 'make';
    // A failure is part of the run, and a request that a switch overtakes never ends.
    await Promise.race([this[act]().catch(() => undefined), delay(20_000)]);
  }

  /** The addresses whose key or phrase is somewhere in the phone's secure store. */
  async held() {
    // Addresses are derived from the stored secrets themselves, not from the cached public
    // address, so an address counts as held only if its key can really be rebuilt.
    const held = new Set<string>();
    for (const [service, { password }] of device.secureStore.entries) {
      if (service?.includes('wallet-key')) held.add(privateKeyToAccount(password).address);
      else if (service?.includes('mnemonic')) held.add((await deriveWallet(password)).address);
    }
    return held;
  }

  shown = () => this.app.getCachedWalletAddress();
}

/**
 * Repeats are weights: 'buy' comes up three times in seven, 'make' twice, the others once.
 */
const act = fc.constantFrom('make', 'make', 'remove', 'upgrade', 'buy', 'buy', 'buy');
const step = fc.record({
  act,
  fault: fc.option(fc.constantFrom(...Object.keys(FAULTS)), { freq: 2 }),
  next: fc.constantFrom('stay', 'stay', 'restart', 'switch'),
});

const balanceOf = async (address: string) =>
  sandbox.read<Record<string, string>>(`chain/balances/${address}`);

const paidIn = async () => Number((await balanceOf(TREASURY)).POL);

it('loses no key and pays for nothing twice, and no member gets another’s wallet', async () => {
  let runs = 0;
  await fc.assert(
    fc.asyncProperty(fc.array(step, { minLength: 4, maxLength: 8 }), fc.boolean(), async (steps, hasOld) => {
      // With them go the faults that the last run has not met.
      fakes.secureStore.reset();
      fakes.storage.reset();
      for (const member of MEMBERS) await sandbox.updateMember(member, { smartAccountAddress: null });
      runs += 1;
      // Run 1 gives 63 sevens and a 1, run 2 gives 63 sevens and a 2, so each of the default six
      // runs has an old wallet of its own.
      const oldKey = `0x${String(runs).padStart(64, '7')}`;
      if (hasOld) {
        leaveOldWallet(oldKey);
        await sandbox.updateMember('ava', { smartAccountAddress: privateKeyToAccount(oldKey).address });
      }

      // The treasury may already hold what earlier runs paid, so only its growth from here on
      // counts.
      const paidBefore = await paidIn();
      const phone = new Phone();
      await phone.signIn('ava');
      let member: Member = 'ava';
      for (const { act: name, fault, next } of steps) {
        await phone.fund();
        if (fault) await phone.spoil(fault);
        await phone.act(name);
        // Comes after the act and before a restart or switch, so that the next sign-in meets a
        // restored sandbox.
        await sandbox.restore();
        if (next === 'restart') await phone.restart();
        if (next === 'switch') await phone.signIn((member = member === 'ava' ? 'liam' : 'ava'));
      }

      const held = await phone.held();
      // Lost means funded, never given up, and without a key or phrase in the secure store.
      const lost = [...phone.funded.keys()].filter(
        (address) => !phone.given.has(address) && !held.has(address),
      );
      expect(lost).toEqual([]);
      for (const one of MEMBERS) {
        await phone.signIn(one);
        const shown = await phone.shown();
        // Both the address on the phone and the one on the server are checked. One that was never
        // funded looks up as undefined and passes; one funded for the other member fails.
        const bound = (await sandbox.signIn(one)).user.smartAccountAddress;
        for (const address of [shown, bound])
          if (address) expect([one, undefined]).toContain(phone.funded.get(address));
        // A last purchase without a new fault, followed by a revisit, lets a payment that is still
        // unreported be settled before the sums are taken.
        if (await phone.shown()) await phone.act('buy');
        await phone.revisit();
      }

      const balances = await Promise.all(Array.from(phone.funded.keys(), balanceOf));
      // Starts from minus the gifts. With two fundings (20 CVQ) and final balances of 22 and 10,
      // 12 were bought, which covers 1 POL paid at 12 CVQ each. A payment that brought no CVQ
      // would leave the sum too low.
      const bought = balances.reduce((sum, { CVQ }) => sum + Number(CVQ), -phone.gifts);
      // Each member is given some more once, to welcome them.
      expect(bought).toBeGreaterThanOrEqual(((await paidIn()) - paidBefore) * CVQ_PER_POL);
    }),
    { numRuns: Number(process.env.WALLET_RUNS ?? 6), endOnFailure: true },
  );
});
