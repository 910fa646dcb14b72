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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
