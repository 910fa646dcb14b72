/*
 * Drives the comments sheet and its hooks against a sandbox server, to check that what a member
 * writes, sends or likes neither gets lost nor goes out twice. Many tests open the sheet as ava,
 * tell the sandbox how to treat a request, act, and then compare the recorded requests with the
 * screen and the toasts. `hold` delays a request until it is released, `fail` refuses it, `drop`
 * keeps it from arriving, and `lose` lets the server act but loses the answer. Some tests render
 * the hooks without the sheet, to reach the thread or the recorder's result directly.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { endSession } from '@/core/session/endSession';
import { evict } from '@/core/session/evict';
import { announceBlock } from '@/core/user/blockedMembers';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { CommentPageComponent } from './CommentPageComponent';
import { useSendMedia } from './composer/useSendMedia';
import { useCommentThread } from './useCommentThread';

const sandbox = setUpSandbox();
const POST_COMMENT = 'POST post/:id/comment';
const REACT = 'POST post/:id/comment/:commentId/react';

const input = () => screen.getByPlaceholderText('Add a comment...');
/**
 * Gives the bodies in the order they were sent, with refused and dropped attempts included, so a
 * retry adds an entry.
 */
const bodiesOf = async (target: string) => (await sandbox.requests(target)).map(({ body }) => body);

/**
 * Returns once the first load is over, which has already called `onSaved` without arguments. That
 * is the first entry in `waitUntilPosted`; a new comment then adds a call with '101', and the
 * reload after it another empty one.
 */
async function open(id: string) {
  await signInAs(sandbox, 'ava');
  const onSaved = jest.fn();
  await render(<CommentPageComponent id={id} closeThen={jest.fn()} onSaved={onSaved} />, {
    wrapper: withStore,
  });
  await settle(sandbox);
  expect(onSaved).toHaveBeenCalledWith();
  return onSaved;
}

/** Until the list has been read again after a new comment. */
const waitUntilPosted = (onSaved: jest.Mock) =>
  waitFor(() => expect(onSaved.mock.calls).toEqual([[], ['101'], []]), PATIENCE);

/**
 * The picker needs its answer before the menu opens it. The photo then uploads and posts without a
 * tap on Send, so a test has to set up its failing or held requests before calling this.
 */
async function choosePhoto() {
  device.pickers.choose('IMG_1.png');
  await press('Add a photo');
  await act(async () => device.alerts.press('Choose from gallery'));
}

test('a failed load is not shown as a post without comments', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET post/:id/comment');
  await render(<CommentPageComponent id="310" closeThen={jest.fn()} />, { wrapper: withStore });

  await screen.findByText("Couldn't load the comments");
  // The press answers with the reload, which ends after the press's own `act`.
  await act(() => press('Try again'));
  await screen.findByText('No comments yet');
});

test('two taps on send post once, untrimmed', async () => {
  const onSaved = await open('101');
  // Keeps the first post under way while the second tap comes. Without it the first might already
  // be finished, and the test would say nothing about overlapping taps.
  const release = await sandbox.hold(POST_COMMENT);
  await fireEvent.changeText(input(), ' Lovely ');
  await press('Send');
  await press('Send');
  await act(() => release());

  await waitUntilPosted(onSaved);
  expect(await bodiesOf(POST_COMMENT)).toEqual([{ content: ' Lovely ' }]);
});

// A comment that was only begun is a draft, so ava finds it again: 1. One that was sent has left
// the field even though its post is still held: 0. Liam must see neither.
test.each([
  ['begun', 1],
  ['sent', 0],
])('after another member, a comment that was %s is in its writer’s field %d times', async (stage, times) => {
  await open('101');
  await fireEvent.changeText(input(), 'Half a thou');
  const release = await sandbox.hold(POST_COMMENT);
  if (stage === 'sent') await press('Send');
  await screen.unmount();
  for (const [name, count] of [
    ['liam', 0],
    ['ava', times],
  ] as const) {
    await act(() => endSession('test'));
    await signInAs(sandbox, name);
    await render(<CommentPageComponent id="101" closeThen={jest.fn()} />, { wrapper: withStore });
    // Proves that the comments have loaded, so that a count of 0 does not merely come from a
    // screen that is still empty.
    await screen.findAllByText('Reply');
    expect(screen.queryAllByText('Half a thou')).toHaveLength(count);
    await screen.unmount();
  }
  await release();
});

