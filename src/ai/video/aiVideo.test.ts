/*
 * Checks AI videos from the order to the story, mostly by running the real client and hooks
 * against a sandbox in place of the server. A test signs in, tells the sandbox how to treat a
 * certain request, acts through a hook or the client, and then compares what is shown with the
 * requests that arrived. Much of it is about lost answers, where the work may have been done all
 * the same and must be neither repeated nor called a failure. The test of repeated looking
 * replaces the list call and the clock instead.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { loadAppConfig } from '@/config/loadAppConfig';
import { publishStory } from '@/social/stories/editor/create/publishStory';
import { fetchMyStories } from '@/social/stories/storiesApi';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { orderAiVideo } from './aiJobs';
import { AiVideo } from './AiVideo';
import { getAiVideoMe, notifyAiVideoChanged } from './aiVideoMe';
import { useAiVideos } from './results/useAiVideos';
import { useFollowedJob } from './results/useFollowedJob';
import { useResultActions } from './results/useResultActions';
import { useStudio } from './studio/useStudio';
import { useAiVideo } from './useAiVideo';

const sandbox = setUpSandbox();
const ME = 'GET ai-video/me';
const JOBS = 'POST ai-video/jobs';
const request = { mode: 'text', aspect: '9:16', durationSec: 5, requestId: 'r1', prompt: 'A lake' } as const;

/**
 * The config is loaded after the flag is set, so that the app takes up the new value.
 */
async function turn(aiVideo: boolean) {
  await sandbox.setFlags({ aiVideo });
  await loadAppConfig();
}

it('asks once for all who want to know, again after a change, and keeps what it knows when that fails', async () => {
  await signInAs(sandbox, 'ava');
  await turn(false);
  expect(await getAiVideoMe()).toBeNull();
  // With the flag off, the answer is null without a request.
  expect(await sandbox.requests(ME)).toHaveLength(0);

  await turn(true);
  // Three users at once, the third switched off: the first two share a single request, and the
  // third stays empty although the answer is there.
  const { result } = await renderHook(() => [useAiVideo(), useAiVideo(), useAiVideo({ enabled: false })], {
    wrapper: onScreen,
  });
  await waitFor(() => expect(result.current[0]).toMatchObject({ loading: false, canUse: true }));
  expect(result.current[2]).toMatchObject({ me: null, loading: false, canUse: false });
  expect(await sandbox.requests(ME)).toHaveLength(1);

  await AiVideo.create(request);
  // The client's create only sends the order, so the change has to be announced before the counter
  // is asked for again.
  await act(async () => notifyAiVideoChanged());
  await waitFor(() => expect(result.current[1]?.me?.usedToday).toBe(1));
  expect(await sandbox.requests(ME)).toHaveLength(2);

  await sandbox.fail(ME, { status: 500 });
  expect(await act(() => getAiVideoMe(true))).toMatchObject({ usedToday: 1 });
  // An answer without enabled is read as undefined, so what was known before stays, as it does
  // after the 500 above.
  await sandbox.answer(ME, {});
  expect(await act(() => getAiVideoMe(true))).toMatchObject({ enabled: true, usedToday: 1 });
});

