/*
 * Builds the stories that exist at the start from a short list of seeds. seededStories gives each
 * seed an id by its position, turns usernames into member ids, and lets composed and answersOf
 * shape the file and the answers. Ages are counted back from the moment of building, the oldest
 * being 11 hours, so every story is less than a day old at first.
 */
import type { LayerContent, Placement, StoryLayer } from '@/social/stories/layers/StoryLayer';
import type { StoryFile } from '@/social/stories/StoryItem';

import { ago } from '../../kit/time.ts';
import { clip, photo, track } from '../media.ts';
import { idOf } from '../members.ts';
import type { Username } from '../people.ts';
import type { StoredStory } from './StoredStory.ts';

/**
 * Ids follow the order of the seeds: the first gets 701, the sixth 706. joinsTheme refers to 706
 * by number, so a seed put in before the sixth would break that link.
 */
const FIRST_STORY_ID = 701;

/**
 * A kind of sticker may appear only once in a story, because the kind is also the id by which
 * answers point at it.
 */
interface Seed {
  by: Username;
  hoursAgo: number;
  file: StoryFile;
  caption?: string;
  stickers?: StoryLayer[];
  seenBy?: Username[];
  /** By sticker id. */
  answers?: Record<string, Partial<Record<Username, number>>>;
}

/** A seeded sticker's id is its kind. */
const at = (y: number, content: LayerContent, placement?: Partial<Placement>): StoryLayer => ({
  ...content,
  id: content.kind,
  x: 0.5,
  y,
  scale: 1,
  rotation: 0,
  ...placement,
});

/**
 * Shared by the file's music and the music sticker, so that both name the same track.
 */
const GOLDEN_HOUR = { trackId: 1, title: 'Golden Hour', artist: 'Hana Kim' };
const THEME = 'The view from my morning';
/**
 * Points at maya's city-dawn story, whose addYours sticker carries the same prompt and starts the
 * chain. The sticker id is its kind, as for the other seeded stickers.
 */
const joinsTheme = () =>
  at(0.7, { kind: 'addYours', prompt: THEME, chainStoryId: '706', chainStickerId: 'addYours' });

/**
 * A poll's answer is the index of an option, so kenji's 0 picks 'The lake', while a slider's is a
 * fraction such as 0.95. Whoever answers is also listed by hand in seenBy, as nothing here adds
 * them.
 */
