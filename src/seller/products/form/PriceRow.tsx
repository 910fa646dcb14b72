/*
 * A price field that can also show what the typed amount is worth in the store's tokens. The text
 * is held by the caller: typing is tidied, tested by `isAmountSoFar` and only then passed to
 * `onChange`. On each render the text is parsed, turned into dollars and from there into token
 * amounts at the current rates. The worth is only for display and is not handed back.
 */
import { convertBlance } from '@/core/format/money/amounts';
import { cleanAmountInput, parseAmount, parsePrice } from '@/lib/amount';
import type { StoreToken } from '@/market/catalogue/storeTokens';
import { payAmounts, toUsd } from '@/money/region/fiat';
import { useRates } from '@/money/region/useRates';
import { BrandField } from '@/ui/inputs/BrandField';
import type { FieldFrameProps } from '@/ui/inputs/FieldFrame';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props extends FieldFrameProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
  /** "EUR" or "USD". */
  currency: string;
  /** Shows what the amount is worth in these. */
  tokens?: readonly StoreToken[];
}

const SIGNS: Record<string, string> = { EUR: '€', USD: '$' };
/**
 * How each store token is labelled, and under which key `payAmounts` gives its amount. The names
 * can differ: QVR is shown as "vCVQ" and read from `worth.vcvq`. A further token needs an entry
 * here before the row can show it.
 */
const TOKENS = { USDC: { label: 'USDC', amount: 'usdc' }, QVR: { label: 'vCVQ', amount: 'vcvq' } } as const;

/** What is on its way to being an amount: "12." and "." too. */
export const isAmountSoFar = (text: string) => text === '' || text === '.' || parseAmount(text) !== undefined;

/**
 * `label` stays inside `frame`, so it reaches the field with the other frame props and is read
 * again for the placeholder.
 */
export function PriceRow({ value, onChange, currency, tokens = [], ...frame }: Props) {
  const rates = useRates();
  // Without a readable amount the token rows stay in place and show the bare label, as the space
  // before it is trimmed off.
  const amount = parsePrice(value);
  const worth = payAmounts(toUsd(amount?.toNumber(), currency, rates), rates);

  return (
    <View>
      <BrandField
        {...frame}
        placeholder={`${frame.label} (${currency} ${SIGNS[currency] ?? ''})`}
        keyboardType="decimal-pad"
        value={value}
        onChangeText={(typed) => {
          // Text that cannot become an amount is dropped, and `value` stays what it was.
          // Half-typed text has to pass, or nobody could get from "12" to "12.5".
          const text = cleanAmountInput(typed);
          if (isAmountSoFar(text)) onChange(text);
        }}
      />
      {tokens.length > 0 && (
        <View style={styles.tokens}>
          {tokens.map((token) => (
            <View key={token} style={styles.token}>
              <TokenIcon symbol={token} size={18} />
              <Text numberOfLines={2} style={styles.worth}>
                {`${amount ? convertBlance(worth[TOKENS[token].amount]) : ''} ${TOKENS[token].label}`.trim()}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tokens: { flexDirection: 'row', gap: 8, marginTop: 8 },
  token: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: P.surfaceAlt,
  },
  worth: { flex: 1, fontSize: 13, color: P.mute },
});
