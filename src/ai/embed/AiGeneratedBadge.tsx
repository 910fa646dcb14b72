import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { Tag } from '@/ui/marks/Tag';

/** Marks a post that the AI video service made. @provisional */
export function AiGeneratedBadge({ style }: { style?: StyleProp<ViewStyle> }) {
  return <Tag icon="cpu" label={useStrings().aivBadge} style={style} />;
}