it('reads jobs however the service writes them, and hands on what it refuses', async () => {
  await signInAs(sandbox, 'ava');
  // The number under id becomes the text '42', and the missing status becomes queued. The other
  // fields are undefined, which toEqual passes over.
  await sandbox.answer(JOBS, { data: { id: 42 } });
  expect(await AiVideo.create(request)).toEqual({ jobId: '42', status: 'queued' });
  const { jobId } = await AiVideo.create(request);
  expect(await AiVideo.job(jobId)).toMatchObject({ jobId, status: 'queued', mode: 'text' });
  await sandbox.settle('ava', 'Finish the video');
  expect((await AiVideo.list())[0]).toMatchObject({ jobId, status: 'done' });
  await AiVideo.remove(jobId);
  expect(await AiVideo.list()).toHaveLength(1);

  const order = { mode: 'text', aspect: '1:1', durationSec: 10, prompt: 'A lake' } as const;
  // The elements are awaited in turn, so the second order starts after the first has ended.
  // Neither hands in a make, so each begins anew and gets a job of its own.
  const [first, second] = [await orderAiVideo({ order }), await orderAiVideo({ order })];
  expect(second.jobId).not.toBe(first.jobId);
  // Earlier calls in this test are recorded too, hence only the last two. Their order is the same,
  // so it is the requestId that tells them apart.
  const [one, other] = (await sandbox.requests(JOBS)).slice(-2).map(({ body }) => body);
  expect(other).toEqual({ ...order, requestId: expect.stringMatching(/^aiv-\d+-\w+$/) });
  expect(other).not.toEqual(one);
  // An empty answer gives an empty jobId, which create in the maker turns into this error.
  await sandbox.answer(JOBS, {});
  await expect(orderAiVideo({ order })).rejects.toMatchObject({ code: 'AIV_BAD_INPUT' });
  await sandbox.scramble(JOBS);
  // The pattern asks for at least one character, as an empty jobId would be a string too.
  await expect(orderAiVideo({ order })).resolves.toMatchObject({ jobId: expect.stringMatching(/./) });

  const refused = AiVideo.create({ ...request, voiceText: 'A forbidden word' });
  await expect(refused).rejects.toMatchObject({ code: 'AIV_BAD_INPUT', args: { field: 'voiceText' } });
});

it('tells of a video that was ordered or deleted although the answer was lost, and of those of another phone', async () => {
  await signInAs(sandbox, 'ava');
  await turn(true);
  // Both hooks live in one render, so the counter and the list are seen to follow the same events.
  const { result } = await renderHook(() => ({ ...useAiVideo(), ...useAiVideos() }), { wrapper: onScreen });
  await waitFor(() => expect(result.current.me?.usedToday).toBe(0));
  await sandbox.lose(JOBS);
  // The order resolves although its answer was lost, and the counter then stands at 1, so it was
  // made once.
  await act(() => expect(orderAiVideo({ order: request })).resolves.toMatchObject({ mode: 'text' }));
  await waitFor(() => expect(result.current.me?.usedToday).toBe(1));

  // Another phone uses up what is left.
  for (let used = 1; used < 5; used++) await AiVideo.create(request);
  // The loop made four more through the client, which brings the count from 1 to 5 and leaves none
  // for this order.
  await act(() => expect(orderAiVideo({ order: request })).rejects.toMatchObject({ code: 'AIV_LIMIT' }));
  // The client's own calls announce nothing, so the shown count catches up only because the
  // refused order announces a change.
  await waitFor(() => expect(result.current.me?.usedToday).toBe(5));

  await sandbox.settle('ava', 'Finish the video');
  await act(() => result.current.refresh());
  const [first, ...others] = result.current.jobs ?? [];
  await sandbox.lose('DELETE ai-video/jobs/:id');
  // The video must leave the list although no answer to the deletion came.
  await act(() => result.current.remove(first?.jobId ?? ''));
  expect(result.current.jobs).toEqual(others);

  // Another phone has deleted the next one already.
  const [next, ...left] = others;
  await AiVideo.remove(next?.jobId ?? '');
  // The server no longer has this video, yet removing it must end as if it had just been deleted.
  await act(() => result.current.remove(next?.jobId ?? ''));
  expect(result.current.jobs).toEqual(left);
});

