/*
 * Feeds thousands of generated links and push payloads to their handlers, using fast-check only as
 * a source of samples. The generators join odd values to real prefixes and push types, and some
 * values carry a marker that expectNothingSteered looks for in the sandbox's requests. The first
 * test runs the whole app behind its lock, the second looks only at the targets read from links,
 * and the third opens the screens that pushes lead to.
 */
import { act } from '@testing-library/react-native';
import { delay, flattenObject, uniqBy } from 'es-toolkit';
import fc from 'fast-check';

import { handleForegroundPush } from '@/app/push/handleForegroundPush';
import { openFromPushPayload, openLiveFromPush } from '@/app/push/openFromPush';
import { pushTargetOf } from '@/app/push/pushTargetOf';
import { testHandle } from '@/app/sandbox/testHandle';
import { setSecurityPin } from '@/core/storage/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { subscribePendingLink, subscribeSharedPost } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

import { LINK_DELAY_MS } from './deliverLater';
import { handleUrl } from './handleUrl';

/**
 * The fixed seed draws the same samples on each run, so a failure can be repeated.
 */
const SAMPLING = { numRuns: 5000, seed: 21 };
/**
 * Put unescaped into a path such as /posts/ID, the two steps up cancel "posts" and "1" and leave
 * /steered?steered=1. The # cuts off whatever the caller appends.
 */
const STEERING_ID = '1/../../steered?steered=1#';
const ID_KEYS = [
  'postId',
  'fromUserId',
  'userId',
  'orderId',
  'storyId',
  'commentId',
  'conversationId',
  'announcementId',
  'notificationId',
  'liveId',
  'rideId',
  'jobId',
  'meetingCode',
  'link',
  'url',
];
/**
 * The last entry is for lookups by type in a plain object, where "__proto__" finds the prototype
 * instead of undefined.
 */
const PUSH_TYPES = [
  '1',
  '2',
  '3',
  '4',
  '5',
  '6',
  '7',
  '8',
  '9',
  'chat',
  'ZIBBO',
  'store_promo',
  'store_new_product',
  'FANS',
  'LIVE',
  'REPORT_OUTCOME',
  'FOLLOW_REQUEST',
  'ZIBBO_PROMO',
  'AI_VIDEO',
  '__proto__',
];
const PUSH_KINDS = ['', 'MEETING_INVITE', 'relation_accepted', 'order_new', 'shopify_order_paid'];

/**
 * Random strings would hardly hit these cases. "%252e%252e" becomes ".." only when decoded twice,
 * "%E0%A4%A" makes decodeURIComponent throw, and the lone surrogate does the same to
 * encodeURIComponent.
 */
const value = fc.oneof(
  fc.constantFrom(
    '12',
    'abc123',
    '',
    '.',
    '..',
    '%2e%2e',
    '%252e%252e',
    '..%2Fsteered',
    '%E0%A4%A',
    '\ud800',
    '\\',
    'constructor',
    'javascript:alert(1)',
    'intent://x',
    `store:1:${STEERING_ID}`,
    `single/${STEERING_ID}`,
    STEERING_ID,
  ),
  fc.string({ unit: 'binary' }),
);

/**
 * Up to two values follow the prefix without a separator: "store/" with "12" and ".." ends in
 * "store/12..". With none, the bare prefix is tried.
 */
const url = fc
  .tuple(
    fc.constantFrom(
      'corvanta://',
      'corvanta:',
      'https://corvanta.example/',
      'https://share.corvanta.example/',
      'https://corvanta.example@evil.test/',
      '//',
      '',
    ),
    fc.constantFrom(
      'store/',
      'product?id=',
      'profile/',
      'meet/',
      'chat?u=',
      'chat/',
      'join?c=',
      'join/',
      'getPost=',
      'getStore=',
      'getProduct=',
      'post?p=',
      'shop/p/',
      'u/',
      'r/',
      '?ref=',
      '',
    ),
    fc.array(value, { maxLength: 2 }),
  )
  .map((pieces) => pieces.flat().join(''));

/**
 * The dictionary picks its keys at random, so many payloads lack the id that their type needs.
 */