const seeds = (): Seed[] => [
  {
    by: 'ava',
    hoursAgo: 9,
    file: photo('lavender-field'),
    caption: 'Planning the weekend',
    stickers: [
      at(0.42, {
        kind: 'poll',
        question: 'Where to on Saturday?',
        options: ['The lake', 'The coast', 'Stay in'],
      }),
    ],
    seenBy: ['kenji', 'amara', 'diego', 'priya', 'sofia'],
    answers: { poll: { kenji: 0, amara: 1, diego: 1, priya: 1 } },
  },
  {
    by: 'ava',
    hoursAgo: 3,
    file: photo('houseplants'),
    stickers: [at(0.62, { kind: 'slider', question: 'Rate my new corner', emoji: '😍' })],
    seenBy: ['sofia', 'priya', 'amara'],
    answers: { slider: { sofia: 0.95, priya: 0.7, amara: 0.82 } },
  },
  {
    by: 'liam',
    hoursAgo: 6,
    file: photo('snow-peaks'),
    caption: 'Above the clouds at last',
    stickers: [
      at(
        0.2,
        {
          kind: 'location',
          style: 'white',
          venue: {
            id: 'sella',
            name: 'Passo Sella',
            city: 'Canazei',
            address: null,
            category: 'park',
            lat: 46.508,
            lng: 11.767,
          },
        },
        { rotation: -0.05 },
      ),
      at(0.6, { kind: 'poll', question: 'One more peak?', options: ['Yes', 'No'] }),
    ],
    seenBy: ['diego', 'jonas', 'maya'],
    answers: { poll: { diego: 0, jonas: 0, maya: 1 } },
  },
  {
    by: 'liam',
    hoursAgo: 2,
    file: photo('campfire'),
    stickers: [
      at(
        0.2,
        { kind: 'mention', userId: '1', username: 'ava', style: 'yellow' },
        { x: 0.3, rotation: -0.08 },
      ),
      at(0.36, { kind: 'slider', question: 'How cosy is this?', emoji: '🔥' }),
      at(0.8, { kind: 'hashtag', tag: 'weekend', style: 'glass' }, { x: 0.66, rotation: 0.06 }),
    ],
    seenBy: ['diego', 'jonas'],
    answers: { slider: { diego: 0.9, jonas: 0.6 } },
  },
  {
    by: 'maya',
    hoursAgo: 5,
    file: { ...clip('balloon-valley'), music: { ...GOLDEN_HOUR, startSec: 0 } },
    caption: 'Worth the 4 a.m. alarm',
    stickers: [at(0.18, { kind: 'music', music: GOLDEN_HOUR, style: 'disc' }, { scale: 0.9 })],
  },
  {
    by: 'maya',
    hoursAgo: 4,
    file: photo('city-dawn'),
    stickers: [at(0.6, { kind: 'addYours', prompt: THEME })],
  },
  {
    by: 'sofia',
    hoursAgo: 7,
    file: photo('latte'),
    caption: 'New mugs, straight from the kiln',
    stickers: [
      at(0.76, {
        kind: 'link',
        url: 'https://terra-ceramics.example/mugs',
        domain: 'terra-ceramics.example',
        label: 'See the collection',
      }),
    ],
  },
  {
    by: 'amara',
    hoursAgo: 8,
    file: photo('misty-forest'),
    stickers: [
      at(0.55, {
        kind: 'donation',
        url: 'https://give.example/old-forest',
        domain: 'give.example',
        title: 'Help us replant the old forest',
      }),
    ],
  },
  {
    by: 'hana',
    hoursAgo: 10,
    file: photo('desert-night'),
    caption: 'On repeat all night',
    stickers: [
      at(0.68, {
        kind: 'spotify',
        style: 'card',
        track: {
          id: 'song-2',
          name: 'Night Drive',
          artists: 'Neon Harbour',
          image: track('night-drive').coverUrl,
          url: 'https://music.example/track/night-drive',
        },
      }),
    ],
  },
  { by: 'diego', hoursAgo: 3, file: photo('sailing'), stickers: [joinsTheme()], seenBy: ['ava'] },
  { by: 'kenji', hoursAgo: 1, file: clip('window-cat'), stickers: [joinsTheme()] },
  { by: 'elena', hoursAgo: 4, file: clip('coast-sunset'), caption: 'Just for friends' },
  { by: 'jonas', hoursAgo: 11, file: clip('aurora') },
];

/**
 * The label is true or undefined, never false, so without a music sticker JSON leaves the key out.
 * Stickers and canvas go onto a copy, and the seed's own file stays unchanged.
 */
function composed({ file, stickers }: Seed): StoryFile {
  return {
    ...file,
    stickers,
    canvas: { aspect: 0.5625, musicLabel: stickers?.some(({ kind }) => kind === 'music') || undefined },
  };
}

/**
 * Flattens the answers to one row for each sticker and member: kenji's 0 under poll becomes a row
 * with stickerId 'poll', kenji's id and value 0. A seed without answers gives an empty list.
 */
const answersOf = ({ answers = {} }: Seed) =>
  Object.entries(answers).flatMap(([stickerId, values]) =>
    Object.entries(values).map(([name, value]) => ({ stickerId, memberId: idOf(name as Username), value })),
  );

export const seededStories = (): StoredStory[] =>
  seeds().map((seed, index) => ({
    id: FIRST_STORY_ID + index,
    createByUserId: idOf(seed.by),
    content: seed.caption ?? '',
    createdAt: ago({ hours: seed.hoursAgo }),
    file: composed(seed),
    tagUserIds: [],
    viewerIds: (seed.seenBy ?? []).map(idOf),
    reactorIds: [],
    reporterIds: [],
    answers: answersOf(seed),
  }));
