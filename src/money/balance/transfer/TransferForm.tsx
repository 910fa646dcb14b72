import { useState } from 'react';

import { money, tokenText } from '@/core/format/money/money';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { alertWalletError, errText } from '@/money/balance/walletErrors';
import { confirmAlert } from '@/platform/confirmAlert';
import { randomUuid } from '@/platform/random';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { toast } from '@/ui/toast';

import { RecipientField } from './RecipientField';
import { TokenChoice } from './TokenChoice';
import { checkAmount, maxAmountText } from './transferRules';
import { useRecipient } from './useRecipient';

const MAX_NOTE_LENGTH = 140;

interface Props {
  token: BalanceToken;
  onTokenChange: (token: BalanceToken) => void;
  sendable: WalletOfflineBalances;
  lockedVcvq: number;
  initialUsername?: string;
  onSent: () => void;
}

export function TransferForm({ token, onTokenChange, sendable, lockedVcvq, initialUsername, onSent }: Props) {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const choice = useRecipient(initialUsername);
  const [typed, setTyped] = useState('');
  const [note, setNote] = useState('');
  // One id for as long as the form lives: a send repeated after a lost answer moves the money once.
  const [requestId] = useState(randomUuid);

  const { recipient } = choice;
  const { amount, problem } = checkAmount(typed, token, sendable[token]);
  const showsLock = token === 'vCVQ' && lockedVcvq > 0;

  const sending = useSubmit(
    async () => {
      if (!recipient || !amount) return;
      const message = `${tokenText(amount, token)} → @${recipient.username}`;
      const question = {
        title: s.walletSendConfirm,
        message,
        confirmText: s.walletSend,
        cancelText: strings.cancel,
      };
      if (!(await confirmAlert(question))) return;

      await WalletTransfers.send(recipient.username, token, amount, note.trim(), requestId);
      toast.show(message, toast.LONG);
      onSent();
    },
    (error) => alertWalletError(errText(error)),
  );

  return (
    <>
      <RecipientField choice={choice} />
      <TokenChoice value={token} sendable={sendable} onChange={onTokenChange} />
      <BrandInput
        label={s.walletAmount}
        placeholder="0"
        keyboardType={token === 'rAVUD' ? 'decimal-pad' : 'number-pad'}
        value={typed}
        onChangeText={setTyped}
        rightAction={{ label: s.walletMax, onPress: () => setTyped(maxAmountText(sendable[token], token)) }}
        hint={showsLock ? fill(s.walletVcvqLockedNote, { amount: money(lockedVcvq, 0) }) : undefined}
        errorText={problem && s[problem]}
      />
      <BrandInput
        placeholder={s.walletNote}
        maxLength={MAX_NOTE_LENGTH}
        value={note}
        onChangeText={setNote}
      />
      <BrandButton
        title={s.walletSend}
        disabled={!recipient || !amount}
        loading={sending.busy}
        onPress={() => sending.submit()}
      />
    </>
  );
}
