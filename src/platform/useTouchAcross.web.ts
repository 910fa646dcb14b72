import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

import type { TouchAcross } from './useTouchAcross';

/** How the element's own directions lie on the screen. */
function turnOf(element: Element): DOMMatrix {
  let matrix = new DOMMatrix();
  for (let at: Element | null = element; at; at = at.parentElement) {
    const { transform } = getComputedStyle(at);
    if (transform !== 'none') matrix = new DOMMatrix(transform).multiply(matrix);
  }
  return matrix;
}

/** A browser tells a touch's place in the pixels of the screen, which a transformed view does not share. */
export function useTouchAcross(width: number): TouchAcross {
  const area = useRef<ViewInstance>(null);
  return {
    area,
    shareOf({ absoluteX, absoluteY }) {
      const element = area.current;
      if (!(element instanceof HTMLElement)) return 0;
      const { x, y, width: spanX, height: spanY } = element.getBoundingClientRect();
      // A turned box keeps its centre.
      const fromCentre = { x: absoluteX - x - spanX / 2, y: absoluteY - y - spanY / 2, w: 0 };
      return 0.5 + turnOf(element).inverse().transformPoint(fromCentre).x / width;
    },
  };
}
