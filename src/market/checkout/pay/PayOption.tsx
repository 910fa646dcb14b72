/*
 * Draws one balance as a radio row with its disc, name, amount held and amount needed. The row
 * keeps no choice of its own: a press calls `setToken`, and the chosen look follows from comparing
 * its token with the order's. Whoever supplies a PayChoice thus decides on prices and shortage,
 * and `texts` switches the wording and the gift card format.
 */
import { formatFiat } from '@/core/format/money/fiat';
import { fill } from '@/i18n/fill';
import { type PayToken, fmtToken } from '@/market/checkout/client/payTokens';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { TokenDisc } from './TokenDisc';

/** The balances that may pay for something, and the chosen one. */
export interface PayChoice {
  token: PayToken;
  setToken: (token: PayToken) => void;
  /**
   * Undefined means not known, which hides the balance line. A balance of 0 is known and is shown.
   */
  balances: Record<PayToken, number | undefined>;
  /** The price in a token, once it is known. */
  neededIn: (token: PayToken) => number | undefined;
  /**
   * Colours the balance as too low. In useOrder a balance of 5 against a price of 8 is short,
   * while an unknown balance counts as Infinity and an unknown price as 0, so neither marks the
   * row.
   */
  isShort: (token: PayToken) => boolean;
}

/** The marketplace's own checkout is English in every language; others bring their texts. */
export interface PayTexts {
  payGIFT: string;
  /** With the amount as `{n}`. */
  balance: string;
}

/**
 * Every PayToken needs an entry, as the row looks its token up without a fallback. An undefined
 * glyph makes TokenDisc draw the gift icon.
 */
const LOOKS = {
  rAVUD: { disc: '#2775CA', ink: P.white, glyph: '$', sub: 'Your dollar balance' },
  vCVQ: { disc: P.red, ink: P.onRed, glyph: 'V', sub: 'Your Corvanta tokens' },
  GIFT: { disc: P.yellow, ink: P.onYellow, glyph: undefined, sub: 'Your gift cards' },
};

interface Props {
  token: PayToken;
  order: PayChoice;
  texts?: PayTexts;
}

/** One balance to pay from. */
export function PayOption({ token, order, texts }: Props) {
  // `sub` is taken out so that the rest can be spread as exactly the props of TokenDisc.
  const { sub, ...look } = LOOKS[token];
  const isChosen = token === order.token;
  const balance = order.balances[token];
  const needed = order.neededIn(token);
  // Gift cards are counted in dollars, so with `texts` they read as a USD amount. Both the balance
  // and the needed amount use this, which keeps them comparable.
  const amountText = (amount: number) =>
    texts && token === 'GIFT' ? formatFiat(amount, 'USD') : fmtToken(amount, token);

  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      onPress={() => order.setToken(token)}
      style={[styles.row, isChosen && styles.chosen]}
    >
      <TokenDisc {...look} />
      <View style={styles.texts}>
        <Text style={[cs.anton, styles.title]}>{texts && token === 'GIFT' ? texts.payGIFT : token}</Text>
        {!texts && <Text style={cs.mute}>{sub}</Text>}
        {balance !== undefined && (
          <Text style={[cs.mute, order.isShort(token) && styles.short]}>
            {fill(texts?.balance ?? 'Balance {n}', { n: amountText(balance) })}
          </Text>
        )}
      </View>
      <View style={styles.end}>
        {needed !== undefined && <Text style={[cs.mono, styles.amount]}>{amountText(needed)}</Text>}
        <Icon name={isChosen ? 'check-circle' : 'circle'} color={isChosen ? P.redText : P.mute} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  texts: { flex: 1 },
  title: { fontSize: 17, lineHeight: 23 },
  chosen: { borderColor: P.red },
  short: { color: P.redText },
  amount: { textAlign: 'end' },
  end: { maxWidth: '40%', alignItems: 'flex-end', gap: 6 },
});
