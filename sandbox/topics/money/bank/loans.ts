/*
 * Takes a loan from request to repayment and reports the yield on euro deposits. A request waits
 * as submitted until a timer or an answer from the waiting list settles it. Accepting the offer
 * pays out the amount less the fee and draws up the plan, and each payment then settles one
 * installment until the loan is repaid. Routes, timer and waiting list all change the same loan
 * objects in place, so approve has to check that a loan is still submitted.
 */
import type { DepositYield } from '@/money/balance/client/DepositYield';
import type { Loan, LoansInfo, LoanTerms } from '@/money/balance/client/Loan';

import { sandboxUrl } from '../../../kit/address.ts';
import type { Fields } from '../../../kit/fields.ts';
import { pdfOf } from '../../../kit/pdf.ts';
import { found, refuse } from '../../../kit/refuse.ts';
import { api, ext } from '../../../kit/routes.ts';
import { createIds, createMemberState, later } from '../../../kit/state.ts';
import { ago, fromNow, now } from '../../../kit/time.ts';
import { showWaiting } from '../../../kit/waiting.ts';
import type { Wire } from '../../../kit/Wire.ts';
import { hasEuroAccount, inEuros, tellOfBank } from '../../../world/bank/euroAccounts.ts';
import { EURO } from '../../../world/bank/seededEuros.ts';
import { balanceOf, credit, debit } from '../../../world/ledger.ts';
import { idOf } from '../../../world/members.ts';
import { toCents } from '../../../world/purchases.ts';

const REVIEW_MS = 45_000;
const AMOUNTS = { min: 500, max: 10_000 };
const MONTHS = { min: 6, max: 48 };
const RATE = 6.9;
const FEE_PCT = 1;
const DAYS_PER_MONTH = 30;

/**
 * Prices a loan with equal installments, each covering the interest due and part of the debt. For
 * 1200 over 12 months the monthly rate is 0.00575 and the installment 103.78. Interest is taken
 * from the rounded installment, so it agrees with the plan: 103.78 * 12 - 1200 = 45.36. The taeg
 * adds 24 / 12 to the rate, giving 8.9.
 */
function priced(amount: number, months: number): LoanTerms {
  const monthly = RATE / 100 / 12;
  const installment = toCents((amount * monthly) / (1 - (1 + monthly) ** -months));
  return {
    amount,
    months,
    installment,
    rate: RATE,
    taeg: toCents(RATE + (FEE_PCT * 24) / months),
    totalInterest: toCents(installment * months - amount),
    fee: toCents((amount * FEE_PCT) / 100),
  };
}

/**
 * The first paid entries count as settled. firstDue is in days from now and may be negative for a
 * plan already running; due dates then follow every 30 days, not by calendar month.
 */
const planOf = ({ months, installment }: LoanTerms, paid = 0, firstDue = DAYS_PER_MONTH) =>
  Array.from({ length: months }, (_, index) => ({
    n: index + 1,
    dueDate: fromNow({ days: firstDue + index * DAYS_PER_MONTH }),
    amount: installment,
    status: index < paid ? 'paid' : 'due',
  }));

/**
 * The loan was requested at 1500 but its terms are for 1200, and the plan follows the terms. The
 * first due date is -60 + 8 = -52 days, so the two paid installments fell due 52 and 22 days ago
 * and the third is due in 8 days.
 */
function avasLoan(): Wire<Loan> {
  const terms = priced(1200, 12);
  return {
    id: 1,
    status: 'active',
    currency: 'EUR',
    amount: 1500,
    months: 12,
    purpose: 'study',
    createdAt: ago({ days: 70 }),
    terms,
    offer: { hash: 'a41f', code: 'LN-0001', acceptedAt: ago({ days: 66 }) },
    plan: planOf(terms, 2, -DAYS_PER_MONTH * 2 + 8),
  };
}

const loans = createMemberState((memberId) => (memberId === idOf('ava') ? [avasLoan()] : []));
const nextId = createIds(2);

/**
 * Looks only through the member's own loans, so another member's loan id is treated like an
 * unknown one.
 */
const loanOf = (memberId: number, id: string) =>
  found(loans(memberId).find((loan) => String(loan.id) === id));

api.get('wallet-offline/loans', ({ me }) => {
  const data: Wire<LoansInfo> = {
    enabled: hasEuroAccount(me.id),
    loans: loans(me.id),
    amount: AMOUNTS,
    months: MONTHS,
    purposes: ['home', 'car', 'study', 'health', 'business', 'other'],
    employments: ['employee', 'self_employed', 'retired', 'student', 'unemployed'],
  };
  return { data };
});

function approve(memberId: number, loan: Wire<Loan>) {
  // Both the timer and the waiting list can get here, and the member may have cancelled in the
  // meantime. Whoever comes too late does nothing, so a cancelled or declined loan isn't revived
  // and an approval isn't announced twice.
  if (loan.status !== 'submitted') return;
  loan.status = 'approved';
  loan.terms = priced(loan.amount, loan.months);
  // Loan 2 gets the code LN-0002. The client must send this hash back to accept the offer.
  loan.offer = { hash: `offer-${loan.id}`, code: `LN-${String(loan.id).padStart(4, '0')}` };
  tellOfBank(memberId, 'Your loan is approved. Read the offer and sign it');
}

/**
 * Both ends of each range are allowed: 500 and 10,000 euros, 6 and 48 months. Request and preview
 * share these checks, so a preview never prices a loan whose size or length a request would
 * refuse.
 */
