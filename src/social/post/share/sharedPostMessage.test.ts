/*
 * Checks the chat message made from a shared post: its text, its preview image and a link from
 * which the post's id can be read back.
 */
import { readList } from '@/lib/read';
import { readPost } from '@/social/post/readPost';

import { postIdFromSharedLink } from './postIdFromSharedLink';
import { sharedPostMessage } from './sharedPostMessage';

const photo = { url: 'a.jpg', mimetype: 'image/jpeg' };

// In the second case the leading space is trimmed before the cut to 120. In the third the mention
// starts after 110 letters and crosses the limit, so it is kept whole and the ! behind it goes.
test.each([
  [{ files: [photo] }, { content: 'Shared', fileThumb: 'a.jpg' }],
  [
    { content: ` ${'x'.repeat(300)}`, createByUser: { id: 1, username: 'ava' } },
    { content: `Shared · @ava\n${'x'.repeat(120)}` },
  ],
  [
    { content: `${'x'.repeat(110)}@[Ava Moretti](1)!` },
    { content: `Shared\n${'x'.repeat(110)}@[Ava Moretti](1)` },
  ],
  [{ files: [{ url: 'a.mp4', mimetype: 'video/mp4' }] }, { fileThumb: null }],
  [{ files: [photo], fanLock: { locked: false, access: 'ppv', priceEur: 3 } }, { fileThumb: null }],
  [{ parent: { id: 2, files: [{ ...photo, sensitive: true }, photo] } }, { fileThumb: null }],
])('the message of a shared post, case %#', (sent, message) => {
  const [made] = readList([{ id: 7, ...sent }], readPost).map((post) => sharedPostMessage(post, 'Shared'));
  expect(made).toMatchObject({ mediaType: 'POST', ...message });
  expect(postIdFromSharedLink(made?.file)).toBe('7');
});
