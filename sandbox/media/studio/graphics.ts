/*
 * Composes the flat artwork of the market, the music covers and the reaction GIFs. Each exported
 * function returns SVG pieces in paint order, in a space 1000 units high with x = 0 in the middle,
 * which `makeMedia.ts` turns into pixels. Product artwork comes from `GOODS` and is shared by
 * product shots and store banners.
 */
import { cycle } from '../../kit/seeding.ts';
import { type ProductName, type StoreName, STORES } from '../catalogue.ts';
import { GOODS } from './goods.ts';
import { around, at, band, blurred, disc, faded, label, oval, ring, shape, wave } from './svg.ts';

const BRANDS: Record<StoreName, [colour: string, ...goods: ProductName[]]> = {
  'terra-ceramics': ['#b9583a', 'teapot', 'vase', 'mug'],
  'nightowl-audio': ['#3d3480', 'speaker', 'headphones', 'camera'],
  'north-thread': ['#27496e', 'sneaker', 't-shirt', 'tote'],
  'leaf-and-loam': ['#2f6b4a', 'vase', 'plant', 'candle'],
  'paper-harbour': ['#8f3550', 'tote', 'book', 'lamp'],
  'summit-supply': ['#1f6f78', 'bottle', 'backpack', 'bicycle'],
  'casa-luce': ['#b9791f', 'lamp', 'armchair', 'candle'],
  'daily-roast': ['#5a3320', 'mug', 'coffee', 'teapot'],
};

/**
 * The first entry in `GOODS` is the backdrop colour, so it is left out of the markup.
 */
const standing = (name: ProductName) => [
  blurred(14, oval(0, 4, 250, 22, '#00000040')),
  ...GOODS[name].slice(1),
];

export const productShot = (name: ProductName) => [
  band(0, 1000, GOODS[name][0], GOODS[name][0]),
  disc(0, 480, 400, '#ffffff55'),
  band(760, 1000, '#00000010', '#00000004'),
  at(0, 820, standing(name)),
];

export function storeLogo(name: StoreName): string[] {
  const [colour] = BRANDS[name];
  const initials = STORES[name].replaceAll(/[^A-Z]/g, '');
  return [
    band(0, 1000, colour, colour),
    at(
      0,
      500,
      around(24, () => disc(0, 395, 12, '#ffffff88')),
    ),
    ring(0, 500, 340, '#fff6e6', 18),
    label(initials, 615, 330, '#fff6e6'),
  ];
}

/**
 * The placing relies on three goods: they land at x = -680, 0 and 680, with the middle one drawn
 * at the largest scale.
 */
export function storeBanner(name: StoreName): string[] {
  const [colour, ...goods] = BRANDS[name];
  return [
    band(0, 1000, '#fff6ea', '#fff6ea'),
    faded(0.3, [
      band(0, 1000, colour, colour),
      disc(0, 700, 600, '#fff'),
      disc(-1100, 100, 380, colour),
      disc(1150, 250, 260, colour),
    ]),
    band(820, 1000, colour, colour),
    ...goods.map((good, index) => at((index - 1) * 680, 870, standing(good), index === 1 ? 1.1 : 0.85)),
  ];
}

export const trackCover = (scene: string[], title: string) => [
  ...scene,
  band(550, 1000, '#00000000', '#000000aa'),
  label(title, 900, 110, '#fff'),
];

export function reaction(text: string, index: number, time: number): string[] {
  const colour = cycle(['#ff7a45', '#ee4d84', '#7a5cf0', '#16a58f', '#f5a800', '#2f8fe8'], index);
  // Ten rays are 36 degrees apart, so one unit of `time` turns them onto their neighbours and the
  // loop closes.
  const rays = at(
    0,
    500,
    around(10, () => shape('M0 0L-120 760H120z', '#ffffff30')),
    1,
    time * 36,
  );
  // Long words shrink to fit: `YAY!` gets 330, while the seven characters of `LOVE IT` get about
  // 193.
  const size = Math.min(330, 1350 / text.length);
  return [
    band(0, 1000, colour, colour),
    rays,
    at(
      0,
      500,
      [label(text, size * 0.35 + 22, size, '#00000040'), label(text, size * 0.35, size, '#fff')],
      0.92 + wave(time) * 0.08,
      wave(time, 1.5) * 7,
    ),
  ];
}
