import type { StyleProp, ViewStyle } from 'react-native';

import type { ImportSource } from '@/social/post/Post';

/** @provisional Says where an imported post first appeared. */
export function ImportedBadge(_props: { source: ImportSource | undefined; style?: StyleProp<ViewStyle> }) {
  return null;
}