it('makes another video once the first, which got no answer, was found in the list', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(useStudio, { wrapper: onScreenWith({ mode: 'text' }) });
  await act(async () => result.current.change({ prompt: 'A lake' }));
  const order = () => act(async () => result.current.generation.submit());
  // The list request is named as well, because a lost order is looked for there.
  await loseForGood(sandbox, JOBS, 'GET ai-video/jobs', order);
  await waitFor(() => expect(result.current.errorText).toBeDefined());
  const { result: list } = await renderHook(useAiVideos, { wrapper: onScreen });
  await waitFor(() => expect(list.current.jobs).toHaveLength(2));
  // Both orders have the mode text, which is all that isIt compares, so the first video would fit
  // the second order too. It must not be taken for it.
  await act(async () => result.current.change({ prompt: 'A lake at night' }));
  await order();
  await settle(sandbox);
  expect(result.current.errorText).toBeUndefined();
  // One request for each prompt: a single one would mean that the second order was answered with
  // the first video.
  expect(await sandbox.requests(JOBS)).toHaveLength(2);
});

it('lists also the videos that are older than the twenty newest', async () => {
  await signInAs(sandbox, 'ava');
  // The ids run from 0 to 20. The first look gets twenty of them and the next all 21, so the
  // twenty that come again must not be listed twice.
  const all = range(21).map((jobId) => ({ jobId, status: 'done' }));
  await sandbox.answer('GET ai-video/jobs', { data: { items: all.slice(0, 20) } });
  await sandbox.answer('GET ai-video/jobs', { data: { items: all } });
  const { result } = await renderHook(useAiVideos, { wrapper: onScreen });
  await waitFor(() => expect(result.current.jobs).toHaveLength(20));
  await act(async () => result.current.loadMore());
  await waitFor(() => expect(result.current.jobs).toHaveLength(21));
});

it('goes on looking after a failed look, also after one that was repeated by hand, until nothing is being made', async () => {
  jest.useFakeTimers();
  // The answers are used up in this order: the first look fails, the refresh finds a running job,
  // one timed look fails and the next finds it done.
  const list = jest
    .spyOn(AiVideo, 'list')
    .mockRejectedValueOnce({ response: { status: 503 } })
    .mockResolvedValueOnce([{ jobId: '1', status: 'running' }])
    .mockRejectedValueOnce({ response: { status: 503 } })
    .mockResolvedValueOnce([{ jobId: '1', status: 'done' }])
    .mockRejectedValueOnce({ response: { status: 503 } })
    .mockResolvedValue([]);
  const { result } = await renderHook(useAiVideos, { wrapper: onScreen });
  await act(() => result.current.refresh());
  for (const _ of [1, 2, 3]) await act(async () => jest.advanceTimersByTime(5000));
  // Three waits add only two looks to the first two, since nothing is left to wait for once the
  // job is done.
  expect(list).toHaveBeenCalledTimes(4);

  await act(() => result.current.refresh());
  expect(result.current.error).toBeDefined();
  for (const _ of [1, 2]) await act(async () => jest.advanceTimersByTime(5000));
  expect(result.current.error).toBeUndefined();
  // The failed refresh was the fifth look and the timed one after it the sixth. That one finds an
  // empty list, so the second wait adds none.
  expect(list).toHaveBeenCalledTimes(6);
  // Later tests need the real list call and real timers again.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('puts a video into the story although the answer is lost', async () => {
  await signInAs(sandbox, 'ava');
  const job = await AiVideo.job('8001');
  const { result } = await renderHook(() => useResultActions(job), { wrapper: onScreen });
  await sandbox.lose('POST story');
  await act(async () => result.current.running.submit('story'));
  // Submitting only brings up the question. The story is sent once Publish is pressed.
  await act(() => device.alerts.press('Publish'));
  await waitFor(() => expect(device.toasts).toEqual(['Published in your story']));
});

it('does not call a video unpublished that may be in the story', async () => {
  await signInAs(sandbox, 'ava');
  const job = await AiVideo.job('8001');
  const { result } = await renderHook(() => useResultActions(job), { wrapper: onScreen });
  await act(async () => result.current.running.submit('story'));
  // With the look at the member's stories lost too, nothing can tell whether the video arrived, so
  // the message claims neither.
  await loseForGood(sandbox, 'POST story', 'GET story/me', () => act(() => device.alerts.press('Publish')));
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
});

