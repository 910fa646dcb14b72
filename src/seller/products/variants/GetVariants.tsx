/*
 * Draws a fixed list of sample variants inside a seller screen, from constant rows and without
 * loading anything. Going back leads to the bottom tabs, and pressing a row opens the screen for a
 * variant's photos.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { optionStrings } from './optionStrings';

/**
 * The name doubles as the React key, so no two samples may share one. The first reads "$24 • 12
 * Available" in its second line.
 */
const SAMPLES = [
  { name: 'Blue · M', price: '$24', count: 12 },
  { name: 'Olive · L', price: '$26', count: 5 },
];

/** Shows what a list of variants looks like. */
export function GetVariants() {
  // The line above the title comes from the words the seller screens share, the title itself from
  // those for variants.
  const { sellerMode } = usePack(sellerStrings);
  const { variants } = usePack(optionStrings);
  return (
    <SellerScreen eyebrow={sellerMode} title={variants} onBack={() => navigate(screens.bottomTab)}>
      {SAMPLES.map(({ name, price, count }) => (
        <Touchable key={name} onPress={() => navigate(screens.vImageUpload)} style={[sb.card, styles.row]}>
          <Icon name="package" size={28} />
          <View style={styles.texts}>
            <Text style={sb.title}>{name}</Text>
            <Text style={sb.meta}>{`${price} • ${count} Available`}</Text>
          </View>
          <Icon name="trash-2" size={18} />
        </Touchable>
      ))}
    </SellerScreen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
});
