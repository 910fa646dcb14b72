/*
 * Offers the bitcoin top-up as a payment option, and shows nothing while bitcoin is not available.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { useBitcoin } from '@/money/payments/bitcoin/useBitcoin';
import { PAY_BADGE_SIZE, PayOptionRow } from '@/money/payments/PayOptionRow';
import { BtcLogo } from '@/ui/marks/BtcLogo';

interface Props {
  active?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * `active` is taken out here and goes only to `useBitcoin`; `PayOptionRow` gets the press handler
 * and the style.
 */
export function BtcTopUpRow({ active, ...row }: Props) {
  const s = usePack(btcStrings);
  const { available } = useBitcoin(active);
  if (!available) return null;
  return (
    <PayOptionRow
      {...row}
      badge={<BtcLogo size={PAY_BADGE_SIZE} />}
      title={s.btcTopupTitle}
      hint={s.btcTopupHint}
    />
  );
}
