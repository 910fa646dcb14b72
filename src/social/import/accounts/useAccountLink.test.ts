/*
 * Runs the hook without a screen, against a sandboxed service. onChange is a mock that feeds
 * nothing back, so the hook keeps the link it was given while the service moves on, which is how
 * another phone's change is played.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SocialImport } from '@/social/import/SocialImport';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useAccountLink } from './useAccountLink';

const sandbox = setUpSandbox();

// Only the last test fakes the timers, and this restores them even when it fails halfway.
afterEach(() => void jest.useRealTimers());

test('an account that was removed leaves no failure behind, also when the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  const link = await SocialImport.startLink('x', 'ava');
  const onChange = jest.fn();
  const { result } = await renderHook(() => useAccountLink({ platform: 'x', link, onChange }), {
    wrapper: withStore,
  });
  // Nothing has been published, so this fails and leaves an error for the removal to clear.
  await act(async () => result.current.verify.submit(''));
  await waitFor(() => expect(result.current.errorText).toBeDefined());

  await sandbox.lose('DELETE social-import/links/:platform');
  // Not awaited, because askToRemove settles only after the alert is answered on the next line.
  await act(async () => void result.current.askToRemove());
  await act(async () => device.alerts.press('Remove'));
  await waitFor(() => expect(onChange).toHaveBeenCalled());
  expect(result.current.errorText).toBeUndefined();
});

test.each(['replaced', 'removed'])(
  'an account that another phone has verified meanwhile is shown, and not %s',
  async (change) => {
    await signInAs(sandbox, 'ava');
    const link = await SocialImport.startLink('tiktok', 'ava');
    const onChange = jest.fn();
    const { result } = await renderHook(() => useAccountLink({ platform: 'tiktok', link, onChange }), {
      wrapper: withStore,
    });
    // These calls go past the hook, which still holds the pending link for 'ava' and so must
    // notice the verified 'ava.studio' by itself.
    await SocialImport.startLink('tiktok', 'ava.studio');
    const verified = await SocialImport.verify('tiktok');

    if (change === 'replaced') await act(async () => result.current.start.submit());
    else {
      await act(async () => void result.current.askToRemove());
      await act(async () => device.alerts.press('Remove'));
    }
    await waitFor(() => expect(onChange).toHaveBeenCalledWith(verified));
    expect((await SocialImport.me()).links).toEqual([verified]);
  },
);

test('a code that runs out on the open page makes way for a new one', async () => {
  jest.useFakeTimers();
  const codeExpiresAt = new Date(Date.now() + 60_000).toISOString();
  const link = {
    platform: 'x',
    username: 'ava',
    verified: false,
    status: 'pending',
    code: 'CV-1',
    codeExpiresAt,
  } as const;
  const { result } = await renderHook(() => useAccountLink({ platform: 'x', link, onChange: jest.fn() }), {
    wrapper: withStore,
  });
  expect(result.current.step).toBe('code');
  // The code lasts 60 seconds and the hook looks at the clock each second, so 62 seconds cover the
  // expiry and a tick after it.
  await act(async () => jest.advanceTimersByTime(62_000));
  expect(result.current.step).toBe('username');
});
