/*
 * Checks that removing, adding and saving do not reject when an answer is lost, and reads the
 * highlight again after each. The steps build on one another: three stories become the second and
 * third, then the first comes back at the end.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  addStoryToHighlight,
  fetchProfileHighlights,
  removeStoryFromHighlight,
  saveHighlight,
} from './highlightsApi';

const sandbox = setUpSandbox();

test('a change of a highlight whose answer was lost is not called failed', async () => {
  await signInAs(sandbox, 'ava');
  const [highlight] = await fetchProfileHighlights('1');
  const { id, stories } = highlight!;
  const [first, second] = stories.map((story) => story.id) as [string, string];
  const read = async () =>
    (await fetchProfileHighlights('1'))
      .filter((one) => one.id === id)
      .map((one) => [one.title, ...one.stories.map((story) => story.id)]);

  await sandbox.lose('DELETE story-highlight/:id/stories/:storyId');
  await removeStoryFromHighlight(id, first);
  expect(await read()).toEqual([[highlight!.title, second, stories[2]!.id]]);
  await sandbox.lose('POST story-highlight/:id/stories');
  await addStoryToHighlight(id, first);
  expect(await read()).toEqual([[highlight!.title, second, stories[2]!.id, first]]);
  await sandbox.lose('PUT story-highlight/:id');
  // `highlight` still has the order first, second, third. Naming only the first means that the
  // other two were taken out, also from the newer order on the server.
  await saveHighlight(highlight!, { title: 'New', storyIds: [first], coverStoryId: null });
  expect(await read()).toEqual([['New', first]]);
});
