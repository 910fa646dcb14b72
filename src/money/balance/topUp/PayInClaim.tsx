import { useState } from 'react';

import { isGone } from '@/core/http/isGone';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { sendingStrings } from '@/core/sending/sendingStrings';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { alertWalletError } from '@/money/balance/walletErrors';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { View } from '@/ui/primitives';
import { outcomeText } from '@/ui/screen/outcomeText';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { isTxHash } from './payInRules';

/** What the chain does not show (yet) is the payment, and says nothing about the request for it. */
const isRequestGone = (error: unknown) => isGone(error) && !readFailure(error).code?.startsWith('TX_');

interface Props {
  intentId: string;
  creditedText?: string;
  /** The transaction still waits for confirmations. */
  onRecorded: () => void;
  /** Whether the service may have recorded it, although no answer came. */
  onFailed: (isMaybeRecorded: boolean) => void;
  onClaimed: () => void;
}

/** The way in when the credit did not come by itself: the member names the transaction. */
export function PayInClaim({ intentId, creditedText, onRecorded, onFailed, onClaimed }: Props) {
  const s = usePack(balanceStrings);
  const { changedMeanwhile } = usePack(sendingStrings);
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');

  const claim = useSubmit(
    async () => {
      const hash = typed.trim();
      if (!isTxHash(hash)) {
        showAlert({ title: s.walletTxInvalid });
        return;
      }
      const { status } = await WalletOffline.claimPayIn(intentId, hash);
      const isCredited = status === 'credited';
      if (!isCredited) onRecorded();
      toast.show(isCredited ? (creditedText ?? s.walletCredited) : s.walletClaimWaiting, toast.LONG);
      setOpen(false);
      onClaimed();
    },
    (error) => {
      // It was credited meanwhile, or cancelled on another phone. The page shows which, once it has loaded again.
      if (isRequestGone(error)) toast.show(changedMeanwhile, toast.LONG);
      else alertWalletError(outcomeText(error, plainWords(error)));
      onFailed(!isRefusal(error));
      // Once it is credited, nobody may be asked for the money any more.
      onClaimed();
    },
  );

  if (!isOpen)
    return <TextButton underlined title={s.walletNoCredit} color={P.ink} onPress={() => setOpen(true)} />;
  return (
    <View>
      <BrandInput
        label={s.walletTxHash}
        placeholder="0x…"
        autoCapitalize="none"
        autoCorrect={false}
        value={typed}
        onChangeText={setTyped}
      />
      <BrandButton title={s.walletVerify} loading={claim.busy} onPress={() => claim.submit()} />
    </View>
  );
}
