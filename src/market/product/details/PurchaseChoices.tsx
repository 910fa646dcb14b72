/*
 * Lets the buyer pick a colour, size, quantity and payment token for one product. The component
 * keeps no state of its own: the values shown come out of `purchase`, and each press goes back
 * through `purchase.choose` with a change to a single field. The offer is then worked out again,
 * so picking a colour may also move the chosen size. Colour, size and token share one row
 * component, while the quantity has a stepper.
 */
import { usePack } from '@/i18n/usePack';
import { type StoreToken, zibboTokenLabel } from '@/market/catalogue/storeTokens';
import { productStrings } from '@/market/product/productStrings';
import { isColorCode } from '@/market/product/variantRules';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ColorSwatch } from './ColorSwatch';
import { Section } from './Section';
import type { Purchase } from './usePurchase';

/**
 * Bounds the plus button alone. Stock plays no part here: `handleCard` in `usePurchase` compares
 * the quantity with it when the buyer adds to the cart.
 */
const MAX_QUANTITY = 99;

interface ChoiceProps<Value> {
  title: string;
  options: readonly { label: string; value: Value }[];
  /**
   * With undefined no option is marked, as for the size once the seller has taken the chosen
   * variant away.
   */
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
}

/**
 * Values must be unique within a row, since each one is also the React key.
 */
function ChoiceRow<Value extends string>({ title, options, chosen, onChoose }: ChoiceProps<Value>) {
  if (options.length === 0) return null;
  return (
    <Section title={title}>
      <View style={styles.row}>
        {options.map(({ label, value }) => {
          const choice = { selected: value === chosen, onPress: () => onChoose(value) };
          // Decided for each option, so one row can mix swatches and chips. A swatch gets the code
          // itself and not the label.
          return isColorCode(value) ? (
            <ColorSwatch key={value} color={value} {...choice} />
          ) : (
            <Chip key={value} label={label} {...choice} />
          );
        })}
      </View>
    </Section>
  );
}

export function PurchaseChoices({ purchase, tokens }: { purchase: Purchase; tokens: readonly StoreToken[] }) {
  const strings = usePack(productStrings);
  const { offer, quantity, choose } = purchase;

  return (
    <>
      <ChoiceRow
        title={strings.color}
        options={offer.colors}
        chosen={offer.color}
        onChoose={(color) => choose({ color })}
      />
      <ChoiceRow
        title={strings.size}
        options={offer.sizes}
        chosen={offer.size}
        onChoose={(size) => choose({ size })}
      />
      <View style={[styles.row, styles.spread]}>
        <Section title={strings.quantity}>
          <View style={styles.row}>
            <IconButton
              icon="minus"
              label={strings.decrease}
              variant="soft"
              size={18}
              disabled={quantity <= 1}
              onPress={() => choose({ quantity: quantity - 1 })}
            />
            <Typography aria-live="polite" variant="heading" center style={styles.quantity}>
              {quantity}
            </Typography>
            <IconButton
              icon="plus"
              label={strings.increase}
              variant="soft"
              size={18}
              disabled={quantity >= MAX_QUANTITY}
              onPress={() => choose({ quantity: quantity + 1 })}
            />
          </View>
        </Section>
        <ChoiceRow
          title={strings.payWith}
          options={tokens.map((value) => ({ value, label: zibboTokenLabel(value) }))}
          chosen={purchase.token}
          onChoose={(token) => choose({ token })}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  spread: { alignItems: 'flex-start', justifyContent: 'space-between' },
  quantity: { minWidth: 28 },
});
