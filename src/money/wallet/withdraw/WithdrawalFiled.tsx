/*
 * Confirms to the member that a withdrawal has been requested, and explains that approval is
 * manual and takes time. From here one button pushes the wallet history, where the request can be
 * followed, and the other goes back.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { goBack, push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Notice } from '@/ui/states/Notice';

import { PAYOUT_STATUS_TEXTS } from './PayoutRequest';
import { withdrawStrings } from './withdrawStrings';

const { PENDING, ACCEPTED, REJECTED } = PAYOUT_STATUS_TEXTS;
/**
 * Built once, when the module loads, from the same status labels as `PAYOUT_STATUS_TEXTS`, so
 * renaming a status there changes this text too. It is English in each language, unlike the titles
 * around it.
 */
const WHAT_FOLLOWS = `Your request is pending manual approval. Our team sends the tokens after review — typically within 24–48h, not instantly. Follow the status in WALLET ACTIVITY: "${PENDING}" while under review, then "${ACCEPTED}" (with the on-chain transaction) or "${REJECTED}".`;

export function WithdrawalFiled() {
  const common = useStrings();
  const strings = usePack(withdrawStrings);
  return (
    <WalletPage back={<BackChevron />} title={strings.wdTitle}>
      <Notice tone="success" title={strings.wdRequested} message={WHAT_FOLLOWS} />
      <BrandButton title={strings.wdViewStatus} onPress={() => push(screens.walletTxHistory)} />
      <BrandButton variant="ghost" title={common.Done} onPress={goBack} />
    </WalletPage>
  );
}
