/*
 * Turns the state of a swap into one block of feedback. A result wins over everything else and
 * shows the amount received with links to its transactions; otherwise the phase picks a progress
 * text, and a phase without one falls through to the error message.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { transactionUrl } from '@/money/keys/chain/transactionUrl';
import { FormError } from '@/money/wallet/forms/FormError';
import { weiToHumanLocal } from '@/money/wallet/history/activityFormat';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import type { PolSwapState } from './createPolSwap';
import { polSwapStrings } from './polSwapStrings';

/**
 * Without a hash nothing is drawn, so a result that has no burn transaction shows just the swap
 * link.
 */
function ExplorerLink({ title, hash }: { title: string; hash: string | undefined }) {
  return hash ? <TextButton title={title} onPress={() => void openWebUrl(transactionUrl(hash))} /> : null;
}

/** What the swap is doing, or how it ended. */
export function SwapProgress({ swap: { phase, message, result } }: { swap: PolSwapState }) {
  const strings = usePack(polSwapStrings);

  // Tested before the phase, so a result at hand is shown whatever the phase says.
  if (result) {
    return (
      <Notice tone="success" message={`✅ ${weiToHumanLocal(result.amountCVQ)} vCVQ on-chain received`}>
        <ExplorerLink title={strings.swapViewSwapTx} hash={result.swapTxHash} />
        <ExplorerLink title={strings.swapViewBurnTx} hash={result.burnTxHash} />
      </Notice>
    );
  }

  // Only phases in which the member waits for a deposit have a text. While polling, the swap's own
  // message takes precedence over the general one.
  const steps: Partial<Record<typeof phase, string>> = {
    signing: strings.swapConfirmBiometrics,
    broadcasting: strings.swapSendingTx,
    polling: message ?? strings.swapSendingTx,
  };
  const step = steps[phase];
  // The message may be undefined here, as in a phase that is neither a step nor a failure.
  if (!step) return <FormError message={message} />;
  return (
    <Card style={styles.step}>
      <ActivityIndicator accessibilityLabel={step} size="small" />
      <Typography aria-live="polite" style={styles.text}>
        {step}
      </Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
