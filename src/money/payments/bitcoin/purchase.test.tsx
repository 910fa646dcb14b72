/*
 * Tests that buying with bitcoin survives a lost answer: the invoice is found again and not made
 * twice. Each test starts signed in, with the pay option on screen, and buys through `agree`.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Btc } from './Btc';
import { BtcPayOption } from './BtcPayOption';

const sandbox = setUpSandbox();
const PACK = { packageId: '1' };
const CREATE = 'POST btc/invoices';

/**
 * Expects exactly one open alert, so an earlier one must be closed before this is called again.
 */
async function agree() {
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('On-chain'));
}

beforeEach(async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await render(<BtcPayOption inline kind="vcvq" body={() => PACK} />, { wrapper: onScreen });
  await settle(sandbox);
});

it('shows the invoice of a purchase although its answer got lost, and its quote named no item', async () => {
  // Read before the quote is replaced, so the replacement has the real amount and lacks the item
  // name.
  const { amountEur } = await Btc.quote('vcvq', PACK);
  await sandbox.answer('POST btc/:kind/quote', { data: { amountEur } });
  await sandbox.lose(CREATE);
  await agree();
  expect(await screen.findByText('Bitcoin address')).toBeOnTheScreen();
});

it('shows that invoice at the next try where nobody could look for it, and makes no second one', async () => {
  // Here the list fails as well, so the first try can only report its doubt.
  await loseForGood(sandbox, CREATE, 'GET btc/invoices', agree);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  expect(device.alerts.open[0]?.message).toBe('No answer came, so this may have gone through.');
  await act(async () => device.alerts.press('OK'));
  await agree();
  expect(await screen.findByText('Bitcoin address')).toBeOnTheScreen();
  // Two tries, one request: the second found the invoice of the first in the list.
  expect(await sandbox.requests(CREATE)).toHaveLength(1);
});
