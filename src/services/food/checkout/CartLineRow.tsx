/*
 * Shows one dish of the cart with its note, its price for the chosen quantity, and a stepper for
 * that quantity. The row holds no state: it draws the line it is given, and a change goes to the
 * food store, from which the form is drawn anew.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { cartSetQty, type FoodCartLine, MAX_QTY } from '@/services/food/FoodCart';
import { getCart, setCart } from '@/services/food/foodStore';
import { Stepper } from '@/ui/inputs/Stepper';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/**
 * The change is applied to the cart read from the store at the tap, not to the line in the props,
 * which may carry today's price instead of the stored one.
 */
export function CartLineRow({ line: { key, name, note, priceEur, qty } }: { line: FoodCartLine }) {
  const { fewer, more } = usePack(corvEatStrings);
  const language = useLanguage();
  return (
    <View role="group" aria-label={name} style={styles.row}>
      <View style={styles.texts}>
        <Typography variant="strong">{name}</Typography>
        {note && <Typography variant="caption">{note}</Typography>}
        <Typography>{formatEur(priceEur * qty, language)}</Typography>
      </View>
      <Stepper
        variant="outlined"
        value={qty}
        min={0}
        max={MAX_QTY}
        onChange={(next) => setCart(cartSetQty(getCart(), key, next))}
        fewer={fewer}
        more={more}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  texts: { flex: 1 },
});
