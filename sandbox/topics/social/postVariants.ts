/*
 * Seeds sample posts in two groups: 301 to 316 vary the text, links and media of a card, and 321
 * to 334 vary what surrounds it, such as a venue, a repost mark or a promotion. Each group is
 * handed to seedPosts as a function, so ages and lookups are worked out when that function runs.
 * Some posts point to others by id: 324 has 301 as its parent, and 325 reposts 332. Changing one
 * of those ids means changing its references too.
 */
import { ago } from '../../kit/time.ts';
import { findPlace } from '../../world/maps/places.ts';
import { getListing, priceOf } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { clip, photo, productPhoto, track } from '../../world/media.ts';
import { idOf } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';
import { seedPosts, type StoredPost } from '../../world/posts.ts';
import { follows } from '../../world/relations.ts';

/**
 * Fills in what the sample posts have in common, so that each entry shows only what is special
 * about it. `hours` is the age of the post, not a time of day: 9 puts post 301 nine hours back.
 */
function post(
  id: number,
  author: Username,
  hours: number,
  content: string,
  extras: Partial<StoredPost> = {},
) {
  const createByUserId = idOf(author);
  // Every follower of the author likes the post, except ava, so she starts without a like on any
  // post built here. Each post gets a Set of its own; with a shared one, a like on one post would
  // show up on the others.
  const likedBy = new Set(follows.to(createByUserId).filter((fan) => fan !== idOf('ava')));
  // extras come last and so win over the values before them, including likedBy and createdAt if an
  // entry gives them.
  return { id, createByUserId, content, createdAt: ago({ hours }), likedBy, ...extras };
}

/**
 * Shared by the text of post 304 and by the preview, so both name the same address.
 */
const SONG = 'https://music.example/track/night-drive';

/**
 * A function, so the track is looked up only when a post is built, and each call returns a new
 * object. Post 304 takes the result as its whole extras, while 306 spreads it beside a photo to
 * show a song and a picture together.
 */
const song = () => {
  const { title, coverUrl } = track('night-drive');
  return { link: SONG, linkPreview: { url: SONG, provider: 'spotify', title, image: coverUrl } };
};

// One post for each look that a card's text, links and media can have.
seedPosts(() => [
  post(
    301,
    'marco',
    9,
    `Domenica si cucina insieme! La ricetta è su https://slowkitchen.example/pizza e il forno viene da https://www.forno.example/wood. Porta la farina: @[Amara Diallo](${idOf('amara')}). Tutti gli altri portino l’appetito. #pizza`,
    { files: [photo('pizza')] },
  ),
  post(302, 'liam', 11, 'Number four is next Saturday. Who is in? https://fieldnotes.example/lake-walks'),
  post(303, 'kenji', 14, 'Our camp, and what the wind did with the fire an hour later. Everybody is fine.', {
    files: [photo('misty-forest'), { ...photo('campfire'), sensitive: true }],
  }),
  post(304, 'hana', 17, `On repeat all week ${SONG}`, song()),
  post(305, 'maya', 21, 'The film is finally out. https://clips.example/northern-lights'),
  post(306, 'hana', 26, 'What the city sounds like after midnight.', {
    files: [photo('city-night')],
    ...song(),
  }),
  post(307, 'priya', 31, 'I need this on my wall https://share.corvanta.example/getPost=101'),
  post(308, 'diego', 37, 'Stay away from the north road tonight. https://newswire.example/forest-fire'),
  post(309, 'liam', 44, 'We have room for a few more https://share.corvanta.example/join/hikers2024'),
  post(310, 'sofia', 52, 'Questions about an order? Write to me. https://share.corvanta.example/chat/3'),
  post(311, 'amara', 61, 'My sister drew these! https://stickers.example/march'),
  post(312, 'priya', 70, 'https://repaircafe.example/events/saturday'),
  post(313, 'kenji', 83, 'A harbour that does not exist.', {
    files: [clip('coast-sunset')],
    aiGenerated: true,
  }),
  post(314, 'amara', 96, 'From the archive: the tart that started it all.', {
    files: [photo('berry-tart')],
    importSource: {
      platform: 'instagram',
      url: 'https://photos.example/p/tart',
      originalAt: ago({ days: 700 }),
    },
  }),
  post(315, 'sofia', 110, 'We now ship to three more countries.', {
    countries: ['France', 'Spain', 'Germany'],
  }),
  post(316, 'diego', 125, 'The whole trip, still and moving. #sailing', {
    files: [photo('sailing'), clip('sailing'), photo('lighthouse')],
  }),
]);

/**
 * Cuts a store down to the three fields a tag carries, with its avatar under the name `image`.
 * Post 323 uses two of them.
 */
function storeTag(storeId: number) {
  const { id, name, avatar } = getStore(storeId);
  return { id, name, image: avatar };
}

/**
 * Builds the short form of a listing that a post links to. Post 322 spreads the result and puts
 * '19,90' over the price, a text with a decimal comma, so the computed price does not appear
 * there.
 */
function productLink(productId: number) {
  const listing = getListing(productId);
  const { id, name, gallery } = listing;
  // The first gallery picture stands for the product. An empty gallery leaves the image undefined
  // instead of throwing.
  return { id, name, price: priceOf(listing), currency: 'EUR', image: gallery[0]?.url };
}

// And for each thing that the feed puts around a post.
seedPosts(() => [
  post(321, 'amara', 2, 'Finally a table by the window. #coffee', {
    venue: findPlace('lumen') as object,
  }),
  post(322, 'sofia', 4, 'Back on the shelf since this morning. #handmade', {
    files: [productPhoto('mug')],
    linkedProduct: { ...productLink(501), price: '19,90' },
  }),
  post(323, 'priya', 6, 'Everything on this shelf came from small shops. #handmade', {
    files: [photo('bookshelf')],
    taggedStores: [storeTag(1), storeTag(2)],
  }),
  post(324, 'hana', 8, 'Count me in for the next one.', { parentId: 301 }),
  post(325, 'diego', 13, '', { parentId: 332, repostTargetId: 332 }),
  post(326, 'noah', 19, 'Sponsored · Ten valleys to see from above this spring.', {
    files: [photo('balloon-valley')],
    promoKey: 'valleys',
  }),
  post(327, 'liam', 23, 'Still thinking about this ridge. #hiking', {
    files: [photo('snow-peaks')],
    isResurfaced: true,
  }),
  post(328, 'kenji', 29, 'This aged well.', { parentId: 99 }),
  post(329, 'omar', 34, 'No lights for eighty kilometres.', {
    files: [photo('desert-night')],
    repostedBy: { id: idOf('maya'), username: 'maya' },
  }),
  post(330, 'chloe', 48, 'Ten minutes, one bowl, no excuses. #lunch', { files: [photo('salad-bowl')] }),
  post(331, 'jonas', 66, 'The early train has its rewards.', { files: [photo('city-dawn')] }),
  post(332, 'omar', 88, 'What is the one thing you always forget to pack?'),
  post(333, 'chloe', 104, 'She has not moved since breakfast.', { files: [photo('window-cat')] }),
  post(334, 'marco', 140, 'Harvest week at my uncle’s. Hands wanted, dinner provided.', {
    files: [photo('vineyard-hills')],
  }),
]);
