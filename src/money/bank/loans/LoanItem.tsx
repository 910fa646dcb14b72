/*
 * Shows one loan with its state and terms, and offers the actions that fit: cancel a submitted
 * request, answer an approved offer, open the signed PDF or the plan, pay the next instalment.
 * Messages and reloads go up to the parent, which also holds whether the plan or the signing is
 * open. Paying is the delicate path: the shown instalment is checked against those already paid,
 * and the member may be asked, before anything is sent.
 */
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { phoneDate } from '@/core/format/phoneDates';
import { openWebUrl } from '@/core/openWebUrl';
import { isUnsettled } from '@/core/payment/requestIds';
import { usePayment } from '@/core/payment/usePayment';
import { useLanguage } from '@/i18n/appLanguage';
import { useSubmit } from '@/lib/useSubmit';
import { Banking } from '@/money/balance/client/Banking';
import type { Loan } from '@/money/balance/client/Loan';
import { Link } from '@/money/bank/consents/Link';
import { B } from '@/money/bank/kit/B';
import { errText } from '@/money/bank/kit/errText';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { confirmAlert } from '@/platform/confirmAlert';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { LoanOfferPanel } from './LoanOfferPanel';
import { LoanPlan } from './LoanPlan';
import { dueDate, loanMoney, nextInstallment, purposeLabel, statusLabel } from './loanRules';
import type { LoanMessage } from './Loans';
import { fetchPaid, payInstalment } from './payInstalment';

interface Props {
  loan: Loan;
  /** The last instalment may have been paid since, so no other is taken. */
  isOutdated: boolean;
  /**
   * Keeps the pay link busy, so that no press falls on an instalment that is about to be replaced.
   */
  isReloading: boolean;
  isPlanOpen: boolean;
  onTogglePlan: () => void;
  isSigning: boolean;
  onSigning: (isSigning: boolean) => void;
  onChanged: () => unknown;
  onMessage: (message: LoanMessage | undefined) => void;
}

/**
 * The rest, `signing`, is isSigning and onSigning, which go to the offer panel untouched.
 */