function readRequest(body: Fields) {
  const amount = body.number('amount');
  const months = body.number('months');
  const isWithin = (value: number, { min, max }: typeof AMOUNTS) => value >= min && value <= max;
  if (!isWithin(amount, AMOUNTS) || !isWithin(months, MONTHS)) refuse(400, 'BANK_AMOUNT_INVALID');
  return { amount, months };
}

api.post('wallet-offline/loans', ({ me, body }) => {
  if (!hasEuroAccount(me.id)) refuse(403, 'BANK_NOT_ACTIVE');
  if (!body.optional.flag('consent') || !body.optional.flag('termsRead'))
    refuse(400, 'LOAN_CONSENT_REQUIRED');
  // Only a request still waiting for its answer blocks a new one; an approved or active loan
  // doesn't.
  if (loans(me.id).some(({ status }) => status === 'submitted')) refuse(409, 'LOAN_ALREADY_REQUESTED');
  // readRequest can still refuse while this object is being built, before the loan is stored or
  // the timer starts.
  const loan: Wire<Loan> = {
    id: nextId(),
    status: 'submitted',
    currency: 'EUR',
    ...readRequest(body),
    purpose: body.text('purpose'),
    createdAt: now(),
    plan: [],
  };
  loans(me.id).unshift(loan);
  // The timer holds the stored loan itself, not a copy, so approve sees a status changed while it
  // was waiting.
  later(REVIEW_MS, () => approve(me.id, loan));
  return { data: {} };
});

api.post('wallet-offline/loans/preview', ({ body }) => {
  const { amount, months } = readRequest(body);
  return { data: priced(amount, months) };
});

const pdfUrl = (name: string) => ({ data: { url: sandboxUrl(`/ext/web/bank/${name}.pdf`) } });
ext('web').get('bank/loan.pdf', () => pdfOf(['CorvantaPay: loan']));

api.post('wallet-offline/loans/preview-pdf', () => pdfUrl('loan'));
api.get('wallet-offline/loans/:id/pdf-url', ({ me, params }) => {
  loanOf(me.id, params.id);
  return pdfUrl('loan');
});

api.post('wallet-offline/loans/:id/cancel', ({ me, params }) => {
  const loan = loanOf(me.id, params.id);
  if (loan.status !== 'submitted') refuse(409, 'LOAN_NOT_CANCELLABLE');
  loan.status = 'cancelled';
  return { data: {} };
});

// A signature counts once: whoever sends it again has been paid already.
api.post('wallet-offline/loans/:id/accept', ({ me, params, body }) => {
  const loan = loanOf(me.id, params.id);
  const { offer, terms } = loan;
  // A loan that hasn't been approved has no offer or terms and is refused here, as is a hash that
  // doesn't belong to the offer.
  if (!offer || !terms || body.text('hash') !== offer.hash) refuse(409, 'LOAN_OFFER_CHANGED');
  if (offer.acceptedAt) return { data: {} };
  offer.acceptedAt = now();
  loan.status = 'active';
  // Drawn up on acceptance, so the first installment is due 30 days from now, not from the
  // request.
  loan.plan = planOf(terms);
  // Terms of 1200 with a fee of 12 pay out 1188, while the plan still repays the full 1200 with
  // interest.
  credit(me.id, inEuros(toCents(terms.amount - terms.fee), { kind: 'loan', reference: offer.code }));
  return { data: {} };
});

api.post('wallet-offline/loans/:id/pay', ({ me, params }) => {
  const loan = loanOf(me.id, params.id);
  // Installments are settled in plan order, even before their due date. Before acceptance the plan
  // is empty, so there is no next one to pay.
  const next = loan.plan.find(({ status }) => status !== 'paid');
  if (loan.status !== 'active' || !next) refuse(409, 'LOAN_NOTHING_DUE');
  debit(
    me.id,
    inEuros(next.amount, {
      kind: 'installment',
      reference: `${loan.offer?.code} · ${next.n}/${loan.months}`,
    }),
  );
  // Marked after the debit, so a payment that throws leaves the installment open for another try.
  next.status = 'paid';
  if (loan.plan.every(({ status }) => status === 'paid')) loan.status = 'repaid';
  return { data: {} };
});

// Only submitted loans are offered for an answer. Granting uses the same approve as the timer;
// declining changes the status, which makes the timer's later call do nothing.
showWaiting(({ id }) =>
  loans(id)
    .filter(({ status }) => status === 'submitted')
    .map((loan) => ({
      title: `Loan request of €${loan.amount}`,
      answers: {
        'Grant it': () => approve(id, loan),
        'Decline it': () => {
          loan.status = 'rejected';
          loan.adminNote = 'The income is too low for this amount.';
        },
      },
    })),
);

api.get('wallet-offline/deposit-yield', ({ me }) => {
  // Eligibility needs both 1000 euros and a sufficient vCVQ share. That share is a fixed figure,
  // 14 for ava and 6 for everybody else against the required 10, so only ava can qualify. The
  // daily estimate is worked out either way: 2000 euros give 2000 * 0.035 * 1.08 / 365, about
  // 0.21.
  const eligibleEur = balanceOf(me.id, EURO);
  const isWellOff = me.id === idOf('ava');
  const data: DepositYield = {
    enabled: hasEuroAccount(me.id),
    apyPercent: 3.5,
    minEur: 1000,
    eligibleEur,
    meetsEur: eligibleEur >= 1000,
    requiredVcvqSharePercent: 10,
    vcvqSharePercent: isWellOff ? 14 : 6,
    meetsVcvq: isWellOff,
    eligible: isWellOff && eligibleEur >= 1000,
    estimatedDailyRavud: toCents((eligibleEur * 0.035 * 1.08) / 365),
    totalPaidRavud: isWellOff ? 11.4 : 0,
  };
  return { data };
});