test('a reply that was begun still answers its comment after a new sign-in', async () => {
  await open('101');
  await fireEvent.press(screen.getAllByText('Reply')[0]!);
  await fireEvent.changeText(input(), 'Not so');
  await screen.unmount();
  await act(() => endSession('test'));
  // Nothing is typed or chosen after this, so both the text and the comment it answers must come
  // from the kept draft.
  await open('101');
  await press('Send');
  await waitFor(async () =>
    expect(await bodiesOf(POST_COMMENT)).toEqual([
      expect.objectContaining({ content: 'Not so', replyToCommentId: expect.any(String) }),
    ]),
  );
});

test('a comment that is still on its way when its sheet opens again is not posted twice', async () => {
  await open('101');
  const release = await sandbox.hold(POST_COMMENT);
  await fireEvent.changeText(input(), 'Lovely');
  await press('Send');
  await screen.unmount();
  await render(<CommentPageComponent id="101" closeThen={jest.fn()} />, { wrapper: withStore });
  // The first post is still held, and this press comes from a newly mounted sheet. The guard
  // against posting twice therefore cannot live in the state of the sheet that was closed.
  await press('Send');
  await act(() => release());

  await screen.findByText('Lovely', {}, PATIENCE);
  expect(await bodiesOf(POST_COMMENT)).toHaveLength(1);
});

test('a refused comment says why and keeps the text, also for the next visit', async () => {
  await open('310');
  await fireEvent.changeText(input(), 'Hello');
  await press('Send');

  await waitFor(() => expect(device.toasts).toEqual(['Comments are turned off for this post.']));
  expect(input()).toHaveTextContent('Hello');

  await screen.unmount();
  await render(<CommentPageComponent id="310" closeThen={jest.fn()} />, { wrapper: withStore });
  expect(input()).toHaveTextContent('Hello');
  // Lets the second sheet finish loading, so that no request runs on into the next test.
  await settle(sandbox);
});

test('an edit keeps the files, and starts without the placeholder text', async () => {
  await signInAs(sandbox, 'priya');
  const { result } = await renderHook(() => useCommentThread('101', {}), { wrapper: withStore });
  await waitFor(() => expect(result.current.comments.status).toBe('ready'));
  const gifComment = result.current.comments.data?.find(({ id }) => id === '5');
  invariant(gifComment, 'The seeded comment is missing');

  result.current.draft.startEdit(gifComment);
  // Saved without typing anything, so the body shows what the edit began with: an empty text in
  // place of the GIF's placeholder, and the file still attached.
  await act(() => result.current.saveEdit(gifComment));
  expect(await bodiesOf('PUT post/:id/comment/:commentId')).toMatchObject([
    { content: '', files: [{ kind: 'gif' }] },
  ]);
});

test('an answer to a comment that has gone is posted as a comment at the next try', async () => {
  const onSaved = await open('101');
  await fireEvent.press(screen.getAllByText('Reply')[0]!);
  await fireEvent.changeText(input(), 'Me too');
  expect(screen.getByLabelText(/^Cancel the reply/)).toBeOnTheScreen();
  await sandbox.fail(POST_COMMENT, { status: 404 });
  // A 404 on the post alone does not tell whether the post or the answered comment has gone. This
  // list still loads but lacks the answered comment, which settles it: only the reply target is
  // dropped, and the text stays in the field.
  const others = { data: { list: [{ id: 77, content: 'Another' }] } };
  await sandbox.answer('GET post/:id/comment', others, { times: 3 });
  await press('Send');
  await waitFor(() => expect(screen.queryByLabelText(/^Cancel the reply/)).toBeNull(), PATIENCE);
  await settle(sandbox);
  expect(input()).toHaveTextContent('Me too');
  expect(onSaved).toHaveBeenCalled();
});

test('a photo that answers a comment that has gone is posted as a comment at the next try', async () => {
  await open('101');
  await fireEvent.press(screen.getAllByText('Reply')[0]!);
  await sandbox.fail(POST_COMMENT, { status: 404 });
  await sandbox.answer('GET post/:id/comment', { data: { list: [{ id: 77 }] } }, { times: 3 });
  await choosePhoto();
  await waitFor(() => expect(screen.queryByLabelText(/^Cancel the reply/)).toBeNull(), PATIENCE);
  await settle(sandbox);
  await press('Try again');
  await waitFor(() => expect(screen.queryByText('Try again')).toBeNull(), PATIENCE);
  // The first body is the refused answer, the second the retry, which must go out as a plain
  // comment.
  const [, last] = await bodiesOf(POST_COMMENT);
  expect(last).not.toHaveProperty('replyToCommentId');
});

