/*
 * Draws one card per store with a row for each carrier rate and a last row for the store's own
 * shipping. The chosen rate's key per store lives in `sp.chosen`, and taps change it through
 * `sp.choose`. The absence of a key stands for the store's own shipping.
 */
import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { carrierText, daysText } from './carrierText';
import { shippoStrings } from './shippoStrings';
import type { CheckoutShippo } from './useCheckoutShippo';

interface Props {
  sp: CheckoutShippo;
  /**
   * Receives an option's `priceUsd`, so the caller decides how the amount reads.
   */
  formatUsd: (dollars: number) => string;
  /** Stores whose parcels travel in another way. */
  hiddenStoreIds?: readonly string[];
}

/** For each store with carriers, the choice among their rates and the store's own shipping. */
export function CheckoutShippoSection({ sp, formatUsd, hiddenStoreIds = [] }: Props) {
  const strings = usePack(shippoStrings);
  // Filtering comes before the check for an empty list, so the title disappears as well when all
  // stores are hidden. This affects the display only: a hidden store's choice in `sp` stays as it
  // is.
  const stores = sp.stores.filter(({ storeId }) => !hiddenStoreIds.includes(storeId));
  if (stores.length === 0) return null;

  // The mark for the cheapest goes to the first option, so it relies on `options` arriving with
  // the lowest price first. Zero delivery days still give a text, since only undefined is left
  // out. An empty detail becomes undefined. With options a and b, choosing b checks the second
  // row, and choosing undefined checks the last one.
  return (
    <>
      <SectionTitle eyebrow={strings.coEyebrow} title={strings.coTitle} />
      {stores.map(({ storeId, storeName, options }) => (
        <FramedCard key={storeId} style={styles.card}>
          <View style={styles.head}>
            <Text numberOfLines={1} style={[cs.name, styles.name]}>
              {storeName}
            </Text>
            {sp.isTest && <Text style={[cs.mono, styles.test]}>{strings.coTest}</Text>}
          </View>
          {options.map((option, index) => (
            <ChoiceRow
              key={option.key}
              icon="package"
              title={carrierText(strings.coOption, option)}
              detail={
                dotted(
                  option.deliveryDays !== undefined && daysText(strings, option.deliveryDays),
                  index === 0 && strings.coCheapest,
                ) || undefined
              }
              value={formatUsd(option.priceUsd)}
              checked={sp.chosen[storeId] === option.key}
              onChoose={() => sp.choose(storeId, option.key)}
            />
          ))}
          <ChoiceRow
            icon="truck"
            title={strings.coOwn}
            detail={strings.coOwnSub}
            checked={!sp.chosen[storeId]}
            onChoose={() => sp.choose(storeId, undefined)}
          />
        </FramedCard>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, marginBottom: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  test: { color: P.redText },
});
