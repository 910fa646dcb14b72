/*
 * Pulls by calling `onRefresh` of the control that the hook returns, without drawing it, and reads
 * from `device.toasts` what was told. One failure comes from the pull itself, the other after it
 * has ended.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { getStrings } from '@/i18n/useStrings';
import { createEmitter } from '@/lib/createEmitter';
import { LoadFailures } from '@/lib/failedLoads';
import { device } from '@/testing/device';
import { toast } from '@/ui/toast';

import { useRefreshControl } from './useRefreshControl';

it('tells of a pull in vain once its spinner goes, also after another notice and while the rest still loads', async () => {
  // The notice comes after the pull has begun and the failure 600 ms later, so the hook has to
  // tell the two apart.
  async function refresh() {
    toast.show('Copied');
    await delay(600);
    throw new Error('Offline');
  }
  // The second callback never settles. The hook awaits `refresh` first and leaves its loop when
  // that fails.
  const { result } = await renderHook(() =>
    useRefreshControl({ refreshing: false, refresh }, () => new Promise(() => {})),
  );
  result.current?.props.onRefresh?.();
  await waitFor(() => expect(device.toasts).toEqual(['Copied', getStrings().loadFailed]), { timeout: 3000 });
});

it('does not speak of what fails right after a pull that brought the newest, such as the next page', async () => {
  device.toasts.splice(0);
  const failures = createEmitter();
  const { result } = await renderHook(
    () => useRefreshControl({ refreshing: false, refresh: async () => {} }),
    {
      wrapper: ({ children }) => <LoadFailures value={failures.subscribe}>{children}</LoadFailures>,
    },
  );
  result.current?.props.onRefresh?.();
  // Longer than the two waits of 16 ms, one for each load, after which the hook no longer listens.
  await delay(100);
  failures.emit();
  await delay(100);
  expect(device.toasts).toEqual([]);
});
