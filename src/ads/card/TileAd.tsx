/*
 * Draws an ad as a tall grid tile, with the medium filling it and a dark strip along the bottom
 * for the advertiser and the menu. Only the first medium is shown, and the headline is left out.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { AdFormProps } from './AdCard';
import { AdMenu } from './AdMenu';
import { advertiserName } from './adRules';
import { Media } from './Media';
import { Sponsored } from './Sponsored';

/** An ad in a grid of three columns. */
export function TileAd({ ad, active, onOpen }: AdFormProps) {
  // Serves as the text on the strip and as what a screen reader says for the tile.
  const name = advertiserName(ad);
  // The strip comes after the pressable medium, so it is drawn on top and its menu button gets
  // touches first.
  return (
    <View style={styles.tile}>
      <Touchable accessibilityLabel={name} onPress={onOpen} style={StyleSheet.absoluteFill}>
        <Media single ad={ad} active={active} style={styles.media} />
      </Touchable>
      <View style={styles.strip}>
        <View style={styles.texts}>
          <Sponsored light />
          <Typography variant="caption" numberOfLines={1} style={styles.name}>
            {name}
          </Typography>
        </View>
        <AdMenu overMedia ad={ad} />
      </View>
    </View>
  );
}

/**
 * A tile 100 wide is 130 tall. The strip and its texts let touches through to the ad, and only the
 * menu button on it takes them.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, aspectRatio: 1 / 1.3, margin: 1 },
  media: { width: '100%', height: '100%' },
  strip: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 6,
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'box-none',
  },
  texts: { flex: 1, pointerEvents: 'none' },
  name: { color: P.white },
});
