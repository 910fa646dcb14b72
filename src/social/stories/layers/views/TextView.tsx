import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { Text, View } from '@/ui/primitives';

import { textLook } from './textLook';

export function TextView({ layer }: LayerViewProps<'text'>) {
  const { box, words } = textLook(layer);
  return (
    <View style={box}>
      <Text allowFontScaling={false} style={words}>
        {layer.text}
      </Text>
    </View>
  );
}
