import { StyleSheet as NativeStyleSheet } from 'react-native';

import { P } from '@/ui/theme/P';
import type { Style } from '@/ui/theme/passes/style';
import { themeSheet } from '@/ui/theme/passes/themeSheet';

// The passes change values but never the names of a sheet, so its type stays as written.
const create: typeof NativeStyleSheet.create = (sheet) =>
  NativeStyleSheet.create(themeSheet(sheet as Record<string, Style>, P.mode) as typeof sheet);

const { absoluteFill, compose, flatten, hairlineWidth } = NativeStyleSheet;

/** React Native's `StyleSheet`, with each sheet rewritten for the theme once, when it is created. */
export const StyleSheet = { create, absoluteFill, compose, flatten, hairlineWidth };
