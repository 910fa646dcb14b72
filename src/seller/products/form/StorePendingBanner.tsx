/*
 * A banner telling the seller that the store is still pending. The whole of it can be tapped, and
 * what a tap does is up to the caller.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { brand } from '@/seller/kit/brand';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { productFormTexts } from './productFormTexts';

interface Props {
  storeName?: string;
  onPress: () => void;
}

export function StorePendingBanner({ storeName, onPress }: Props) {
  const texts = usePack(productFormTexts);
  // The verb is part of what is filled in, so the translated text must not bring its own after
  // `{store}`. A store called Mug gives `"Mug" is`; without a name, the general wording stands
  // there without quotes.
  const store = `${storeName ? `"${storeName}"` : texts.yourStore} is`;
  return (
    <Touchable pressedOpacity={0.85} onPress={onPress} style={styles.banner}>
      <View style={styles.tile}>
        <Icon name="clock" size={20} color={P.black} />
      </View>
      <View style={styles.texts}>
        <Text style={[brand.cardHeadline, styles.ink]}>{texts.pendingTitle}</Text>
        <Text style={styles.ink}>{fill(texts.pendingBanner, { store })}</Text>
      </View>
    </Touchable>
  );
}

/**
 * `texts` takes the width that the tile leaves, so long lines wrap beside the clock. `ink` comes
 * last in the headline's styles, so that its colour wins over the one of `brand.cardHeadline`.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 20,
    marginBottom: 14,
    padding: 14,
    borderRadius: 16,
    backgroundColor: P.yellow,
  },
  tile: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: P.white,
  },
  texts: { flex: 1, gap: 2 },
  ink: { color: P.onYellow },
});
