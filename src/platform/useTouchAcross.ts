import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface TouchPlace {
  /** From the view's left edge. */
  x: number;
  absoluteX: number;
  absoluteY: number;
}

export interface TouchAcross {
  /** For the view that is touched. */
  area?: Ref<ViewInstance>;
  /** How far along the view's width a touch is, from 0 to 1. A worklet. */
  shareOf: (touch: TouchPlace) => number;
}

/** Reads touches on a view of that width, however it and all around it are scaled and turned. */
export function useTouchAcross(width: number): TouchAcross {
  return {
    shareOf: ({ x }) => {
      'worklet';
      return x / width;
    },
  };
}
