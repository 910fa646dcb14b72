/*
 * Checks that a save ends up on the server when the call or its answer goes astray. The server
 * only toggles, so a blind repeat would undo it.
 */
import { fetchPost } from '@/social/post/fetchPost';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { switchPost } from './switchPost';

const sandbox = setUpSandbox();

// A dropped call is sent again, hence 2 requests; after a lost answer the post is already saved,
// so 1 is enough.
it.each([
  ['a dropped line', 'drop', 2],
  ['a lost answer', 'lose', 1],
] as const)('saves a post in spite of %s', async (_, spoil, calls) => {
  await signInAs(sandbox, 'ava');
  const post = (await fetchPost('102'))!;
  await sandbox[spoil]('POST post/:id/save');
  await switchPost(post, 'alreadySaved', true);
  expect(await fetchPost('102')).toMatchObject({ alreadySaved: true });
  expect(await sandbox.requests('POST post/:id/save')).toHaveLength(calls);
});

it('keeps a post that another phone has saved, although the answer tells nothing', async () => {
  await signInAs(sandbox, 'ava');
  // This copy predates the other phone's save.
  const post = (await fetchPost('102'))!;
  await sandbox.actAs('ava', 'POST', '/api/post/102/save');
  await sandbox.shorten('POST post/:id/save');
  await switchPost(post, 'alreadySaved', true);
  expect(await fetchPost('102')).toMatchObject({ alreadySaved: true });
});
