import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';

import { productFormTexts } from './productFormTexts';

interface Props {
  onPressCancel: () => void;
  onPressDone: () => void;
}

export function YesNoBtn({ onPressCancel, onPressDone }: Props) {
  const { no, yes } = usePack(productFormTexts);
  return (
    <View style={styles.row}>
      <BrandButton variant="secondary" title={no} onPress={onPressCancel} style={styles.button} />
      <BrandButton title={yes} onPress={onPressDone} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, button: { flex: 1 } });
