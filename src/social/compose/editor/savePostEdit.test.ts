import { fetchPost } from '@/social/post/fetchPost';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { editableFields } from './postEditBody';
import { savePostEdit } from './savePostEdit';

const sandbox = setUpSandbox();

test('a new audience leaves the text as another phone has corrected it', async () => {
  await signInAs(sandbox, 'ava');
  const post = (await fetchPost('105'))!;
  const opened = editableFields(post);
  await savePostEdit(post, { opened, typed: { ...opened, content: 'Corrected' } });

  const edited = await savePostEdit(post, { opened, typed: { ...opened, postType: 'Private' } });
  expect(edited).toMatchObject({ content: 'Corrected', postType: 'private' });
  expect(await fetchPost('105')).toMatchObject({
    content: 'Corrected',
    postType: 'private',
    files: [{ url: post.files[0]?.url }],
  });
});

test('a promoted post of the feed is still marked as one after an edit', async () => {
  await signInAs(sandbox, 'ava');
  const post = { ...(await fetchPost('105'))!, promoKey: 'spring', isAd: true };
  const opened = editableFields(post);
  const edited = await savePostEdit(post, { opened, typed: { ...opened, content: 'Corrected' } });
  expect(edited).toMatchObject({ content: 'Corrected', promoKey: 'spring', isAd: true });
});

test.each([
  ['a photo and a text', {}],
  ['only a photo', { content: '' }],
  ['only a text', { files: [] }],
])('a garbled answer empties no post with %s that is edited', async (_, fields) => {
  await signInAs(sandbox, 'ava');
  const { content, files } = (await fetchPost('105'))!;
  const body = { content, files, postType: 'public', link: '', tagUserIds: [], ...fields };
  await sandbox.actAs('ava', 'PUT', '/api/post/105', body);
  const post = (await fetchPost('105'))!;
  const opened = editableFields(post);
  await sandbox.scramble('GET post/105');
  await expect(savePostEdit(post, { opened, typed: { ...opened, postType: 'Private' } })).rejects.toThrow();
  expect(await fetchPost('105')).toEqual(post);
});
