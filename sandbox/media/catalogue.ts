/** Every seeded picture, clip and sound. `npm run sandbox:media` draws them into `files/`; topics use `world/media.ts`. */

export const SHAPES = { landscape: [1200, 800], portrait: [864, 1080], square: [960, 960] } as const;

/**
 * The value picks the pixel size from `SHAPES`, so `pizza` is drawn at 960 by 960. Each key also
 * needs a drawing of the same name in the studio's `SCENES`, which its type enforces.
 */
export const PHOTOS = {
  'alpine-lake': 'landscape',
  'coast-sunset': 'landscape',
  'vineyard-hills': 'landscape',
  'balloon-valley': 'landscape',
  aurora: 'landscape',
  lighthouse: 'landscape',
  'city-night': 'landscape',
  'canal-houses': 'landscape',
  'desert-dunes': 'landscape',
  'misty-forest': 'portrait',
  campfire: 'portrait',
  'city-dawn': 'portrait',
  sailing: 'portrait',
  'snow-peaks': 'portrait',
  'lavender-field': 'portrait',
  'desert-night': 'portrait',
  houseplants: 'portrait',
  pizza: 'square',
  latte: 'square',
  ramen: 'square',
  'berry-tart': 'square',
  'salad-bowl': 'square',
  sushi: 'square',
  bookshelf: 'square',
  'window-cat': 'square',
} as const satisfies Record<string, keyof typeof SHAPES>;

/**
 * The key names the picture under `products/` and finds its artwork in `GOODS`.
 */
export const PRODUCTS = {
  mug: 'Stoneware mug',
  vase: 'Terracotta vase',
  teapot: 'Glazed teapot',
  candle: 'Fig and cedar candle',
  lamp: 'Dome table lamp',
  armchair: 'Velvet armchair',
  plant: 'Potted rubber plant',
  headphones: 'Wireless headphones',
  speaker: 'Bookshelf speaker',
  camera: 'Compact film camera',
  phone: 'Smartphone',
  watch: 'Field watch',
  sneaker: 'Canvas sneaker',
  't-shirt': 'Organic cotton T-shirt',
  backpack: 'Roll-top backpack',
  sunglasses: 'Round sunglasses',
  tote: 'Canvas tote',
  perfume: 'Neroli eau de parfum',
  bicycle: 'City bicycle',
  bottle: 'Insulated bottle',
  book: 'Slow Roads, a travel journal',
  coffee: 'Single-origin coffee',
} as const;

/**
 * The capitals of a name become the letters on its logo, so renaming a store can change the logo
 * too.
 */
export const STORES = {
  'terra-ceramics': 'Terra Ceramics',
  'nightowl-audio': 'Nightowl Audio',
  'north-thread': 'North Thread',
  'leaf-and-loam': 'Leaf & Loam',
  'paper-harbour': 'Paper Harbour',
  'summit-supply': 'Summit Supply',
  'casa-luce': 'Casa Luce',
  'daily-roast': 'Daily Roast',
} as const;

/**
 * Order matters: a track's position picks its cover scene, so a new entry belongs at the end if
 * the existing covers are to stay the same. The key must also have a tune in `music.ts`.
 */
export const TRACKS = {
  'golden-hour': { title: 'Golden Hour', artist: 'Hana Kim', genre: 'Chill' },
  'night-drive': { title: 'Night Drive', artist: 'Neon Harbour', genre: 'Electronic' },
  'open-water': { title: 'Open Water', artist: 'Low Harbour Lights', genre: 'Pop' },
  'first-snow': { title: 'First Snow', artist: 'Ilse Varga', genre: 'Ambient' },
  'sunday-market': { title: 'Sunday Market', artist: 'Trio Limone', genre: 'Acoustic' },
  updraft: { title: 'Updraft', artist: 'Juno Parade', genre: 'Dance' },
} as const;

/** Each clip is the scene of that name in motion, with a track. */
export const CLIPS = {
  'balloon-valley': 'updraft',
  'coast-sunset': 'golden-hour',
  'city-night': 'night-drive',
  aurora: 'first-snow',
  campfire: 'sunday-market',
  sailing: 'open-water',
  'snow-peaks': 'first-snow',
  'window-cat': 'golden-hour',
} as const satisfies Partial<Record<PhotoName, TrackName>>;

/**
 * The position picks the background colour, and the length of the text limits its size.
 */
export const GIFS = {
  yay: 'YAY!',
  love: 'LOVE IT',
  wow: 'WOW',
  thanks: 'THANKS',
  lol: 'LOL',
  hello: 'HELLO',
  yes: 'YES!',
  oops: 'OOPS',
} as const;

/**
 * Width and height are even, as H.264 in yuv420p needs. At 20 frames a second the 6000 ms make 120
 * frames.
 */
export const CLIP = { width: 540, height: 960, durationMs: 6000 } as const;
export const GIF_SIZE = 200;
export const TRACK_DURATION_MS = 30_000;
/**
 * Shorter speech is filled up with silence and longer speech is cut, so the sound lasts this long.
 */
export const VOICE_NOTE_DURATION_MS = 5000;

export type PhotoName = keyof typeof PHOTOS;
export type ProductName = keyof typeof PRODUCTS;
export type StoreName = keyof typeof STORES;
export type TrackName = keyof typeof TRACKS;
export type ClipName = keyof typeof CLIPS;
export type GifName = keyof typeof GIFS;

/**
 * The cast is needed because `Object.keys` is typed as `string[]`. The names come back in the
 * order written, which callers rely on when they use the index.
 */
export const namesOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table)[];
