import { memoize } from 'es-toolkit';
import { useState } from 'react';

import { CodedError } from '@/core/http/CodedError';
import { isRefusal } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { noteSent, noteUnsent, setTyped, typedTexts } from '@/lib/typedTexts';
import { keyOfWhat } from '@/lib/underWay';
import { useIsMounted } from '@/lib/useIsMounted';
import { useTyped } from '@/lib/useTyped';
import { Bank } from '@/money/bank/client/Bank';
import type { BankBeneficiary } from '@/money/bank/client/BankAccount';
import type { TransferScheme } from '@/money/bank/client/BankStatus';
import type { BankTransferQuote, TransferBody } from '@/money/bank/client/BankTransfer';
import { bankTransfers, SENT_BEFORE } from '@/money/bank/client/bankTransfers';
import { errText } from '@/money/bank/kit/errText';
import { compactIban } from '@/money/bank/kit/iban';
import { type BankKey, useT } from '@/money/bank/kit/useT';

import { bodyOf, NO_TEXTS, type TransferDraft } from './transferRules';

/** What the member is asked to confirm. Without a quote, the bank works out the fee as it sends. */
interface Agreement {
  body: TransferBody;
  quote?: BankTransferQuote;
  isQuoting: boolean;
}

/** The form's text. Its payment goes by the payee, whom an empty form does not know yet. */
const FORM = ['bank transfer form'];

const SENT: Partial<Record<string, BankKey>> = { pending: 'bqSentQueued', sandbox: 'bqSentRecorded' };

/** A transfer as it is written, priced and sent. It lives with the bank's screen, so that a look at another tab or account loses nothing. */
export function useTransfer(schemes: readonly TransferScheme[]) {
  const t = useT();
  const [texts, setTexts] = useTyped(FORM, NO_TEXTS);
  /** What was there again when the form was opened. */
  const [returned] = useState(texts);
  // It does not come back with the rest: one that got no answer may have gone through.
  const [amount, setAmount] = useState('');
  const draft = { ...texts, amount };
  const isMounted = useIsMounted();
  const [agreed, setAgreed] = useState<Agreement>();
  const [result, setResult] = useState<{ ok: boolean; text: string }>();
  const [makeFor] = useState(() => memoize((_payee: string) => bankTransfers.begin()));
  /** How often it was learnt of an earlier try what became of it. The next one is another, also for the same amount. */
  const [learnt, setLearnt] = useState<Partial<Record<string, number>>>({});
  const body = agreed?.body ?? bodyOf(draft);
  const payee = compactIban(body.iban);

  const startAnew = () => setLearnt((now) => ({ ...now, [payee]: (now[payee] ?? 0) + 1 }));

  /** Whoever has left the form may be writing the next one in another. */
  const replaceSent = (next: typeof texts) => setTexts((now) => (now === texts ? next : now));

  function complete(text: string) {
    setResult({ ok: true, text });
    setAgreed(undefined);
    setAmount('');
    replaceSent(isMounted() ? { ...texts, reference: '' } : NO_TEXTS);
    noteSent(FORM, true);
    return text;
  }

  const payment = usePayment({
    what: ['bank-transfer', payee],
    terms: [body.amount, learnt[payee]],
    newIdAfter: 'leaving',
    async send(requestId) {
      // It shows here also when the member has looked at another tab meanwhile.
      try {
        const sent = await makeFor(payee)({ ...body, requestId });
        const status = typeof sent === 'string' ? sent : sent.status;
        if (status === SENT_BEFORE || status === 'rejected') startAnew();
        if (status === SENT_BEFORE) return complete(new AlreadyMadeError().message);
        // One that was looked for may have been refused since.
        if (status === 'rejected') throw new CodedError(t('bqTxRejected'));
        return complete(t(SENT[status] ?? 'bqSent'));
      } catch (error) {
        if (isRefusal(error)) setResult({ ok: false, text: errText(t, error) });
        // Whoever has left the form can no longer set its text.
        const now = typedTexts.get()[keyOfWhat(FORM)]?.fields[''] ?? NO_TEXTS;
        if (now === NO_TEXTS) setTyped(FORM, '', texts);
        noteUnsent(FORM);
        throw error;
      }
    },
    // Also in a form that was opened since: whoever has written the same again there would send it twice.
    onDone: complete,
  });
  const { pay, busy } = payment;
  // One that was left on its way holds up the next to the same payee, but nobody who is still writing.
  const sending = { ...payment, busy: busy && agreed !== undefined };

  /** What was priced is what is sent, so a change takes the confirmation back. */
  function change({ amount: typedAmount, ...fields }: Partial<TransferDraft>) {
    if (sending.busy) return;
    if (typedAmount !== undefined) setAmount(typedAmount);
    setTexts((now) => ({ ...now, ...fields }));
    setAgreed(undefined);
  }

  function fillIn({ name, ibanFormatted: iban, bic = '' }: BankBeneficiary) {
    const scheme = bic && schemes.includes('SWIFT') ? 'SWIFT' : draft.scheme;
    const isForOther =
      draft.reference === returned.reference && compactIban(iban) !== compactIban(returned.iban);
    change({ name, iban, bic, scheme, reference: isForOther ? '' : draft.reference });
  }

  async function check() {
    const asked = bodyOf(draft);
    setAgreed({ body: asked, isQuoting: true });
    // The bank may send what it could not price.
    const quote = await Bank.quoteTransfer(asked).catch(() => undefined);
    setAgreed((now) => (now?.body === asked ? { body: asked, quote, isQuoting: false } : now));
  }

  function send() {
    setResult(undefined);
    pay();
  }

  return {
    draft,
    agreed,
    result,
    /** For the form, wherever it stands. */
    sending,
    busy,
    change,
    fillIn,
    check: () => void check(),
    edit: () => setAgreed(undefined),
    send,
  };
}

export type TransferState = ReturnType<typeof useTransfer>;
