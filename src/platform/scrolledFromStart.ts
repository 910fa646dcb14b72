import type { NativeScrollEvent } from 'react-native';

import { direction } from './direction';

/** How far a horizontal scroll view is from its first item. Also runs on the interface thread. */
export type ScrolledFromStart = (
  event: Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>,
) => number;

const { isRTL } = direction;

// Android counts from the left edge in every language.
export const scrolledFromStart: ScrolledFromStart = ({ contentOffset, contentSize, layoutMeasurement }) => {
  'worklet';
  return isRTL ? contentSize.width - layoutMeasurement.width - contentOffset.x : contentOffset.x;
};

/** Where to scroll a horizontal scroll view to, so that it is that far from its first item. */
export const scrollPlace = (fromStart: number, contentWidth: number, width: number) =>
  isRTL ? contentWidth - width - fromStart : fromStart;
