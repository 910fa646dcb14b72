/*
 * Checks where a tapped preview leads: to a place in the app, out through the device, or nowhere.
 * The helper joins both kinds of result in one list, so a row also proves that nothing else was
 * opened.
 */
import { subscribePendingLink, subscribeSharedPost } from '@/navigation/pendingLinks';
import { device } from '@/testing/device';

import { openPreviewLink } from './openPreviewLink';

const SHARE = 'https://share.corvanta.example';

function open(preview: Parameters<typeof openPreviewLink>[0]) {
  const inApp: unknown[] = [];
  subscribePendingLink((link) => inApp.push(link));
  subscribeSharedPost((postId) => inApp.push({ postId }));
  openPreviewLink(preview);
  return [...inApp, ...device.links.opened];
}

// In the first row %3D decodes to = and the id stops at the first character that is not a digit,
// so 12abc gives 12. In the second, a lone %E0 is not valid UTF-8, yet the post must still open.
test.each([
  [`${SHARE}/getPost%3D12abc?ref=x`, [{ postId: '12' }]],
  [`${SHARE}/getPost=12%E0`, [{ postId: '12' }]],
  [`${SHARE}/chat/5`, [{ type: 'chat', userId: '5' }]],
  [`${SHARE}/chat/5/more`, [`${SHARE}/chat/5/more`]],
  [`${SHARE}/join/abcde`, [`${SHARE}/join/abcde`]],
  [
    'https://www.corvanta.example/meet/abcdef',
    [{ type: 'screen', screen: 'Meeting', params: { code: 'ABCDEF' } }],
  ],
  ['https://other.example/getPost=12', ['https://other.example/getPost=12']],
  ['intent://scan#Intent;end', []],
  ['file:///data/secret', []],
])('%s opens %j', (url, opened) => {
  expect(open({ url })).toEqual(opened);
});

test('one of our own kinds opens by its id, whatever its address', () => {
  expect(open({ url: 'https://other.example', kind: 'corvanta_group', internalId: 'abc' })).toEqual([
    { type: 'join', code: 'abc' },
  ]);
});
