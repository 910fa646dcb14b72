/*
 * Follows a touched-up picture from the editor's answer through a failed upload to a second try.
 * Navigation is replaced, so the test can take `onSave` from the parameters and play the editor
 * itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { usePictureUpload } from './usePictureUpload';

const sandbox = setUpSandbox();

it('uploads the picture that comes back from the photo editor, also at a second try', async () => {
  await signInAs(sandbox, 'ava');
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
  const sent: string[] = [];
  // The first call rejects without running this function, so `sent` is filled by the second try
  // alone. The file is read at the moment of the upload, which shows that the picture still exists
  // after the first failure.
  const upload = jest
    .fn(
      async (_userId: string, { uri }: { uri: string }) => void sent.push(device.files.read(uri).toString()),
    )
    .mockRejectedValueOnce(new Error('Network Error'));
  const { result } = await renderHook(() => usePictureUpload({ width: 860, height: 490 }, upload, () => {}), {
    wrapper: withStore,
  });

  await act(async () => result.current.touchUp('https://example.com/cover.jpg'));
  const params: unknown = navigate.mock.calls[0]?.[1];
  const { onSave } = params as { onSave: (dataAddress: string) => void };
  await act(async () => onSave(`data:image/png;base64,${btoa('sepia')}`));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Try again'));
  await waitFor(() => expect(sent).toEqual(['image of sepia']));
});
