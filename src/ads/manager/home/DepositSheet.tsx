/*
 * Shows the address to send USDC to, takes the hash of the transfer and has it checked by the
 * server. A confirmed amount is toasted, the field emptied, the amount handed to the parent and
 * the sheet closed; a pending or rejected one leaves the sheet open with a message. The typed hash
 * and the running check are both kept under a key made of the account, so they outlive the sheet
 * when the member leaves the screen.
 */
import { useState } from 'react';

import { adsErrorText } from '@/ads/manager/adsErrorText';
import { AdsManager } from '@/ads/manager/AdsManager';
import { adsStrings } from '@/ads/manager/adsStrings';
import { usdc } from '@/ads/manager/usdc';
import { isRefusal } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { copyWithToast } from '@/ui/copyWithToast';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

/**
 * 0x and exactly 64 hex digits, in either case. Spaces around it are trimmed before the test.
 */
const HASH = /^0x[\da-f]{64}$/i;

interface Props {
  visible: boolean;
  accountId: string;
  treasuryAddress?: string;
  /** Gets what was credited just now. */
  onDeposit: (amountUsdc: number) => Promise<void>;
  onClose: () => void;
}

/** Funds an ad account with USDC that the member has sent on the chain. A hash can be checked again and again. */
export function DepositSheet({ visible, accountId, treasuryAddress, onDeposit, onClose }: Props) {
  const strings = usePack(adsStrings);
  const what = ['ad deposit', accountId];
  const [typed, setTyped] = useTyped(what, '');
  const [message, setMessage] = useState<string>();

  // The false it returns ends the submit as not done, so onClose is not called and the hash stays
  // for another try.
  const complain = (text: string) => {
    setMessage(text);
    return false;
  };

  const checking = useSubmit(
    async () => {
      const hash = typed.trim();
      if (!HASH.test(hash)) return complain(strings.adsTxInvalid);
      // Takes away the complaint about the try before, which would otherwise stand beside the new
      // check.
      setMessage(undefined);
      const { status, amountUsdc, note } = await AdsManager.deposit(accountId, hash);
      if (status === 'pending')
        return complain(`${strings.adsDepositPending} (${note}). ${strings.adsRetryMinute}`);
      // Any status but pending and confirmed counts as rejected, and its note is shown as the
      // reason.
      const isConfirmed = status === 'confirmed';
      if (isConfirmed) {
        toast.show(`${strings.adsDepositOk}: ${usdc(amountUsdc)} USDC`, toast.LONG);
        // Emptied on success alone. After a pending answer the same hash is needed again.
        setTyped('');
      }
      // Also after a refusal: an earlier try may have been credited, and its answer lost.
      await onDeposit(isConfirmed ? amountUsdc : 0);
      if (!isConfirmed) setMessage(`${strings.adsDepositRejected}: ${note}`);
      return isConfirmed;
    },
    {
      what,
      // A refusal is a definite answer and gets its own text. After any other error the deposit
      // may have gone through, so the member is told to wait and try again, not that it failed.
      onError: (error) =>
        setMessage(
          isRefusal(error) ? adsErrorText(error) : `${strings.adsDepositPending}. ${strings.adsRetryMinute}`,
        ),
      onDone: onClose,
    },
  );

  // Begun before the member left and came back, it knows nothing of the balance that shows now.
  const [isResumed] = useState(checking.busy);
  // Runs when busy changes, and acts when a check found running at mount has ended. The amount is
  // 0 because the credit went to the screen that is gone; the reload brings the true balance.
  useOnChange(checking.busy, () => isResumed && !checking.busy && onDeposit(0));

  return (
    <Sheet
      visible={visible}
      title={strings.adsTopUp}
      sending={checking}
      closeOnBackdrop={false}
      onClose={onClose}
    >
      {treasuryAddress ? (
        <>
          <Typography>{strings.adsTopUpText}</Typography>
          <Touchable
            accessibilityLabel={`${strings.adsTapToCopy}: ${treasuryAddress}`}
            onPress={() => copyWithToast(treasuryAddress, strings.adsCopied)}
            style={styles.address}
          >
            <Typography variant="mono">{treasuryAddress}</Typography>
            <Typography variant="eyebrow">{strings.adsTapToCopy}</Typography>
          </Touchable>
          <BrandField
            label={strings.adsTxHash}
            placeholder="0x…"
            autoCapitalize="none"
            autoCorrect={false}
            value={typed}
            onChangeText={setTyped}
            error={message}
          />
          <BrandButton
            title={strings.adsVerifyTopUp}
            loading={checking.busy}
            onPress={checking.submit}
            style={styles.verify}
          />
        </>
      ) : (
        <Typography>{strings.adsTopUpOff}</Typography>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  verify: { marginTop: 16 },
  address: {
    gap: 4,
    marginVertical: 16,
    padding: 14,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: P.edge,
    borderRadius: 14,
  },
});
