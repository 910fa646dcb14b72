export type Style = Record<string, unknown>;

export const BORDER_COLOR_PROPS = [
  'borderColor',
  'borderTopColor',
  'borderBottomColor',
  'borderLeftColor',
  'borderRightColor',
  'borderStartColor',
  'borderEndColor',
];

/** Maps the colours under `props`. The record is copied only when one of them changes. */
export function mapColors<Source extends object>(
  source: Source,
  props: readonly string[],
  map: (color: string, prop: string) => string,
): Source {
  let result = source;
  for (const prop of props) {
    const color: unknown = Reflect.get(source, prop);
    const mapped = typeof color === 'string' ? map(color, prop) : color;
    if (mapped !== color) result = { ...result, [prop]: mapped };
  }
  return result;
}
