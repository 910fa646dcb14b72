/*
 * Draws a category in a single colour by leaving its areas unfilled.
 */
import { palette } from '@/ui/theme/palette';

import { categoryPictureKey } from './categoryIconKey';
import { Drawing } from './Drawing';

interface Props {
  title?: string;
  size?: number | `${number}%`;
  color?: string;
}

/** A category's picture in one colour. */
export function DynamicIcon({ title, size = '100%', color = palette.stoneGray }: Props) {
  // `mark` must be given, since it would otherwise follow `accent` and the solid spots would
  // vanish with "none".
  return (
    <Drawing
      name={categoryPictureKey(title)}
      size={size}
      ink={color}
      mark={color}
      fill="none"
      accent="none"
      cream="none"
    />
  );
}
