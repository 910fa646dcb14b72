/*
 * Sheet form that sends one of two tokens to another member. The recipient comes from useRecipient
 * and the typed amount is checked again on each render; the button opens only when both are there.
 * usePayment is given the steps around WalletTransfers.send: a confirmation, the request itself,
 * and what follows success or refusal. The note is kept under the recipient's name, so that a
 * transfer without an answer can later be recognised among the moves.
 */
import { useEffect, useState } from 'react';

import { money, tokenText } from '@/core/format/money/money';
import { usePayment } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { noteSent } from '@/lib/typedTexts';
import { useOnChange } from '@/lib/useOnChange';
import { useTyped } from '@/lib/useTyped';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { alertWalletError, errText } from '@/money/balance/walletErrors';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { toast } from '@/ui/toast';

import { RecipientField } from './RecipientField';
import { TokenChoice } from './TokenChoice';
import { checkAmount, hasArrived, maxAmountText, type TransferNote } from './transferRules';
import { useRecipient } from './useRecipient';

const MAX_NOTE_LENGTH = 140;
const NO_NOTE: TransferNote = { text: '' };
/**
 * One shared array, so that a missing moves prop is the same object on each render.
 */
const NO_MOVES: readonly WalletActivityRow[] = [];

interface Props {
  visible: boolean;
  token: BalanceToken;
  onTokenChange: (token: BalanceToken) => void;
  /** Missing while it is not known. */
  sendable: WalletOfflineBalances | undefined;
  /**
   * Feeds the hint only. The cap on the amount comes from sendable.
   */
  lockedVcvq: number;
  moves?: readonly WalletActivityRow[];
  initialUsername?: string;
  onClose: () => void;
}

export function TransferForm({
  visible,
  token,
  onTokenChange,
  sendable,
  lockedVcvq,
  moves = NO_MOVES,
  initialUsername,
  onClose,
}: Props) {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const choice = useRecipient(initialUsername);
  const [typed, setTyped] = useState('');

  const { recipient } = choice;
  const available = sendable?.[token];
  // Empty or zero input gives neither amount nor problem, so the button is disabled without an
  // error text. With 100 vCVQ available, "101" gives a problem and the amount falls back to 0.
  const { amount = 0, problem } = checkAmount(typed, token, available);
  const showsLock = token === 'vCVQ' && lockedVcvq > 0;
  const username = recipient?.username ?? '';
  const what = ['transfer', username];
  // What did not arrive is there again once its recipient is chosen.
  const [keptNote, keepNote] = useTyped(what, NO_NOTE);
  // Undefined until the member edits the note, and until then the kept one shows. An emptied field
  // is '' and still wins over the kept text.
  const [typedNote, setTypedNote] = useState<string>();
  const note = typedNote ?? keptNote.text;
  // It stays when another recipient is chosen.
  useOnChange(username, () => typedNote !== undefined && keepNote({ text: typedNote }));
  const isNoteThere = hasArrived(keptNote, username, moves);
  // The key is written out again because what is a new array on each render and would rerun the
  // effect each time.
  useEffect(() => {
    if (isNoteThere) noteSent(['transfer', username], false);
  }, [isNoteThere, username]);
  const message = `${tokenText(amount, token)} → @${username}`;

  const sending = usePayment({
    what,
    terms: [token, amount],
    newIdAfter: 'leaving',
    // The name is looked up only after the member has agreed, so the check is as late as it can be
    // before sending.
    confirm: async () =>
      (await confirmAlert({
        title: s.walletSendConfirm,
        message,
        confirmText: strings.send,
        cancelText: strings.cancel,
      })) && choice.isStillSame(),
    send(requestId) {
      // hasArrived compares notes exactly, so the text that is kept must be the trimmed one that
      // is sent.
      const text = note.trim();
      // A retry with the same text keeps the first list of ids. If that list was [a] and the
      // unanswered transfer has since appeared as b, a new list would hold b too and hasArrived
      // could no longer find it.
      if (!keptNote.before || text !== keptNote.text) keepNote({ text, before: moves.map(({ id }) => id) });
      return WalletTransfers.send(username, token, amount, text, requestId);
    },
    onDone() {
      toast.show(message, toast.LONG);
      onClose();
    },
    onRefused: (error) => alertWalletError(errText(error)),
  });

  // Keeping the text without before makes hasArrived false until the next send.
  function setNote(text: string) {
    setTypedNote(text);
    keepNote({ text });
  }

  return (
    <Sheet visible={visible} title={strings.send} sending={sending} onClose={onClose}>
      <RecipientField choice={choice} />
      <TokenChoice value={token} sendable={sendable} onChange={onTokenChange} />
      <BrandInput
        label={s.walletAmount}
        placeholder="0"
        keyboardType={token === 'rAVUD' ? 'decimal-pad' : 'number-pad'}
        value={typed}
        onChangeText={setTyped}
        rightAction={
          available === undefined
            ? undefined
            : { label: s.walletMax, onPress: () => setTyped(maxAmountText(available, token)) }
        }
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
        title={strings.send}
        disabled={!recipient || !amount}
        loading={sending.busy}
        onPress={sending.pay}
      />
    </Sheet>
  );
}
