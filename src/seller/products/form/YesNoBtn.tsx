/*
 * Draws a no and a yes button that share a row, with no as the secondary one. It only reports the
 * taps, so closing whatever surrounds it is left to the caller.
 */
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { View } from '@/ui/primitives';

import { productFormTexts } from './productFormTexts';

interface Props {
  onPressCancel: () => void;
  onPressDone: () => void;
}

export function YesNoBtn({ onPressCancel, onPressDone }: Props) {
  const { no, yes } = usePack(productFormTexts);
  return (
    <View style={pair.row}>
      <BrandButton variant="secondary" title={no} onPress={onPressCancel} style={pair.half} />
      <BrandButton title={yes} onPress={onPressDone} style={pair.half} />
    </View>
  );
}
