/*
 * Draws the form for requesting a payout in USDC, and replaces it with a confirmation once the
 * request is filed. The state and the rules live in useWithdrawal; the page passes on what is
 * typed and shows the quote, the problems and the fee that come back. Filing a request sends no
 * tokens by itself, which the notice at the top tells the member beforehand.
 */
import { isAddr } from '@/core/format/walletAddresses';
import { usePack } from '@/i18n/usePack';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { AddressField } from '@/money/wallet/forms/AddressField';
import { AmountField } from '@/money/wallet/forms/AmountField';
import { AvailableCard } from '@/money/wallet/forms/AvailableCard';
import { FormError } from '@/money/wallet/forms/FormError';
import { QuoteCard } from '@/money/wallet/forms/QuoteCard';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { useWithdrawal } from './useWithdrawal';
import { WithdrawalFiled } from './WithdrawalFiled';
import { MIN_WITHDRAWAL } from './withdrawRules';
import { withdrawStrings } from './withdrawStrings';

/**
 * Not part of withdrawStrings, so it stays in English whatever the language, as does the label of
 * the amount.
 */
const MANUAL_REVIEW =
  'Our team reviews and sends the tokens manually after approval — typically within 24–48h. You can track the status in your transaction history.';

export function WalletWithdrawVToken() {
  const strings = usePack(withdrawStrings);
  const form = useWithdrawal();

  // Must stay below the hooks: `isRequested` can change while the page is mounted, and React needs
  // the same hooks in the same order on each render. With the form gone, it cannot be submitted a
  // second time from here.
  if (form.isRequested) return <WithdrawalFiled />;
  // The hint about an invalid address appears only once something has been typed, so an empty
  // field shows none. It does not block anything itself: the button depends on `canSubmit` alone.
  // The link for the member's own wallet is shown only when that address is known, and merely
  // fills in the field, which can still be changed.
  return (
    <WalletPage
      back={<BackChevron />}
      title={strings.wdTitle}
      lead={strings.wdIntro}
      sending={form.sending}
      footer={
        <>
          <FormError message={form.error} />
          <BrandButton
            title={strings.wdRequestCta}
            loading={form.sending.busy}
            disabled={!form.canSubmit}
            onPress={form.onWithdraw}
          />
        </>
      }
    >
      <Notice tone="warning" icon="clock" title={strings.wdNotInstant} message={MANUAL_REVIEW} />
      <AvailableCard
        label={strings.wdAvailable}
        token="USDC"
        balance={form.available}
        onMax={form.fillMax}
        onRetry={form.onRetry}
      />
      <AmountField
        label={`Amount (USDC) — min ${MIN_WITHDRAWAL}`}
        unit="USDC"
        value={form.amountText}
        onChange={form.typeAmount}
        error={form.amountError}
      />
      <View>
        <AddressField
          label={strings.wdDestinationAddress}
          placeholder="0x…"
          value={form.address}
          onChangeText={form.setAddress}
          hint={form.address && !isAddr(form.address) ? strings.wdInvalidAddress : undefined}
        />
        {form.ownAddress ? (
          <TextButton
            title={strings.wdUseMyWallet}
            onPress={() => form.setAddress(form.ownAddress)}
            style={styles.link}
          />
        ) : null}
      </View>
      <QuoteCard
        quote={form.quote}
        feeLabel={strings.wdFee}
        feeToken="USDC"
        receiveLabel={strings.wdYouReceive}
      />
    </WalletPage>
  );
}

/**
 * Children of a column stretch to its full width by default; this keeps the link as wide as its
 * text.
 */
const styles = StyleSheet.create({ link: { alignSelf: 'flex-start' } });
