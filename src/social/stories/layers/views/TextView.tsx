/*
 * Draws a text layer with the box and words that textLook gives.
 */
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { Text, View } from '@/ui/primitives';
import { useDecorativeFonts } from '@/ui/theme/decorativeFonts';

import { textLook } from './textLook';

export function TextView({ layer }: LayerViewProps<'text'>) {
  const { box, words } = textLook(layer);
  const fontsAreLoaded = useDecorativeFonts();
  // The key changes when the fonts are loaded, which mounts the Text anew so that it is laid out
  // with them.
  return (
    <View style={box}>
      <Text key={String(fontsAreLoaded)} allowFontScaling={false} style={words}>
        {layer.text}
      </Text>
    </View>
  );
}
