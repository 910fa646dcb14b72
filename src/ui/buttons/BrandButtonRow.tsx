/*
 * Sets an outlined and a filled button side by side at equal standing, each with its own handler
 * and loading state. A button that loads takes no presses, but it does not hold back the other
 * one.
 */
import { StyleSheet, View } from '@/ui/primitives';

import { BrandOutlineButton } from './BrandOutlineButton';
import { BrandPrimaryButton } from './BrandPrimaryButton';

interface Props {
  outlineLabel: string;
  primaryLabel: string;
  onOutlinePress: () => void;
  onPrimaryPress: () => void;
  outlineLoading?: boolean;
  primaryLoading?: boolean;
  primaryDisabled?: boolean;
}

export function BrandButtonRow(props: Props) {
  return (
    <View style={styles.row}>
      <BrandOutlineButton
        title={props.outlineLabel}
        onPress={props.onOutlinePress}
        loading={props.outlineLoading}
        style={styles.half}
      />
      <BrandPrimaryButton
        title={props.primaryLabel}
        onPress={props.onPrimaryPress}
        loading={props.primaryLoading}
        disabled={props.primaryDisabled}
        style={styles.half}
      />
    </View>
  );
}

/**
 * Two halves of at least 40% leave room for the gap and grow into what remains. Once the titles
 * need more than the row has, the second wraps and fills a line of its own.
 */
const styles = StyleSheet.create({
  // They stand one above the other where a language needs the room.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  half: { flexGrow: 1, minWidth: '40%' },
});
