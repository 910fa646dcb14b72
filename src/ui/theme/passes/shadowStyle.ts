import { readNumber, readRecord } from '@/lib/read';
import { withAlpha } from '@/ui/theme/rgb';

import type { Style } from './style';

/** Android ignores a shadow's offset and radius, but draws the same shadow exactly when given as `boxShadow`. */
export function shadowStyle(style: Style): Style {
  const { shadowColor, shadowOffset, shadowOpacity, shadowRadius, elevation: _elevation, ...rest } = style;
  if (typeof shadowColor !== 'string' || typeof shadowOpacity !== 'number') return style;

  const { width, height } = readRecord(shadowOffset);
  const lengths = [width, height, shadowRadius].map((length) => `${readNumber(length) ?? 0}px`);
  return { ...rest, boxShadow: `${lengths.join(' ')} ${withAlpha(shadowColor, shadowOpacity)}` };
}
