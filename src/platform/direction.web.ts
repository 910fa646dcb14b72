import { deviceMemory } from './browser/deviceMemory';
import type { Direction } from './direction';

const requested = deviceMemory<boolean>('rtl');

export const direction: Direction = { isRTL: requested.get() ?? false, request: requested.set };

export const directionProps = { dir: direction.isRTL ? 'rtl' : 'ltr' } as const;

// The library lays the slider out from the right, but measures the finger from the left.
export const sliderProps = { inverted: direction.isRTL };

// react-native-web refuses `direction` while developing, and writes this property out as it.
export const fixedDirection = (way: 'ltr' | 'rtl') => ({ writingDirection: way });

document.documentElement.dir = directionProps.dir;
