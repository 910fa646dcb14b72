/*
 * Checks that the form ignores updates which arrive after their item was removed or after the
 * member made a choice.
 */
import { act, renderHook } from '@testing-library/react-native';

import { fromHandedFile } from '@/social/compose/media/formMedia';

import { EMPTY_POST } from './PostFields';
import { usePostForm } from './usePostForm';

it('drops late changes: for an item that is gone, and a default after the member chose', async () => {
  const video = fromHandedFile({ url: 'file:///a.mp4', mimetype: 'video/mp4' });
  const photo = fromHandedFile({ url: 'file:///b.jpg', mimetype: 'image/jpeg' });
  // `hasPostType` stays false here, so the suggestion below would win if 'Private' had not been
  // set before it.
  const { result } = await renderHook(() => usePostForm(() => ({ ...EMPTY_POST, media: [video, photo] })));
  const { form } = result.current;

  await act(() => {
    form.removeMedia(video.key);
    form.updateMedia(video.key, { path: 'file:///small.mp4', compressed: true });
    form.change({ postType: 'Private' });
    form.suggestPostType('Public');
  });
  expect(result.current.fields).toMatchObject({ media: [photo], postType: 'Private' });
});