test('whoever comments on a post that has gone is told so', async () => {
  const { id } = await sandbox.run<{ id: number }>('posts', { author: 'liam', content: 'Going soon' });
  await open(String(id));
  await fireEvent.changeText(input(), 'Me too');
  // The target names no method, so reading the comments is refused as well as posting one, and for
  // as long as the test runs. That is what tells a post that has gone from an answered comment
  // that has gone.
  await sandbox.fail('post/:id/comment', { status: 404, times: Infinity });
  await press('Send');
  await waitFor(() => expect(device.toasts).toContain('This Post is deleted by user'), PATIENCE);
  expect(await screen.findByText('No longer available')).toBeOnTheScreen();
  await settle(sandbox);
});

test('a photo is posted only once it has been uploaded, which may take a second try', async () => {
  const onSaved = await open('101');
  // One failed upload is retried without a word, so it takes two failures to bring up the toast.
  // Further down a single dropped upload passes unnoticed, and the photo is posted.
  await sandbox.fail('PUT user/file-upload', { times: 2 });
  await choosePhoto();
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't upload the photo. Please try again."]));
  expect(await bodiesOf(POST_COMMENT)).toEqual([]);

  await sandbox.drop('PUT user/file-upload');
  await choosePhoto();
  await waitUntilPosted(onSaved);
  expect(await bodiesOf(POST_COMMENT)).toMatchObject([
    { files: [{ kind: 'image', mimetype: 'image/jpeg', filename: 'photo.jpg' }] },
  ]);
});

test('a photo goes out although the line drops while it is posted', async () => {
  await open('101');
  await sandbox.drop(POST_COMMENT);
  await choosePhoto();
  // The dropped attempt is recorded too, so 2 means one drop and one automatic retry. No toast
  // appears, because the member has nothing to do.
  await waitFor(async () => expect(await sandbox.requests(POST_COMMENT)).toHaveLength(2), PATIENCE);
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

test('what is begun while a photo uploads stays, and does not go out with it', async () => {
  const onSaved = await open('101');
  const release = await sandbox.hold('PUT user/file-upload');
  await choosePhoto();
  const [reply] = screen.getAllByText('Reply');
  invariant(reply, 'No comment to reply to');
  await fireEvent.press(reply);
  await fireEvent.changeText(input(), 'Half a thou');
  await act(() => release());

  await waitUntilPosted(onSaved);
  // The exact match matters: neither the text nor the reply begun during the upload may appear in
  // the photo's body. What the photo answers is settled when it is chosen, not when its upload
  // ends.
  expect(await bodiesOf(POST_COMMENT)).toEqual([{ content: '', files: [expect.anything()] }]);
  expect(input()).toHaveTextContent('Half a thou');
});

test('a photo that could not be posted waits for the next try, also when the sheet was left', async () => {
  await open('101');
  await sandbox.fail(POST_COMMENT);
  await choosePhoto();
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await screen.unmount();

  await render(<CommentPageComponent id="101" closeThen={jest.fn()} />, { wrapper: withStore });
  // With the retry held, the next check shows that the button goes as soon as the retry starts
  // rather than when it ends. Otherwise a second tap could post the photo again.
  const release = await sandbox.hold(POST_COMMENT);
  await press('Try again');
  expect(screen.queryByText('Try again')).toBeNull();
  await act(() => release());
  await settle(sandbox);
  expect(await bodiesOf(POST_COMMENT)).toHaveLength(2);
  expect(screen.queryByText('Try again')).toBeNull();
});

test('a photo that answers a comment, and is there although no answer came, is not posted again', async () => {
  await open('101');
  await fireEvent.press(screen.getAllByText('Reply')[0]!);
  await sandbox.lose(POST_COMMENT);
  // The photo has reached the server, but with the list out of reach the app cannot find that out.
  // It therefore reports a failure and keeps the photo for a retry.
  await sandbox.drop('GET post/:id/comment', { times: Infinity });
  await choosePhoto();
  await waitFor(() => expect(device.toasts).toHaveLength(1), PATIENCE);
  await screen.unmount();
  await sandbox.restore();

  await render(<CommentPageComponent id="101" closeThen={jest.fn()} />, { wrapper: withStore });
  await press('Try again');
  await waitFor(() => expect(screen.queryByText('Try again')).toBeNull(), PATIENCE);
  await settle(sandbox);
  // Still the one request from before: the retry found the photo among the answers in the list and
  // sent nothing.
  expect(await bodiesOf(POST_COMMENT)).toEqual([
    expect.objectContaining({ replyToCommentId: expect.any(String) }),
  ]);
});

test('each photo of an outage waits for the next try, and none passes for another that arrived', async () => {
  await open('101');
  // When the list can be read, a dropped photo is sent again by itself. Here it cannot, so each
  // photo has to wait for a tap.
  await sandbox.drop('GET post/:id/comment', { times: Infinity });
  await sandbox.drop(POST_COMMENT);
  await choosePhoto();
  await waitFor(() => expect(device.toasts).toHaveLength(1), PATIENCE);
  await sandbox.lose(POST_COMMENT);
  await choosePhoto();
  await waitFor(() => expect(device.toasts).toHaveLength(2), PATIENCE);
  await sandbox.restore();

  const sent = await bodiesOf(POST_COMMENT);
  await fireEvent.press(screen.getAllByText('Try again')[0]!);
  await waitFor(() => expect(screen.getAllByText('Try again')).toHaveLength(1), PATIENCE);
  await press('Try again');
  await waitFor(() => expect(screen.queryByText('Try again')).toBeNull(), PATIENCE);
  await settle(sandbox);
  // The first photo was dropped and the second arrived, so the two retries together add one
  // request, a repeat of the first. Were the second taken for the first, nothing would be added
  // and a photo would be lost.
  expect(await bodiesOf(POST_COMMENT)).toEqual([...sent, sent[0]]);
});

test('a recording that could not be posted waits for the next try, also over an expired session', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useSendMedia(useCommentThread('101', {})), {
    wrapper: withStore,
  });
  // A 400 is not retried, so a single refusal is enough here, whereas the photo test above needs
  // two failures.
  await sandbox.fail('PUT user/file-upload', { status: 400 });
  const uri = device.files.add('voice.m4a');
  await act(async () => result.current.sendVoice({ uri, durationMs: 2000, waveform: [0.5] }));
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't upload the voice comment."]));

  // The session ends as stale, not by a logout. The recording has to survive that and still be
  // offered once the same member is back.
  await act(() => evict('stale_session'));
  await act(() => signInAs(sandbox, 'ava'));
  await act(async () => result.current.unsentVoice?.onSend());
  await waitFor(() => expect(result.current.unsentVoice).toBeUndefined());
  expect(await bodiesOf(POST_COMMENT)).toMatchObject([{ content: '', files: [{ kind: 'voice' }] }]);
});

