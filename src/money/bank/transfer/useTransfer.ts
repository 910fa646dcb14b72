import { noop } from 'es-toolkit';
import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { Bank } from '@/money/bank/client/Bank';
import type { BankBeneficiary } from '@/money/bank/client/BankAccount';
import type { TransferScheme } from '@/money/bank/client/BankStatus';
import type { BankTransferQuote, TransferBody } from '@/money/bank/client/BankTransfer';
import { errText } from '@/money/bank/kit/errText';
import { compactIban } from '@/money/bank/kit/iban';
import { type BankKey, useT } from '@/money/bank/kit/useT';

import { bodyOf, EMPTY_DRAFT, type TransferDraft } from './transferRules';

/** What the member is asked to confirm. Without a quote, the bank works out the fee as it sends. */
interface Agreement {
  body: TransferBody;
  quote?: BankTransferQuote;
  isQuoting: boolean;
}

const SENT: Partial<Record<string, BankKey>> = { pending: 'bqSentQueued', sandbox: 'bqSentRecorded' };

/** A transfer as it is written, priced and sent. It lives with the bank's screen, so that a look at another tab or account loses nothing. */
export function useTransfer(schemes: readonly TransferScheme[]) {
  const t = useT();
  const [draft, setDraft] = useState(EMPTY_DRAFT);
  const [agreed, setAgreed] = useState<Agreement>();
  const [result, setResult] = useState<{ ok: boolean; text: string }>();
  const body = agreed?.body ?? bodyOf(draft);

  function complete(status: string) {
    setResult({ ok: true, text: t(SENT[status] ?? 'bqSent') });
    setAgreed(undefined);
    setDraft((now) => ({ ...now, amount: '', reference: '' }));
  }

  const payment = usePayment({
    what: ['bank-transfer', compactIban(body.iban)],
    // The rest can differ in a repeat, for example once the payee is picked from the saved ones.
    terms: body.amount,
    newIdAfter: 'leaving',
    async send(requestId) {
      // It shows here also when the member has looked at another tab meanwhile.
      try {
        complete(await Bank.transfer({ ...body, requestId }));
      } catch (error) {
        if (isRefusal(error)) setResult({ ok: false, text: errText(t, error) });
        throw error;
      }
    },
    onDone: noop,
  });
  const { pay, busy } = payment;

  /** What was priced is what is sent, so a change takes the confirmation back. */
  function change(fields: Partial<TransferDraft>) {
    if (busy) return;
    setDraft((now) => ({ ...now, ...fields }));
    setAgreed(undefined);
  }

  function fillIn({ name, ibanFormatted: iban, bic = '' }: BankBeneficiary) {
    const scheme = bic && schemes.includes('SWIFT') ? 'SWIFT' : draft.scheme;
    change({ name, iban, bic, scheme });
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
    sending: payment,
    busy,
    change,
    fillIn,
    check: () => void check(),
    edit: () => setAgreed(undefined),
    send,
  };
}

export type TransferState = ReturnType<typeof useTransfer>;
