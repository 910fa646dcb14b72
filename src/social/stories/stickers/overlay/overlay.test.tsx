/*
 * Plays the overlay against a sandbox server: a test may spoil, hold or replace the answer of a
 * route, then shows a story and presses its stickers. Most of the cases follow a vote, which shows
 * before the server has answered, through refusal, loss and late state. The last ones call the
 * target functions directly, without rendering.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { createLayer } from '@/social/stories/layers/layerRules';
import { fetchStickerState } from '@/social/stories/stickers/stickerApi';
import { fetchStory } from '@/social/stories/storiesApi';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { chainOf, outsideLinkOf, screenStepOf } from './stickerTargets';
import { StoryStickersOverlay } from './StoryStickersOverlay';

const sandbox = setUpSandbox();

/**
 * Signs in before the story is fetched. A route that a test spoils is set up before this call, so
 * that the first request already meets it.
 */
async function watch(storyId: string) {
  await signInAs(sandbox, 'ava');
  return show(storyId);
}

/**
 * Kept apart from signing in, so that a test can leave a story and come back to it in the same
 * session. The host's callbacks are returned for tests that check pausing and resuming.
 */
async function show(storyId: string) {
  const host = { onPause: jest.fn(), onResume: jest.fn(), onExit: jest.fn() };
  const { story } = await fetchStory(storyId);
  await render(
    <>
      {story.map((item) => (
        <StoryStickersOverlay key={item.id} story={item} isOwner={false} {...host} />
      ))}
    </>,
    { wrapper: withStore },
  );
  // No real layout happens here, and the overlay places no sticker before it knows its size, so
  // the event is fired by hand.
  await fireEvent(screen.getByTestId('story-stickers'), 'layout', {
    nativeEvent: { layout: { width: 390, height: 844 } },
  });
  return host;
}

// The button goes as soon as the vote is expected and returns with the 403, which is why the
// second press has to wait for it with findByRole.
it('takes a refused vote back, so that it can be cast again', async () => {
  await sandbox.fail('POST story-sticker/:id/vote', { status: 403 });
  await watch('703');
  await fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  await fireEvent.press(await screen.findByRole('button', { name: 'Yes' }));
  await settle(sandbox);
  expect(screen.getByText('75%')).toBeOnTheScreen();
});

// The second column names the sandbox method that spoils the answer, and `as const` keeps it
// narrow enough to index the sandbox. The last check asks the server itself, so a vote that only
// the screen remembers would not pass. Option 0 is "Yes".
it.each([
  ['met a dropped line, as its viewer soon watches the next story', 'drop'],
  ['was answered without the new counts', 'shorten'],
] as const)('counts a vote that %s', async (_how, spoil) => {
  await sandbox[spoil]('POST story-sticker/:id/vote');
  await watch('703');
  await fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  await settle(sandbox);
  expect(screen.queryByRole('button', { name: 'Yes' })).not.toBeOnTheScreen();
  expect(await fetchStickerState('703')).toMatchObject({ poll: { myVote: 0 } });
});

// The vote is answered with 9 of 10, hence 90%, while the first state is still held back. Once
// released, that older state must not replace the newer counts.
it('keeps a vote when the state arrives after it', async () => {
  const release = await sandbox.hold('GET story-sticker/:id/state');
  await sandbox.answer('POST story-sticker/:id/vote', { state: { counts: [9, 1], total: 10, myVote: 0 } });
  await watch('703');
  await fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  await screen.findByText('90%');
  await act(async () => {
    await release();
    await fetchStickerState('703');
  });
  expect(screen.getByText('90%')).toBeOnTheScreen();
});

it('shows a vote that is on its way to whoever comes back to the story', async () => {
  const release = await sandbox.hold('POST story-sticker/:id/vote');
  await watch('703');
  await fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  // Unmounting drops all component state. The vote survives because the answers are kept in a
  // module-level store.
  await screen.unmount();
  await show('703');
  // Exactly two state requests must be listed, and the second must have succeeded. Only then does
  // the next check prove that a freshly loaded state, which cannot know of the held vote, leaves
  // the vote showing.
  await waitFor(async () =>
    expect(await sandbox.requests('GET story-sticker/:id/state')).toMatchObject([{}, { status: 200 }]),
  );
  expect(screen.queryByRole('button', { name: 'Yes' })).not.toBeOnTheScreen();
  await act(async () => release());
  await settle(sandbox);
  expect(screen.queryByRole('button', { name: 'Yes' })).not.toBeOnTheScreen();
});

it('does not call a chain empty that failed to load', async () => {
  await sandbox.fail('GET story-sticker/add-yours/:storyId/:stickerId');
  await watch('706');
  await fireEvent.press(screen.getByRole('button', { name: /Participants/ }));
  await settle(sandbox);
  expect(screen.getByTestId('error-state')).toBeOnTheScreen();
});

// A dismissed question counts as a no: the story resumes once and nothing is opened.
it('names the host before a link opens, and resumes when the question is dismissed', async () => {
  const host = await watch('707');
  await fireEvent.press(screen.getByRole('button', { name: 'See the collection' }));
  expect(device.alerts.open).toMatchObject([{ title: 'Open link?', message: 'terra-ceramics.example' }]);
  device.alerts.dismiss();
  await waitFor(() => expect(host.onResume).toHaveBeenCalledTimes(1));
  expect(device.links.opened).toEqual([]);
});

// The sticker claims `bank.example` in every row. What stands before an @ is user information and
// not the host, and a backslash ends the host as a slash does. Addresses that are not https give
// no link.
it.each([
  ['https://evil.example/a', 'evil.example'],
  ['https://bank.example@evil.example', 'evil.example'],
  ['https://evil.example\\@bank.example', 'evil.example'],
  ['http://bank.example', undefined],
  ['intent://bank.example', undefined],
])('shows the true host of %s', (url, host) => {
  expect(outsideLinkOf(createLayer({ kind: 'link', url, domain: 'bank.example' }))?.host).toBe(host);
});

// The host must match as a whole, so one that merely begins with the music service's name is
// refused.
it('opens a song on the music service only', () => {
  const song = (url: string) =>
    outsideLinkOf(createLayer({ kind: 'spotify', track: { id: '1', name: '', artists: '', url } }));
  expect(song('https://music.example/track/1')).toBeDefined();
  expect(song('https://music.example.evil.example/track/1')).toBeUndefined();
});

// The story's own id "5" would pass, but the sticker's `chainStoryId` takes precedence and is the
// one checked.
it('leads nowhere from an id that is not digits', () => {
  const placed = { id: 's1', x: 0, y: 0, scale: 1, rotation: 0 };
  expect(screenStepOf({ ...placed, kind: 'mention', userId: '../me', username: 'ann' })).toBeUndefined();
  expect(chainOf('5', { ...placed, kind: 'addYours', prompt: '', chainStoryId: '../me' })).toBeUndefined();
});
