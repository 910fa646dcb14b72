/*
 * Lays out a ghost button and a default one side by side, each with its title and press handler
 * from the caller.
 */
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';

interface Choice {
  title: string;
  onPress: () => void;
}

/** The way back, and the way on. */
export function ButtonPair({ back, next }: { back: Choice; next: Choice }) {
  return (
    <View style={styles.pair}>
      <BrandButton variant="ghost" {...back} style={styles.button} />
      <BrandButton {...next} style={styles.button} />
    </View>
  );
}

/**
 * When long titles wrap, flexGrow lets each button fill its own line.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1 },
});
