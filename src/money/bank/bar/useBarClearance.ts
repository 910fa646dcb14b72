import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BAR_HEIGHT, barBottom } from './barPlace';

const GAP = 24;

/** The bottom padding by which a page ends clear of the bar. */
export const useBarClearance = () => barBottom(useSafeAreaInsets().bottom) + BAR_HEIGHT + GAP;
