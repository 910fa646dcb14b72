/*
 * Checks the age rule at its edges, and how covers open together, close on an account change and
 * follow the preference.
 */
import { act, renderHook } from '@testing-library/react-native';

import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';
import { withStore } from '@/testing/withStore';

import { isMinorUser } from './isMinorUser';
import { setShowSensitive } from './sensitivePref';
import { useSensitiveHidden } from './useSensitiveHidden';

// `void` makes the hook return nothing, as Jest accepts only undefined or a promise from it.
afterEach(() => void jest.useRealTimers());

// Born on 20 March 2008 gives 2026 − 2008 − 1 = 17, a minor; a day earlier gives 18, an adult. The
// first two rows show that a positive age outranks both a false flag and a date.
test.each([
  [{ isMinor: false, age: 16 }, true],
  [{ age: 18, birthDate: '2020-01-01' }, false],
  [{ age: 0, dob: '2008-03-20' }, true],
  [{ birthDate: '2008-03-19' }, false],
  [{ birthday: 'soon' }, false],
  [{}, false],
])('late on 19 March 2026, %j is a minor: %s', (user, isMinor) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 19, 23, 30) });
  expect(isMinorUser(user)).toBe(isMinor);
});

test('covers with one key open together, and close again for the next account', async () => {
  const { result } = await renderHook(
    () => [useSensitiveHidden(true, 'a'), useSensitiveHidden(true, 'a'), useSensitiveHidden(true, 'b')],
    { wrapper: withStore },
  );
  // Reads `result.current` on each call, since a render replaces it.
  const hidden = () => result.current.map(([isHidden]) => isHidden);

  await act(() => result.current[0]?.[1]());
  expect(hidden()).toEqual([false, false, true]);
  await act(() => notifyAccountChange());
  expect(hidden()).toEqual([true, true, true]);
});

// The flag arrives while the hook is mounted, so the cover has to come back without a new mount,
// although the preference stays on.
test('the preference lifts the covers of an adult but not of a minor', async () => {
  setShowSensitive(true);
  const { result } = await renderHook(() => useSensitiveHidden(true, 'a')[0], { wrapper: withStore });
  expect(result.current).toBe(false);
  await act(() => store.dispatch(updateUser({ id: '1', isMinor: true })));
  expect(result.current).toBe(true);
});
