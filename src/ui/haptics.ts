import { haptic } from '@/platform/haptics';

export const hapticTick = () => haptic('light');
export const hapticLongPress = () => haptic('medium');

/** @public For the games. */
export const hapticBreak = () => haptic('heavy');
export const hapticSelection = () => haptic('selection');

/** @public For the games. */
export const hapticSuccess = () => haptic('success');
