/*
 * Draws the landscape scenes as lists of SVG pieces, from the sky at the back to the foreground.
 * Each scene is a function of `time`, which `makeMedia.ts` sets to 0 for a photo and steps from 0
 * towards 1 for a clip. Larger objects come from `scenery.ts` and basic shapes from `svg.ts`. The
 * picture's format crops the sides, so the x positions decide what a narrow clip still shows.
 */
import { cycle } from '../../kit/seeding.ts';
import {
  balloon,
  birds,
  clouds,
  cypress,
  farmhouse,
  hills,
  peak,
  pines,
  ripples,
  sailboat,
  skyline,
  stars,
  sun,
} from './scenery.ts';
import {
  at,
  band,
  blurred,
  disc,
  type Drawing,
  faded,
  glow,
  group,
  line,
  oval,
  random,
  rect,
  repeat,
  shaded,
  shape,
  wave,
} from './svg.ts';

/**
 * Paints the parts and then a mirrored copy at 30% opacity. A point at y lands at 2 * waterline -
 * y, so with a waterline of 640 a point at 500 appears at 780. The water band has to be painted
 * before this, or it would hide the copy.
 */
const reflected = (waterline: number, parts: string[]) =>
  parts.join('') + group(`opacity=".3" transform="translate(0 ${waterline * 2}) scale(1 -1)"`, parts);

/**
 * Eleven houses, 150 wide and set 151 apart, run from x = -830 to 830, past both edges of a
 * landscape picture. Inside a house y = 0 is the top of the wall, so street level is 700 minus
 * `top`.
 */
function canalHouse(index: number): string {
  const top = random(`house${index}`, 270, 380);
  const wall = cycle(['#e2684f', '#f2b950', '#3f7f93', '#f0d9b8', '#b8475a', '#6c9a74'], index);
  // Odd houses get a pointed gable and even ones a stepped one. Both paths begin at y = 1, one
  // unit into the wall, so no gap shows between them.
  const gable = index % 2 ? 'M0 1L75-95L150 1z' : 'M0 1V-25H25V-55H50V-90H100V-55H125V-25H150V1z';
  // Three columns by three rows: window 5 is in the last column of the middle row, at x = 102 and
  // y = 108. A window is lit when `w + index` divides by 4, so house 1 has lights in windows 3 and
  // 7. The lowest row ends at 240, and even the lowest house has its door start at 255.
  const windows = repeat(
    9,
    (w) =>
      rect(18 + (w % 3) * 42, 28 + Math.floor(w / 3) * 80, 30, 52, '#fff', 3) +
      rect(22 + (w % 3) * 42, 32 + Math.floor(w / 3) * 80, 22, 44, (w + index) % 4 ? '#35506b' : '#ffd98a'),
  );
  return at(-830 + index * 151, top, [
    rect(0, 0, 150, 700 - top, wall),
    shape(gable, wall),
    disc(75, -32, 13, '#fff'),
    windows,
    rect(56, 635 - top, 38, 65, '#3a2f3d', 5),
  ]);
}

/**
 * A clip jumps from its last frame back to `time` 0, so motion must end where it began or be out
 * of sight. The snow in `snow-peaks` wraps from bottom to top with `% 1`. The train in
 * `city-night` starts with its right end at x = -536 and its left end approaches 600, both outside
 * the roughly 281 units either side of the middle that a clip shows.
 */
