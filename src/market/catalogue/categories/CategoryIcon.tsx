import { P } from '@/ui/theme/P';

import { categoryIconKey } from './categoryIconKey';
import { Drawing } from './Drawing';
import { isDrawingKey } from './drawings';

export const BRAND = { ink: P.ink, yellow: '#FABE00', red: '#DC001E', cream: P.bg };

interface Props {
  /** The category's name, in any language. */
  name?: string;
  /** Names a drawing, and wins over `name`. */
  icon?: string;
  size?: number;
  ink?: string;
  fill?: string;
  accent?: string;
}

/** A category's two-tone drawing. */
export function CategoryIcon({
  name,
  icon,
  size = 30,
  ink = BRAND.ink,
  fill = BRAND.yellow,
  accent = BRAND.red,
}: Props) {
  const key = icon ?? categoryIconKey(name);
  return (
    <Drawing
      name={isDrawingKey(key) ? key : 'bag'}
      size={size}
      ink={ink}
      fill={fill}
      accent={accent}
      cream={BRAND.cream}
    />
  );
}
