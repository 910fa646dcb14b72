/*
 * Joins the menu row to two sheets, one to enter and send a payout and one to show those sent.
 * `showProgress` links them: it stores the payout first and then swaps the sheets, so the dialog
 * has the new entry to show.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { useSheet } from '@/ui/overlays/useSheet';
import { BrandRow } from '@/ui/rows/BrandRow';

import { PaymentProcessingDialog } from './PaymentProcessingDialog';
import { PayoutBM } from './PayoutBM';
import type { PayoutProgressItem } from './PayoutProgressItem';
import { payoutStrings } from './payoutStrings';

/** The menu's way to a payout. Its dialog shows those sent from here, the newest first. */
export function PayoutsRow() {
  const s = usePack(payoutStrings);
  const sheet = useSheet();
  const progress = useSheet();
  // Kept in memory only, so the list starts empty each time the row mounts.
  const [payouts, setPayouts] = useState<PayoutProgressItem[]>([]);

  function showProgress(payout: PayoutProgressItem) {
    setPayouts((earlier) => [payout, ...earlier]);
    // The dialog is opened by way of the first sheet's closing, not beside it.
    sheet.closeThen(progress.open);
  }

  return (
    <>
      <BrandRow icon={appGlyphs.PayoutIcon} label={s.title} sub={s.menuHint} onPress={sheet.open} />
      <PayoutBM {...sheet.props} onSent={showProgress} />
      <PaymentProcessingDialog
        isVisible={progress.visible}
        popUpText={s.progressNote}
        payoutList={payouts}
        onPressCancle={progress.close}
      />
    </>
  );
}
