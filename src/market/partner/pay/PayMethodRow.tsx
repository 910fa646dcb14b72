/*
 * Draws one way to pay as a radio row with its balance, the amount needed and, when the balance is
 * short, a button to top up. Quote, wallet and chosen token all come from the shared payment
 * object, so the rows of one payment agree on which is chosen. The row holds no state and reports
 * presses through `onChoose` and `onTopUp`.
 */
import { dotted } from '@/core/format/dotted';
import { formatFiat } from '@/core/format/money/fiat';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { TokenDisc } from '@/market/checkout/pay/TokenDisc';
import { giftPartsLabel, payAmountLabel, payTokenLabel } from '@/market/partner/client/partnerPrices';
import type { PartnerPayToken } from '@/market/partner/client/PartnerQuote';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { partnerPayStrings } from './partnerPayStrings';
import type { PartnerPayment } from './usePartnerPayment';

/**
 * Spread straight into the disc, so the names must match its props. Every pay token needs an
 * entry, and GIFT has no glyph.
 */
const LOOKS = {
  QVR: { disc: P.red, ink: P.onRed, glyph: '∞' },
  USDC: { disc: '#2775CA', ink: P.white, glyph: '$' },
  GIFT: { disc: P.yellow, ink: P.onYellow, glyph: undefined },
};

interface Props {
  token: PartnerPayToken;
  payment: PartnerPayment;
  disabled: boolean;
  onChoose: () => void;
  onTopUp: () => void;
}

export function PayMethodRow({ token, payment, disabled, onChoose, onTopUp }: Props) {
  const strings = usePack(partnerPayStrings);
  const { quote, wallet, payToken, covers, balanceOf } = payment;
  const balance = balanceOf(token);
  // Undefined without a quote, and also when the quote has no amount for this token. The first
  // case shows nothing at the end of the row, the second a dash.
  const needed = quote?.amounts[token];
  const isShort = payment.isShort(token);
  // Until there is a quote, any known balance will do, even 0, because there is no amount to
  // compare it with. Once there is one, `covers` decides.
  const isUsable = quote ? covers(token) : balance !== null;
  // The token in use loses its mark when it stops being usable, so a row that cannot pay is not
  // shown as chosen.
  const isChosen = isUsable && token === payToken;

  function balanceText() {
    // Comes before the check for null, so that a first load reads '…' and not '—'. During a later
    // load the wallet's data is still there and the old balance stays on show.
    if (wallet.status === 'loading' && !wallet.data) return '…';
    if (balance === null) return '—';
    if (token !== 'GIFT') return payAmountLabel(balance, token);
    // A gift balance is counted in dollars. If the wallet can name its parts, they come first and
    // the dollars follow as an approximate sum; otherwise the dollars stand alone.
    const dollars = formatFiat(balance, 'USD');
    const parts = giftPartsLabel(wallet.data?.giftParts ?? null);
    return parts ? `${parts} (≈ ${dollars})` : dollars;
  }

  // The top-up button lies outside the radio row, because that row is disabled when it is
  // unusable, which is when a short balance needs topping up. `disabled` from the owner stops
  // both.
  return (
    <View style={[styles.frame, isChosen && styles.chosen, !isUsable && styles.unusable]}>
      <Touchable
        role="radio"
        aria-checked={isChosen}
        disabled={disabled || !isUsable}
        onPress={onChoose}
        style={styles.row}
      >
        <TokenDisc {...LOOKS[token]} />
        <View style={styles.texts}>
          <Text style={cs.name}>{token === 'GIFT' ? strings.giftCards : payTokenLabel(token)}</Text>
          <Text style={[cs.mute, isShort && styles.short]}>
            {dotted(
              fill(strings.shopWalletBalance, { amount: balanceText() }),
              isShort && strings.shopWalletInsufficient,
            )}
          </Text>
          {token === 'GIFT' && Boolean(balance) && (
            <Text style={cs.mute}>{strings.shopWalletGiftAllCards}</Text>
          )}
        </View>
        <View style={styles.end}>
          {quote && (
            <Text style={cs.mono}>
              {needed === undefined ? '—' : payAmountLabel(needed, token, '').trim()}
            </Text>
          )}
          <Icon name={isChosen ? 'check-circle' : 'circle'} color={isChosen ? P.redText : P.mute} />
        </View>
      </Touchable>
      {isShort && (
        <TextButton
          title={`${token === 'GIFT' ? strings.shopWalletBuyGift : strings.shopWalletTopUp} ›`}
          disabled={disabled}
          onPress={onTopUp}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 10, borderWidth: 2, borderColor: P.edge, borderRadius: 16, backgroundColor: P.surface },
  chosen: { borderColor: P.red },
  unusable: { borderStyle: 'dashed' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  short: { fontFamily: fonts.PoppinsBold, color: P.redText },
  end: { alignItems: 'flex-end', gap: 6 },
});
