/*
 * Supplies the posts the sandbox starts with, as plain data: each row holds an author's username,
 * a text and, where needed, some extras. A row without extras is a plain text post, and one with a
 * postType of friend or private is meant for fewer readers. Position matters, because ids and age
 * are read off the order of the rows, so a row added in the middle shifts those after it. The
 * second row writes member id 1 as a bare number, both in the mention inside its text and in its
 * tags, so the two have to change together.
 */
import type { ClipName, PhotoName, ProductName } from '../media/catalogue.ts';
import type { Username } from './people.ts';
import type { StoredPost } from './posts.ts';

/**
 * Any field of a stored post can be preset here, and all are optional, so a row states only what
 * sets it apart. The three added fields hold names from the media catalogue rather than the media
 * themselves, and have to be looked up before they can be shown. Photo and clip names are separate
 * types even where they share a word: coast-sunset is a photo in elena's row and a clip in
 * diego's. No row here has both photos and a clip. Photos and products are lists, whose order is
 * the written one, while a post takes a single clip.
 */
type Extras = Partial<StoredPost> & { photos?: PhotoName[]; clip?: ClipName; products?: ProductName[] };

/**
 * Latitude comes before longitude, in decimal degrees. Both are plain numbers, so the compiler
 * will not notice if they are swapped. The row for Merzouga passes 31.08 and -4.01, which means
 * north of the equator and, because of the minus sign, west of Greenwich. The address is only a
 * label; nothing here checks that it fits the coordinates.
 */
const place = (address: string, lat: number, lng: number) => ({ address, lat, lng });

/** Newest first, in the order of their ids from 101. */
export const SEEDED_POSTS: [author: Username, content: string, extras?: Extras][] = [
  [
    'maya',
    'Up at 4:30 for this and I would do it again tomorrow. #travel #sunrise',
    {
      photos: ['balloon-valley', 'desert-dunes', 'vineyard-hills'],
      place: place('Göreme, Türkiye', 38.64, 34.83),
    },
  ],
  [
    'liam',
    'Eighteen kilometres, one very cold swim. Thanks for the route, @[Ava Moretti](1)! #hiking',
    { photos: ['alpine-lake'], tagUserIds: [1] },
  ],
  [
    'amara',
    'First strawberries of the season went straight onto vanilla cream. #baking #food',
    { photos: ['berry-tart'] },
  ],
  ['diego', 'Twelve knots and nowhere to be. #sailing', { clip: 'sailing' }],
  [
    'ava',
    'Saturday plan: this, a sketchbook, and no notifications. #coffee',
    { photos: ['latte'], place: place('Brera, Milan', 45.47, 9.19) },
  ],
  [
    'sofia',
    'Fresh out of the kiln. The teal glaze finally behaved! #handmade #ceramics',
    { products: ['mug', 'teapot', 'vase'] },
  ],
  ['kenji', 'Last train across the bay. #citylights', { clip: 'city-night' }],
  [
    'priya',
    'Does anyone know a good tailor near the centre? I have a wedding in three weeks and a sleeve emergency.',
  ],
  ['hana', 'Wrote a new track with this one supervising. Sound on. #music #cats', { clip: 'window-cat' }],
  [
    'marco',
    'Impasto di 48 ore, novanta secondi di forno. Come la faceva il nonno. #pizza #food',
    { photos: ['pizza'], place: place('Naples, Italy', 40.85, 14.27) },
  ],
  [
    'omar',
    'No signal, no lights, about four thousand stars. #nightsky #travel',
    { photos: ['desert-night'] },
  ],
  ['elena', 'Home for the weekend.', { photos: ['coast-sunset'] }],
  [
    'chloe',
    'Reorganised the shop by mood instead of by author. Come and get lost. #books',
    { photos: ['bookshelf'] },
  ],
  ['maya', 'Three nights of waiting, then the whole sky moved. #aurora #travel', { clip: 'aurora' }],
  [
    'jonas',
    'Day four of the tour. My legs have filed a complaint. The evenings are in tents. #camping',
    { clip: 'campfire' },
  ],
  [
    'noah',
    'Welcome to everyone who joined this week. Say hello, follow a few people and tell us what you would like to see next.',
  ],
  ['priya', 'I said no more plants. These three followed me home. #plants', { photos: ['houseplants'] }],
  [
    'ava',
    'Collected a whole colour palette in one weekend. #travel #design',
    { photos: ['canal-houses', 'lighthouse'] },
  ],
  [
    'kenji',
    'Eight seats, one thing on the menu, worth the hour in the queue. #food',
    { photos: ['ramen', 'sushi'] },
  ],
  ['liam', 'Dinner at mine on Friday. Bring a chair, I own three.', { postType: 'friend' }],
  [
    'amara',
    'Une semaine en Provence, et déjà des idées de sablés à la lavande. #travel',
    { photos: ['lavender-field'] },
  ],
  ['diego', 'La mejor hora del día. #sunset', { clip: 'coast-sunset' }],
  ['zoe', 'Made lunch all by myself and nobody was harmed. #food', { photos: ['salad-bowl'] }],
  ['jonas', 'Above the fog by seven. #hiking', { photos: ['misty-forest'] }],
  [
    'maya',
    'Ten years of travelling with a sketchbook taught me five things.\n\n1. Draw the boring corner, it is the one you will forget.\n2. Sit down for twenty minutes and somebody will tell you their story.\n3. One pen is enough.\n4. Bad drawings hold memories just as well as good ones.\n5. Always note what you ate.\n\nWhat would you add? #travel #design',
  ],
  ['ava', 'Snowed in, and not at all sorry. #mountains', { clip: 'snow-peaks' }],
  ['hana', 'Mixed until the sun came up. #music #citylights', { photos: ['city-dawn'] }],
  ['sofia', 'A reading corner for the long evenings. #home', { products: ['armchair', 'lamp', 'candle'] }],
  ['user482913', 'First post. Still working out where everything is.'],
  [
    'omar',
    'The dunes are never the same two mornings in a row. #travel',
    { photos: ['desert-dunes'], place: place('Merzouga, Morocco', 31.08, -4.01) },
  ],
  ['maya', 'Six seconds of floating. #travel', { clip: 'balloon-valley' }],
  ['ava', 'Note to self: book the ferry before Friday.', { postType: 'private' }],
  ['marco', "Harvest day at my cousin's. Paid in lunch, as always.", { photos: ['vineyard-hills'] }],
  ['chloe', 'The new assistant manager has not sold a single book. #cats #books', { photos: ['window-cat'] }],
  ['liam', 'Ran to the end of the land and had to turn round. #running', { photos: ['lighthouse'] }],
  ['ava', 'My favourite place to do nothing. #mountains #hiking', { photos: ['alpine-lake'] }],
  ['kenji', 'Testing a new lens from the roof. #citylights', { photos: ['city-night'] }],
  ['diego', 'New sail, same old captain. #sailing', { photos: ['sailing'] }],
  ['ava', 'Slowly turning the studio into a jungle. #plants #home', { photos: ['houseplants'] }],
  ['maya', 'The cabin at the end of the road. #mountains', { photos: ['snow-peaks', 'campfire'] }],
];
