/*
 * Draws four placeholder cards while a list loads, each with one long bar over two rows of paired
 * bars. The wrapper is a single accessible element with the role of a progress bar, so a screen
 * reader hears one loading label and not sixteen-odd nameless shapes.
 */
import { useStrings } from '@/i18n/useStrings';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';

export function OrderSkeleton() {
  const { loading } = useStrings();
  return (
    <View accessible role="progressbar" accessibilityLabel={loading}>
      {[1, 2, 3, 4].map((card) => (
        <View key={card} style={[sb.card, styles.card]}>
          <Skeleton width={200} height={13} />
          <View style={sb.between}>
            <Skeleton width={150} height={13} />
            <Skeleton width={30} height={13} />
          </View>
          <View style={sb.between}>
            <Skeleton width={150} height={13} />
            <Skeleton width={80} height={13} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 14 } });
