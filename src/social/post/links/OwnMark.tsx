import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** The "∞" that stands for our own links where another site has its icon. */
export function OwnMark({ size }: { size: number }) {
  return (
    <View style={[styles.mark, { width: size, height: size, borderRadius: size / 5 }]}>
      <Icon type="Ionicons" name="infinite" size={size * 0.7} color={P.yellow} />
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.red },
});
