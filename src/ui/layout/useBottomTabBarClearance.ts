import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { verticalScale } from '@/ui/theme/scaling';

export const TAB_BAR_HEIGHT = verticalScale(52);
export const TAB_BAR_BOTTOM_OFFSET_ANDROID_EXTRA = verticalScale(12);

/** From the bottom of the screen to the top of the floating tab bar. A tab's last content is padded by it. */
export function useBottomTabBarClearance(): number {
  return useSafeAreaInsets().bottom + TAB_BAR_BOTTOM_OFFSET_ANDROID_EXTRA + TAB_BAR_HEIGHT;
}
