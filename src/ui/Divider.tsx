import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A thin rule across the page, with room above and below. */
export function Divider() {
  return <View style={styles.rule} />;
}

const styles = StyleSheet.create({
  rule: { height: StyleSheet.hairlineWidth, marginVertical: 16, backgroundColor: P.line },
});
