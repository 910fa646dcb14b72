/*
 * Turns short scripts into the chat rooms that the sandbox starts with. A script names the
 * company, the lines and how long ago the talk ended; play builds the room from it, appends the
 * lines with times worked out backwards from the end, and then sets how far the members have read.
 * The rooms are built in list order, since their ids follow from it. One further chat, between Zoe
 * and Hana, is built by hand because play gives Ava a seat in whatever it builds.
 */
import { sandboxUrl } from '../../kit/address.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { ago, fromNow } from '../../kit/time.ts';
import type { PhotoName } from '../../media/catalogue.ts';
import { clip, gif, pdf, photo, storeArt, voiceNote } from '../media.ts';
import { idOf } from '../members.ts';
import type { Username } from '../people.ts';
import { appendMessage, buildRoom, type Message, type Room, type Seat } from './Room.ts';

/**
 * A plain string is short for a message with just that content. An object can set other message
 * fields, such as a file, votes or reactions.
 */
type Line = [from: Username, said: string | Partial<Message>];

/**
 * The picked fields, apart from type, are not touched by play: they travel in its rest parameter
 * straight to buildRoom.
 */
interface Script extends Partial<
  Pick<Room, 'type' | 'name' | 'description' | 'avatar' | 'storeId' | 'isSaved' | 'rules' | 'inviteCode'>
> {
  /** Ava's company. The first owns a group or a store, unless Ava is named first. */
  with: Username[];
  /**
   * Oldest first. The position of a line sets its time.
   */
  lines: Line[];
  /**
   * Age of the last line, from which the times of the earlier ones are counted back.
   */
  endedMinutesAgo: number;
  minutesApart?: number;
  /** How many of the last lines Ava has not read. */
  unread?: number;
  /**
   * Laid over Ava's seat only, after her read position is set, so a seenId given here would
   * replace the one worked out from `unread`.
   */
  seat?: Partial<Seat>;
  admins?: Username[];
  /**
   * Needs a seat in the room; for somebody without one, play mutes nobody.
   */
  muted?: Username;
  /**
   * These members are not given a seat by being named here. Marco is banned from the photo walk
   * and is missing from its `with`.
   */
  banned?: Username[];
}

/**
 * The full picture doubles as its own thumbnail.
 */
const picture = (name: PhotoName, content = '') => ({
  mediaType: 'Image',
  content,
  file: photo(name).url,
  fileThumb: photo(name).url,
});
/**
 * The content is a code such as CREATE_CONVERSATION, not a sentence. The bot flag keeps the
 * message out of the unseen counts in rooms.ts.
 */
const system = (content: string) => ({ content, isBotMessage: true });
/**
 * Votes map a member's id to the positions of the chosen options, counted from 0. Liam's [1]
 * stands for 'Saturday at dawn', and Diego's [0, 1] for polenta and risotto, which needs `multi`.
 */
const poll = (question: string, options: string[], votes: Message['votes'], multi = false) => ({
  mediaType: 'POLL',
  content: question,
  votes,
  meta: { poll: { question, options, multi, anonymous: false, closed: false } },
});

function voice() {
  const { url, durationMs } = voiceNote();
  // Forty bar heights as fractions: scatter is asked for values from 15 to 100, so a bar lies
  // between 0.15 and 1 and none is flat.
  const waveform = Array.from({ length: 40 }, (_, index) => scatter(index, 15, 100) / 100);
  return { mediaType: 'Audio', file: url, meta: { durationMs, waveform } };
}

