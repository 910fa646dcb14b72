import { isDarkTheme } from '@/ui/theme/P';
import { mediaColor } from '@/ui/theme/pinkColors';
import { isPink } from '@/ui/theme/pride';

/** Keeps a colour from the server out of the recolouring of the pink and dark themes. */
export function exactColor(colour: string | undefined): string | undefined {
  if (!colour || isPink()) return colour && mediaColor(colour);
  // The dark theme knows the light design's colours in their short form.
  return isDarkTheme() && /^#[\da-f]{6}$/i.test(colour) ? `${colour}FF` : colour;
}
