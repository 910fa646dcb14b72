/*
 * Builds skies, land, water, buildings and plants as SVG markup strings that a scene can stack
 * from back to front. Keyed random numbers settle where things stand and how large they are, and
 * no key contains the time. Time enters through sine waves that run a whole number of turns per
 * loop, so the picture at 1 equals the one at 0. Most pieces are drawn around their own origin and
 * then moved, turned and scaled into place.
 */
import { cycle } from '../../kit/seeding.ts';
import { at, disc, faded, glow, line, oval, random, rect, repeat, shaded, shape, wave } from './svg.ts';

/**
 * The halo is five times as wide as the disc: radius 40 gives a glow of 200. The colour must be
 * six-digit hex, because the glow appends two digits of opacity to it.
 */
export const sun = (x: number, y: number, radius: number, colour = '#fff3cf') =>
  glow(x, y, radius * 5, colour) + disc(x, y, radius, colour);

/**
 * Opacity swings between 0.2 and 1, twice per loop. The index serves as phase, so the stars do not
 * twinkle in step.
 */
export const stars = (time: number, bottom = 620) =>
  repeat(170, (i) =>
    faded(
      0.6 + 0.4 * wave(time * 2, i),
      disc(random(`x${i}`, -800, 800), random(`y${i}`, 0, bottom), random(`r${i}`, 0.7, 2.4), '#fff'),
    ),
  );

export const clouds = (time: number, colour: string, bottom = 330) =>
  repeat(7, (i) =>
    faded(
      0.6,
      at(
        -720 + i * 235 + wave(time, i) * 22,
        random(`c${i}`, 70, bottom),
        shape('M-110 0a26 26 0 0 1 34-25a44 44 0 0 1 80-18a34 34 0 0 1 58 16a26 26 0 0 1 44 27z', colour),
        random(`s${i}`, 0.5, 1.1),
      ),
    ),
  );

/**
 * The slow wave has no phase and carries the whole flock together, while the fast one beats six
 * times per loop with a phase for each bird.
 */
export const birds = (time: number, x: number, y: number, colour: string) =>
  repeat(5, (i) =>
    at(
      x + i * 38 + wave(time) * 25,
      y + random(`b${i}`, -45, 45),
      line(`M-13 ${wave(time * 6, i) * 5}q7-9 13 2q6-11 13 ${wave(time * 6, i) * 5 - 2}`, colour, 2.6),
    ),
  );

/**
 * The weights 0.7 and 0.3 add up to 1, so the ridge stays within `height` above or below `y`. The
 * seed shifts the two waves by different amounts, which changes the outline and not just its
 * position. Pass at least two colours, as the gradient needs them.
 */
export function hills(seed: number, y: number, height: number, ...colours: string[]): string {
  // Points lie 10 apart: index 0 is at x = -800 and index 160 at 800.
  const points = repeat(
    161,
    (i) =>
      `L${i * 10 - 800} ${y + height * (Math.sin(i / 15 + seed * 2.1) * 0.7 + Math.sin(i / 7.3 + seed * 5) * 0.3)}`,
  );
  return shaded(colours, (fill) => shape(`M-800 1000${points}V1000z`, fill));
}

/**
 * `base` is the foot, and the summit stands 400 times the scale above it. The shadow comes last
 * and half transparent, so it darkens rock and snow alike.
 */
export const peak = (x: number, base: number, scale: number, lit: string, dark: string, snow = '#fff') =>
  at(
    x,
    base,
    [
      shape('M-400 0L-210-210L-160-195L0-400L120-260L165-270L400 0z', lit),
      shape('M0-400L-100-272L-52-292L-30-245L10-290L62-240L70-285L120-260z', snow),
      faded(0.55, shape('M0-400L18-300L-25-210L45-120L10 0H400L165-270L120-260z', dark)),
    ],
    scale,
  );

export const pine = (x: number, y: number, scale: number, colour: string) =>
  at(x, y, shape('M0-200L30-135H15L46-78H24L62-18H6V8H-6V-18H-62L-24-78H-46L-15-135H-30z', colour), scale);

/**
 * Count and spacing change in opposite ways, so a row spans the same width at any scale: scale 1
 * gives 24 trees 68 apart, scale 0.5 gives 48 trees 34 apart. The keys contain `y`, so rows at
 * different heights are scattered differently.
 */
export const pines = (y: number, scale: number, colour: string, clearing = 0) =>
  repeat(Math.round(24 / scale), (i) => {
    const x = -800 + i * 68 * scale + random(`p${y}${i}`, -18, 18);
    // A clearing of 200 leaves out trunks between -200 and 200; the default of 0 leaves out none.
    return Math.abs(x) < clearing
      ? ''
      : pine(x, y + random(`q${y}${i}`, 0, 22), scale * random(`t${y}${i}`, 0.7, 1.2), colour);
  });

/**
 * The power 1.4 crowds the strokes towards the far edge of the water. With `top` at 600, stroke 0
 * lies at 608 and stroke 23, halfway through the count, only at about 756. Strokes also get wider
 * and thicker on the way down, which gives depth.
 */
