/*
 * Writes dollar prices as text and shows them beside their worth in a token. `TokenPrice` gets the
 * token's rate from a hook and leaves out whichever half has nothing to show.
 */
import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import { convertBlance } from '@/core/format/money/amounts';
import { lookUp } from '@/i18n/lookUp';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { cs } from '@/ui/checkout/cs';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const COLORS: Record<string, string> = {
  DOGE: '#C2A633',
  ETH: '#429FFF',
  USDT: '#26A69A',
  PEPE: '#5AAB08',
  BTC: '#F7931A',
  ZURED: P.ink,
};

/**
 * A token without an entry in `COLORS` gets the theme's red.
 */
const getColorByToken = (token: string) => lookUp(COLORS, token) ?? P.redText;

/** "$ 1234.50". */
export const dollarText = (price: number) => `$ ${price.toFixed(2)}`;

/** A dollar price, and beside it the same in a token whose rate is known. */
export function TokenPrice({ dollars, token = 'QVR' }: { dollars: number; token?: string }) {
  const rate = useDollarsPer(token);
  // The rate is dollars per token, hence the division: 10 dollars at a rate of 2.5 are 4 tokens. A
  // missing or zero rate leaves the amount undefined.
  const converted = rate ? convertBlance(dollars / rate) : undefined;
  // ZURED counts one to one with the dollar, so 6.5 shows as 6.50 even without a rate.
  const amount = token === 'ZURED' ? dollars.toFixed(2) : converted;

  // The comparison gives a boolean. A bare `dollars &&` would hand the number 0 to the `View`, and
  // React Native allows text only inside `Text`.
  return (
    <View style={styles.row}>
      {dollars !== 0 && <Text style={cs.body}>{dollarText(dollars)}</Text>}
      {amount && (
        <>
          <TokenIcon symbol={token} size={20} />
          <Text style={[cs.body, { color: getColorByToken(token) }]}>
            {amount} {displayTokenLabel(token)}
          </Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 6 },
});
