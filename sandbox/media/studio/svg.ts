/*
 * Turns coordinates and colours into SVG markup strings, the vocabulary that drawings are composed
 * from. Basic shapes give single elements, and the wrappers take such strings, or lists of them,
 * and nest them in groups that move, fade, mirror or blur. Gradients and filters are written right
 * beside what uses them and referred to by id. What comes later in a string is painted on top.
 */
import { scatter } from '../../kit/seeding.ts';

/** Markup for a canvas 1000 high with x = 0 at its middle, so one drawing fits any shape. `time` loops from 0 to 1. */
export type Drawing = (time: number) => string[];

type Parts = string | string[];

/**
 * The scattered number serves as a share of the span: 250 between -800 and 800 gives -400.
 */
export const random = (key: string | number, min: number, max: number) =>
  min + (scatter(key, 0, 1000) / 1000) * (max - min);
/**
 * Joins without a separator, so path fragments built with it must each begin with a command
 * letter. A count of zero or less gives an empty string.
 */
export const repeat = (count: number, draw: (index: number) => Parts) =>
  Array.from({ length: count }, (_, index) => draw(index))
    .flat()
    .join('');
export const wave = (time: number, phase = 0) => Math.sin(time * 2 * Math.PI + phase);

export const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
export const disc = (x: number, y: number, radius: number, fill: string) => oval(x, y, radius, radius, fill);
/**
 * The stroke straddles the radius: 58 with width 10 covers 53 to 63.
 */
export const ring = (x: number, y: number, radius: number, colour: string, width: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
export const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`;
export const line = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
export const label = (text: string, y: number, size: number, fill: string) =>
  `<text y="${y}" font-family="Display" font-size="${size}" text-anchor="middle" fill="${fill}">${text.replace('&', '&amp;')}</text>`;

export const group = (attributes: string, parts: Parts) => `<g ${attributes}>${[parts].flat().join('')}</g>`;
/**
 * SVG applies the list from right to left: scale, then turn, then move. With scale 2, 90 degrees
 * and a move to (100, 50), the point (10, 0) becomes (20, 0), then (0, 20), then (100, 70).
 */
export const at = (x: number, y: number, parts: Parts, scale = 1, degrees = 0) =>
  group(`transform="translate(${x} ${y}) rotate(${degrees}) scale(${scale})"`, parts);
export const faded = (opacity: number, parts: Parts) => group(`opacity="${opacity}"`, parts);
export const mirrored = (parts: Parts) => [parts].flat().join('') + group('transform="scale(-1 1)"', parts);
export const around = (count: number, draw: (index: number) => Parts) =>
  repeat(count, (index) => at(0, 0, draw(index), 1, (360 * index) / count));

/**
 * The id depends on the radius alone, so equal radii repeat an identical filter. The region is
 * fixed in canvas units and does not follow the size of the parts; anything beyond it is cut off.
 */
export const blurred = (radius: number, parts: Parts) =>
  `<filter id="blur${radius}" filterUnits="userSpaceOnUse" x="-1600" y="-600" width="3200" height="2000"><feGaussianBlur stdDeviation="${radius}"/></filter>${group(`filter="url(#blur${radius})"`, parts)}`;

/** Draws with a fill that runs through the colours from top to bottom. */
export function shaded(
  colours: string[],
  draw: (fill: string) => string,
  kind: 'linear' | 'radial' = 'linear',
): string {
  // Equal colours and kind give the same id and the same definition, so repeats agree. The hash
  // signs go because the id is used after one in `url(#…)`.
  const id = kind + colours.join('').replaceAll('#', '');
  // Stops are spread evenly: three colours lie at 0, 0.5 and 1. A single colour would divide 0 by
  // 0, so pass two or more.
  const stops = colours
    .map((colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`)
    .join('');
  return `<${kind}Gradient id="${id}" x2="0" y2="1">${stops}</${kind}Gradient>${draw(`url(#${id})`)}`;
}

export const band = (top: number, bottom: number, ...colours: string[]) =>
  shaded(colours, (fill) => rect(-1600, top, 3200, bottom - top, fill));
/**
 * Opacity falls from 0.8 at the centre to about 0.27 halfway and 0 at the rim, so the disc has no
 * visible edge.
 */
export const glow = (x: number, y: number, radius: number, colour: string) =>
  shaded([`${colour}cc`, `${colour}44`, `${colour}00`], (fill) => disc(x, y, radius, fill), 'radial');
