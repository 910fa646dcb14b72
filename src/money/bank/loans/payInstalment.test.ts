/*
 * Checks that trying an instalment again after a time-out does not pay another one, by holding the
 * first request in the sandbox until the second attempt is under way.
 */
import { delay } from 'es-toolkit';

import { inHaste } from '@/testing/inHaste';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchPaid, payInstalment } from './payInstalment';

const sandbox = setUpSandbox();
const PAY = 'POST wallet-offline/loans/:id/pay';

it('pays no second instalment where a slow bank comes to the first after the time-out', async () => {
  await signInAs(sandbox);
  const before = await fetchPaid('1');
  const next = { loanId: '1', n: before.length + 1 };
  // The payment is held before the first call, so that call times out with its outcome still open.
  const release = await sandbox.hold(PAY);
  await inHaste(() => expect(payInstalment(next)).rejects.toThrow('timeout'));
  const again = payInstalment(next);
  // Gives the second attempt time to run while the first is still held.
  await delay(1000);
  await release();
  await again;
  // One request and one more paid instalment: the second call settled on the first payment.
  expect(await sandbox.requests(PAY)).toHaveLength(1);
  expect(await fetchPaid('1')).toHaveLength(before.length + 1);
});
