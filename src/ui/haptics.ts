import { haptic } from '@/platform/haptics';

export const hapticTick = () => haptic('light');
export const hapticLongPress = () => haptic('medium');
export const hapticBreak = () => haptic('heavy');
export const hapticSelection = () => haptic('selection');
export const hapticSuccess = () => haptic('success');
