import { createContext } from 'react';
import type { usePanGesture } from 'react-native-gesture-handler';

/** The swipe that turns to the next member. What is dragged sideways in a story holds it back. */
export const TurningGesture = createContext<ReturnType<typeof usePanGesture> | undefined>(undefined);
