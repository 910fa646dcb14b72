/*
 * Tests the gate from its parts up to the whole: the dialog's texts and buttons, the reading of
 * the gate, the recognition of refusal codes, and the return to the app during a review. The
 * dialog is rendered directly with made-up gates, while the other gate tests go through the
 * sandbox, which can fail or garble the request.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { fetchSellerGate, isSellerGateCode, type SellerGate } from './fetchSellerGate';
import type { GateMode } from './gateDialog';
import { SellerGateModal } from './SellerGateModal';
import { SellerModeGate } from './SellerModeGate';

const sandbox = setUpSandbox();

/**
 * A shut gate without state or limit; each dialog case lays its own fields over it.
 */
const GATE: SellerGate = { enabled: true, canSell: false, productCount: 0 };

// Unknown states such as FROZEN must fall back to the general offer yet keep their own limit of 8.
// In limit mode the account state is ignored, so SUSPENDED still offers a business account. The
// patterns ending in $ also prove whether a reason follows: "Wait." must not appear for a business
// in review.
test.each<[string, GateMode, Partial<SellerGate> | null, RegExp, string[]]>([
  ['no account', 'entry', null, /up to 5 products/, ['Open personal account', 'Open business account']],
  [
    'a new state',
    'entry',
    { state: 'FROZEN', productLimit: 8 },
    /up to 8 products/,
    ['Open personal account', 'Open business account'],
  ],
  [
    'an open check',
    'entry',
    { state: 'KYC_INCOMPLETE' },
    /^Complete your account/,
    ['Complete verification'],
  ],
  ['a refusal', 'entry', { state: 'KYC_REJECTED', reason: 'Blurred.' }, /not approved\.\s+Blurred\.$/, []],
  [
    'the limit',
    'limit',
    { state: 'SUSPENDED', productLimit: 3 },
    /up to 3 products/,
    ['Open business account'],
  ],
  [
    'a question about the business',
    'limit',
    { kyb: 'INFO_REQUESTED', reason: 'Send the deed.' },
    /approved\.\s+Send the deed\.$/,
    ['Open business account'],
  ],
  ['a business in review', 'limit', { kyb: 'IN_REVIEW', reason: 'Wait.' }, /until it's approved\.$/, []],
])('explains %s', async (_name, mode, changes, body, buttons) => {
  const onClose = jest.fn();
  const gate = changes && { ...GATE, ...changes };
  await render(
    <SellerGateModal visible mode={mode} gate={gate} lang="ru" onOpenAccount={jest.fn()} onClose={onClose} />,
  );
  expect(screen.getByText(body)).toBeOnTheScreen();
  // The extra button is "Not now", which every case has. The exact count also catches an account
  // button that should not be offered.
  expect(screen.getAllByRole('button')).toHaveLength(buttons.length + 1);
  for (const name of buttons) expect(screen.getByRole('button', { name })).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('button', { name: 'Not now' }));
  expect(onClose).toHaveBeenCalledTimes(1);
});

// A rejected request and an unreadable answer must both become null rather than throw, since null
// is what the gate component treats as open.
test('any failure to read the gate lets the member pass', async () => {
  await signInAs(sandbox, 'ava');
  expect(await fetchSellerGate()).toMatchObject({ canSell: true, productLimit: 5, productCount: 0 });
  await sandbox.fail('GET stores/seller-gate', { status: 401 });
  expect(await fetchSellerGate()).toBeNull();
  await sandbox.garble('GET stores/seller-gate');
  expect(await fetchSellerGate()).toBeNull();
});

// An array is judged by its first entry alone. At least one capital or underscore must follow the
// prefix, and digits are not accepted, so SELLER_LIMIT_5 gives null.
test.each([
  [['SELLER_PRODUCT_LIMIT', 'other'], 'SELLER_PRODUCT_LIMIT'],
  ['SELLER_NO_ACCOUNT', 'SELLER_NO_ACCOUNT'],
  ['seller_limit', null],
  ['SELLER_', null],
  ['SELLER_LIMIT_5', null],
  [[], null],
  [undefined, null],
])('reads the refusal %j as %j', (message, code) => expect(isSellerGateCode(message)).toBe(code));

test('whoever waits for a review hears how it went when they come back', async () => {
  await sandbox.run('seller-gate', { member: 'sofia', canSell: false, state: 'KYC_IN_REVIEW' });
  await signInAs(sandbox, 'sofia');
  store.dispatch(switchMode(SELLER_MODE));
  await render(<SellerModeGate />, { wrapper: onScreen });
  const leave = { name: 'Not now' };
  await screen.findByRole('button', leave);
  // Goes through the background first, because a return needs a change of app state to be noticed.
  const comeBack = async () => {
    await act(async () => device.app.setState('background'));
    await act(async () => device.app.setState('active'));
    await settle(sandbox);
  };

  // The failed read comes first to show that it leaves the dialog standing; only a readable answer
  // that allows selling takes it away.
  await sandbox.fail('GET stores/seller-gate');
  await comeBack();
  expect(screen.getByRole('button', leave)).toBeOnTheScreen();
  await sandbox.run('seller-gate', { member: 'sofia', canSell: true });
  await comeBack();
  await waitFor(() => expect(screen.queryByRole('button', leave)).toBeNull());
});
