/*
 * Checks that movements already shown survive a later read that fails.
 */
import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AssetActivity } from './AssetActivity';

const sandbox = setUpSandbox();

it('leaves the movements to whoever comes back on a bad line', async () => {
  await signInAs(sandbox, 'ava');
  const { rerender } = await render(<AssetActivity assetId="rAVUD" readCount={1} />, { wrapper: onScreen });
  await screen.findByText('+18.5 rAVUD');
  // Set after the first rows are on screen, so it hits the second read.
  await sandbox.fail('GET user/me/vtoken-history', { status: 503 });
  // A higher `readCount` is what makes the component read again.
  await rerender(<AssetActivity assetId="rAVUD" readCount={2} />);
  // Lets the failed read finish first; otherwise the old rows would prove nothing.
  await settle(sandbox);
  expect(screen.getByText('+18.5 rAVUD')).toBeOnTheScreen();
});
