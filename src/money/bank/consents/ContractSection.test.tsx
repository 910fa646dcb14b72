/*
 * Runs the contract section against a sandbox bank, from a member whose signature has become
 * outdated and who has set every tick. The tests then change the terms, lose the answer or drop
 * the request, and check what becomes of the ticks.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';

import { Bank } from '@/money/bank/client/Bank';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ContractSection } from './ContractSection';

const sandbox = setUpSandbox();

const changeTerms = () => sandbox.run('bank/document', { kind: 'terms' });

async function tickAll() {
  // One after the other, because a switch spreads the choice of the last render.
  for (const tick of await screen.findAllByRole('switch')) await userEvent.press(tick);
}

beforeEach(async () => {
  await signInAs(sandbox);
  // She has signed what was in force until now.
  await Bank.consents('private', 'en');
  // Without newer terms there would be nothing to sign, and so no "Sign now".
  await changeTerms();
  await render(<ContractSection />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Sign now');
  await tickAll();
});

it('takes no tick for terms that came after it', async () => {
  await changeTerms();
  // Holding the reload back leaves the old terms on screen, so these ticks are set beside v4
  // before v5 arrives.
  const release = await sandbox.hold('GET bank/consents');
  await press('Sign');
  await screen.findByRole('alert');
  await tickAll();
  await act(async () => release());
  await screen.findByRole('switch', { name: /CorvantaPay account \(v5,/ });
  expect(screen.queryAllByRole('switch', { checked: true })).toEqual([]);
});

it('shows what was signed although the answer was lost', async () => {
  await sandbox.lose('POST bank/consents');
  await press('Sign');
  await settle(sandbox);
  expect(screen.queryByRole('switch')).toBeNull();
  expect(screen.getAllByText(/^Accepted on .* · v4/)).not.toEqual([]);
});

it('keeps the ticks for another try when the signature did not arrive', async () => {
  await sandbox.drop('POST bank/consents');
  await press('Sign');
  await screen.findByRole('alert');
  // The reload brings equal consents, so the ticks survive and the second press needs no new ones.
  await settle(sandbox);
  await press('Sign');
  expect(await screen.findAllByText(/^Accepted on .* · v4/)).not.toEqual([]);
});
