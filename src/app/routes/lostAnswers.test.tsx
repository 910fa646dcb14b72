/*
 * Checks that a creation counts as done when the server carried it out but its answer got lost.
 * Each form in the table wraps a hook or a function of the app, and the shared test fills it,
 * loses the answer, sends once, and expects one call of onDone and one creating request.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { useGroupDraft } from '@/chat/inbox/sheets/useGroupDraft';
import { useCommentThread } from '@/social/comments/useCommentThread';
import { publishStory } from '@/social/stories/editor/create/publishStory';
import { useHighlightChoices } from '@/social/stories/highlights/useHighlightChoices';
import { fetchMyStories } from '@/social/stories/storiesApi';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

const MEMBERS = [{ id: '2' }, { id: '3' }];
const STORY = { stickers: [], canvas: { aspect: 1 }, caption: '', tagUserIds: [] };

interface Form {
  what: string;
  call: string;
  /**
   * Runs as the body of a rendered hook, so it may call hooks itself, and it must keep to their
   * rules.
   */
  useForm: (onDone: () => void, storyId: string) => { fill?: () => void; send: () => unknown };
}

it.each<Form>([
  {
    what: 'a comment',
    call: 'POST post/:id/comment',
    // A rejected post ends in noop, so a failure shows as an onDone that is never called.
    useForm(onDone) {
      const { draft, post } = useCommentThread('101', {});
      return { fill: () => draft.setText('Up the dunes '), send: () => post().then(onDone, noop) };
    },
  },
  {
    what: 'a story',
    call: 'POST story',
    useForm: (onDone) => ({
      send: () =>
        publishStory({
          ...STORY,
          media: { path: device.files.add('a.jpg'), type: 'image/jpeg', mediaType: 'image' },
        }).then(onDone, noop),
    }),
  },
  {
    what: 'a highlight',
    call: 'POST story-highlight',
    useForm(onDone, storyId) {
      const { create } = useHighlightChoices(storyId);
      return { send: () => create('Dunes', onDone) };
    },
  },
  {
    what: 'a group',
    call: 'POST conversation/group',
    useForm(onDone) {
      const { change, creation } = useGroupDraft({ onCreated: onDone, onDone: noop });
      return {
        fill: () => change({ name: 'Dunes ', description: 'Sundays', members: MEMBERS }),
        send: creation.submit,
      };
    },
  },
])('takes $what as made when only the answer got lost, so that nobody makes another', async (form) => {
  await signInAs(sandbox, 'elena');
  const [story] = await fetchMyStories();
  const onDone = jest.fn();
  // The story is fetched beforehand because a highlight needs one to start from. The other forms
  // ignore the id.
  const { result } = await renderHook(() => form.useForm(onDone, story?.id ?? ''), { wrapper: onScreen });
  await settle(sandbox);
  await act(async () => result.current.fill?.());
  // Set after filling and just before sending, so that the loss meets the creating request.
  await sandbox.lose(form.call);
  // result.current is read again here, as filling renders the hook anew and an earlier `send`
  // could still hold the empty draft.
  await act(async () => void result.current.send());
  await waitFor(() => expect(onDone).toHaveBeenCalledTimes(1));
  await settle(sandbox);
  // Being done is not enough: a second request would mean that the form got there by creating
  // twice.
  expect(await sandbox.requests(form.call)).toHaveLength(1);
});
