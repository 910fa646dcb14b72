import { renderHook, waitFor } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { listDrafts } from '@/social/compose/drafts/postDrafts';
import { EMPTY_POST } from '@/social/compose/form/PostFields';
import { usePostForm } from '@/social/compose/form/usePostForm';
import { fromHandedFile } from '@/social/compose/media/formMedia';
import { device } from '@/testing/device';

import { createDraftKeeper } from './createDraftKeeper';
import { useAutosave } from './useAutosave';

test('a composer that an account switch closes keeps its whole post for its own member, without a word', async () => {
  const keeper = createDraftKeeper('1');
  const media = [fromHandedFile({ url: device.files.add('waves.mp4'), mimetype: 'video/mp4' })];
  const { unmount } = await renderHook(() => {
    const { form, fields } = usePostForm(() => ({ ...EMPTY_POST, content: 'Waves', media }));
    useAutosave(keeper, form, fields);
  });

  notifyAccountChange();
  await unmount();

  const kept = { content: 'Waves', media: [{ path: expect.stringContaining('post-drafts') }] };
  await waitFor(async () => expect(await listDrafts('1')).toMatchObject([kept]));
  expect(device.toasts).toEqual([]);
});