export const ripples = (time: number, top: number, colour: string, x = 0, spread = 800) =>
  repeat(46, (i) => {
    const width = random(`w${i}`, 25, 60) + i * 2;
    return faded(
      0.4 + 0.25 * wave(time * 2, i),
      rect(
        x + random(`v${i}`, -spread, spread) - width / 2 + wave(time * 2, i) * 14,
        top + 8 + (i / 46) ** 1.4 * (990 - top),
        width,
        2 + i / 14,
        colour,
        3,
      ),
    );
  });

/**
 * The bob is added outside the scale, so it is 4 units for a boat of any size. The tilt runs one
 * radian ahead of it, so the boat does not rise and lean in step.
 */
export const sailboat = (x: number, y: number, scale: number, time: number, sail: string, hull: string) =>
  at(
    x,
    y + wave(time * 2) * 4,
    [
      line('M0 0V-250', hull, 5),
      shape('M-8-245Q-40-110-120-28H-8z', sail),
      shape('M8-215Q100-130 98-28H8z', sail),
      shape('M0-252l44 11l-44 12z', '#ef5b4c'),
      shape('M-130-14H125Q100 30 66 30H-88Q-116 22-130-14z', hull),
    ],
    scale,
    wave(time * 2, 1) * 3,
  );

/**
 * The three envelopes share their lower corners and are painted from widest to narrowest, so each
 * leaves a stripe of the one beneath. The colours run first, second, first.
 */
export const balloon = (x: number, y: number, scale: number, first: string, second: string) =>
  at(
    x,
    y,
    [
      line('M-22 128L-13 160M22 128L13 160', '#5b3a29', 2),
      rect(-16, 158, 32, 26, '#7a4a2b', 5),
      ...[140, 98, 48].map((width, i) =>
        shape(
          `M-24 130C${-width * 0.5} 80 ${-width} 10 ${-width * 0.7}-55C${-width * 0.42}-122 ${width * 0.42}-122 ${width * 0.7}-55C${width} 10 ${width * 0.5} 80 24 130z`,
          i % 2 ? second : first,
        ),
      ),
    ],
    scale,
  );

export const skyline = (
  seed: number,
  base: number,
  tallest: number,
  colour: string,
  light?: string,
  time = 0,
) =>
  repeat(19, (i) => {
    // Heights are whole floors of 26, so the rows of windows fit. With `tallest` at 260 a building
    // gets 4 to 10 floors.
    const floors = Math.round(random(`h${seed}${i}`, tallest * 0.35, tallest) / 26);
    const top = base - floors * 26;
    // Four windows to a row, and one row fewer than floors, which keeps the ground floor dark.
    // Each window has its own phase and is lit while its wave is above 0.2, a little under half of
    // the loop. Without `light` there are no windows.
    const windows = repeat(floors * 4 - 4, (w) =>
      light && wave(time, random(`l${seed}${i}-${w}`, 0, 6.3)) > 0.2
        ? rect(11 + (w % 4) * 16, 16 + Math.floor(w / 4) * 26, 9, 13, light, 1)
        : '',
    );
    // From here the origin is the building's top left corner. A remainder of 0 counts as false, so
    // buildings 0, 3, 6 and so on get the spire.
    return at(-830 + i * 86 + seed * 23, top, [
      rect(0, 0, 80, base - top, colour),
      i % 3 ? '' : shape('M18 1V-20H38L40-75L42-20H62V1z', colour),
      windows,
    ]);
  });

export const cypress = (x: number, y: number, scale: number) =>
  at(x, y, shape('M0-170C26-110 30-20 0 0C-30-20-26-110 0-170z', '#27503a'), scale);

export const farmhouse = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    [
      rect(-80, -70, 160, 90, '#fbe8c8'),
      shape('M-96-68L-62-108H62L96-68z', '#c65a38'),
      repeat(4, (i) => rect(-60 + i * 34, -50, 16, 26, '#4d6b5a', 3)),
    ],
    scale,
  );

export const leafyPlant = (x: number, y: number, scale: number, pot: string, time = 0) =>
  at(
    x,
    y,
    [
      repeat(9, (i) => {
        // Odd stems are 85 longer and the outer ones shorter: index 4 gives 110, index 3 gives 186
        // and index 0 gives 74.
        const stem = 110 + (i % 2) * 85 - Math.abs(i - 4) * 9;
        // The stems turn about a point below the pot's rim, fanning from -56 to 56 degrees with a
        // sway of 2. The pot is painted afterwards and hides where they meet.
        return at(
          0,
          -110,
          [
            line(`M0 0V${-stem}`, '#2f6b4a', 5),
            oval(0, -stem - 50, 33, 66, cycle(['#2f7d55', '#4a9c68', '#236244'], i)),
            line(`M0 ${-stem}v-95`, '#ffffff30', 3),
          ],
          1,
          (i - 4) * 14 + wave(time, i) * 2,
        );
      }),
      shape('M-80-120H80L62 0H-62z', pot),
      rect(-88, -135, 176, 30, pot, 8),
      rect(-78, -105, 156, 8, '#00000020'),
    ],
    scale,
  );
