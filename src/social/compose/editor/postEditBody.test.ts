/*
 * Checks which parts of an edit reach the request body. Each row makes a post, changes some of its
 * editable fields and names only the body fields that matter to it.
 */
import type { PostFields } from '@/social/compose/form/PostFields';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

import { editableFields, postEditBody } from './postEditBody';

/**
 * `fieldsOfPost` has to read this as a song. Otherwise `editedLink` would keep it as an attached
 * link, and taking the song off would not send ''.
 */
const SONG = 'https://music.example/track/7';
/**
 * Ids are text here and numbers in the body: the order '2,1' differs from '1,2', so [2, 1] is
 * sent.
 */
const tagged = { venue: { id: 'lake' }, taggedProducts: [{ id: '1' }, { id: '2' }] };

it.each<[string, Partial<Post>, Partial<PostFields>, object]>([
  [
    'sends no tags that stayed',
    tagged,
    { content: ' New ' },
    { content: 'New', placeId: undefined, productIds: undefined },
  ],
  ['takes a place off', tagged, { venue: null }, { placeId: null }],
  [
    'counts a new order as a change',
    tagged,
    { taggedProducts: [{ id: '2' }, { id: '1' }] },
    { productIds: [2, 1] },
  ],
  ['takes all products off', tagged, { taggedProducts: [] }, { productIds: [] }],
  ['takes its only country off', { countries: ['Italy'] }, { countries: [] }, { countries: [] }],
  ['keeps the song', { link: SONG }, { content: 'See https://a.test' }, { link: SONG }],
  ['takes the song off', { link: SONG }, { spotifyTrack: null }, { link: '' }],
  [
    'follows a link in the text',
    { content: SONG, link: SONG },
    { content: 'See https://a.test now' },
    { link: 'https://a.test' },
  ],
])('%s', (_, before, changes, expected) => {
  const post = readPost({ id: 1, ...before });
  expect(post && postEditBody(post, { ...editableFields(post), ...changes }, [])).toMatchObject(expected);
});