test('a recording that never arrived does not pass for a GIF that did', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(
    () => {
      const thread = useCommentThread('101', {});
      return { thread, media: useSendMedia(thread) };
    },
    { wrapper: withStore },
  );
  // The list has to be read before the next line cuts it off, or the thread would never become
  // ready.
  await waitFor(() => expect(result.current.thread.comments.status).toBe('ready'));
  await sandbox.drop('GET post/:id/comment', { times: Infinity });
  await sandbox.drop(POST_COMMENT);
  const uri = device.files.add('voice.m4a');
  await act(async () => result.current.media.sendVoice({ uri, durationMs: 2000, waveform: [0.5] }));
  await waitFor(() => expect(device.toasts).toHaveLength(1), PATIENCE);
  await sandbox.lose(POST_COMMENT);
  const gif = { id: 'wave', url: 'https://gifs.example/wave.gif', width: 10, height: 10 };
  await act(async () => result.current.media.sendGif(gif));
  await waitFor(() => expect(device.toasts).toHaveLength(2), PATIENCE);
  await sandbox.restore();

  await act(async () => result.current.media.unsentVoice?.onSend());
  await waitFor(() => expect(result.current.media.unsentVoice).toBeUndefined(), PATIENCE);
  // The GIF did arrive, and it is the newest comment when the recording is retried. The last body
  // being a voice file shows that the two were told apart and the recording was really sent.
  expect((await bodiesOf(POST_COMMENT)).at(-1)).toMatchObject({ files: [{ kind: 'voice' }] });
  await settle(sandbox);
});

test('a reaction does not wait for that to another comment', async () => {
  await open('101');
  const release = await sandbox.hold(REACT);
  for (const heart of screen.getAllByRole('button', { name: 'Like comment' }).slice(0, 2))
    await fireEvent.press(heart);
  await act(() => release());
  await settle(sandbox);
  expect(await sandbox.requests(REACT)).toHaveLength(2);
});

