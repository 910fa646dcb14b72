/*
 * Checks that the card recovers by itself when its first request is dropped.
 */
import { render, screen } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { CvrqSharesCard } from './CvrqSharesCard';

const sandbox = setUpSandbox();

test('a member sees their shares also after one failed look', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  // An active bank account would hide the card, so the status comes back empty.
  await sandbox.answer('bank/status', {});
  await sandbox.drop('user/me/cvrq-allocation');
  await render(<CvrqSharesCard />, { wrapper: onScreen });
  // Matches the label of the figure; the pill writes the word in capitals.
  await screen.findByText('Provvisorio');
});
