/*
 * Feeds links to handleUrl and looks at what comes out of two mailboxes, one for pending links and
 * one for shared posts. Both subscribers write into one list, which starts empty for each test, so
 * a single comparison shows what opened and that nothing else did. The referral code is read back
 * separately, since it is stored and not opened.
 */
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import { subscribePendingLink, subscribeSharedPost } from '@/navigation/pendingLinks';

import { handleUrl } from './handleUrl';
import { handleAttribution } from './linkSources';

const SHARE = 'https://share.corvanta.example';
const WEB = 'https://corvanta.example';

let opened: unknown[];

beforeEach(() => {
  opened = [];
  subscribePendingLink((link) => opened.push(link));
  subscribeSharedPost((postId) => opened.push({ postId }));
});

// Letter case in the scheme, host and parameter names makes no difference. Meeting codes become
// upper case and end after 16 characters, so the 20 letters from a to t stop at P. Product ids
// turn into numbers, while store, user and post ids stay text.
test.each<[string, object]>([
  ['corvanta://meet/abc123', { screen: 'Meeting', params: { code: 'ABC123' } }],
  ['https://WWW.corvanta.example/meet/abcdefghijklmnopqrst', { params: { code: 'ABCDEFGHIJKLMNOP' } }],
  [`${WEB}/corvnews/join#CVRQ1.a_b-c`, { screen: 'CorvNewsGroups', params: { inviteCode: 'CVRQ1.a_b-c' } }],
  ['corvanta://social-callback?platform=x', { screen: 'ConnectSocials' }],
  ['corvanta://store/12', { screen: 'ClassicHair', params: { storeId: '12' } }],
  ['CORVANTA://Product?id=7', { screen: 'ProductDetails', params: { data: { id: 7 } } }],
  ['corvanta://product/?ID=8', { screen: 'ProductDetails', params: { data: { id: 8 } } }],
  ['com.corvanta.app://profile/5x', { screen: 'ProfileHubView', params: { userId: '5' } }],
  [`${SHARE}/getProduct%3D99?ref=ab`, { params: { data: { id: 99 } } }],
  [`${WEB}/shop/s/31/`, { params: { storeId: '31' } }],
  ['corvanta://join?c=AB', { type: 'join', code: 'AB' }],
  [`${SHARE}/join/Ab_c-12`, { type: 'join', code: 'Ab_c-12' }],
  [`${SHARE}/chat/12`, { type: 'chat', userId: '12' }],
  [`${SHARE}/u/m_a.ya%40k`, { type: 'member', username: 'm_a.ya@k' }],
  [`${SHARE}/getPost=12?lang=en`, { postId: '12' }],
  ['corvanta:post?p=42', { postId: '42' }],
  [
    `${SHARE}/userId=5&story=9?lang=en`,
    { screen: 'BottomTab', params: { screen: 'Fennik', params: { useId: '5', storyId: '9' } } },
  ],
])('%s opens its target', async (url, target) => {
  await handleUrl(url);
  // Extra fields are ignored, but the length must match, so a link that opens a second target
  // fails.
  expect(opened).toMatchObject([target]);
});

// A two-letter invite code opens as join?c=AB but not as join/AB. In the address with an @, all
// before it is user info and the host is evil.test. The last case is a broken escape, on which
// decodeURIComponent throws; handleUrl must still resolve.
test.each([
  'not a link',
  'corvanta://meet/abc12',
  'corvanta://profile/abc',
  `${SHARE}/join/AB`,
  `${SHARE}/chat/12a`,
  `${WEB}/shop/s/31/reviews`,
  'https://corvanta.example.evil.test/meet/abc123',
  'https://share.corvanta.example@evil.test/getStore=1',
  'corvanta://chat?u=..%2Fadmin',
  'corvanta://join?c=a%2Fb',
  `${SHARE}/getPost=1%2F..%2Fuser`,
  'https://any.test/?p=%252e%252e',
  'https://any.test/?p=%E0%A4%A',
])('%s opens nothing', async (url) => {
  await handleUrl(url);
  expect(opened).toEqual([]);
});

// Chat and join links return before the referral code is captured, so even ?ref=ab leaves nothing
// there.
test.each([
  [`${SHARE}/getStore=1?ref=ab`, 'ab'],
  [`${SHARE}/getPost=1?ref=ab`, 'ab'],
  [`${WEB}/r/ab`, 'ab'],
  [`${SHARE}/chat/12?ref=ab`, null],
  [`${SHARE}/join/abcdef`, null],
])('%s leaves the referral code %s', async (url, code) => {
  await handleUrl(url);
  expect(await getPendingRefCode()).toBe(code);
});

// The first call lacks the click marker and the second has a path for an id, so only getPost-3
// gets through, as 3. Nothing is awaited: the post must arrive within the call.
test('attribution data counts only for a clicked link with a plain post id', () => {
  handleAttribution({ postId: 1 });
  handleAttribution({ '+clicked_branch_link': true, postId: '../2' });
  handleAttribution({ '+clicked_branch_link': true, $canonical_identifier: 'getPost-3' });
  expect(opened).toEqual([{ postId: '3' }]);
});
