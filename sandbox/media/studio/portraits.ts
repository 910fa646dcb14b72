/*
 * Draws head-and-shoulders portraits as lists of SVG markup strings. A look is one row of colours,
 * a hair style and optional extras; the style picks a function that returns two layers of hair,
 * and the portrait puts one of them before the body and the other after the face. SVG paints in
 * document order, so the order of the list decides what covers what. The result has no enclosing
 * svg element, which leaves size and framing to the caller.
 */
import type { Username } from '../../world/people.ts';
import { around, at, band, disc, faded, line, mirrored, oval, rect, ring, shape } from './svg.ts';

/**
 * Hair outlines use the canvas's own coordinates and are fitted to a head from x = -190 to 190
 * with its top at y = 260. Moving the head means redrawing them too.
 */
const SIDE_PARTING = 'M-205 470C-250 150 250 150 205 470C180 400 110 370 55 305C0 375-140 385-205 470z';
const CROP = 'M-198 460C-235 170 235 170 198 460L165 365Q0 305-165 365z';

/** What lies behind the head, and what lies over it. */
const HAIR = {
  long: (colour) => [
    shape(
      'M-230 440C-250 130 250 130 230 440C240 600 300 720 240 830H-240C-300 720-240 600-230 440z',
      colour,
    ),
    shape(SIDE_PARTING, colour),
  ],
  bob: (colour) => [
    shape('M-235 450C-250 130 250 130 235 450L245 640Q240 700 160 700H-160Q-240 700-245 640z', colour),
    shape('M-205 440C-230 160 230 160 205 440L150 385H-150z', colour),
  ],
  // The knot reaches from y = 93 to 277, so its lower edge tucks behind the head, which starts at
  // 260.
  bun: (colour) => [disc(0, 185, 92, colour), shape(SIDE_PARTING, colour)],
  // Thirteen discs sit 205 from the centre (0, 410). Neighbours are about 98 apart and 184 wide,
  // so they overlap into one mass without gaps.
  curls: (colour) => [
    at(
      0,
      410,
      around(13, () => disc(0, 205, 92, colour)),
    ),
    shape(CROP, colour),
  ],
  // The empty string keeps the pair complete when nothing shows behind the head; the second place
  // must stay the layer over it.
  crop: (colour) => ['', shape(CROP, colour)],
  quiff: (colour) => [
    '',
    shape(
      'M-198 460C-230 330-200 260-140 245C-100 150 90 150 190 205Q175 240 165 255C225 300 215 380 198 460L160 350Q0 385-150 345z',
      colour,
    ),
  ],
} satisfies Record<string, (colour: string) => [string, string]>;

/**
 * Fields are told apart by position alone. Four of them are plain strings, so the compiler does
 * not notice when, say, shirt and backdrop are swapped.
 */
type Look = [
  skin: string,
  style: keyof typeof HAIR,
  hair: string,
  shirt: string,
  backdrop: string,
  ...extras: ('glasses' | 'beard' | 'earrings')[],
];

const [FAIR, LIGHT, TAN, BROWN, DEEP] = ['#fbd9c0', '#f2c29e', '#d9a073', '#ad7049', '#7d4c30'];

/**
 * The record type demands a look for each username but the two excluded ones, so a new member
 * without a row here fails to compile. Code that looks up those two needs another picture.
 */
