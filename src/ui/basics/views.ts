import {
  ActivityIndicator as NativeActivityIndicator,
  ScrollView as NativeScrollView,
  View as NativeView,
} from 'react-native';
import Animated from 'react-native-reanimated';

import { RefreshControl as NativeRefreshControl } from '@/platform/RefreshControl';
import { P } from '@/ui/theme/P';

import { Image as RetriedImage } from './Image';
import { themed } from './themed';

const KEPT = { collapsable: false };

/**
 * Android flattens a view that has only a layout away, and what it says with it. One that is hidden from screen readers
 * at times must stay as well: what is in it would move each time, and an open modal would come back above the app lock.
 */
export const View = themed('View', NativeView, (given) =>
  given.role ||
  given['aria-live'] ||
  given['aria-label'] ||
  given.accessibilityLabel ||
  given['aria-hidden'] !== undefined
    ? KEPT
    : undefined,
);
export const AnimatedView = themed('AnimatedView', Animated.View);
export const Image = themed('Image', RetriedImage);
export const ScrollView = themed('ScrollView', NativeScrollView, () => ({
  keyboardShouldPersistTaps: 'handled' as const,
  showsHorizontalScrollIndicator: false,
  showsVerticalScrollIndicator: false,
}));
export const ActivityIndicator = themed('ActivityIndicator', NativeActivityIndicator, () => ({
  color: P.red,
}));
export const RefreshControl = themed('RefreshControl', NativeRefreshControl, () => ({
  colors: [P.red],
  tintColor: P.red,
  progressBackgroundColor: P.surface,
}));
