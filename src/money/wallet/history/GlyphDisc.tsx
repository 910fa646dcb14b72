import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** The picture of a movement that has neither a face nor a coin. */
export function GlyphDisc({ name, size }: { name: IconName; size: number }) {
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon name={name} size={size / 2} color={P.accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellowSoft },
});