export const LOOKS: Record<Exclude<Username, 'fw_newcomer' | 'leo'>, Look> = {
  ava: [LIGHT, 'long', '#6b3a24', '#f2b134', '#8fd0cb', 'earrings'],
  liam: [FAIR, 'quiff', '#b5652e', '#2f5d8a', '#ffd9a0', 'beard'],
  sofia: [TAN, 'bun', '#33211c', '#c65f3e', '#f6dfc8', 'earrings'],
  maya: [DEEP, 'curls', '#1f1517', '#18a08c', '#ffc857', 'earrings'],
  noah: [FAIR, 'crop', '#d9b166', '#2c3350', '#b3c7f7', 'glasses'],
  elena: [FAIR, 'long', '#e3bd72', '#8a4f9e', '#f9c6d3'],
  kenji: [LIGHT, 'quiff', '#1b1a24', '#30303c', '#c4b0f5', 'glasses'],
  amara: [BROWN, 'bun', '#1f1517', '#fffaf0', '#f79d8c', 'earrings'],
  diego: [TAN, 'quiff', '#3d281c', '#fffaf0', '#62c3e0', 'beard'],
  priya: [BROWN, 'long', '#1b1420', '#d6457a', '#bfe3b4', 'glasses'],
  omar: [TAN, 'crop', '#1f1a1a', '#3d5fb0', '#f7c58b', 'beard'],
  chloe: [FAIR, 'bob', '#a8432a', '#2f6b55', '#f7e3a3', 'glasses'],
  marco: [LIGHT, 'crop', '#57504f', '#d9483b', '#cfe6d4', 'beard'],
  hana: [FAIR, 'bob', '#1b1a24', '#f08a6b', '#cdd8fa', 'earrings'],
  jonas: [LIGHT, 'quiff', '#c99a52', '#4f7d4a', '#bfe4ee'],
  zoe: [TAN, 'curls', '#6b3a24', '#6c63e0', '#ffd0e0'],
  user482913: [DEEP, 'crop', '#161113', '#f29b38', '#a9d6f5'],
  nina: [FAIR, 'bun', '#7a5238', '#3f9bb5', '#ffe1b8'],
  ruben: [BROWN, 'crop', '#241a18', '#8a9a5b', '#e6d3f5', 'glasses', 'beard'],
  dana: [LIGHT, 'bob', '#b9b6bd', '#b8475a', '#cfe9e4'],
  victor: [FAIR, 'crop', '#3d281c', '#55606e', '#d8dde6'],
};

/**
 * The backdrop is passed twice because a gradient needs two stops. Paired features are given for
 * one side only and mirrored about x = 0. The hair colour also paints the brows and the beard, and
 * a beard takes the place of the flushed cheeks.
 */
export function portrait([skin, style, hair, shirt, backdrop, ...extras]: Look): string[] {
  const [behind, over] = HAIR[style](hair);
  return [
    band(0, 1000, backdrop, backdrop),
    disc(0, 520, 430, '#ffffff40'),
    behind,
    shape('M-370 1000C-360 830-220 775-85 760H85C220 775 360 830 370 1000z', shirt),
    shape('M-76 620H76V765Q60 840 0 840Q-60 840-76 765z', skin),
    shape('M-76 640H76V705Q0 770-76 715z', '#00000022'),
    mirrored(oval(190, 505, 32, 44, skin)),
    rect(-190, 260, 380, 450, skin, 190),
    extras.includes('beard')
      ? shape('M-190 500C-200 800 200 800 190 500Q165 590 100 580Q0 545-100 580Q-165 590-190 500z', hair) +
        oval(0, 622, 72, 38, skin)
      : mirrored(faded(0.25, oval(112, 570, 40, 26, '#f0605d'))),
    mirrored([
      oval(76, 490, 17, 22, '#2a1c1c'),
      disc(82, 482, 5, '#fff'),
      line('M44 436Q78 416 114 436', hair, 13),
    ]),
    line('M-19 556Q0 572 19 556', '#00000038', 9),
    shape('M-54 604Q0 616 54 604Q44 654 0 654Q-44 654-54 604z', '#8f2f35'),
    shape('M-46 608Q0 618 46 608Q42 628 0 630Q-42 628-46 608z', '#fff'),
    over,
    extras.includes('glasses')
      ? mirrored(
          ring(80, 494, 58, '#2a2230', 10) + line('M0 484Q12 484 22 490M138 486L186 474', '#2a2230', 10),
        )
      : '',
    extras.includes('earrings') ? mirrored(ring(198, 572, 27, '#f5c451', 9)) : '',
  ];
}

export const BLANK_PORTRAIT = [
  band(0, 1000, '#e3e7ee', '#d3d9e3'),
  disc(0, 400, 175, '#a4aebf'),
  oval(0, 960, 340, 330, '#a4aebf'),
];
