/*
 * Mounts the hook of the signed-in duties against a sandbox server and checks what it sets going
 * at the mount, after the first drawn screen, on its timers and on the return to the app. The
 * server, the storage and the spies have to be ready before the hook is rendered, because its
 * effects run at once. The tasks that wait for the first screen run only in the tests that let
 * whenDrawn resolve.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SocketUtil } from '@/core/socket/SocketUtil';
import { DAY_MS, MINUTE_MS } from '@/lib/durations';
import { useToday } from '@/lib/useToday';
import { myLiveShares } from '@/maps/liveLocation/liveApi';
import { resumeWishes, toggleWishlist } from '@/market/catalogue/toggleWishlist';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { getRegion } from '@/money/region/regionStore';
import { whenDrawn } from '@/platform/appState';
import { storage } from '@/platform/storage';
import { fetchComments, toggleCommentLike } from '@/social/comments/commentsApi';
import { createDraftKeeper } from '@/social/compose/composer/createDraftKeeper';
import { publishPost } from '@/social/compose/composer/publishPost';
import { EMPTY_POST } from '@/social/compose/form/PostFields';
import { resumeSaving, switchPost } from '@/social/post/actions/switchPost';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { shownEmoji } from '@/social/post/reactions/emojiStore';
import { resumeReactions, setReaction } from '@/social/post/reactions/setReaction';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useSignedInDuties } from './useSignedInDuties';

// Only whenDrawn is replaced, by a promise that never settles. The rest of the module stays real,
// so the hook still notices when the app goes to the background and returns.
jest.mock('@/platform/appState', () => ({
  ...jest.requireActual<object>('@/platform/appState'),
  whenDrawn: jest.fn(() => new Promise(() => {})),
}));

const sandbox = setUpSandbox();

test('what opens before the first screen is drawn loads for the region of the last time', async () => {
  await signInAs(sandbox);
  const stored = { region: 'EU', currency: 'EUR', country: 'DE', source: 'location', updatedAt: Date.now() };
  await storage.setItem('region:v1', JSON.stringify(stored));

  // The tasks after the first screen, refreshRegion among them, stay waiting here, so the region
  // can only come from storage.
  await renderHook(useSignedInDuties, { wrapper: withStore });
  await waitFor(() => expect(getRegion()).toEqual(stored));
});

test('a paid post that a slow server made after its answer was given up is locked while the app is open', async () => {
  await signInAs(sandbox, 'maya');
  // Has to be in place before the hook mounts, or the timers it sets would not be recorded.
  const setInterval = jest.spyOn(globalThis, 'setInterval');
  await renderHook(useSignedInDuties, { wrapper: withStore });
  await sandbox.fail('POST post', { status: 504 });
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  const late = { content: 'Pier', files: [], link: '', tagUserIds: [], postType: 'public' };
  // The server gets the post although the app was told 504. It is public at this point, without
  // the price of 2.5 that the member chose.
  await sandbox.actAs('maya', 'POST', '/api/post', late);

  // Runs the callbacks by hand instead of waiting a minute. The online ping has the same period as
  // settlePosts, so it runs too.
  for (const [tick, periodMs] of setInterval.mock.calls) if (periodMs === MINUTE_MS) tick();
  await waitFor(async () =>
    expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]),
  );
});

test('a live location that a blocked member sees ends at the next start when the app was closed before', async () => {
  await signInAs(sandbox, 'ava');
  const share = { conversationId: 503, durationSec: 900, lat: 45.5, lng: 9.2 };
  // The share and the block go straight to the server, so nothing in the app has ended the share
  // before the hook mounts.
  await sandbox.actAs('ava', 'POST', '/api/live-location/start', share);
  await sandbox.actAs('ava', 'POST', '/api/user/block/3', {});
  // Resolves for one call only, which is the one made by the hook below, and so lets the tasks
  // run.
  jest.mocked(whenDrawn).mockResolvedValueOnce();
  await renderHook(useSignedInDuties, { wrapper: withStore });
  await waitFor(async () => expect(await myLiveShares()).toEqual([]));
});

test('what was liked, saved and wished for in a tunnel is sent at the next start when the app was closed before', async () => {
  await signInAs(sandbox, 'ava');
  // Everything is read before the connection drops, as the reads would fail after it too.
  const [liked, saved] = [(await fetchPost('102'))!, (await fetchPost('103'))!];
  const { details: product } = await fetchProductPage('501');
  const [comment] = await fetchComments('102');
  await sandbox.drop('*', { times: Infinity });
  // None of the four is awaited, since no request gets through until the sandbox is restored.
  void setReaction(liked, '😂');
  void switchPost(saved, 'alreadySaved', true);
  void toggleWishlist(product, 'USDC');
  void toggleCommentLike('102', comment!);
  await signInAs(sandbox, 'liam');
  // The network returns only while another member is signed in, so what ava did has to outlast her
  // absence.
  await sandbox.restore();

  await signInAs(sandbox, 'ava');
  jest.mocked(whenDrawn).mockResolvedValueOnce();
  await renderHook(useSignedInDuties, { wrapper: withStore });
  await waitFor(async () => {
    expect(await fetchPost('102')).toMatchObject({ alreadyLiked: true });
    expect(await fetchPost('103')).toMatchObject({ alreadySaved: true });
    expect((await fetchProductPage('501')).details.isWishlist).toBe(true);
    expect((await fetchComments('102'))[0]).toMatchObject({ isLike: true });
  });
  expect(postChanges.latest(liked)).toMatchObject({ alreadyLiked: true });
  expect(shownEmoji('102')).toBe('😂');
  expect((await sandbox.requests('POST wishlist/:id')).at(-1)?.body).toMatchObject({ currency: 'USDC' });
  // Nothing is left to be sent once more.
  await signInAs(sandbox, 'ava');
  // Asks for all of it a second time. A reaction that was still kept would show up as a change to
  // post 102, whereas a bare id that comes back as it went in has none.
  await Promise.all([resumeReactions(), resumeSaving(), resumeWishes()]);
  expect(postChanges.latest({ id: '102' })).toEqual({ id: '102' });
});

test('a phone that slept for a day knows what day it is as soon as the app is in front', async () => {
  await signInAs(sandbox);
  await renderHook(useSignedInDuties, { wrapper: withStore });
  const today = await renderHook(useToday);
  const yesterday = today.result.current;
  await act(async () => device.app.setState('background'));
  // The argument is worked out while the spy still calls through, so the clock then stands at the
  // real time plus one day.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await act(async () => device.app.setState('active'));
  expect(today.result.current).toBe(yesterday + DAY_MS);
});

test('a scheduled message that is refused when its time has come does not vanish without a word', async () => {
  await signInAs(sandbox, 'ava');
  await renderHook(useSignedInDuties, { wrapper: withStore });
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  const scheduled = '/api/conversation/503/scheduled';
  const sendAt = new Date(Date.now() + DAY_MS).toISOString();
  const { data } = await sandbox.actAs<{ data: { id: number } }>('ava', 'POST', scheduled, {
    content: 'Later',
    sendAt,
  });
  // The block comes after the scheduling, so the message is accepted first and refused only when
  // it is sent.
  await sandbox.actAs('sofia', 'POST', '/api/user/block/1', {});
  // Takes the place of waiting, as sendAt lies a day ahead.
  await sandbox.actAs('ava', 'POST', `${scheduled}/${data.id}/send-now`, {});
  await waitFor(() => expect(device.toasts).toEqual(["Scheduled messages: Couldn't send"]));
});
