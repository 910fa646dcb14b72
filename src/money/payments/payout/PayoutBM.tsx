/*
 * Takes a payout through a form and a summary in one sheet. The form hands its draft to `review`,
 * which checks it, keeps it in `checked` and switches to the summary; confirming there sends the
 * kept draft through `useSendPayout`. While it is being sent, the sheet's own close and back do
 * nothing.
 */
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { PayoutForm } from './PayoutForm';
import type { PayoutProgressItem } from './PayoutProgressItem';
import { outsideFeeOf, payoutRefusal, STANDARD_TYPE, tokenName, type PayoutDraft } from './payoutRules';
import { payoutStrings } from './payoutStrings';
import { PayoutSummary } from './PayoutSummary';
import { usePayoutTokens } from './usePayoutTokens';
import { useSendPayout } from './useSendPayout';

interface Props {
  visible: boolean;
  type?: number;
  onClose: () => void;
  onHidden?: () => void;
  onSent: (payout: PayoutProgressItem) => void;
}

/** The payout sheet: a form, then its summary to confirm. Each opening is another payout. */
export function PayoutBM(props: Props) {
  // React drops the state of a component whose key changes, so the draft and the step of the last
  // payout do not carry over to the next.
  return <Payout key={useOpeningKey(props.visible)} {...props} />;
}

function Payout({ visible, type = STANDARD_TYPE, onClose, onHidden, onSent }: Props) {
  const s = usePack(payoutStrings);
  const user = useCurrentUser();
  const { tokens, prices, loading, reload } = usePayoutTokens(visible);
  const [checked, setChecked] = useState<PayoutDraft>();
  // Kept apart from `checked`, so that going back can turn this off while the draft stays and
  // fills the form again.
  const [isConfirming, setConfirming] = useState(false);
  const sending = useSendPayout(checked, onSent);

  function review(draft: PayoutDraft) {
    const refusal = payoutRefusal(draft, type, prices, s);
    // Returns before any state changes, so the form stays as it is behind the alert and the member
    // can correct it.
    if (refusal) return showAlert({ title: s.failed, message: refusal });
    setChecked(draft);
    setConfirming(true);
  }

  // The order of the cases matters. The summary comes before the look at `tokens`, so a change in
  // that list cannot push it away. Tokens that are there win over `loading`, so a reload does not
  // replace the form. The state with the retry is left for an empty list that is not loading,
  // whether the load failed or brought nothing.
  function content() {
    if (checked && isConfirming)
      return (
        <PayoutSummary
          token={tokenName(checked.token)}
          amount={checked.amount}
          transferFrom={user}
          transferTo={checked.member}
          selectedWallet={checked.selectedWallet}
          externalAddress={checked.address}
          fee={outsideFeeOf(checked).toNumber()}
          sending={sending.busy}
          onClose={() => setConfirming(false)}
          onPressConfirm={sending.pay}
        />
      );
    if (tokens.length > 0) return <PayoutForm tokens={tokens} initial={checked} onNext={review} />;
    return loading ? <LoadingState /> : <ErrorState onRetry={() => void reload()} />;
  }

  // A tap beside the sheet does not close it, so a half-filled form is not lost by accident.
  return (
    <Sheet
      visible={visible}
      title={isConfirming ? s.summary : s.title}
      closeOnBackdrop={false}
      onClose={() => !sending.busy && onClose()}
      onBack={isConfirming ? () => !sending.busy && setConfirming(false) : undefined}
      onHidden={onHidden}
    >
      {content()}
    </Sheet>
  );
}
