/*
 * Draws the food and room scenes as lists of SVG pieces, where later pieces cover earlier ones.
 * The food scenes build up a tabletop, then a plate whose contents are placed around its own
 * centre; the room scenes stack a background, furniture and plants. Scenes that take `time` can
 * move, and the others give the same picture for each frame. Scattered details come from keyed
 * random values, so a key settles the layout.
 */
import { cycle } from '../../kit/seeding.ts';
import { leafyPlant, skyline, sun } from './scenery.ts';
import {
  around,
  at,
  band,
  blurred,
  disc,
  type Drawing,
  faded,
  line,
  mirrored,
  oval,
  random,
  rect,
  repeat,
  ring,
  shaded,
  shape,
  wave,
} from './svg.ts';

const table = (top: string, bottom: string) =>
  band(0, 1000, top, bottom) + repeat(6, (i) => rect(-800, 90 + i * 170, 1600, 3, '#00000014'));
/**
 * Each pair of one column and one row is faded on its own, so crossings between different pairs
 * build up to a darker check.
 */
const napkin = (colour: string) =>
  at(
    -330,
    820,
    [
      rect(-260, -220, 520, 440, '#fffaf2', 8),
      repeat(6, (i) =>
        faded(0.45, rect(-240 + i * 86, -220, 40, 440, colour) + rect(-260, -205 + i * 72, 520, 36, colour)),
      ),
    ],
    1,
    18,
  );
/**
 * `food` is placed relative to the plate's centre, which sits at y = 500 in the scene. The radius
 * has to stay under 500 to fit a square picture, which shows x from -500 to 500.
 */
const plate = (radius: number, colour: string, food: string[]) =>
  at(0, 500, [
    blurred(18, disc(16, 26, radius, '#00000055')),
    disc(0, 0, radius, colour),
    ring(0, 0, radius - 26, '#00000012', 5),
    ...food,
  ]);
const basil = (x: number, y: number, degrees: number) =>
  at(x, y, [shape('M0-42Q40-6 0 42Q-40-6 0-42z', '#3d8b40'), line('M0-30V34', '#7cc270', 3)], 1, degrees);
/**
 * Spreads `count` drawings over a disc like the seeds of a sunflower. Each one turns 137.5 degrees
 * on from the last, and the square root keeps the density even from centre to rim. With 15 pieces
 * and radius 270, the first lies about 49 units out and the last about 265. Those are centres, so
 * a drawing can reach past `radius`. The same key repeats the same layout, so scatters that should
 * differ need different keys.
 */
const strewn = (key: string, count: number, radius: number, draw: (index: number) => string) =>
  repeat(count, (i) =>
    at(
      0,
      0,
      at(0, radius * Math.sqrt((i + 0.5) / count), draw(i), 1, random(key + i, 0, 360)),
      1,
      i * 137.5 + random(key, 0, 360),
    ),
  );
/**
 * `x` is also the angle in degrees, which gives eggs at different places a different tilt; the one
 * at x = 0 stands upright.
 */
const egg = (x: number, y: number) =>
  at(x, y, [oval(0, 0, 62, 80, '#fffaf0'), disc(0, 10, 38, '#f7a823'), disc(-10, 0, 11, '#ffcd66')], 1, x);
/**
 * Drawn in scene coordinates, not the plate's, so it goes after the plate in the list to lie
 * across it.
 */
const chopsticks = line('M300 940L470 230M345 950L492 240', '#d9a866', 14);

const books = (shelf: number) =>
  repeat(17, (i) => {
    // The limit of 250 matters: between a board and the one above there are 320 - 44 = 276 units
    // of room.
    const height = random(`book${shelf}${i}`, 170, 250);
    // Three places stay empty for the plant: 3 to 5 on shelf 0, 7 to 9 on shelf 1 and 11 to 13 on
    // shelf 2. The gap moves by 4 * 58 = 232 units a shelf, the same step `bookshelf` uses for its
    // plants, so change both together.
    const isGap = Math.abs(i - 4 - shelf * 4) < 2;
    return isGap
      ? ''
      : at(-490 + i * 58, 300 + shelf * 320, [
          rect(
            0,
            -height,
            54,
            height,
            cycle(
              ['#d9604c', '#f0c064', '#3f7f93', '#f4e7d0', '#7a9b76', '#a3557a', '#e98f55'],
              i * 3 + shelf,
            ),
            5,
          ),
          rect(9, 26 - height, 36, 7, '#ffffff99'),
          rect(19, 55 - height, 16, 70, '#00000026', 4),
        ]);
  });

/**
 * `satisfies` checks the drawings but keeps the exact keys, which lets the compiler confirm in
 * `makeMedia.ts` that no photo lacks a scene.
 */
