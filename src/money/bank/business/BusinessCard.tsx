/*
 * Shows the balance of one business account, its reference and the month's money in and out. It
 * keeps no state: the parent owns the hidden flag, and a press on the balance row asks for it to
 * be flipped. The business is known from the list, while the account comes from a separate load
 * and may still be absent.
 */
import { dotted } from '@/core/format/dotted';
import type { BankBusinessAccount, BankBusinessItem } from '@/money/bank/client/BankBusiness';
import { B } from '@/money/bank/kit/B';
import { eur } from '@/money/bank/kit/eur';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { businessName } from './businessName';

interface Props {
  business: BankBusinessItem;
  /**
   * Undefined until the account has loaded. The balance then reads '— €' and the month's figures
   * are left out.
   */
  account: BankBusinessAccount | undefined;
  /**
   * Masks the balance and both monthly figures, but not the name or the reference.
   */
  hidden: boolean;
  onToggleHidden: () => void;
}

export function BusinessCard({ business, account, hidden, onToggleHidden }: Props) {
  const t = useT();
  // Takes effect only once there is an account, since the dash wins over both the mask and the
  // amount.
  const shown = hidden ? '•••••• €' : eur(account?.balance);
  // The signs are put in front of the formatted amounts here, so 'in' and 'out' are told apart by
  // more than colour. The labels double as React keys and must differ.
  const months = account && [
    { label: t('bqInMonth'), figure: `+${eur(account.month.moneyIn)}`, color: B.green },
    { label: t('bqOutMonth'), figure: `−${eur(account.month.moneyOut)}`, color: B.ink },
  ];

  return (
    <Panel>
      <Text style={s.small}>{`${t('bqBizAccount')} · ${businessName(business)}`}</Text>
      <Touchable
        accessibilityLabel={t(hidden ? 'bqShowBalance' : 'bqHideBalance')}
        onPress={onToggleHidden}
        style={[s.row, styles.balance]}
      >
        <Text adjustsFontSizeToFit minimumFontScale={0.6} numberOfLines={1} style={styles.figure}>
          {account ? shown : '— €'}
        </Text>
        <View style={styles.toggle}>
          <Icon name={hidden ? 'eye' : 'eye-off'} size={15} color={B.mute} />
          <Text style={s.small}>{t(hidden ? 'bqShow' : 'bqHide')}</Text>
        </View>
      </Touchable>
      <Text style={s.small}>{dotted(t('bqHeroAvail'), business.reference)}</Text>
      {months && (
        <View style={styles.months}>
          {months.map(({ label, figure, color }) => (
            <View key={label} style={s.grow}>
              <Text style={s.small}>{label}</Text>
              <Text style={[s.body, { color }]}>{hidden ? '•••' : figure}</Text>
            </View>
          ))}
        </View>
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  balance: { minHeight: 52 },
  figure: {
    flexShrink: 1,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 32,
    lineHeight: 44,
    color: B.ink,
    writingDirection: 'ltr',
  },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  months: { flexDirection: 'row', gap: 12, marginTop: 14 },
});
