/*
 * Tests the highlight viewer, the edit sheet and the calls behind them against a sandbox. Several
 * tests make a request go wrong with lose, drop or answer, and then fetch the highlights again to
 * see what was really stored. The order of fetching, changing from elsewhere and saving matters in
 * them, because a save starts from the version that was opened and not from the one stored now.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { EditHighlightSheet } from './EditHighlightSheet';
import { type Highlight, readHighlight } from './Highlight';
import {
  addStoryToHighlight,
  deleteHighlight,
  fetchMyHighlights,
  fetchProfileHighlights,
  removeStoryFromHighlight,
  saveHighlight,
} from './highlightsApi';
import { HighlightViewer } from './HighlightViewer';

const sandbox = setUpSandbox();

// The first test sets fake timers. Without this, later tests would wait on a clock that nobody
// moves.
afterEach(() => void jest.useRealTimers());

test('a highlight plays on by itself', async () => {
  jest.useFakeTimers();
  const highlight = readHighlight({
    id: 1,
    title: 'Dunes',
    stories: [
      { id: 1, content: 'Day one' },
      { id: 2, content: 'Day two' },
    ],
  })!;
  await render(
    <HighlightViewer highlight={highlight} isOwn={false} onClose={jest.fn()} onEdit={jest.fn()} />,
    {
      wrapper: withStore,
    },
  );
  expect(screen.getByText('Day one')).toBeOnTheScreen();
  // Neither story has a file, so each is shown for the time of a picture, 5000 ms. Moving the
  // clock by that much brings the second one.
  await act(async () => jest.advanceTimersByTime(5000));
  expect(screen.getByText('Day two')).toBeOnTheScreen();
});

test('a highlight whose deletion got no answer is gone, and not called undeleted', async () => {
  await signInAs(sandbox, 'ava');
  const [deleted, ...others] = await fetchMyHighlights();
  await sandbox.lose('DELETE story-highlight/:id');
  await deleteHighlight(deleted!.id);
  expect(await fetchMyHighlights()).toEqual(others);
});

test('a new name leaves the stories of a highlight as another phone has set them', async () => {
  await signInAs(sandbox, 'ava');
  const fetchOwn = () => fetchProfileHighlights(getCurrentUser()?.id ?? '');
  const [opened] = await fetchOwn();
  invariant(opened, 'No highlight');
  const storyIds = opened.stories.map(({ id }) => id);
  // Plays the other phone: the story goes after `opened` was read, so storyIds still names it. Of
  // three opened stories, two must be left after the save.
  await removeStoryFromHighlight(opened.id, storyIds[0]!);
  await saveHighlight(opened, { title: 'New', storyIds, coverStoryId: null });
  const [saved] = await fetchOwn();
  expect(saved).toMatchObject({ title: 'New', storyCount: storyIds.length - 1 });

  await sandbox.answer('GET story-highlight/user/:id', { data: { highlights: [{ id: opened.id }] } });
  // An answer with nothing but the id must make the save reject, and the stored highlight must
  // stay as the save before left it.
  await expect(saveHighlight(opened, { title: 'Newer', storyIds, coverStoryId: null })).rejects.toThrow();
  expect(await fetchOwn()).toContainEqual(saved);

  // An answer that does not tell the stories takes none away.
  const highlights = [{ ...saved, stories: undefined }];
  await sandbox.answer('GET story-highlight/user/:id', { data: { highlights } });
  await saveHighlight(saved!, {
    ...saved!,
    title: 'Newest',
    storyIds: storyIds.slice(1),
    coverStoryId: null,
  });
  expect(await fetchOwn()).toContainEqual({ ...saved, title: 'Newest' });
});

test('Cancel asks before it throws away a new name and order', async () => {
  await signInAs(sandbox, 'ava');
  const [opened] = await fetchProfileHighlights(getCurrentUser()?.id ?? '');
  const onClose = jest.fn();
  await render(<EditHighlightSheet highlight={opened!} onClose={onClose} />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByLabelText('Rename'), 'New');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Move down' })[0]!);
  await press('Cancel');
  // With unsaved changes, Cancel only raises the question. onClose has to wait for 'Leave', and
  // then runs once.
  expect(onClose).not.toHaveBeenCalled();
  await act(async () => device.alerts.press('Leave'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a name that got no answer can be taken back', async () => {
  await signInAs(sandbox, 'ava');
  const fetchOwn = () => fetchProfileHighlights(getCurrentUser()?.id ?? '');
  const [opened] = await fetchOwn();
  const open = () =>
    render(<EditHighlightSheet highlight={opened!} onClose={jest.fn()} />, { wrapper: onScreen });
  const left = await open();
  const save = async (title: string) => {
    await fireEvent.changeText(screen.getByLabelText('Rename'), title);
    await press('Save');
    await settle(sandbox);
  };
  // The change is made although no answer arrives: 'New' is found on the server below. Two answers
  // are lost, so that a repeated request gets none either.
  await sandbox.lose('PUT story-highlight/:id', { times: 2 });
  await save('New');
  expect((await fetchOwn())[0]?.title).toBe('New');
  await left.unmount();
  // The same `opened` is passed again, with its old title, yet the field must show 'New': the
  // unanswered change outlives the sheet in which it was typed.
  await open();
  expect(screen.getByLabelText('Rename')).toHaveDisplayValue('New');
  // This equals the title the sheet was given, so it must be sent even though it is no change
  // against `opened`.
  await save(opened!.title);
  expect(await fetchOwn()).toContainEqual(opened);
});

test('a story that was added after a failed save stays in the highlight, and so does the new order', async () => {
  await signInAs(sandbox, 'ava');
  const fetchOwn = () => fetchProfileHighlights(getCurrentUser()?.id ?? '');
  const open = (highlight: Highlight) =>
    render(<EditHighlightSheet highlight={highlight} onClose={jest.fn()} />, { wrapper: onScreen });
  const [full] = await fetchOwn();
  const [first, second, added] = full!.stories.map(({ id }) => id) as [string, string, string];
  // Taken out first, so that the sheet opens on two stories and the third can come in after the
  // failed save.
  await removeStoryFromHighlight(full!.id, added);
  const left = await open((await fetchOwn())[0]!);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Move down' })[0]!);
  await sandbox.drop('PUT story-highlight/:id', { times: 2 });
  await press('Save');
  await settle(sandbox);
  await left.unmount();

  await addStoryToHighlight(full!.id, added);
  await open((await fetchOwn())[0]!);
  // No row is touched in this second sheet. The swap from the first one must come back by itself,
  // and the story added since keeps its place at the end.
  await press('Save');
  await settle(sandbox);
  expect((await fetchOwn())[0]?.stories.map(({ id }) => id)).toEqual([second, first, added]);
});

test('a story that another phone adds stays, also where the first save got no answer', async () => {
  await signInAs(sandbox, 'ava');
  const fetchOwn = () => fetchProfileHighlights(getCurrentUser()?.id ?? '');
  const [full] = await fetchOwn();
  const [first, second, added] = full!.stories.map(({ id }) => id) as [string, string, string];
  await removeStoryFromHighlight(full!.id, added);
  const [opened] = await fetchOwn();
  await render(<EditHighlightSheet highlight={opened!} onClose={jest.fn()} />, { wrapper: onScreen });
  await fireEvent.press(screen.getAllByRole('button', { name: 'Move down' })[0]!);
  await addStoryToHighlight(full!.id, added);
  await sandbox.lose('PUT story-highlight/:id', { times: 2 });
  // The sheet was opened on two stories and does not know of the third. The first round gets no
  // answer and the second does; neither may take the third story out or undo the swap.
  for (const _ of ['lost', 'answered']) {
    await press('Save');
    await settle(sandbox);
  }
  expect((await fetchOwn())[0]?.stories.map(({ id }) => id)).toEqual([second, first, added]);
});
