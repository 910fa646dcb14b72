/*
 * The text itself carries the gradient as its background, clipped to the letters, so one drawing
 * is enough.
 */
import type { GradientFillProps } from './GradientFill';

export function GradientFill({ colors, renderText }: GradientFillProps) {
  const fill = {
    maxWidth: '100%',
    backgroundImage: `linear-gradient(90deg, ${colors.join(', ')})`,
    backgroundClip: 'text',
    WebkitTextFillColor: 'transparent',
  } as const;
  return renderText(fill, false);
}
