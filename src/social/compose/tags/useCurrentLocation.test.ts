/*
 * Checks that a slow location lookup doesn't overwrite a venue chosen while it ran. The form and
 * the hook are rendered together so that both work on the same state.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { EMPTY_POST } from '@/social/compose/form/PostFields';
import { usePostForm } from '@/social/compose/form/usePostForm';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useCurrentLocation } from './useCurrentLocation';

const sandbox = setUpSandbox();

it('leaves a place that was picked while it looked', async () => {
  await signInAs(sandbox, 'ava');
  // Holds the reply back until `release` is called, which leaves time to pick the venue in
  // between.
  const release = await sandbox.hold('GET geo/place');
  const { result } = await renderHook(() => {
    const { form, fields } = usePostForm(() => EMPTY_POST);
    return { form, fields, location: useCurrentLocation(form) };
  });
  const venue = { id: 'market', name: 'Canal street market' };

  await act(async () => result.current.location.submit());
  await act(async () => result.current.form.change({ venue }));
  await act(() => release());
  await waitFor(() => expect(result.current.location.busy).toBe(false));
  // The late answer has to be dropped whole, so `postLocation` stays null as well.
  expect(result.current.fields).toMatchObject({ venue, postLocation: null });
});
