/*
 * Shows photos in a row that scrolls sideways, each with a cross in its corner. The caller pairs
 * each picture with its own `remove`, so the strip need not know where a photo comes from.
 */
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { hostStrings } from './hostStrings';

interface Props {
  /**
   * `uri` is also the React key, so two photos must not share one.
   */
  photos: readonly { uri: string; remove: () => void }[];
}

/** A property's photos. A tap takes one away. */
export function PhotoStrip({ photos }: Props) {
  const { removePhoto } = usePack(hostStrings);
  // This stands after the hook, which has to run on every render, also when there are no photos.
  if (photos.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {photos.map(({ uri, remove }) => (
        <Touchable key={uri} accessibilityLabel={removePhoto} onPress={remove}>
          <UIImage source={{ uri }} style={styles.photo} />
          <View style={styles.mark}>
            <Icon name="x" size={14} color={P.white} />
          </View>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8 },
  photo: { width: 90, height: 90, borderRadius: 12 },
  mark: {
    position: 'absolute',
    top: 4,
    end: 4,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.backdrop,
  },
});
