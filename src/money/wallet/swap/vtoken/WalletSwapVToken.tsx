/*
 * Draws the page that converts rAVUD into USDC. It keeps no state of its own: what is typed goes
 * to useVTokenSwap and comes back as a quote, a problem with the amount or a result. The button
 * stays disabled while there is no quote, and the notice of success is drawn from the result
 * rather than from the quote.
 */
import { useFeature } from '@/config/appConfigStore';
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { AmountField } from '@/money/wallet/forms/AmountField';
import { AvailableCard } from '@/money/wallet/forms/AvailableCard';
import { FormError } from '@/money/wallet/forms/FormError';
import { QuoteCard } from '@/money/wallet/forms/QuoteCard';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Notice } from '@/ui/states/Notice';

import { useVTokenSwap } from './useVTokenSwap';

/** Its texts are the same in every language. */
export function WalletSwapVToken() {
  const swap = useVTokenSwap();
  // Governs only the button that leads on to the withdrawal. The swap itself works without the
  // feature.
  const mayWithdraw = useFeature('vtokenWithdraw');
  // Undefined until a swap succeeds, and again once the next one starts its confirmation. The
  // notice and the withdrawal button both depend on it, so they vanish together.
  const { result } = swap;

  // Errors have two places: a problem with the typed amount shows at its field, while a refused or
  // cancelled swap shows above the button in the footer.
  return (
    <WalletPage
      back={<BackChevron />}
      title="SWAP"
      sending={swap.sending}
      lead="Convert your rAVUD points into withdrawable USDC. 1% fee."
      footer={
        <>
          <FormError message={swap.error} />
          <BrandButton
            title="SWAP"
            loading={swap.sending.busy}
            disabled={!swap.quote}
            onPress={swap.onSwap}
          />
        </>
      }
    >
      <AvailableCard
        label="Available"
        token="rAVUD"
        balance={swap.available}
        onMax={swap.fillMax}
        onRetry={swap.onRetry}
      />
      <AmountField
        label="Amount (rAVUD)"
        unit="rAVUD"
        value={swap.amountText}
        onChange={swap.typeAmount}
        error={swap.amountError}
      />
      <QuoteCard quote={swap.quote} feeLabel="Fee (1%)" feeToken="rAVUD" receiveLabel="You receive" />
      {result && (
        <Notice
          tone="success"
          message={`Done — received ${formatTokenAmount(result.received)} USDC (fee ${formatTokenAmount(result.fee)} rAVUD).`}
        />
      )}
      {result && mayWithdraw && (
        <BrandButton
          variant="secondary"
          title="WITHDRAW USDC"
          onPress={() => navigate(screens.walletWithdrawVToken)}
        />
      )}
    </WalletPage>
  );
}
