/*
 * Shows a large spinner, centred with room above and below, whose translated label tells screen
 * readers what the drawing alone can't.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { ActivityIndicator, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { sb } from './sb';

export function SellerLoader({ style }: { style?: StyleProp<ViewStyle> }) {
  const strings = useStrings();
  return (
    <View style={[sb.loader, style]}>
      <ActivityIndicator aria-label={strings.loading} size="large" color={P.red} />
    </View>
  );
}
