import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** Starts where a row's text does. */
export const RowSeparator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({ separator: { height: 1, marginStart: 82, backgroundColor: P.line } });
