/*
 * Puts a notice about the activation fee into the opening form. The bank's answer is loaded while
 * the screen is being watched, and nothing is drawn until it says that a fee is required and
 * describes the wallet.
 */
import { money2 } from '@/core/format/money/amounts';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { Bank } from '@/money/bank/client/Bank';
import { AmberNotice } from '@/money/bank/kit/AmberNotice';
import { eur } from '@/money/bank/kit/eur';
import { useT } from '@/money/bank/kit/useT';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Tells that an activation fee will be due, and whether the wallet covers it. */
export function OpenActivationNotice() {
  const t = useT();
  const activation = useLoadWhile(useIsWatched(), Bank.activation);
  // No answer yet, no fee required and no wallet in the answer all end here, so the lines below
  // can rely on the wallet.
  if (!activation?.required || !activation.wallet) return null;

  // Whether the wallet covers the fee is the answer's own verdict; nothing is compared here. The
  // euro equivalent is shown when it does cover it.
  const { ravud, eurEquivalent, sufficient } = activation.wallet;
  const vusdc = money2(ravud);
  return (
    <AmberNotice
      lines={[
        t('bqActOpenNotice', { amount: eur(activation.amount) }),
        sufficient
          ? t('bqActOpenWallet', { vusdc, eur: eur(eurEquivalent) })
          : t('bqActOpenWalletShort', { vusdc }),
      ]}
    />
  );
}
