/*
 * Draws one row for a pairing of colour and size: its picture, its name, a price, the stock and a
 * pill with its status. The row keeps no state of its own. It hands presses back to the parent,
 * the picture for editing and the pill for switching, and learns through isSwitching when a switch
 * is under way. The price goes from the product's currency to dollars and from there to the coin
 * shown, so both rates must be known before a figure can appear.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { converQVR } from '@/money/region/converQVR';
import { toUsd } from '@/money/region/fiat';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { useRates } from '@/money/region/useRates';
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { type Combination, combinationName } from './Combination';
import { optionStrings } from './optionStrings';

interface Props {
  item: Combination;
  /** The product's, in which the price is meant. Without it the price is left out. */
  currency?: string;
  onEdit: () => void;
  /**
   * While true, a spinner takes the place of the pill and its button is disabled, so a second tap
   * can't ask for another switch.
   */
  isSwitching: boolean;
  onSwitch: () => void;
}

export function CombinationCard({ item, currency, onEdit, isSwitching, onSwitch }: Props) {
  const strings = usePack(optionStrings);
  const usd = useDollarsPer('QVR');
  const rates = useRates();
  // Falsy without a currency, and the price line then stays blank. A price of 0 or none draws no
  // line at all.
  const dollars = currency && toUsd(item.price, currency, rates);
  const name = combinationName(item);

  return (
    <View style={[sb.card, styles.card]}>
      <Touchable accessibilityLabel={fill(strings.editCombination, { name })} onPress={onEdit}>
        {item.Image ? (
          <UIImage source={{ uri: item.Image }} style={styles.picture} />
        ) : (
          <View style={[styles.picture, styles.camera]}>
            <Icon name="camera" color={P.onYellow} />
          </View>
        )}
      </Touchable>
      <View style={styles.texts}>
        <View style={styles.name}>
          {item.colorValue ? (
            <View style={[styles.dot, { backgroundColor: item.colorValue.toLowerCase() }]} />
          ) : null}
          <Text numberOfLines={1} style={sb.title}>
            {item.sizeValue ?? item.colorValue}
          </Text>
        </View>
        {/* A price that comes late finds its line free. Otherwise a tap would fall on the row above. */}
        {item.price ? (
          <Text style={sb.meta}>
            {dollars && usd ? `${converQVR({ usd }, dollars).toFixed(2)} vCVQ` : ' '}
          </Text>
        ) : null}
        {item.remained ? <Text style={sb.meta}>{`${item.remained} ${strings.Available}`}</Text> : null}
      </View>
      <Touchable
        accessibilityLabel={fill(strings.switchStatus, { name, status: item.status })}
        aria-busy={isSwitching}
        disabled={isSwitching}
        hitSlop={12}
        onPress={onSwitch}
      >
        {isSwitching ? (
          <ActivityIndicator aria-hidden color={P.ink} />
        ) : (
          <SellerPill label={item.status} tone={item.status === 'ACTIVE' ? 'green' : 'red'} />
        )}
      </Touchable>
    </View>
  );
}

/**
 * The camera style is laid over the picture style, so the placeholder keeps the 56 by 56 size and
 * the texts start at the same place with or without an image.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  picture: { width: 56, height: 56, borderRadius: 12 },
  camera: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 14, height: 14, borderWidth: 1, borderColor: P.line, borderRadius: 7 },
});
