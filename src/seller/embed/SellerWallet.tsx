/*
 * Shows the seller's rAVUD and vCVQ balances with their worth in dollars. Both come from one load,
 * which is repeated after a payment and when the seller returns to the page. rAVUD is taken as one
 * dollar each, while vCVQ is multiplied by the current rate. Until balances are there, the rows
 * show a dash and no worth, so that an unknown balance does not look like zero.
 */
import { currencyFormatter } from '@/core/format/money/amounts';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { forwardArrow } from '@/i18n/rtlFlip';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { useRates } from '@/money/region/useRates';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { sb } from '@/seller/kit/sb';
import { SellerSectionHeader } from '@/seller/kit/SellerSectionHeader';
import { Touchable } from '@/ui/buttons/Touchable';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

const LOGO_SIZE = 34;
/**
 * Dollars for one vCVQ while no rate is known: 250 of them are worth 2.5.
 */
const VCVQ_DOLLARS = 0.01;
const UNKNOWN = '—';

const dollars = (amount: number) => `$${currencyFormatter(amount, { maximumFractionDigits: 2 })}`;

/** The seller's two balances, and what they are worth. */
export function SellerWallet() {
  const { wallet } = useStrings();
  // A result of undefined becomes null, and the rows treat null like a load that has not finished.
  const { data: balances, reload } = useLoad(['seller-wallet'], () =>
    WalletOffline.balances().then((held) => held ?? null),
  );
  // The same `reload` serves both triggers, so both rows are renewed together.
  useOnPayment(reload);
  // A sale may have been paid out meanwhile, or a refund have been taken back.
  useOnReturn(useIsWatched(), reload);
  // `??` falls back only when the rate is missing; a rate of 0 would be kept.
  const rate = useRates()?.VCVQ ?? VCVQ_DOLLARS;

  // The vCVQ count is rounded to whole units, but its worth is taken from the exact balance: 149.6
  // shows as 150, with 1.496 dollars behind it.
  return (
    <>
      <SellerSectionHeader title={wallet} />
      <View style={sb.card}>
        <Touchable onPress={() => navigate(screens.corvantaPayHome)} style={[sb.between, styles.head]}>
          <Text style={sb.cardTitle}>{wallet}</Text>
          <Text style={sb.cardTitle}>{forwardArrow()}</Text>
        </Touchable>
        <ListRow
          leading={<UsdcLogo size={LOGO_SIZE} />}
          title="rAVUD"
          titleStyle={styles.name}
          value={balances ? dollars(balances.rAVUD) : ''}
          subtitle={
            balances ? `${currencyFormatter(balances.rAVUD, { maximumFractionDigits: 2 })} rAVUD` : UNKNOWN
          }
          style={styles.row}
        />
        <ListRow
          leading={<CvqLogo size={LOGO_SIZE} />}
          title="vCVQ"
          titleStyle={styles.name}
          value={balances ? dollars(balances.vCVQ * rate) : ''}
          subtitle={balances ? `${currencyFormatter(Math.round(balances.vCVQ))} vCVQ` : UNKNOWN}
          style={styles.row}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 44 },
  name: { textTransform: 'uppercase' },
  row: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
});
