import { readRecord } from '@/lib/read';

import type { LayerKind, StoryLayer } from './StoryLayer';

/** What a tap in the editor steps through. The first value is the look of a layer without one. */
export const STYLE_CYCLE: Partial<Record<LayerKind, readonly string[]>> = {
  weather: ['C', 'F'],
  label: ['yellow', 'red', 'ink'],
  photo: ['white', 'round', 'none'],
  clock: ['flip', 'plain'],
  music: ['disc', 'text', 'card'],
  date: ['stamp', 'plain', 'yellow'],
  location: ['white', 'yellow', 'red', 'glass'],
  hashtag: ['white', 'yellow', 'red', 'glass'],
  mention: ['yellow', 'white', 'red', 'glass'],
  spotify: ['card', 'light'],
};

const STYLE_FIELDS: Partial<Record<LayerKind, string>> = { weather: 'unit', label: 'tone', photo: 'frame' };

export const nextInCycle = <Value>(values: readonly Value[], current: Value): Value =>
  values[(values.indexOf(current) + 1) % values.length] ?? current;

/** The layer in its next style, or the same layer when its kind has only one. */
export function restyle(layer: StoryLayer): StoryLayer {
  const values = STYLE_CYCLE[layer.kind];
  if (!values) return layer;
  const field = STYLE_FIELDS[layer.kind] ?? 'style';
  return { ...layer, [field]: nextInCycle(values, readRecord(layer)[field] ?? values[0]) };
}
