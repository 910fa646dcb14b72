/*
 * Passes the colours among a component's properties through the pink theme's mapping. `pinkValue`
 * calls itself to reach into nested arrays and state functions, and leaves style records to
 * `pinkStyle`. A value that needs no change comes back as the same object, which is how
 * `pinkProps` knows whether to copy.
 */
import { isRecord } from '@/lib/read';
import { pinkColor } from '@/ui/theme/pinkColors';

import { pinkStyle } from './pinkStyle';
import { mapColors } from './style';

const COLOR_PROPS = [
  'color',
  'tintColor',
  'titleColor',
  'thumbColor',
  'placeholderTextColor',
  'selectionColor',
  'selectionHandleColor',
  'cursorColor',
  'underlineColorAndroid',
  'progressBackgroundColor',
];

function pinkValue(value: unknown): unknown {
  if (typeof value === 'string') return pinkColor(value);
  // The state is known only when the component calls this, so the result is recoloured then. The
  // wrapper is a new function each time and therefore counts as a change.
  if (typeof value === 'function') return (state: unknown) => pinkValue(value(state));
  // `true` and `false` are the keys of a switch's `trackColor`; `pinkStyle` does not look at them.
  if (isRecord(value)) return mapColors(pinkStyle(value), ['true', 'false'], (track) => pinkColor(track));
  if (!Array.isArray(value)) return value;
  const items = value.map(pinkValue);
  return items.every((item, index) => item === value[index]) ? value : items;
}

/** Recolours the inline styles and colour properties of a component, copying them only when one changes. */
export function pinkProps<Props extends object>(props: Props): Props {
  let result = mapColors(props, COLOR_PROPS, (color, prop) =>
    pinkColor(color, prop === 'progressBackgroundColor'),
  );
  for (const prop of ['style', 'contentContainerStyle', 'trackColor', 'colors']) {
    const value: unknown = Reflect.get(props, prop);
    const recolored = pinkValue(value);
    if (recolored !== value) result = { ...result, [prop]: recolored };
  }
  return result;
}
