import { fetchCorvNewsArticle, getAnonToken, reportCorvNews } from '@/news/article/corvNews';
import { fetchCorvNewsFeed } from '@/news/embed/fetchCorvNewsFeed';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { type ArticleForm, publishArticle } from './publishArticle';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

const form = (changes: Partial<ArticleForm>): ArticleForm => ({
  mode: 'anonymous',
  title: ' Harbour lights ',
  content: 'They are on again.',
  pseudonym: 'The Gull',
  country: 'IT',
  category: '',
  media: [],
  what: '',
  when: '',
  where: ' Trieste ',
  ...changes,
});

const photo = (name: string) => ({ path: device.files.add(name, 'GPS 45.65 13.77'), type: 'image/png' });
const newest = async () => (await fetchCorvNewsFeed({ scope: 'world' })).items[0];

it('links nothing of an anonymous article to its writer', async () => {
  await publishArticle(form({ media: [photo('a.png'), photo('b.png')] }));
  const article = await newest();
  expect(article).toMatchObject({
    title: 'Harbour lights',
    publishMode: 'anonymous',
    pseudonym: undefined,
    testimony: { place: 'Trieste' },
    files: [{ mimetype: 'image/jpeg' }, { mimetype: 'image/jpeg' }],
  });

  const sent = (await sandbox.requests()).filter(({ path }) => /corvnews\/anon|\/files\//.test(path));
  expect(sent.map(({ method, path }) => `${method} ${path.replace(/\d.*/, '')}`)).toEqual([
    'GET /api/corvnews/anon-token',
    'POST /api/corvnews/anon-upload-url',
    'PUT /files/uploads/',
    'POST /api/corvnews/anon-upload-url',
    'PUT /files/uploads/',
    'POST /api/corvnews/anonymous',
  ]);
  for (const { headers } of sent)
    expect(Object.keys(headers).join()).not.toMatch(/authorization|cookie|x-app/i);
  // The copies that were picked and sent are gone from the phone.
  expect(device.files.uris()).toEqual([]);
});

it('publishes under a pseudonym only with every file', async () => {
  const signed = form({ mode: 'pseudonym', pseudonym: ' ', media: [photo('a.png')] });
  await sandbox.fail('PUT /files/*', { status: 500 });
  await expect(publishArticle(signed)).rejects.toThrow();
  expect((await newest())?.title).not.toBe('Harbour lights');

  await publishArticle(signed);
  expect(await newest()).toMatchObject({ publishMode: 'pseudonym', pseudonym: 'Anonimo' });
});

it.each([
  ['anonymous', 'POST corvnews/anonymous'],
  ['real', 'POST corvnews'],
] as const)('takes an article (%s) for published when only the answer was lost', async (mode, call) => {
  await sandbox.drop(call);
  await expect(publishArticle(form({ mode }))).rejects.toThrow();
  await sandbox.lose(call);
  await publishArticle(form({ mode }));
  expect((await newest())?.title).toBe('Harbour lights');
});

it('tells a missing article from a server that fails', async () => {
  expect(await fetchCorvNewsArticle('no such id')).toBeNull();
  await sandbox.fail('GET corvnews/:id', { status: 500 });
  await expect(fetchCorvNewsArticle('1')).rejects.toThrow();
  await sandbox.answer('GET corvnews/anon-token', { data: {} });
  await expect(getAnonToken()).rejects.toThrow('corvnews: token non disponibile');
  await reportCorvNews('1', 'other');
  expect((await sandbox.requests('POST corvnews/:id/report')).at(-1)?.body).toEqual({ reason: 'other' });
});