export function LoanItem({
  loan,
  isOutdated,
  isReloading,
  isPlanOpen,
  onTogglePlan,
  onChanged,
  onMessage,
  ...signing
}: Props) {
  const t = useT();
  const lang = useLanguage();
  const { id, status, terms, offer, plan } = loan;
  // Without an active loan there is no next instalment, and so neither its line nor the pay link.
  const next = status === 'active' ? nextInstallment(loan) : undefined;
  // Also serves as the message of the question in wantsNext, so the member confirms the very
  // amount and date that the item shows.
  const nextText =
    next &&
    `${t(next.status === 'late' ? 'bkLoanLate' : 'bkLoanNext')}: ${loanMoney(loan, next.amount)} · ${dueDate(next)}`;
  // The number shown at mount, which later renders do not change. It tells wantsNext whether the
  // item has moved on since. A loan that has no next instalment yet counts from 1.
  const [firstShown] = useState(next?.n ?? 1);
  const tellFailure = (error: unknown) => onMessage({ ok: false, text: errText(t, error) });

  // Shared by the offer panel and the signed PDF link, so both show the same busy state.
  const pdf = useSubmit(async () => openWebUrl(await Banking.loanPdfUrl(id, lang)), tellFailure);
  // Success and failure both end in a reload, but only the failure leaves a message.
  const cancel = useSubmit(
    async () => {
      onMessage(undefined);
      await Banking.cancelLoan(id);
      await onChanged();
    },
    (error) => {
      tellFailure(error);
      // It may be cancelled although no answer came, or approved meanwhile.
      void onChanged();
    },
  );
  // The bank pays whichever instalment is next, so a press counts only for the one that is shown.
  const what = ['loan-instalment', id];
  // The instalment's number is passed as the terms, so a payment is tied to that instalment and
  // not just to the loan.
  const payment = usePayment({
    what,
    terms: next?.n,
    // True only if the shown instalment is not among the paid ones and the member wants it. The
    // paid check comes first, so that nobody is asked about an instalment that is already settled.
    async confirm() {
      onMessage(undefined);
      return !(await isPaidAlready()) && wantsNext();
    },
    // Whoever was told to try again would pay the next one.
    send: async () => next && payInstalment({ loanId: id, n: next.n }),
    // The same toast as in isPaidAlready, so the member reads the same words whichever way the
    // payment is found to be done.
    onDone: () => toast.show(t('bkLoanPaid')),
    onRefused: tellFailure,
  });

  /** From another phone, or by an earlier press that reached the bank late. */
  async function isPaidAlready() {
    // Without a next instalment nothing matches and the answer is false. On a match the reload is
    // awaited before true is returned.
    if (!(await fetchPaid(id)).some(({ n }) => n === next?.n)) return false;
    toast.show(t('bkLoanPaid'));
    await onChanged();
    return true;
  }

  /** Whoever has just paid the last one and taps on, or never heard that it was paid, may mean that one. */
  async function wantsNext() {
    // Mounted at instalment 3, a press pays 3 without a question unless the payment of 2 is still
    // unsettled. Once the item shows 4, that differs from firstShown and the question is asked, as
    // it is for each one after it until the item is mounted again.
    if (!next || (next.n === firstShown && !(await isUnsettled([what, next.n - 1])))) return true;
    const isSure = await confirmAlert({
      title: t('bkLoanPaid'),
      message: nextText,
      confirmText: t('bkLoanPayNow'),
      cancelText: t('bqCancel'),
    });
    // The question may have stood open overnight.
    return isSure && !(await isPaidAlready());
  }

  // The bank's terms go before what was asked for: a request for 5000 over 24 months with terms of
  // 4000 over 36 is titled with 4000 and 36. Before there are terms, the request's own figures
  // stand.
  const title = [
    loanMoney(loan, terms?.amount ?? loan.amount),
    `${terms?.months ?? loan.months} ${t('bkMonths')}`,
    purposeLabel(loan.purpose, t),
  ];

  // Everything from the instalment down depends on `terms`, so a loan without them shows only its
  // title, its state, a note if there is one, and the cancel link while it is submitted.
  return (
    <Panel style={styles.item}>
      <View style={s.row}>
        <IconBubble name="briefcase" />
        <View style={s.grow}>
          <Text style={s.body}>{dotted(...title)}</Text>
          <Text style={s.small}>{`${statusLabel(status, t)} · ${phoneDate(loan.createdAt)}`}</Text>
        </View>
        {status === 'submitted' && (
          <Link role="button" label={t('bkCancel')} icon="x" busy={cancel.busy} onPress={cancel.submit} />
        )}
      </View>
      {loan.adminNote && <Text style={s.p}>{`“${loan.adminNote}”`}</Text>}
      {terms && (
        <View>
          <Text style={[s.h2, styles.terms]}>
            {`${loanMoney(loan, terms.installment)} / ${t('bkMonthShort')}`}
          </Text>
          <Text style={s.small}>
            {/* Each in its own direction, or Arabic takes the amounts apart. */}
            {[
              `TAN ${terms.rate}%`,
              `TAEG ${terms.taeg}%`,
              `${t('bkLoanInterest')} ${loanMoney(loan, terms.totalInterest)}`,
              `${t('bkLoanFees')} ${loanMoney(loan, terms.fee)}`,
            ]
              .map((part) => `\u2068${part}\u2069`)
              .join(' · ')}
          </Text>
          {next && (
            <Text style={[s.body, styles.next, next.status === 'late' && styles.late]}>{nextText}</Text>
          )}
          {status === 'approved' && offer && (
            <LoanOfferPanel {...signing} id={id} offer={offer} pdf={pdf} onMessage={onMessage} />
          )}
          <View style={styles.links}>
            {offer?.acceptedAt && <Link label={t('bkLoanSignedPdf')} busy={pdf.busy} onPress={pdf.submit} />}
            {plan.length > 0 && (
              <Link
                role="button"
                label={t(isPlanOpen ? 'bkLoanHidePlan' : 'bkLoanShowPlan')}
                icon={isPlanOpen ? 'chevron-up' : 'chevron-down'}
                onPress={onTogglePlan}
              />
            )}
            {next && !isOutdated && (
              <Link
                role="button"
                label={t('bkLoanPayNow')}
                icon="credit-card"
                busy={payment.busy || isReloading}
                onPress={payment.pay}
              />
            )}
          </View>
          {isPlanOpen && <LoanPlan loan={loan} />}
        </View>
      )}
    </Panel>
  );
}

/**
 * The late style follows the normal one in the list where it is used, so its red replaces the
 * muted colour.
 */
const styles = StyleSheet.create({
  item: { marginTop: 10 },
  terms: { marginTop: 12 },
  next: { marginTop: 8, color: B.mute },
  late: { color: B.red },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginTop: 8 },
});
