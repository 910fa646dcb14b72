/*
 * Names a colour by measuring how far it lies from a short list of reference colours and
 * translating the name of the closest.
 */
import { minBy } from 'es-toolkit';

import type { StringsOf } from '@/i18n/definePack';
import { getPack } from '@/i18n/usePack';

import { colorStrings } from './colorStrings';
import { hexToRgb } from './rgb';

const TYPICAL: readonly [name: keyof StringsOf<typeof colorStrings>, hex: string][] = [
  ['white', '#FFFFFF'],
  ['black', '#000000'],
  ['cream', '#F5F0E8'],
  ['red', '#E0101F'],
  ['orange', '#FF7A00'],
  ['yellow', '#FABE00'],
  ['green', '#2BB365'],
  ['lightBlue', '#00B3FF'],
  ['blue', '#2F6BFF'],
  ['purple', '#A04DF0'],
  ['pink', '#FF6EB4'],
];

/**
 * Straight-line distance over the RGB channels: #FF0000 and the typical red #E0101F differ by 31,
 * 16 and 31, which gives about 46.7.
 */
function distance(one: string, other: string): number {
  const rgb = hexToRgb(other);
  return Math.hypot(...(hexToRgb(one) ?? []).map((channel, index) => channel - (rgb?.[index] ?? 0)));
}

/** What a screen reader calls a colour of a palette: the name of the nearest common one. */
export function colorName(hex: string): string {
  // If `hexToRgb` returns nothing for `hex`, all distances are 0 and the first entry, white, wins
  // the tie.
  const nearest = minBy(TYPICAL, ([, typical]) => distance(hex, typical));
  return nearest ? getPack(colorStrings)[nearest[0]] : hex;
}
