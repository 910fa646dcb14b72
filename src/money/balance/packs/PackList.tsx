/*
 * Lists the packs on sale under one discount code field. The code, the top-up action and the bank
 * transfer are shared: this component owns them and hands them to each card. A bank order started
 * from a card ends in the sheet below the list.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { TokenPackage } from '@/money/balance/client/TokenPackage';
import { BankOrderSheet } from '@/money/payments/bank/BankOrderSheet';
import { openBankOrders } from '@/money/payments/bank/openBankOrders';
import { bankBusyKey, useBankTransfer } from '@/money/payments/bank/useBankTransfer';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Icon } from '@/ui/icons/Icon';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { PackCard } from './PackCard';

interface Props {
  packages: readonly TokenPackage[];
  onTopUp: () => void;
}

export function PackList({ packages, onTopUp }: Props) {
  const s = usePack(balanceStrings);
  const bank = useBankTransfer();
  // One code serves all the cards, so when any card reports it used, the field empties for the
  // others too.
  const [coupon, setCoupon] = useState('');
  const payByBank = ({ id }: TokenPackage, couponCode: string) => void bank.start('vcvq', id, { couponCode });
  // Stays below the hooks, which React needs to run in the same order on each render, even when
  // the list goes from empty to filled.
  if (packages.length === 0) return null;

  // The field keeps the text as typed, and the cards get it tidied: " save20 " becomes "SAVE20".
  // `payByBank` is left undefined while bank transfer is unavailable. The busy key includes the
  // pack's id, so just the card being ordered shows as loading.
  return (
    <View>
      <SectionTitle title={s.walletPacks} />
      <BrandInput
        placeholder={s.walletCoupon}
        leading={<Icon name="tag" size={16} color={P.mute} />}
        autoCapitalize="characters"
        autoCorrect={false}
        value={coupon}
        onChangeText={setCoupon}
        style={styles.coupon}
      />
      <View style={styles.packs}>
        {packages.map((pack) => (
          <PackCard
            key={pack.id}
            pack={pack}
            code={coupon.trim().toUpperCase()}
            ordering={bank.busy === bankBusyKey('vcvq', pack.id)}
            onCodeUsed={() => setCoupon('')}
            onTopUp={onTopUp}
            payByBank={bank.available ? payByBank : undefined}
          />
        ))}
      </View>
      <BankOrderSheet result={bank.result} onClose={bank.close} onOpenList={openBankOrders} />
    </View>
  );
}

const styles = StyleSheet.create({
  coupon: { marginBottom: 8 },
  packs: { gap: 8 },
});
