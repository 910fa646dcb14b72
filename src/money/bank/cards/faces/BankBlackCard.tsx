/*
 * Draws the account on the shared card frame, with the IBAN as its number and the balance beside
 * the chip as a button that hides or shows it. Whether it is hidden is the parent's state: a press
 * only calls back, and the new value returns as a prop.
 */
import type { BankAccountInfo } from '@/money/bank/client/BankAccount';
import { eur } from '@/money/bank/kit/eur';
import { useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { CardFrame } from './CardFrame';
import { FACE } from './FACE';

interface Props {
  account: BankAccountInfo;
  hidden: boolean;
  onToggleHidden: () => void;
}

/** The euro account itself, drawn as a card. */
export function BankBlackCard({ account, hidden, onToggleHidden }: Props) {
  const t = useT();
  // The button's label names what a press will do, while the eye shows how things are now. A
  // hidden balance is kept from `spoken` as well, and its mask has a fixed length, so it gives no
  // hint of the amount.
  return (
    <View role="group" aria-label="CorvantaPay Infinite">
      <CardFrame
        grade="INFINITE"
        number={account.ibanFormatted}
        holder={account.holder}
        end={{ label: 'NETWORK', value: 'SEPA · SWIFT' }}
      >
        <Touchable
          accessibilityLabel={t(hidden ? 'bqShowBalance' : 'bqHideBalance')}
          spoken={hidden ? undefined : eur(account.balance)}
          onPress={onToggleHidden}
          style={styles.balance}
        >
          <View style={styles.label}>
            <Text style={styles.currency}>EUR</Text>
            <Icon name={hidden ? 'eye-off' : 'eye'} size={14} color={FACE.gold} />
          </View>
          <Text adjustsFontSizeToFit numberOfLines={1} style={styles.amount}>
            {hidden ? '•••••• €' : eur(account.balance)}
          </Text>
        </Touchable>
      </CardFrame>
    </View>
  );
}

/**
 * The balance may shrink beside the chip, and its text gets smaller to stay on one line. The
 * minimum height keeps the button easy to hit.
 */
const styles = StyleSheet.create({
  balance: { flexShrink: 1, minHeight: 44, alignItems: 'flex-end' },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  currency: { fontFamily: fonts.Mono, fontSize: 10, letterSpacing: 2, color: FACE.gold },
  amount: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 24,
    lineHeight: 32,
    color: FACE.cream,
    writingDirection: 'ltr',
  },
});
