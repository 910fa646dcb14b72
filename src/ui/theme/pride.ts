import type { StyleProp, ViewStyle } from 'react-native';

import { P } from './P';

export const RAINBOW = ['#4285F4', '#EA4335', '#FBBC05', '#34A853'] as const;

export const isPink = () => P.mode === 'pink';

// Both decorations are switched off in this release; their places in the layouts are kept.

/** @public No screen draws it at present. */
export const PrideStripe = (_props: { height?: number; style?: StyleProp<ViewStyle> }) => null;
export const PrideCorner = (_props: { size?: number }) => null;