const push = fc
  .tuple(
    fc.constantFrom(...PUSH_TYPES),
    fc.constantFrom('', 'STORY_LIKE', 'POST_COMMENT', 'NEW_ANNOUNCEMENT'),
    fc.constantFrom(...PUSH_KINDS),
    fc.dictionary(fc.constantFrom(...ID_KEYS, 'forUserId'), value),
  )
  .map(([type, notifyType, kind, ids]) => ({ type, notifyType, kind, ...ids }));

const sandbox = setUpSandbox();

async function expectNothingSteered() {
  // The marker counts as a path segment of its own or as a query parameter. An id whose slashes
  // stayed encoded, as in "%2Fsteered", doesn't match.
  const steered = (await sandbox.requests()).filter(
    ({ path, query }) => /\/steered(\/|$)/.test(path) || 'steered' in query,
  );
  expect(steered).toEqual([]);
  expect(device.links.opened.filter((address) => !/^https?:\/\//.test(address))).toEqual([]);
}

it('takes any link or push without a throw, and opens nothing above the lock', async () => {
  // The PIN must be set before the app is drawn, so that it starts at its lock.
  await setSecurityPin('1234');
  await renderApp(sandbox);
  const shown = new Set([testHandle.currentRoute()]);
  // Listening to each change of state also catches a screen that shows only briefly.
  const stopWatching = navigationRef.addListener('state', () => shown.add(testHandle.currentRoute()));

  await act(async () => {
    for (const link of fc.sample(url, SAMPLING)) await handleUrl(link);
    for (const payload of fc.sample(push, SAMPLING)) {
      await handleForegroundPush({ data: payload });
      await (payload.type === 'LIVE' ? openLiveFromPush : openFromPushPayload)(payload);
    }
  });
  // A pending link opens a moment after it came.
  await act(() => delay(LINK_DELAY_MS));
  stopWatching();

  expect([...shown]).toEqual([screens.SecurityFlow]);
  await expectNothingSteered();
  // What waited behind the lock must not open in the next test.
  for (const subscribe of [subscribePendingLink, subscribeSharedPost]) subscribe(() => {})();
});

it('lets only plain ids through from a link', async () => {
  const targets: object[] = [];
  const stops = [
    subscribePendingLink((link) => targets.push(link)),
    subscribeSharedPost((postId) => targets.push({ postId })),
  ];
  for (const link of fc.sample(url, SAMPLING)) await handleUrl(link);
  for (const stop of stops) stop();

  // Nested fields get dotted names, so { params: { data: { id: 7 } } } is checked as
  // "params.data.id".
  const fields = targets.flatMap((target) => Object.entries(flattenObject(target)));
  expect(fields.filter(([, text]) => !/^[\w-]+$/.test(String(text)))).toEqual([]);
  // Without this the test would also pass if no link opened anything.
  expect(fields.map(([name]) => name)).toEqual(
    expect.arrayContaining(['postId', 'userId', 'code', 'params.storeId', 'params.data.id', 'params.userId']),
  );
});

it.each([STEERING_ID, '..'])(
  'keeps the requests of every screen that a push can open on their own paths, with the id "%s"',
  async (id) => {
    // Every id field gets the same value, whatever the sample held, and "link" keeps a "single/"
    // prefix in front of it.
    const ids = { ...Object.fromEntries(ID_KEYS.map((key) => [key, id])), link: `single/${id}` };
    const context = { isAdmin: false, hasMarketTab: true };
    const links = fc
      .sample(push, SAMPLING)
      .flatMap((payload) => pushTargetOf({ ...payload, ...ids }, context).link ?? []);
    await renderApp(sandbox);

    // As the ids are the same throughout, one link for each screen and set of parameter names is
    // enough, instead of thousands.
    for (const { screen, params } of uniqBy(
      links,
      (link) => `${link.screen} ${Object.keys(link.params ?? {}).join()}`,
    )) {
      await openAndSettle(sandbox, screen, params);
      await act(async () => testHandle.home());
    }
    await settle(sandbox);
    await expectNothingSteered();
  },
);
