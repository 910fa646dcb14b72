/*
 * Lets the member choose which balance token pays for a gift card. The parent holds the choice: a
 * tap reports the token through `onChange`, and `value` marks the chosen one.
 */
import { tokenText } from '@/core/format/money/money';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import type { GiftQuote } from '@/money/giftCards/GiftCatalog';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * Also sets the order of the buttons, from left to right.
 */
const TOKENS: BalanceToken[] = ['rAVUD', 'vCVQ'];

interface Props {
  prices: GiftQuote['balancePrices'];
  /**
   * While undefined, a single space stands in for the amount, which keeps the line in place until
   * the balances arrive.
   */
  balances: WalletOfflineBalances | undefined;
  value: BalanceToken;
  disabled: boolean;
  onChange: (token: BalanceToken) => void;
}

export function PayTokens({ prices, balances, value, disabled, onChange }: Props) {
  const s = usePack(giftStrings);
  return (
    <View style={styles.tokens}>
      {TOKENS.map((token) => {
        // A token without a price can't pay for this card. The balance is not compared with the
        // price here, so a token that falls short can still be chosen.
        const isOff = disabled || prices[token] === undefined;
        return (
          <Touchable
            key={token}
            selected={token === value}
            disabled={isOff}
            onPress={() => onChange(token)}
            style={[styles.token, token === value && styles.chosen, isOff && styles.off]}
          >
            <Text style={cs.name}>{token}</Text>
            <Text style={cs.mute}>
              {balances ? fill(s.gcbBalanceOf, { amount: tokenText(balances[token], token) }) : ' '}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tokens: { flexDirection: 'row', gap: 10 },
  token: {
    flex: 1,
    minHeight: 60,
    padding: 10,
    borderWidth: 2,
    borderRadius: 14,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  chosen: { borderColor: P.accent },
  off: { opacity: 0.5 },
});
