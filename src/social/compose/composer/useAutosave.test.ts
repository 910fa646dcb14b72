/*
 * Runs the autosave hook with a real draft keeper and form, but without a composer screen, and
 * checks what the drafts hold after it unmounts. Leaving starts a save that nobody awaits, so the
 * tests poll the list until the draft turns up.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { notifyAccountChange } from '@/lib/accountChange';
import { listDrafts, saveDraft } from '@/social/compose/drafts/postDrafts';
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

  // The switch has to come before the unmount: the hook then finds another member on leaving and
  // skips its toast, while the keeper still saves for '1'.
  notifyAccountChange();
  await unmount();

  const kept = { content: 'Waves', media: [{ path: expect.stringContaining('post-drafts') }] };
  await waitFor(async () => expect(await listDrafts('1')).toMatchObject([kept]));
  expect(device.toasts).toEqual([]);
});

test('what was still being prepared on leaving joins the draft, unless that has been edited since', async () => {
  // All of it within one millisecond.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  const keeper = createDraftKeeper('1');
  const { result, unmount } = await renderHook(() => {
    const { form, fields } = usePostForm(() => ({ ...EMPTY_POST, content: 'Waves' }));
    useAutosave(keeper, form, fields);
    return form;
  });
  const form = result.current;
  const addPhoto = (name: string) =>
    form.addMedia([{ path: device.files.add(name), type: 'image/png', mediaType: 'image' }]);

  await unmount();
  // The form outlives the hook, whose cleanup subscribed to it, so this change reaches saveLate.
  addPhoto('late.png');
  await waitFor(async () => expect(await listDrafts('1')).toMatchObject([{ media: [{}] }]));

  const [draft] = await listDrafts('1');
  invariant(draft, 'The draft is missing');
  await saveDraft('1', { ...draft, content: 'New words' });
  addPhoto('later.png');
  // Awaited directly, since the subscription's own call can't be.
  await keeper.saveLate(form.state.get());
  // The form now holds two photos, but the edited draft keeps its one.
  expect(await listDrafts('1')).toMatchObject([{ content: 'New words', media: [{}] }]);
});
