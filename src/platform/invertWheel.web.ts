/*
 * Scrolls an element against the wheel's own direction.
 */
import type { InvertWheel } from '@/platform/invertWheel';

export const invertWheel: InvertWheel = (node) => {
  if (!(node instanceof HTMLElement)) return undefined;
  const scroll = (event: WheelEvent) => {
    event.preventDefault();
    node.scrollBy(0, -event.deltaY);
  };
  // In a passive listener `preventDefault` does nothing, and the browser would scroll its own way
  // too.
  node.addEventListener('wheel', scroll, { passive: false });
  return () => node.removeEventListener('wheel', scroll);
};
