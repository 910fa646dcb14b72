/*
 * Checks that `postShownBy` gives the post's id as a string from three shapes of params, and
 * nothing for a ride with the same id.
 */
import { postShownBy } from './watchDeletedPosts';

test.each([
  ['PostDetail', { postId: 7 }, '7'],
  ['Comments', { id: '7' }, '7'],
  ['ReportPage', { post: { id: 7 } }, '7'],
  ['CorvXRide', { id: '7' }, undefined],
])('%s with %j shows the post %s', (name, params, postId) => {
  expect(postShownBy({ name, params })).toBe(postId);
});