/** One message of every kind. */
const weekendPlans = (): Line[] => [
  ['liam', { mediaType: 'CALL', meta: { call: { video: true, outcome: 'completed', durationSec: 754 } } }],
  [
    'liam',
    {
      mediaType: 'STORY_REPLY',
      content: 'Where is this?!',
      file: photo('snow-peaks').url,
      fileThumb: photo('snow-peaks').url,
      meta: { storyId: 1, storyOwnerId: idOf('ava'), storyIsVideo: false },
    },
  ],
  [
    'ava',
    {
      mediaType: 'Location',
      meta: {
        location: {
          lat: 46.694722,
          lng: 12.085278,
          placeId: 'lake',
          name: 'Lago di Braies',
          address: 'Braies, South Tyrol',
          accuracyM: null,
        },
      },
    },
  ],
  ['ava', { mediaType: 'Video', file: clip('snow-peaks').url, fileThumb: clip('snow-peaks').thumbnailUrl }],
  ['liam', { mediaType: 'Gif', file: gif('wow').url, fileThumb: gif('wow').url }],
  [
    'liam',
    {
      mediaType: 'POST',
      content: 'Shared a post · @maya\nThis is the trip I meant',
      file: sandboxUrl('/post/101'),
      fileThumb: photo('balloon-valley').url,
    },
  ],
  [
    'ava',
    {
      mediaType: 'STORE',
      meta: {
        store: { id: 6, name: storeArt('summit-supply').name, image: storeArt('summit-supply').logoUrl },
      },
    },
  ],
  ['liam', { mediaType: 'MEETING', meta: { meetingId: 90, meetingCode: 'KQATMVDURE', status: 'ended' } }],
  [
    'liam',
    {
      mediaType: 'LIVE_LOCATION',
      meta: { liveLocation: { expiresAt: ago({ hours: 2 }), endedAt: ago({ hours: 2 }), durationSec: 900 } },
    },
  ],
  ['ava', { mediaType: 'PDF', file: pdf().url, isPinned: true }],
  ['liam', voice()],
  ['ava', voice()],
  ['liam', { mediaType: 'Sticker', file: gif('yes').url, fileThumb: gif('yes').url }],
  ['ava', { content: 'The hut takes bookings here: https://rifugio.example/book', starredBy: [idOf('ava')] }],
  ['liam', poll('Which day do we leave?', ['Friday night', 'Saturday at dawn'], { [idOf('liam')]: [1] })],
  ['liam', { ...picture('campfire'), meta: { viewOnce: true } }],
  ['ava', { ...picture('alpine-lake', 'The view from the hut'), reactions: { [idOf('liam')]: '😍' } }],
  ['liam', '🔥🔥'],
  ['liam', 'Booked! I’ll bring the coffee'],
];

/**
 * Seven remarks shared out among five speakers, so the same speaker has the same remark again
 * after 35 messages. The page number added to the text keeps all 100 messages distinct.
 */
const BOOK_TALK = [
  'Chapter nine changes everything',
  'No spoilers, I’m still on the train part',
  'I underlined half of that page',
  'Who is hosting next time?',
  'I can, if someone brings dessert',
  'The translation is beautiful',
  'I don’t trust the narrator at all',
];

/**
 * Holds names only; the addresses are looked up when the script is made. Five names over 60 places
 * means that each photo turns up 12 times.
 */
const WALK_PHOTOS = Array.from({ length: 60 }, (_, index) =>
  cycle<PhotoName>(['city-dawn', 'canal-houses', 'city-night', 'bookshelf', 'window-cat'], index),
);

/**
 * A function, not a constant, so that member ids and relative times are worked out when the rooms
 * are seeded rather than on import. The order matters: Liam's chat is room 501 and the photo walk
 * 515, and a script put in between would shift the ids of those after it.
 */