export const OUTDOORS = {
  'alpine-lake': (time) => [
    band(0, 640, '#4d9be0', '#a9d8f2', '#fdeed7'),
    sun(430, 190, 46),
    clouds(time, '#fff'),
    band(640, 1000, '#5cc0cc', '#12607f'),
    reflected(640, [
      peak(-480, 640, 0.85, '#9db4d8', '#5f77a8'),
      peak(470, 640, 0.75, '#9db4d8', '#5f77a8'),
      peak(0, 640, 1.2, '#7f97c4', '#3b4f82'),
      pines(622, 0.36, '#1f5a54'),
    ]),
    ripples(time, 660, '#e8fbff'),
    at(130, 830, [
      shape('M-80 0Q0 14 80 0Q56 30 0 30Q-56 30-80 0z', '#e2513c'),
      rect(-10, -30, 22, 38, '#ffc94d', 9),
      disc(1, -41, 11, '#3a2a28'),
      line('M-36-28L44 36', '#5b3a29', 4),
    ]),
    pines(1010, 1.9, '#0e3436', 480),
  ],
  'coast-sunset': (time) => [
    band(0, 620, '#3c2a78', '#b34a8c', '#ff8a65', '#ffd08a'),
    sun(0, 555 + wave(time) * 10, 95, '#fff0b8'),
    clouds(time, '#ffb3a0', 400),
    band(620, 1000, '#e9776f', '#6b3580', '#251a52'),
    ripples(time, 620, '#ffe0a3', 0, 110),
    shape('M330 622Q450 520 540 545T800 430V622z', '#54306e'),
    shape('M-800 622V520Q-640 490-470 622z', '#6d3a7a'),
    sailboat(-165, 720, 0.55, time, '#38205a', '#251646'),
    birds(time, 40, 290, '#3b2159'),
  ],
  'vineyard-hills': (time) => [
    band(0, 600, '#8cc6e8', '#ffe9bd'),
    sun(-380, 330, 58),
    clouds(time, '#fff', 260),
    hills(1, 500, 45, '#b9cba0', '#dfe0a8'),
    hills(2, 590, 50, '#9dbb63', '#d5cf72'),
    farmhouse(170, 600, 1),
    repeat(6, (i) => cypress(i < 2 ? 10 + i * 45 : 210 + i * 48, 645, 0.75 + (i % 2) * 0.2)),
    hills(3.4, 690, 28, '#e3bd5f', '#b9843a'),
    repeat(17, (row) =>
      repeat(13, (i) =>
        disc(
          (row - 8) * (62 + i * i * 0.9) + 40,
          735 + i * i * 1.9,
          9 + i * 2,
          i % 2 ? '#4d8140' : '#3f7339',
        ),
      ),
    ),
  ],
  'balloon-valley': (time) => [
    band(0, 800, '#6fa8dc', '#f6c6c0', '#ffe2ad'),
    sun(60, 700, 60),
    clouds(time, '#fff'),
    hills(1, 730, 40, '#dba3a0', '#f3c4a8'),
    hills(2.5, 820, 50, '#b9757c', '#d9968a'),
    hills(4, 920, 45, '#733f5c', '#4d2c4d'),
    ...(
      [
        [-560, 380, 0.8],
        [-190, 560, 0.45],
        [200, 190, 0.5],
        [520, 420, 1],
        [190, 610, 0.28],
        [-370, 180, 0.4],
        [-30, 340, 1.35],
      ] as const
    ).map(([x, y, scale], i) =>
      balloon(
        x + wave(time, i) * 12,
        y + wave(time, i * 2) * 26,
        scale,
        cycle(['#e94f4f', '#2a9d9a', '#f4a259'], i),
        '#fff3dc',
      ),
    ),
  ],
  // Each of the three layers is a row of 70 strips whose phase shifts slightly with `i`, so their
  // tops form a waving curtain. The blur hides the 2-unit gaps between strips. The two hex digits
  // added to a colour are its opacity, from 00 for clear to aa for about two thirds, so the
  // colours must be written with six digits.
  aurora: (time) => [
    band(0, 760, '#070d2b', '#0f2f52', '#17656e'),
    stars(time),
    ...['#a56bff', '#35f0b0', '#8dffc2'].map((colour, layer) =>
      blurred(
        9,
        repeat(70, (i) =>
          shaded([`${colour}00`, `${colour}30`, `${colour}aa`], (fill) =>
            rect(
              i * 23 - 800,
              20 + layer * 95 + wave(time, i / 7 + layer * 1.3) * 85,
              21,
              250 + wave(time * 2, i * 1.7) * 18,
              fill,
            ),
          ),
        ),
      ),
    ),
    band(760, 1000, '#1c7d7c', '#081a33'),
    reflected(760, [
      peak(-380, 760, 0.7, '#27496d', '#0b1c38', '#bfe6ee'),
      peak(420, 760, 0.6, '#27496d', '#0b1c38', '#bfe6ee'),
      peak(30, 760, 0.5, '#1e3c60', '#0b1c38', '#bfe6ee'),
    ]),
    ripples(time, 770, '#7dffcd'),
    pines(1010, 1.4, '#040c1c', 200),
  ],
  // The beam and glow start from the lamp at x = 170 and y = 265. Inside the tower x is counted
  // from its axis but y is still the scene's, so the lamp room from 240 to 302 encloses 265.
  // Moving the tower means moving the beam and glow with it.
  lighthouse: (time) => [
    band(0, 680, '#2c4a8a', '#8c8fc7', '#ffc9a8'),
    clouds(time, '#ffe3d6'),
    band(680, 1000, '#5f8fbf', '#173a66'),
    ripples(time, 680, '#ffe3d6'),
    faded(0.3, shape('M170 265L-800 110V400z', '#fff6c9')),
    glow(170, 265, 170, '#fff0a8'),
    shape('M-120 1000L-30 800L40 760L80 670H420L560 720L800 700V1000z', '#33304f'),
    shape('M62 706L80 660H420L560 712L800 690V730L550 745L400 700z', '#4f7d62'),
    farmhouse(330, 655, 0.7),
    at(170, 0, [
      shape('M-62 672L-38 310H38L62 672z', '#fdf6ee'),
      shape('M-44 400H44L49 475H-49zM-54 550H54L59 625H-59z', '#dd4a43'),
      rect(-28, 240, 56, 62, '#ffe58a'),
      rect(-52, 296, 104, 16, '#33304f', 4),
      shape('M-42 242L0 196L42 242z', '#dd4a43'),
    ]),
    birds(time, -420, 480, '#33304f'),
  ],
  'city-night': (time) => [
    band(0, 760, '#0d0f35', '#3a1f6e', '#d1568c'),
    stars(time, 380),
    sun(150, 170, 44, '#ffeedd'),
    band(760, 1000, '#3c2168', '#0a0b26'),
    reflected(760, [
      skyline(1, 760, 500, '#43297a'),
      skyline(2, 760, 400, '#251a56', '#7fe3ff', time),
      skyline(0, 760, 260, '#120f33', '#ffd27a', time),
    ]),
    ripples(time, 770, '#ff9fc6'),
    rect(-800, 742, 1600, 20, '#090820'),
    at(
      time * 1500 - 900,
      712,
      repeat(4, (i) => rect(i * 92, 0, 88, 30, '#e9ecff', 9) + rect(i * 92 + 10, 7, 68, 10, '#ffb84d', 3)),
    ),
  ],
  'canal-houses': (time) => [
    band(0, 720, '#7dbbe6', '#fdf0dc'),
    clouds(time, '#fff', 200),
    band(720, 1000, '#4f93a6', '#1d4a63'),
    reflected(720, [repeat(11, canalHouse), rect(-800, 696, 1600, 24, '#6b5d5a')]),
    ripples(time, 730, '#e6f7ff'),
    sailboat(-260, 860, 0.8, time, '#fffaf0', '#8a3b32'),
  ],
  'desert-dunes': (time) => [
    band(0, 620, '#f58f6b', '#ffd9a0'),
    sun(240, 360, 84),
    hills(1, 560, 50, '#eba05f', '#f7c483'),
    hills(2.2, 670, 70, '#d9773f', '#f0a35c'),
    hills(3.6, 800, 75, '#b9532f', '#dd7f42'),
    hills(5, 940, 60, '#7e3327', '#9c452b'),
    birds(time, -380, 300, '#7e3327'),
    repeat(3, (i) =>
      at(
        -520 + i * 125,
        900,
        line('M0 90V-130M0-30H-32V-80M0-60H30V-105', '#4a2222', 19),
        0.6 + (i % 2) * 0.6,
      ),
    ),
  ],
  'misty-forest': (time) => [
    band(0, 700, '#f9e7cf', '#cfe3d8'),
    sun(110, 230, 62, '#fffaf0'),
    birds(time, -240, 220, '#5e857c'),
    ...['#a9c8bd', '#7fab9f', '#528679', '#2c5f56', '#123832'].map(
      (colour, i) =>
        pines(440 + i * 125, 0.5 + i * 0.27, colour) +
        rect(-800, 440 + i * 125, 1600, 600, colour) +
        (i < 4 ? band(390 + i * 125, 610 + i * 125, '#eef5ee00', '#eef5eeaa') : ''),
    ),
  ],
  // The three flames share one base and shrink from 1 to 0.72 to 0.44, so the pale one sits inside
  // the others, and the phase `i` makes them flicker apart. The sparks climb 240 units from y =
  // 790 and start again, three times in a clip; `i / 12` spreads them, so spark 6 begins halfway
  // at 670. The factor 3 must stay whole, or the sparks would jump when the clip repeats.
  campfire: (time) => [
    band(0, 760, '#0b1238', '#33377a', '#7a5596'),
    stars(time),
    sun(-150, 170, 34, '#f2f0ff'),
    peak(120, 720, 0.9, '#373a78', '#1b1d4a', '#b9b8e8'),
    band(700, 1000, '#1b1c40', '#0d0e24'),
    pines(730, 0.95, '#121738'),
    glow(130, 860, 300 + wave(time * 9) * 14, '#ff9a3c'),
    shape('M-290 860L-130 630L30 860z', '#f29b38'),
    shape('M-130 630L-185 860H-75z', '#ffe7a3'),
    shape('M-130 630L-290 860H-345L-230 655z', '#b85f26'),
    line('M75 915L185 890M80 890L182 917', '#4a2a1c', 18),
    ...['#f0502a', '#ffa22e', '#ffeb99'].map((colour, i) =>
      at(
        130,
        892,
        shape(
          `M0 0C-75-10-45-80 ${wave(time * 8, i) * 16} ${-150 + wave(time * 11, i) * 14}C25-90 78-15 0 0z`,
          colour,
        ),
        1 - i * 0.28,
      ),
    ),
    repeat(12, (i) =>
      disc(130 + wave(time * 2, i * 3) * 34, 790 - ((time * 3 + i / 12) % 1) * 240, 2.5, '#ffc46b'),
    ),
  ],
  'city-dawn': (time) => [
    band(0, 850, '#7fa6dd', '#f7bfc4', '#ffe5b4'),
    sun(-110, 480, 80),
    clouds(time, '#fff'),
    skyline(3, 1000, 620, '#dca9bd'),
    skyline(1, 1000, 500, '#a881ad', '#ffe9cf'),
    skyline(2, 1000, 320, '#574a85', '#ffd88f'),
    birds(time, 40, 260, '#574a85'),
  ],
  // The headland reaches down to y = 602 and the sea then covers it from 600, which leaves no gap
  // at the horizon. Besides its photo and clip, this scene is drawn 400 by 400 as `drawing.svg`,
  // and with the boat at x = 0 it stays centred in each format.
  sailing: (time) => [
    band(0, 600, '#2f9be0', '#d3f1fb'),
    sun(190, 150, 44, '#ffffff'),
    clouds(time, '#fff', 420),
    shape('M90 602Q200 500 300 540T620 602z', '#6fae9e'),
    band(600, 1000, '#2cc3d0', '#0a5c9c'),
    ripples(time, 600, '#fff', 0, 420),
    oval(0, 822, 230, 16, '#ffffff55'),
    sailboat(0, 775, 1.65, time, '#fffdf6', '#17365d'),
    birds(time, -250, 230, '#fff'),
  ],
  'snow-peaks': (time) => [
    band(0, 760, '#5a72c0', '#e7b5d0', '#ffe3cf'),
    peak(-300, 760, 0.95, '#c3bfe6', '#7c7cbb'),
    peak(70, 780, 1.45, '#aeb0de', '#4f5599', '#fff1ee'),
    band(755, 1000, '#8f93c9', '#bcc6ee'),
    pines(790, 0.55, '#3c4a80'),
    hills(2, 815, 22, '#ffffff', '#bcc6ee'),
    at(-70, 880, [
      rect(-70, -70, 140, 80, '#9c3f34'),
      line('M-88-62L0-128L88-62', '#fff', 20),
      shape('M-70-68L0-118L70-68z', '#9c3f34'),
      rect(-44, -50, 32, 30, '#ffd98a', 3),
      rect(14, -50, 30, 60, '#4d2320', 3),
    ]),
    pines(1000, 1.25, '#232f5c', 190),
    repeat(110, (i) =>
      disc(
        random(`f${i}`, -420, 420) + wave(time * 2, i) * 12,
        ((time + random(`g${i}`, 0, 1)) % 1) * 1000,
        random(`k${i}`, 1.5, 4.5),
        '#ffffffcc',
      ),
    ),
  ],
  'lavender-field': (time) => [
    band(0, 520, '#9db8ee', '#ffdcc8'),
    sun(-170, 390, 52),
    clouds(time, '#fff', 260),
    hills(1, 460, 24, '#a5a7cf', '#c8bfd8'),
    farmhouse(130, 505, 0.7),
    cypress(215, 525, 0.75),
    cypress(250, 525, 0.55),
    band(520, 1000, '#8f9c6b', '#3d4a35'),
    repeat(26, (i) =>
      repeat(19, (row) =>
        repeat(3, (tuft) =>
          disc(
            (row - 9) * (44 + i * i * 0.27) + (tuft - 1) * (5 + i * 1.2),
            524 + i * i * 0.78 - (tuft % 2) * i * 0.7,
            6 + i * 1.3,
            cycle(['#7a55c2', '#a583e6', '#6543a8', '#8f6bd6'], tuft + i),
          ),
        ),
      ),
    ),
  ],
  'desert-night': (time) => [
    band(0, 790, '#070a26', '#252a6b', '#b3628a'),
    blurred(45, line('M-380 620L330 20', '#b9a4ff55', 170) + line('M-380 620L330 20', '#ffe1f066', 45)),
    stars(time, 700),
    line('M-260 130l130 55', '#ffffffaa', 2.5),
    hills(1, 740, 40, '#5b3a6e', '#3b2757'),
    hills(2.6, 850, 55, '#33214d', '#170f2e'),
    glow(60, 890, 150, '#ffb35c'),
    shape('M-10 920L60 825L130 920z', '#ffcf87'),
    shape('M60 825L42 920H78z', '#8a4a2e'),
  ],
} satisfies Record<string, Drawing>;
