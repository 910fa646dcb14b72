/*
 * Tests what another name does after the creation of a highlight got no answer. While the same
 * sheet stays open, 'Sea' renames the one already made; after closing and opening again, it makes
 * a second one. Both cases share one body, told apart by the word 'later' in `when`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { fetchMyStories } from '@/social/stories/storiesApi';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { addStoryToHighlight, fetchMyHighlights, fetchProfileHighlights } from './highlightsApi';
import { useHighlightChoices } from './useHighlightChoices';

const sandbox = setUpSandbox();

test.each([
  { when: 'at once, renames it with all its stories', found: ['Sea: 2', 'Night skies: 2'] },
  { when: 'on a later visit, makes a second one', found: ['Sea: 1', 'Dunes: 2', 'Night skies: 2'] },
])('after a highlight without an answer, another name $when', async ({ when, found }) => {
  const { user } = await signInAs(sandbox, 'maya');
  const [first, second] = await fetchMyStories();
  const open = async () => {
    const hook = await renderHook(() => useHighlightChoices(first!.id), { wrapper: onScreen });
    await settle(sandbox);
    return hook;
  };
  const create = async ({ result }: Awaited<ReturnType<typeof open>>, name: string) => {
    await act(async () => result.current.setName(name));
    await act(async () => result.current.create(name, noop));
  };

  let sheet = await open();
  // The list request is named too, so that the hook cannot learn from it that 'Dunes' was made
  // after all.
  await loseForGood(sandbox, 'POST story-highlight', 'GET story-highlight/mine', () =>
    create(sheet, 'Dunes'),
  );
  await settle(sandbox);
  const [made] = await fetchMyHighlights();
  // Added without the hook's knowledge, this story shows whether the rename keeps what came in
  // since: 'Sea: 2' and not 'Sea: 1'.
  await addStoryToHighlight(made!.id, second!.id);
  if (when.includes('later')) {
    await sheet.unmount();
    sheet = await open();
  }
  await create(sheet, 'Sea');
  await settle(sandbox);
  const all = await fetchProfileHighlights(user.id);
  expect(all.map(({ title, stories }) => `${title}: ${stories.length}`)).toEqual(found);
});
