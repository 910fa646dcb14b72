import { mediaColor } from '@/ui/theme/pinkColors';
import { isPink } from '@/ui/theme/pride';

/** Keeps a colour from the server out of the pink theme's recolouring. */
export function exactColor(colour: string | undefined): string | undefined {
  return colour && isPink() ? mediaColor(colour) : colour;
}
