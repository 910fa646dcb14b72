/*
 * Pays one draft twice, each time through a newly mounted hook, with an answer lost on the way.
 * Both rounds must go out as payments of their own.
 */
import { act, renderHook } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { type PayoutDraft, TO_MEMBER } from './payoutRules';
import { useSendPayout } from './useSendPayout';

const sandbox = setUpSandbox();

it('pays a friend again from the next sheet, also after a lost answer', async () => {
  await signInAs(sandbox);
  const member = { id: '2', username: 'liam' };
  const draft: PayoutDraft = { token: 'USDC', amount: '20', selectedWallet: TO_MEMBER, member, address: '' };
  const onSent = jest.fn();
  await sandbox.lose('POST user/transfer-token');
  // Each round stands for one sheet. Unmounting at its end matters, as the hook asks for a new id
  // after leaving.
  for (const _sheet of [1, 2]) {
    const { result, unmount } = await renderHook(() => useSendPayout(draft, onSent), { wrapper: onScreen });
    await act(async () => result.current.pay());
    await settle(sandbox);
    // Only a round that failed leaves an alert to close.
    if (device.alerts.open.length > 0) await act(async () => device.alerts.press('OK'));
    await unmount();
  }
  // Only the round that got its answer reports a payout.
  expect(onSent).toHaveBeenCalledTimes(1);
  const [first, next] = (await sandbox.requests('POST user/transfer-token')).map(({ body }) => body);
  // The draft is the same in both, so the bodies can differ only by their request id.
  expect(next).not.toEqual(first);
});