export const INDOORS = {
  // The sauce stops at 312, which leaves the crust showing out to 375. The eight cuts come last so
  // that they run across the toppings.
  pizza: () => [
    table('#3d4a52', '#263038'),
    napkin('#d9483b'),
    plate(420, '#c99458', [
      shaded(
        ['#f2c37b', '#f2c37b', '#f2c37b', '#f2c37b', '#d38d3f'],
        (fill) => disc(0, 0, 375, fill),
        'radial',
      ),
      around(19, (i) => oval(0, 345 + random(i, -10, 10), random(`c${i}`, 6, 20), 7, '#8a4a1f88')),
      disc(0, 0, 312, '#d2402a'),
      strewn(
        'cheese',
        15,
        270,
        () => oval(0, 0, 56, 42, '#fff3d4') + disc(24, 22, 27, '#fff3d4') + disc(-8, 4, 9, '#eec27c'),
      ),
      strewn('tomato', 10, 270, () => disc(0, 0, 27, '#b3231b') + disc(0, 0, 17, '#ee6a45')),
      strewn('basil', 8, 255, () => basil(0, 0, 0)),
      around(8, () => line('M0 0V372', '#5b220f40', 4)),
    ]),
  ],
  // Each leaf of the foam is drawn twice, the cream copy at 0.88 of the size, so a brown rim
  // separates it from the leaf below. The four leaves climb from y = 165 to -21 and shrink from
  // 1.1 to 0.59.
  latte: () => [
    table('#d7a877', '#b9824f'),
    napkin('#4f7f93'),
    plate(350, '#2f7f86', [
      blurred(10, disc(10, 16, 255, '#00000055')),
      at(0, 0, rect(220, -36, 150, 72, '#f7f3ea', 34), 1, 25),
      disc(0, 0, 255, '#f7f3ea'),
      shaded(['#d9a066', '#c98848', '#7a4320'], (fill) => disc(0, 0, 222, fill), 'radial'),
      repeat(4, (i) =>
        at(
          0,
          165 - i * 62,
          shape('M0 0C-190-30-170-170-90-150Q-30-135 0-95Q30-135 90-150C170-170 190-30 0 0z', '#c98848') +
            at(
              0,
              -10,
              shape('M0 0C-190-30-170-170-90-150Q-30-135 0-95Q30-135 90-150C170-170 190-30 0 0z', '#fff6e6'),
              0.88,
            ),
          1.1 - i * 0.17,
        ),
      ),
    ]),
    at(
      380,
      110,
      strewn('bean', 11, 110, () => oval(0, 0, 17, 24, '#4a2812') + line('M0-19Q6 0 0 19', '#24120a', 3)),
    ),
  ],
  // A noodle is a wide dark stroke under a narrower pale one, which leaves an outline where
  // noodles cross.
  ramen: () => [
    table('#8f2f2a', '#5f1c1e'),
    plate(400, '#1f2836', [
      ring(0, 0, 372, '#f1e6d0', 8),
      disc(0, 0, 345, '#dc9c4c'),
      strewn(
        'noodle',
        46,
        220,
        () =>
          line('M-90 0q30-40 60 0t60 0t60 0', '#c98a3a', 17) +
          line('M-90 0q30-40 60 0t60 0t60 0', '#fbe3a0', 12),
      ),
      at(-150, -190, rect(-75, -110, 150, 190, '#1f3a2c', 6), 1, -35),
      repeat(3, (i) =>
        at(
          90 + i * 50,
          -180 + i * 75,
          disc(0, 0, 88, '#a85a3a') +
            disc(0, 0, 76, '#f0c2a4') +
            line('M-40 10a40 40 0 1 1 45 30', '#d9957a', 9),
        ),
      ),
      egg(-175, 90),
      egg(-55, 200),
      at(
        120,
        160,
        strewn('onion', 24, 85, () => ring(0, 0, 12, '#58a646', 7)),
      ),
    ]),
    chopsticks,
  ],
  'berry-tart': () => [
    table('#f6dcd8', '#ecc0bf'),
    napkin('#8aa6c9'),
    plate(410, '#fffdf9', [
      around(28, () => disc(0, 312, 38, '#d79c55')),
      disc(0, 0, 315, '#e3b06a'),
      disc(0, 0, 288, '#fff0c9'),
      around(15, () =>
        at(0, 232, [
          shape('M0 54C-66 10-50-46 0-42C50-46 66 10 0 54z', '#dc2f3f'),
          strewn('seed', 9, 32, () => oval(0, 0, 2, 4, '#ffd9a0')),
        ]),
      ),
      around(18, () => disc(0, 152, 26, '#39407f') + disc(-5, 147, 6, '#8189c4')),
      strewn(
        'raspberry',
        8,
        100,
        () => disc(0, 0, 30, '#a81c48') + strewn('cell', 12, 28, () => disc(0, 0, 9, '#dd4370')),
      ),
      basil(-18, -14, -40),
      basil(22, -12, 45),
    ]),
  ],
  'salad-bowl': () => [
    table('#dcebe0', '#b9d6c4'),
    napkin('#e9a23b'),
    plate(400, '#fbf7ee', [
      disc(0, 0, 345, '#3f7f3c'),
      strewn('leaf', 60, 305, (i) => oval(0, 0, 52, 32, cycle(['#69b04c', '#8fc85f', '#4d9a45'], i))),
      at(
        -150,
        -120,
        strewn('tomato', 8, 110, () => disc(0, 0, 38, '#df3b2c') + disc(0, 0, 26, '#f47a56')),
      ),
      at(
        160,
        -130,
        strewn('pea', 40, 110, () => disc(0, 0, 16, '#e8bd6f') + disc(-4, -4, 5, '#f8dfa8')),
      ),
      repeat(5, (i) =>
        at(
          70 + i * 38,
          150 - i * 10,
          shape('M0-105Q85 0 0 105Q28 0 0-105z', '#2d5c27') +
            shape('M-5-100Q68 0-5 100Q8 0-5-100z', '#d5e687'),
          1,
          15,
        ),
      ),
      at(
        -150,
        150,
        strewn('radish', 6, 85, () => disc(0, 0, 40, '#d6457a') + disc(0, 0, 33, '#fff5f5')),
      ),
      egg(0, -10),
      strewn('sesame', 60, 290, () => oval(0, 0, 3, 6, '#222')),
    ]),
  ],
  sushi: () => [
    table('#e6c9a0', '#cfa873'),
    plate(410, '#22282e', [
      repeat(3, (i) =>
        at(
          -170 + i * 170,
          -125,
          [
            rect(-58, -105, 116, 210, '#fffdf5', 50),
            rect(-50, -120, 100, 240, i === 1 ? '#d23c4a' : '#fa8a52', 36),
            repeat(5, (stripe) => line(`M-40 ${stripe * 40 - 68}l80-26`, '#ffffff77', 6)),
          ],
          1,
          10,
        ),
      ),
      repeat(4, (i) =>
        at(-225 + i * 150, 125, [
          disc(0, 0, 68, '#35523c'),
          disc(0, 0, 58, '#fffdf5'),
          rect(-26, -24, 32, 44, '#fa8a52', 8),
          rect(4, -18, 24, 36, '#9cc653', 8),
        ]),
      ),
      disc(-50, 280, 36, '#a5c95b'),
      at(
        55,
        280,
        strewn('ginger', 6, 30, () => oval(0, 0, 34, 20, '#f7b9b0dd')),
      ),
    ]),
    chopsticks,
  ],
  // The largest plant comes first because the two smaller ones stand lower on the floor, nearer
  // the viewer, and must overlap it.
  houseplants: (time) => [
    band(0, 1000, '#f6e3cf', '#ecc9ab'),
    shape('M-250 820V340a250 250 0 0 1 500 0V820z', '#de9a72'),
    faded(0.25, shape('M-420 0H-180L420 760V1000H330z', '#fff')),
    band(820, 1000, '#a9714b', '#87563a'),
    leafyPlant(0, 850, 1.55, '#fbf5ea', time),
    leafyPlant(-265, 910, 0.8, '#c65f3e', time),
    leafyPlant(265, 920, 0.68, '#35606b', time),
  ],
  bookshelf: () => [
    band(0, 1000, '#26474a', '#1a3136'),
    repeat(3, (shelf) => [
      books(shelf),
      leafyPlant(-231 + shelf * 232, 300 + shelf * 320, 0.45, cycle(['#f4e7d0', '#e98f55'], shelf)),
      rect(-800, 300 + shelf * 320, 1600, 26, '#c08a56'),
      rect(-800, 326 + shelf * 320, 1600, 18, '#00000033'),
    ]),
  ],
  'window-cat': (time) => [
    band(0, 800, '#5d5aa8', '#f29a9a', '#ffd9a0'),
    sun(120, 470, 70),
    skyline(1, 800, 330, '#c0809f'),
    skyline(2, 800, 220, '#7d5a8f', '#ffe1a0', time),
    mirrored(rect(400, 0, 400, 800, '#f3e2cf')),
    rect(-9, 0, 18, 800, '#fff6ea'),
    rect(-400, 250, 800, 16, '#fff6ea'),
    band(800, 1000, '#d9bfa5', '#ecd7c0'),
    rect(-800, 780, 1600, 44, '#fff6ea'),
    leafyPlant(235, 785, 0.62, '#c65f3e', time),
    at(-90, 790, [
      line(`M40-14Q120 30 ${60 + wave(time * 2) * 40} 100T${70 + wave(time * 2, 1) * 70} 175`, '#2b2238', 28),
      shape('M-95 0C-135-110-70-190-48-235H48C70-190 135-110 95 0z', '#2b2238'),
      at(
        0,
        -255,
        [
          oval(0, 0, 76, 62, '#2b2238'),
          mirrored(shape('M72-14L68-100L14-52z', '#2b2238') + line('M70 14l48-8M70 24l46 8', '#2b2238', 2.5)),
        ],
        1,
        wave(time) * 9,
      ),
    ]),
  ],
} satisfies Record<string, Drawing>;
