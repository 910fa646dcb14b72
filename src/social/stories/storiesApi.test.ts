/*
 * Checks the story requests against the sandbox server: the order of members, the reading and
 * refusal of single stories, the checks on links, and the weather with its second source. Each
 * test signs in first, since the answers depend on the member.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchWeather } from './stickers/fetchWeather';
import { checkLink, errorCode } from './stickers/stickerApi';
import { fetchStory, fetchStoryUsers, storyRefusalOf } from './storiesApi';
import { isVideoStory } from './StoryItem';

const sandbox = setUpSandbox();

it('puts members whose stories were all seen last', async () => {
  await signInAs(sandbox, 'ava');
  const names = (await fetchStoryUsers('1')).map(({ username }) => username);
  expect(names).toEqual(['liam', 'sofia', 'maya', 'kenji', 'amara', 'hana', 'diego']);
});

it('reads one story as a list, and tells why another is refused', async () => {
  await signInAs(sandbox, 'ava');
  expect(await fetchStory('703')).toMatchObject({ id: '2', story: [{ id: '703' }] });
  // The `catch` turns the rejection into the value compared. If the story were given after all,
  // the comparison with 'private' would fail.
  expect(await fetchStory('712').catch(storyRefusalOf)).toBe('private');
});

// The answer has numeric ids and names the owner only by `user_id`, yet the result must carry the
// string '5'.
it('knows the owner of a linked story by `user_id`, and a video of any type', async () => {
  await signInAs(sandbox, 'ava');
  const story = { id: 9, files: [{ url: 'https://cdn.test/a.mov', mimetype: 'video/quicktime' }] };
  await sandbox.answer('GET story/:id', { data: { user_id: 5, story } });
  const owner = await fetchStory('9');
  expect([owner.id, owner.story.map(isVideoStory)]).toEqual(['5', [true]]);
});

it.each([
  ['ava', 'https://shop.example', 'VERIFIED'],
  ['maya', 'http://shop.example', 'HTTPS'],
  ['maya', 'https://blocked.example', 'BLOCKED'],
] as const)('refuses %s the link %s', async (member, url, word) => {
  await signInAs(sandbox, member);
  // Only the word is looked for, so the rest of the error code may change.
  expect(await checkLink(url).catch(errorCode)).toContain(word);
});

it('falls back to the forecast service, which gets a coarse position and no token', async () => {
  await signInAs(sandbox, 'ava');
  // The app's own weather route has to fail, or the forecast service would not be asked.
  await sandbox.fail('GET story-sticker/weather');
  expect(await fetchWeather(45.4567, 9.1849)).toEqual({ tempC: 19, code: 3, isDay: true });
  const [request] = await sandbox.requests('GET ext/weather/v1/forecast');
  // One decimal is kept: 45.4567 is sent as 45.5 and 9.1849 as 9.2.
  expect(request?.query).toMatchObject({ latitude: '45.5', longitude: '9.2' });
  expect(request?.headers.authorization).toBeUndefined();
});