test('a heart whose answer was lost is red, and the next tap takes it back', async () => {
  await open('102');
  const hearts = () => screen.getAllByRole('button', { name: 'Like comment' });
  await sandbox.lose(REACT);
  await fireEvent.press(hearts()[0]!);
  await waitFor(() => expect(hearts()[0]).toBeSelected(), PATIENCE);
  await fireEvent.press(hearts()[0]!);
  await waitFor(() => expect(hearts()[0]).not.toBeSelected(), PATIENCE);
  // One request for the like and one for taking it back: the lost answer must not cause the like
  // to be sent again.
  expect(await sandbox.requests(REACT)).toHaveLength(2);
  await settle(sandbox);
});

test('a heart that is given in a tunnel is red once the line is back, also in comments opened since', async () => {
  await open('102');
  const heart = () => screen.getAllByRole('button', { name: 'Like comment' })[0]!;
  await sandbox.drop('*', { times: Infinity });
  await fireEvent.press(heart());
  await settle(sandbox);
  await screen.unmount();
  await sandbox.restore();
  // The sheet is mounted anew after the line is back, so a red heart cannot be left over from the
  // old screen. The reaction must have been kept outside it.
  await render(<CommentPageComponent id="102" closeThen={jest.fn()} />, { wrapper: withStore });
  await waitFor(() => expect(heart()).toBeSelected(), PATIENCE);
  await settle(sandbox);
});

test('a heart that arrives late does not hold up the comments of the next post', async () => {
  await open('102');
  const release = await sandbox.hold(REACT);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Like comment' })[0]!);
  await screen.unmount();
  // Names post 101 outright, so that only the list of the next post is held. The reaction to post
  // 102 is answered while that list is on its way.
  const show = await sandbox.hold('GET post/101/comment');
  await render(<CommentPageComponent id="101" closeThen={jest.fn()} />, { wrapper: withStore });
  await act(() => release());
  await waitFor(async () => expect(await sandbox.requests(REACT)).toMatchObject([{ status: 200 }]));
  await act(() => show());
  await settle(sandbox);
  // A second request would mean that the late reaction had made the new post load its comments
  // again.
  expect(await sandbox.requests('GET post/101/comment')).toHaveLength(1);
});

test('an edit and a deletion whose answers were lost show', async () => {
  await signInAs(sandbox, 'priya');
  const { result } = await renderHook(() => useCommentThread('101', {}), { wrapper: withStore });
  // Looks the comment up anew at each call, because the edit and the deletion change the list that
  // the hook returns.
  const shown = () => result.current.comments.data?.find(({ id }) => id === '5');
  await waitFor(() => expect(shown()).toBeDefined());
  result.current.draft.startEdit(shown()!);
  result.current.draft.setText('Corrected');
  await sandbox.lose('PUT post/:id/comment/:commentId');
  await act(() => result.current.saveEdit(shown()!));
  // Checked without waiting: once `saveEdit` is done, the list already has to show the new text,
  // although no answer came.
  expect(shown()).toMatchObject({ content: 'Corrected' });

  await sandbox.lose('DELETE post/:id/comment/:commentId');
  await act(async () => result.current.remove(shown()!));
  await waitFor(() => expect(shown()).toBeUndefined());
});

test('what members wrote leaves the comments as they are blocked, answers too', async () => {
  await open('101');
  const answers = screen.getAllByText(/^View .*repl/).length;
  await act(() => ['9', '4'].forEach(announceBlock));
  expect(screen.queryByText('La mejor hora del día.')).toBeNull();
  // Counted relative to the number before, so the check does not depend on how many threads the
  // seed holds. Exactly one of the links to answers must go.
  expect(screen.queryAllByText(/^View .*repl/)).toHaveLength(answers - 1);
  // `getByText` throws when nothing matches, so this line is itself the check that comments by
  // others stay.
  screen.getByText(/into the sketchbook/);
});

test('what a translated comment leads to opens once its sheet has closed', async () => {
  await signInAs(sandbox, 'ava');
  const closeThen = jest.fn();
  await render(<CommentPageComponent id="101" closeThen={closeThen} />, { wrapper: withStore });
  await screen.findByText('La mejor hora del día.');
  await fireEvent.press(screen.getAllByText('Translate')[1]!);
  await fireEvent.press(await screen.findByText('#sunset'));
  // The mock does not run what it is given, so the test ends at the request to close. Opening the
  // tag has to go through `closeThen`, once for each tap.
  expect(closeThen).toHaveBeenCalledTimes(1);
});
