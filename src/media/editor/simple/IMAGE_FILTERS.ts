/*
 * The fixed set of colour filters that the simple editor offers, each with a key, a label and a
 * colour matrix. The order here is the order of the thumbnails.
 */
import { IDENTITY, SEPIA, fromRows } from '@/media/editor/looks/colorMatrix';

/**
 * The first entry is what the editor starts with and what it takes for unchanged, so the identity
 * matrix must stay first. In the others each row makes one output channel, red, green and then
 * blue: three weights for the incoming red, green and blue, then an offset. A mid grey of 0.5
 * through Orange Warm gives red 0.6 + 0.05 + 0.05 = 0.7, green 0.595 and blue 0.475. Gray Scale
 * has three equal rows, so its channels come out equal.
 */
export const IMAGE_FILTERS = [
  { key: 'original', label: 'Original', matrix: IDENTITY },
  {
    key: 'orangeWarm',
    label: 'Orange Warm',
    matrix: fromRows([1.2, 0.1, 0, 0.05], [0.05, 1.1, 0, 0.02], [0, 0.05, 0.9, 0]),
  },
  {
    key: 'orangeSoft',
    label: 'Orange Soft',
    matrix: fromRows([1.1, 0.05, 0, 0.02], [0.02, 1, 0.02, 0.01], [0, 0.03, 0.9, 0.01]),
  },
  {
    key: 'blackParis',
    label: 'Black Paris',
    matrix: fromRows([0.3, 0.3, 0.3, -0.02], [0.3, 0.3, 0.3, -0.02], [0.3, 0.3, 0.3, 0.02]),
  },
  {
    key: 'orangeMatte',
    label: 'Orange Matte',
    matrix: fromRows([0.9, 0.05, 0, 0.02], [0.02, 0.9, 0.02, 0.02], [0.02, 0.02, 0.9, 0.03]),
  },
  {
    key: 'cityTone',
    label: 'City Tone',
    matrix: fromRows([0.9, 0.05, 0.1, 0.02], [0.1, 0.95, 0.05, 0.02], [0, 0.05, 0.9, 0.03]),
  },
  {
    key: 'fieldTone',
    label: 'Field Tone',
    matrix: fromRows([0.95, 0.03, 0, 0.01], [0.05, 1, 0.05, 0.01], [0.01, 0.03, 0.95, 0.01]),
  },
  {
    key: 'skyTone',
    label: 'Sky Tone',
    matrix: fromRows([0.85, 0.05, 0.1, 0.02], [0.05, 0.9, 0.1, 0.02], [0.1, 0.1, 1.1, 0.05]),
  },
  {
    key: 'nightTone',
    label: 'Night Tone',
    matrix: fromRows([0.7, 0, 0.1, 0], [0, 0.7, 0.1, 0], [0.1, 0.1, 0.8, 0]),
  },
  {
    key: 'weddingBright',
    label: 'Wedding Bright',
    matrix: fromRows([1.1, 0.05, 0, 0.05], [0.05, 1.1, 0.05, 0.05], [0.02, 0.02, 1.05, 0.02]),
  },
  {
    key: 'weddingSoft',
    label: 'Wedding Soft',
    matrix: fromRows([0.95, 0.03, 0.03, 0.02], [0.03, 0.95, 0.03, 0.02], [0.03, 0.03, 0.95, 0.02]),
  },
  {
    key: 'weddingMatte',
    label: 'Wedding Matte',
    matrix: fromRows([0.85, 0.05, 0.05, 0.03], [0.05, 0.85, 0.05, 0.03], [0.05, 0.05, 0.85, 0.03]),
  },
  { key: 'sepiaMatrix', label: 'Sepia', matrix: SEPIA },
  {
    key: 'vintageMatrix',
    label: 'Vintage',
    matrix: fromRows(
      [0.627, 0.32, -0.039, 0.029],
      [0.025, 0.644, 0.032, 0.063],
      [0.046, -0.085, 0.524, 0.091],
    ),
  },
  {
    key: 'grayscaleMatrix',
    label: 'Gray Scale',
    matrix: fromRows([0.33, 0.33, 0.33, 0], [0.33, 0.33, 0.33, 0], [0.33, 0.33, 0.33, 0]),
  },
] as const;

/**
 * Derived from the list, so a new entry needs no change here.
 */
export type ImageFilter = (typeof IMAGE_FILTERS)[number];
