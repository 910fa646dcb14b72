import { act, renderHook, waitFor } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { typedTexts } from '@/lib/typedTexts';
import { fetchCorvNewsArticle, getAnonToken, reportCorvNews } from '@/news/article/corvNews';
import { fetchCorvNewsFeed } from '@/news/embed/fetchCorvNewsFeed';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { type ArticleForm, type Attempts, publishArticle } from './publishArticle';
import { useArticle } from './useArticle';
import { useComposer } from './useComposer';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

/**
 * The spaces around title and place are deliberate: they let the tests see that `draftOf` trims
 * both.
 */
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

/** What the composer keeps between attempts. */
function composer(): Attempts {
  const kept: Attempts = {
    unanswered: [],
    // Writes to the same object that is passed in, so the next `publish` with it reads the updated
    // list.
    keepUnanswered: (tries) => void (kept.unanswered = tries),
    replaceMedia: () => undefined,
  };
  return kept;
}
/**
 * Without `attempts` each call starts with an empty memory and knows nothing of earlier tries.
 */
const publish = (article: ArticleForm, attempts = composer()) => publishArticle(article, attempts);

/**
 * Picked as PNG, so a published `image/jpeg` shows that the file went through `scrubMedia`.
 */
const photo = (name: string) => ({ path: device.files.add(name, 'GPS 45.65 13.77'), type: 'image/png' });
const newest = async () => (await fetchCorvNewsFeed({ scope: 'world' })).items[0];

