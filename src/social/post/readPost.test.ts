/*
 * Feeds the post reader incomplete, broken and differently shaped records and checks what it makes
 * of them.
 */
import { readPost } from './readPost';

// None of these has a usable id, and without one the whole value is refused.
it.each([null, 'text', {}, { id: null }])('finds no post in %j', (value) => {
  expect(readPost(value)).toBeUndefined();
});

// Each row has a name, the fields sent along with the id, and the part of the result to check.
it.each<[string, object, object]>([
  [
    'what is missing',
    {},
    { id: '7', files: [], content: '', numberOfLikes: 0, alreadyLiked: false, parent: null },
  ],
  ['a list of previews', { linkPreview: [{ url: 'a' }, { url: 'b' }] }, { linkPreview: { url: 'a' } }],
  ['a single preview', { linkPreview: { url: 'a' } }, { linkPreview: { url: 'a' } }],
  ['an audience in capitals', { postType: 'Private' }, { postType: 'private' }],
  ['a repost whose source is gone', { parentId: 3, parent: null }, { parentId: '3', parent: null }],
  ['one level of reposts', { parent: { id: 3, parent: { id: 2 } } }, { parent: { id: '3', parent: null } }],
  ['a product known by its id', { aiProductId: 9 }, { linkedProduct: { id: '9' } }],
  [
    'broken files',
    { files: [null, { url: 'a', aspectedRatio: 0.75 }] },
    { files: [{ mimetype: '', aspectedRatio: '0.75' }] },
  ],
  [
    'the author',
    { createByUser: { id: 2, isFollowed: true, avatarThumbnailUrl: 'https://a/null' } },
    { createByUserId: '2', isFollowed: true, createByUser: { avatarThumbnailUrl: undefined } },
  ],
])('reads %s', (_case, sent, read) => {
  // toMatchObject ignores fields that a row does not name. The id goes in as the number 7 and is
  // expected as the text '7' in the first row.
  expect(readPost({ id: 7, ...sent })).toMatchObject(read);
});
