/*
 * Builds shadow styles that carry both the iOS shadow properties and Android's elevation.
 */
import { P } from './P';

export function generateShadow(
  shadowColor = 'rgba(0,0,0,0.8)',
  width = 0,
  height = 2,
  shadowOpacity = 0.5,
  shadowRadius = 2,
  elevation = 5,
) {
  return { shadowColor, shadowOffset: { width, height }, shadowOpacity, shadowRadius, elevation };
}

/** The brand's flat, unblurred shadow. */
export function hardShadow(offset: number, color = P.edge) {
  // Radius 0 keeps the edge sharp, and the offset doubles as elevation: an offset of 6 gives
  // elevation 6.
  return generateShadow(color, offset, offset, 1, 0, offset);
}
