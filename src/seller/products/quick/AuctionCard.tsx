/*
 * Lets a seller turn a quick listing into an auction and set its length and an optional price for
 * buying at once. It holds no state: values come in as props, and a change goes out through
 * onChange as just the field that changed, for the owner to merge.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { cleanAmountInput } from '@/lib/amount';
import { auctionStr } from '@/market/product/auction/auctionStr';
import { sb } from '@/seller/kit/sb';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';

import type { QuickListing } from './QuickListing';

/**
 * Kept as text because durationDays is compared with them strictly; a number 3 would select no
 * chip.
 */
const DURATIONS = ['1', '3', '5', '7', '10'];

/**
 * A change carries one field, so the owner must merge it into the listing and not replace the
 * listing with it.
 */
interface Props extends Pick<QuickListing, 'isAuction' | 'durationDays' | 'buyNowPrice'> {
  onChange: (changes: Partial<QuickListing>) => void;
}

/** Turned off, it keeps what was chosen. */
export function AuctionCard({ isAuction, durationDays, buyNowPrice, onChange }: Props) {
  const texts = auctionStr(useLanguage());
  // The switch sends isAuction alone. The length and price are merely not drawn while it is off,
  // and they return with it.
  return (
    <View style={sb.card}>
      <BrandRow
        icon="trending-up"
        label={texts.sellAsAuction}
        sub={texts.sellAsAuctionSub}
        toggle={{ value: isAuction, onValueChange: (on) => onChange({ isAuction: on }) }}
      />
      {isAuction && (
        <>
          <FieldFrame label={texts.duration}>
            <View style={styles.chips}>
              {DURATIONS.map((days) => (
                <Chip
                  key={days}
                  label={texts.days(Number(days))}
                  selected={days === durationDays}
                  onPress={() => onChange({ durationDays: days })}
                />
              ))}
            </View>
          </FieldFrame>
          <BrandField
            field="buyNowPrice"
            label={texts.buyNowOptional}
            hint={texts.buyNowHint}
            placeholder="—"
            keyboardType="decimal-pad"
            value={buyNowPrice}
            onChangeText={(typed) => onChange({ buyNowPrice: cleanAmountInput(typed) })}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