const scripts = (): Script[] => [
  {
    with: ['liam'],
    lines: weekendPlans(),
    endedMinutesAgo: 4,
    minutesApart: 25,
    unread: 2,
    seat: { isPinned: true },
  },
  {
    with: ['maya'],
    endedMinutesAgo: 38,
    unread: 1,
    lines: [
      ['ava', 'Did you make it to the balloons?'],
      ['maya', 'Up at four, and worth every minute'],
      ['maya', picture('balloon-valley')],
    ],
  },
  {
    with: ['sofia'],
    endedMinutesAgo: 130,
    lines: [
      ['sofia', 'The blue glaze came out of the kiln this morning'],
      ['ava', 'Save me two mugs, please!'],
    ],
  },
  {
    with: ['kenji'],
    endedMinutesAgo: 310,
    lines: [
      ['ava', 'Any tips for shooting at night?'],
      ['kenji', picture('city-night', 'Wait for the rain')],
      ['kenji', voice()],
    ],
  },
  {
    with: ['amara'],
    endedMinutesAgo: 1500,
    lines: [
      ['amara', picture('berry-tart', 'New on the menu')],
      ['ava', 'I’m moving to Lyon'],
      ['amara', 'The sofa is yours 😄'],
    ],
  },
  {
    with: ['diego'],
    endedMinutesAgo: 4400,
    lines: [
      ['diego', 'Wind looks perfect for Sunday'],
      ['diego', { mediaType: 'CALL', meta: { call: { video: false, outcome: 'missed' } } }],
    ],
  },
  {
    with: ['priya'],
    endedMinutesAgo: 13_000,
    lines: [
      ['priya', picture('houseplants')],
      ['ava', 'How is there still room for you?'],
    ],
  },
  {
    with: ['omar'],
    endedMinutesAgo: 40_000,
    seat: { isArchived: true },
    lines: [
      ['omar', picture('desert-night', 'Come back in spring')],
      ['ava', 'Thank you for an unforgettable week'],
    ],
  },
  { with: [], isSaved: true, endedMinutesAgo: 2900, lines: [['ava', 'Pack: head torch, map, wool socks']] },
  {
    type: 'GROUP',
    with: ['ava', 'liam', 'diego', 'jonas', 'maya'],
    name: 'Dolomites crew',
    description: 'Boots on, phones off',
    avatar: photo('snow-peaks').url,
    endedMinutesAgo: 16,
    unread: 3,
    lines: [
      ['ava', system('CREATE_CONVERSATION')],
      ['ava', 'Three days, two huts, one very early bus'],
      [
        'diego',
        poll(
          'What do we cook?',
          ['Polenta', 'Risotto', 'Whatever Liam says'],
          { [idOf('diego')]: [0, 1], [idOf('jonas')]: [0] },
          true,
        ),
      ],
      ['jonas', 'I have a spare tent'],
      ['liam', { content: `@[ava](${idOf('ava')}) can you drive?`, mentionIds: [idOf('ava')] }],
    ],
  },
  {
    type: 'GROUP',
    with: ['chloe', 'amara', 'priya', 'hana'],
    name: 'Sunday book club',
    description: 'One book a month',
    avatar: photo('bookshelf').url,
    endedMinutesAgo: 200,
    minutesApart: 70,
    lines: Array.from({ length: 100 }, (_, index) => [
      cycle<Username>(['chloe', 'amara', 'ava', 'priya', 'hana'], index),
      `${cycle(BOOK_TALK, index)} (p. ${index + 1})`,
    ]),
  },
  {
    type: 'GROUP',
    with: ['marco', 'liam', 'sofia'],
    name: 'Pizza night',
    description: 'Thursdays at Marco’s',
    avatar: photo('pizza').url,
    endedMinutesAgo: 1700,
    lines: [
      ['marco', system('CREATE_CONVERSATION')],
      ['marco', 'Dough is resting. Come hungry'],
    ],
  },
  {
    type: 'GROUP',
    with: ['noah', 'liam', 'maya', 'sofia'],
    name: 'Neighbourhood notices',
    description: 'Only admins write here',
    avatar: photo('canal-houses').url,
    rules: { adminsOnly: true },
    endedMinutesAgo: 7300,
    lines: [['noah', 'The street market moves to Saturday this week']],
  },
  {
    type: 'ZIBBO',
    with: ['sofia'],
    storeId: 1,
    name: storeArt('terra-ceramics').name,
    avatar: storeArt('terra-ceramics').logoUrl,
    endedMinutesAgo: 2000,
    lines: [
      ['ava', 'Is the teapot dishwasher safe?'],
      ['sofia', 'It is, and it ships tomorrow'],
    ],
  },
  {
    type: 'GROUP',
    with: ['ava', 'maya', 'sofia', 'kenji', 'amara', 'diego', 'priya', 'hana'],
    name: 'Photo walk',
    description: 'One street, one lens, one hour',
    avatar: photo('city-dawn').url,
    inviteCode: 'photo-walk',
    admins: ['kenji'],
    muted: 'diego',
    banned: ['marco'],
    endedMinutesAgo: 50_000,
    lines: [
      ['ava', system('CREATE_CONVERSATION')],
      ...WALK_PHOTOS.map((name, index): Line => [
        cycle<Username>(['ava', 'kenji', 'maya'], index),
        picture(name),
      ]),
      [
        'maya',
        { mediaType: 'Video', file: clip('snow-peaks').url, fileThumb: clip('snow-peaks').thumbnailUrl },
      ],
      ['kenji', { mediaType: 'PDF', file: pdf().url }],
    ],
  },
];