it('takes no other story for the video that never arrived', async () => {
  await signInAs(sandbox, 'ava');
  const job = await AiVideo.job('8001');
  const { result } = await renderHook(() => useResultActions(job), { wrapper: onScreen });
  const publish = async () => {
    await act(async () => result.current.running.submit('story'));
    await act(() => device.alerts.press('Publish'));
    await settle(sandbox);
  };
  await sandbox.drop('POST story');
  await publish();
  const media = { path: device.files.add('photo'), type: 'image/jpeg', mediaType: 'image' as const };
  // This photo story is newer than the failed attempt, so a search that went by time alone would
  // take it for the video.
  await publishStory({ media, stickers: [], canvas: { aspect: 1 }, caption: '', tagUserIds: [] });
  await publish();
  expect(device.toasts.at(-1)).toBe('Published in your story');
  // The message alone could come from such a mix-up, so the video's address must be among the
  // stories.
  expect((await fetchMyStories()).flatMap(({ files }) => files.map(({ url }) => url))).toContain(
    job.videoUrl,
  );
});

it('goes on asking for a video that is done before its address is known', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET ai-video/jobs/:id', { data: { jobId: '8001', status: 'done' } });
  const { result } = await renderHook(() => useFollowedJob('8001'), { wrapper: onScreen });
  // A job that is done but has no address yet is shown as running, which keeps the hook asking.
  await waitFor(() => expect(result.current.job?.status).toBe('running'));
  await waitFor(() =>
    expect(result.current.job).toMatchObject({ status: 'done', videoUrl: expect.any(String) }),
  );
});

it('makes no video without the clip that is still being fetched', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(useStudio, { wrapper: onScreenWith({ mode: 'montage' }) });
  device.pickers.choose('a.jpg', 'b.jpg');
  await act(async () => result.current.addToMontage());
  await waitFor(() => expect(result.current.work.items).toHaveLength(2));
  const fetched = device.pickers.chooseLate('c.mp4');
  // The braces keep act from waiting for what addToMontage returns, as this pick ends only when
  // fetched is called.
  await act(async () => {
    result.current.addToMontage();
  });
  await act(async () => result.current.generation.submit());
  await act(async () => fetched());
  await waitFor(async () => expect(await sandbox.requests(JOBS)).toHaveLength(1));
  const [sent] = await sandbox.requests(JOBS);
  // Two photos were there when the order was submitted. Three addresses show that it waited for
  // the clip.
  expect(sent?.body).toHaveProperty('imageUrls.length', 3);
  await settle(sandbox);
});

it('makes no video of the earlier clip when the one that takes its place is too short, or cannot be had', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(useStudio, { wrapper: onScreenWith({ mode: 'edit' }) });
  device.pickers.choose('a.mp4');
  await act(async () => result.current.chooseClip());
  await act(async () => result.current.change({ prompt: 'Snow' }));
  device.pickers.choose('b.mp4');
  // Takes the queued pick back out and gives its clip a duration of 1500, which is below the two
  // seconds that the message asks for.
  const short = (device.pickers.answers.pop() as { duration?: number }[]).map((clip) => ({
    ...clip,
    duration: 1500,
  }));
  for (const end of [() => short, () => Promise.reject(new Error('No space'))]) {
    // Holds the pick open, so that the order is submitted while the new clip is still on its way.
    const { promise, resolve } = Promise.withResolvers<void>();
    device.pickers.answers.push(promise.then(end) as never);
    await act(async () => result.current.chooseClip());
    await act(async () => result.current.generation.submit());
    expect(result.current.generation.busy).toBe(true);
    await act(async () => resolve());
    await waitFor(() => expect(result.current.generation.busy).toBe(false));
    expect(result.current.errorText).toBe('The video must be at least 2 seconds long.');
  }
  // The earlier clip and the prompt would have been enough for an order, yet neither round may
  // send one.
  expect(await sandbox.requests(JOBS)).toEqual([]);
});