it('links nothing of an anonymous article to its writer', async () => {
  await publish(form({ media: [photo('a.png'), photo('b.png')] }));
  const article = await newest();
  expect(article).toMatchObject({
    title: 'Harbour lights',
    publishMode: 'anonymous',
    pseudonym: undefined,
    testimony: { place: 'Trieste' },
    files: [{ mimetype: 'image/jpeg' }, { mimetype: 'image/jpeg' }],
  });

  // Leaves out the feed and other calls, then cuts each path at its first digit, because the
  // upload names differ from run to run.
  const sent = (await sandbox.requests()).filter(({ path }) => /corvnews\/anon|\/files\//.test(path));
  expect(sent.map(({ method, path }) => `${method} ${path.replace(/\d.*/, '')}`)).toEqual([
    'GET /api/corvnews/anon-token',
    'POST /api/corvnews/anon-upload-url',
    'PUT /files/uploads/',
    'POST /api/corvnews/anon-upload-url',
    'PUT /files/uploads/',
    'POST /api/corvnews/anonymous',
  ]);
  // The header names are joined into one string, so a single pattern covers them whatever their
  // case.
  for (const { headers } of sent)
    expect(Object.keys(headers).join()).not.toMatch(/authorization|cookie|x-app/i);
});

it('publishes under a pseudonym only with every file', async () => {
  const signed = form({ mode: 'pseudonym', pseudonym: ' ', media: [photo('a.png')] });
  // The upload's 500 makes `putFile` throw before the article is submitted, so the feed must not
  // show it.
  await sandbox.fail('PUT /files/*', { status: 500 });
  await expect(publish(signed)).rejects.toThrow();
  expect((await newest())?.title).not.toBe('Harbour lights');

  await publish(signed);
  expect(await newest()).toMatchObject({ publishMode: 'pseudonym', pseudonym: 'Anonimo' });
});

it.each([
  ['anonymous', 'POST corvnews/anonymous'],
  ['real', 'POST corvnews'],
] as const)('takes an article (%s) for published when only the answer was lost', async (mode, call) => {
  // The same words under another name are another article.
  await publish(form({ mode: mode === 'real' ? 'anonymous' : 'real' }));
  // Nothing went out here. The article published above has the same words but another mode, so
  // `isOf` must not match it, and the attempt has to fail.
  await sandbox.drop(call);
  await expect(publish(form({ mode }))).rejects.toThrow();
  // This time the article is out. The search after the error finds it, and the attempt counts as a
  // success.
  await sandbox.lose(call);
  await publish(form({ mode }));
  expect(await newest()).toMatchObject({ title: 'Harbour lights', publishMode: mode });
});

// The first case fails before submission. In the second the feed can be read and lacks the
// article, so it is known not to be out. In the third the feed fails too, which leaves the outcome
// open.
it.each([
  ['Publishing failed. Try again.', ['GET corvnews/anon-token']],
  ['Publishing failed. Try again.', ['POST corvnews/anonymous']],
  ['No answer came, so this may have gone through.', ['POST corvnews/anonymous', 'GET corvnews/feed']],
])('tells an article that may be out from one that is not: %s %j', async (told, calls) => {
  const { result } = await renderHook(useComposer, { wrapper: onScreen });
  await act(async () => result.current.change({ title: 'Harbour lights', content: 'They are on again.' }));
  for (const call of calls) await sandbox.drop(call);
  await act(async () => result.current.publishing.submit());
  await waitFor(() => expect(device.toasts).toEqual([told]));
});

it('publishes no second article after a try whose outcome nobody could tell', async () => {
  const attempts = composer();
  await sandbox.lose('POST corvnews/anonymous');
  // With the feed readable, the lost article would be found at once and no try would be kept.
  await sandbox.drop('GET corvnews/feed');
  await expect(publish(form({}), attempts)).rejects.toThrow();
  // The kept try turns up in the feed, but the title has changed since, so this ends in
  // `AlreadyMadeError` without a second submission. It also empties the kept tries, which lets the
  // next article through.
  await expect(publish(form({ title: 'Harbour lights again' }), attempts)).rejects.toThrow(/first try/);
  expect(await sandbox.requests('POST corvnews/anonymous')).toHaveLength(1);
  await publish(form({ title: 'Another one' }), attempts);
  expect((await newest())?.title).toBe('Another one');
});

it('calls no photo published that was picked after a try whose outcome nobody could tell', async () => {
  const { result } = await renderHook(useComposer, { wrapper: onScreen });
  // Replaces the whole media list, so the article holds one photo at a time.
  const pick = (name: string) =>
    act(async () => result.current.change({ media: [{ ...photo(name), mediaType: 'image' }] }));
  // Waits for exactly one more toast than before, so that an earlier message is not taken for this
  // attempt's.
  async function tryToPublish() {
    const toasts = device.toasts.length;
    await act(async () => result.current.publishing.submit());
    await waitFor(() => expect(device.toasts).toHaveLength(toasts + 1));
    return device.toasts.at(-1);
  }
  async function publishUnheard() {
    await sandbox.lose('POST corvnews/anonymous');
    await sandbox.drop('GET corvnews/feed');
    expect(await tryToPublish()).toMatch(/^No answer came/);
  }

  await act(async () => result.current.change({ title: 'Harbour lights', content: 'They are on again.' }));
  await pick('faces.png');
  await publishUnheard();
  // The form still holds the remade file of the unheard try, so the paths agree and the article
  // counts as published as it stands.
  expect(await tryToPublish()).toBe('Published anonymously');
  await publishUnheard();
  // Another photo means another path, so the article that is out is no longer the one on the
  // screen.
  await pick('blurred.png');
  expect(await tryToPublish()).toMatch(/without your later changes/);
});

it.each([
  ['anonymous', 'POST corvnews/anonymous'],
  ['real', 'POST corvnews'],
] as const)('finds an article (%s) that newer ones have pushed off the first page', async (mode, call) => {
  const attempts = composer();
  const article = form({ mode, title: 'أضواء الميناء' });
  await sandbox.lose(call);
  await sandbox.drop('GET corvnews/feed');
  await expect(publish(article, attempts)).rejects.toThrow();
  for (let newer = 0; newer < 21; newer += 1) await publish(form({ title: `Newer ${newer}` }));

  // Counted after the newer articles, because in the anonymous case they use the same call.
  const sent = (await sandbox.requests(call)).length;
  // Every page is the same 20 items dated far ahead, so reading back never reaches the time of the
  // try. Like an answer without items, this must end in an error: taken for "not found", it would
  // publish the article twice.
  const endless = Array.from({ length: 20 }, (_, id) => ({ id, createdAt: '2999-01-01' }));
  for (const items of [undefined, endless]) {
    await sandbox.answer('GET corvnews/feed', { data: { items } }, { times: Infinity });
    await expect(publish(article, attempts)).rejects.toThrow();
    await sandbox.restore();
  }
  await publish(article, attempts);
  expect(await sandbox.requests(call)).toHaveLength(sent);
});

it('tells a missing article from a server that fails', async () => {
  expect(await fetchCorvNewsArticle('no such id')).toBeNull();
  await sandbox.fail('GET corvnews/:id', { status: 500 });
  await expect(fetchCorvNewsArticle('1')).rejects.toThrow();
  // An answer without a token has to throw, or an anonymous attempt would go on without one.
  await sandbox.answer('GET corvnews/anon-token', { data: {} });
  await expect(getAnonToken()).rejects.toThrow('corvnews: token non disponibile');
  await reportCorvNews('1', 'other');
  expect((await sandbox.requests('POST corvnews/:id/report')).at(-1)?.body).toEqual({ reason: 'other' });
});

it('lacks the photos that went with the session, when its text comes back', async () => {
  const { result } = await renderHook(useArticle);
  await act(async () => {
    result.current.change({ title: 'Harbour lights' });
    result.current.addMedia({ path: device.files.add('a.png') });
  });
  // Makes sure the photo was there, so that its absence at the end means something.
  expect(result.current.article.media).toHaveLength(1);
  // Kept from before the account change and put back afterwards, to play the return of the text.
  // The photo's file was removed in between, so `useArticle` must filter the item out.
  const typed = typedTexts.get();
  await act(async () => notifyAccountChange());
  await act(async () => typedTexts.set(typed));
  expect(result.current.article).toMatchObject({ title: 'Harbour lights', media: [] });
});