/**
 * Ava is seated even if the script leaves her out. What is not named in the parameter list ends up
 * in `details` and goes to the room as it is.
 */
function play({
  with: company,
  lines,
  endedMinutesAgo,
  minutesApart = 3,
  unread = 0,
  seat,
  type = 'PRIVATE',
  admins = [],
  muted,
  banned = [],
  ...details
}: Script): Room {
  const ava = idOf('ava');
  const ids = company.map(idOf);
  // Counts back from the last line. Maya's three lines ended 38 minutes ago and are 3 minutes
  // apart, so they are 44, 41 and 38 minutes old.
  const timeOf = (index: number) =>
    ago({ minutes: endedMinutesAgo + (lines.length - 1 - index) * minutesApart });
  // Ava is in this list twice when the script names her too, but seats are keyed by member id, so
  // she still has one. Naming her first only makes her the owner of a group. A private room is
  // hers in any case, which also covers the saved room, where `ids` is empty.
  const room = buildRoom(type, [ava, ...ids], {
    ...details,
    ownerId: type === 'PRIVATE' ? ava : ids[0],
    adminIds: admins.map(idOf),
    bannedIds: banned.map(idOf),
    createdAt: timeOf(0),
  });
  for (const [index, [from, said]] of lines.entries()) {
    // createdAt comes after the spread, so the time from the script's schedule wins over one set
    // in a line.
    appendMessage(room, idOf(from), {
      ...(typeof said === 'string' ? { content: said } : said),
      createdAt: timeOf(index),
    });
  }
  // Must follow the appending, because the read positions are taken from the finished messages.
  // Setting a key that the map already has adds no entry, so the loop ends.
  for (const id of room.seats.keys()) {
    // With three messages and one unread, Ava's position is at(-2), the second message; for the
    // others it is the last one. In a room without messages the result is undefined and seenId
    // falls back to 0. The unread lines should come from others, as unseenCount skips a member's
    // own.
    const lastSeen = room.messages.at(id === ava ? -1 - unread : -1);
    room.seats.set(id, { seenId: lastSeen?.id ?? 0, seenAt: lastSeen?.createdAt, ...(id === ava && seat) });
  }
  // Comes after the loop, which replaces the seat objects: a mute set earlier would be lost.
  const quiet = muted && room.seats.get(idOf(muted));
  if (quiet) quiet.mutedUntil = fromNow({ days: 3 });
  return room;
}

const SCHOOL_TALK = [
  'Did you finish the maths sheet?',
  'Only the first page',
  'Training is at five today',
  'Can you bring the ball?',
  'My sister ate the last slice 😭',
  'The new song is out!!',
  'Library after lunch?',
];

/** Long enough to be read in three pages. */
function chatOfZoe(): Room {
  // Zoe owns the room and writes first; the two then take turns, so Hana has the even numbers in
  // the text.
  const pair = [idOf('zoe'), idOf('hana')];
  const room = buildRoom('PRIVATE', pair, { ownerId: pair[0], createdAt: ago({ days: 20 }) });
  // The first message is 120 × 45 = 5400 minutes old, a little under four days, and the last is 45
  // minutes old, so all of them fall after the room's creation 20 days ago.
  for (let index = 0; index < 120; index++) {
    appendMessage(room, cycle(pair, index), {
      content: `${cycle(SCHOOL_TALK, index)} (${index + 1})`,
      createdAt: ago({ minutes: (120 - index) * 45 }),
    });
  }
  return room;
}

/** Ava's ids run from 501, in this order. */
export const seededRooms = () => [...scripts().map(play), chatOfZoe()];
