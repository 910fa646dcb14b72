/*
 * Lets the member pick one picture from the library, shows it in a framed box and offers a button
 * to take it away. The uri lives in this component's state and is not reported to the parent.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { pickers } from '@/platform/pickers';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { olderStrings } from './olderStrings';

/**
 * Width and height, used both for the crop asked of the picker and for the box, 360 / 150 = 2.4.
 * Changing them together keeps the picture filling its box.
 */
const SHAPE: [number, number] = [360, 150];

export function ImageBox() {
  const strings = usePack(olderStrings);
  const [uri, setUri] = useState<string>();

  async function pick() {
    // A picker that fails changes as little as one that is closed.
    const [picked] = (await pickers.pickFromLibrary({ crop: SHAPE }).catch(() => null)) ?? [];
    // A closed or failed picker leaves picked undefined, so an earlier picture stays.
    if (picked) setUri(picked.uri);
  }

  // The remove button lies beside the Touchable, over its corner, so the two remain separate press
  // targets.
  return (
    <FieldFrame label={strings.Uploadyourimage} hint={strings.bestfit}>
      <View>
        <Touchable
          accessibilityLabel={strings.Uploadyourimage}
          onPress={() => void pick()}
          style={styles.box}
        >
          {uri ? (
            <UIImage source={{ uri }} style={StyleSheet.absoluteFill} />
          ) : (
            <Icon name="upload" size={32} color={P.mute} />
          )}
        </Touchable>
        {uri && (
          <IconButton
            icon="x-circle"
            label={strings.removeImage}
            variant="overMedia"
            onPress={() => setUri(undefined)}
            style={styles.remove}
          />
        )}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    aspectRatio: SHAPE[0] / SHAPE[1],
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 14,
    overflow: 'hidden',
  },
  remove: { position: 'absolute', top: 4, end: 4 },
});
