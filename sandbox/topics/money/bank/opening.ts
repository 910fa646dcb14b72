/*
 * Takes a member from no euro account to an active one, with the step, the signatures, the
 * identity documents and the money received all held in euroAccounts(memberId). An application
 * needs step none, complete fields, an adult's birth date, uploaded documents and current
 * consents, and then waits in review until a timer or a waiting answer accepts it. After that the
 * activation fee is due, from the wallet in one go or by bank transfer in parts, and both ways end
 * in activate. The control routes change the same state directly, without these checks.
 */
import type { BankActivation } from '@/money/bank/client/BankActivation';
import type { BankConsents } from '@/money/bank/client/BankConsents';
import type { BankStatus } from '@/money/bank/client/BankStatus';

import type { Fields } from '../../../kit/fields.ts';
import { htmlPage } from '../../../kit/htmlPage.ts';
import { pdfOf } from '../../../kit/pdf.ts';
import { refuse } from '../../../kit/refuse.ts';
import { api, control, ext } from '../../../kit/routes.ts';
import { later } from '../../../kit/state.ts';
import { showWaiting } from '../../../kit/waiting.ts';
import { businessesOf } from '../../../world/bank/businesses.ts';
import {
  ACTIVATION_FEE,
  bankDocuments,
  feeOf,
  feeSheet,
  versionOf,
  versions,
} from '../../../world/bank/documents.ts';
import {
  acceptCustomer,
  activate,
  BANK_NAME,
  BIC,
  customerCode,
  euroAccounts,
  ibanOf,
  inEuros,
  refuseCustomer,
  sendToReview,
  signAll,
} from '../../../world/bank/euroAccounts.ts';
import { STEPS } from '../../../world/bank/seededEuros.ts';
import { balanceOf, credit, debit, RATES } from '../../../world/ledger.ts';
import { getMember } from '../../../world/members.ts';
import { inEuro, inRavud, toCents } from '../../../world/purchases.ts';

/** Long enough to look around on the page that says so. */
const CHECK_MS = 45_000;
const ADULT_YEARS = 18;
/**
 * Matches only the start of the type, so image/png and image/heic both pass and text/plain does
 * not.
 */
const KYC_MIMES = /^(image\/|application\/pdf)/;
/**
 * The birth date is left out because checkBirthDate tests it separately, with error codes of its
 * own.
 */
const REQUIRED = ['firstName', 'lastName', 'address', 'city', 'postalCode', 'nationality', 'country'];

api.get('bank/status', ({ me }) => {
  const { step, reviewNote } = euroAccounts(me.id);
  // The account counts as existing from the activation step on, before its fee is paid;
  // activationPending tells the two accepted steps apart.
  const isAccepted = step === 'activation' || step === 'active';
  const data: BankStatus = {
    enabled: true,
    hasAccount: isAccepted,
    activationPending: step === 'activation',
    sandbox: false,
    sandboxCredit: true,
    schemes: ['SEPA', 'SWIFT'],
    vcvqEur: businessesOf(me.id).length > 0,
    customer: step === 'none' ? undefined : { status: isAccepted ? 'active' : step, reviewNote },
  };
  return { data };
});

api.get('bank/consents', ({ me }) => {
  const { signed } = euroAccounts(me.id);
  // A document that was never signed has no version, so it counts as not current rather than
  // failing.
  const isCurrent = (kind: keyof typeof signed) => signed[kind]?.version === versionOf(kind);
  const current = { terms: isCurrent('terms'), fees: isCurrent('fees'), debit: isCurrent('debit') };
  // A signature on an older version keeps complete true but turns upToDate false, which is how a
  // member who has to sign again differs from one who never signed.
  const data: BankConsents = {
    sheet: feeSheet(),
    documents: bankDocuments(),
    signed,
    current,
    complete: Boolean(signed.terms && signed.fees && signed.debit),
    upToDate: Object.values(current).every(Boolean),
  };
  return { data };
});

/**
 * Used both for signing alone and for opening an account. A missing tick is a bad request (400),
 * while a version other than today's is a conflict (409): the member ticked a text that has
 * changed since the page was loaded. The client therefore has to send back the versions it
 * displayed.
 */
function checkConsents(body: Fields) {
  if (!['acceptTerms', 'acceptFees', 'authorizeDebit'].every((tick) => body.optional.flag(tick)))
    refuse(400, 'BANK_CONSENT_REQUIRED');
  if (body.text('termsVersion') !== versionOf('terms')) refuse(409, 'BANK_TERMS_CHANGED');
  if (body.text('feesVersion') !== versionOf('fees')) refuse(409, 'BANK_FEES_CHANGED');
}

api.post('bank/consents', ({ me, body }) => {
  checkConsents(body);
  // Replaces the whole record, so signatures on earlier versions are not kept beside the new ones.
  euroAccounts(me.id).signed = signAll();
  return { data: {} };
});

for (const [name, title] of Object.entries({ terms: 'General Terms', fees: 'Fee information sheet' })) {
  ext('web').get(`bank/${name}`, () => htmlPage(title, `<p>The ${title} of the CorvantaPay account.</p>`));
  ext('web').get(`bank/${name}.pdf`, () => pdfOf([`CorvantaPay: ${title}`]));
}

api.get('bank/kyc', ({ me }) => ({ data: euroAccounts(me.id).kyc }));

api.post('bank/kyc/documents', ({ me, body }) => {
  const file = body.file('file');
  if (!KYC_MIMES.test(file.type)) refuse(400, 'BANK_KYC_FILE_INVALID');
  // Everything above this line can refuse, and so can the two choices below, before the stored
  // documents are touched.
  const { kyc } = euroAccounts(me.id);
  const kind = body.oneOf('kind', ['front', 'back', 'selfie']);
  const docType = body.oneOf('docType', ['id_card', 'passport', 'driving_licence']);
  kyc.docType = docType;
  // One file is kept for each pair of side and document type. A second passport front replaces the
  // first, while the front of an id_card stays stored beside it.
  kyc.documents = [
    ...kyc.documents.filter((other) => other.kind !== kind || other.docType !== docType),
    { kind, docType, mime: file.type },
  ];
  return { data: kyc };
});

/**
 * A missing date becomes the empty string, which the pattern rejects. The pattern insists on the
 * form 2008-05-01, and the NaN test catches well-formed text that is no date, such as month 13.
 */
function checkBirthDate(text = '') {
  const born = new Date(text);
  if (!/^\d{4}-\d{2}-\d{2}$/.test(text) || Number.isNaN(born.getTime()))
    refuse(400, 'BANK_BIRTH_DATE_INVALID');
  // From here on born holds the eighteenth birthday: 2008-05-01 becomes 2026-05-01, and the member
  // is refused while that moment still lies ahead.
  born.setFullYear(born.getFullYear() + ADULT_YEARS);
  if (born.getTime() > Date.now()) refuse(400, 'BANK_UNDERAGE');
}

/**
 * Only sides of the document type chosen last count, so switching from passport to id_card asks
 * for new pictures of the card. A selfie shows no document and counts whatever type it was sent
 * with. A passport needs no back.
 */
function checkIdentity(memberId: number) {
  const { documents, docType } = euroAccounts(memberId).kyc;
  const has = (kind: string) =>
    documents.some((file) => file.kind === kind && (kind === 'selfie' || file.docType === docType));
  const sides = docType === 'passport' ? ['front', 'selfie'] : ['front', 'back', 'selfie'];
  if (!sides.every(has)) refuse(400, 'BANK_KYC_REQUIRED');
}

api.post('bank/open', ({ me, body }) => {
  const account = euroAccounts(me.id);
  // Comes first, so that a second application is refused before its fields are looked at and
  // cannot start another timer.
  if (account.step !== 'none') refuse(409, 'BANK_ACCOUNT_EXISTS');
  // Trimming makes a field of nothing but spaces count as missing.
  if (!REQUIRED.every((name) => body.optional.text(name)?.trim())) refuse(400, 'BANK_FIELDS_REQUIRED');
  checkBirthDate(body.optional.text('birthDate'));
  checkIdentity(me.id);
  checkConsents(body);
  sendToReview(me.id);
  // The waiting list offers to accept or refuse the same application meanwhile, so this can fire
  // after a decision has been made by hand.
  later(CHECK_MS, () => acceptCustomer(me.id));
  return { data: {} };
});

const sepaFee = () => feeOf('deposit_sepa', ACTIVATION_FEE);

/**
 * Describes both ways to pay at once. The wallet has to cover the full fee, whatever has come in
 * by transfer. The transfer asks for what is still missing plus the deposit fee, because receive
 * takes that fee off again: with 6 missing and a deposit fee of 1, the member is told to send 7.
 */
function activationFor(memberId: number): BankActivation & { status: string } {
  const { step, received } = euroAccounts(memberId);
  const neededRavud = inRavud(ACTIVATION_FEE);
  const ravud = balanceOf(memberId, 'rAVUD');
  // Clamped at 0, so a wallet with more than enough shows no negative shortage and counts as
  // sufficient.
  const missingRavud = toCents(Math.max(0, neededRavud - ravud));
  const missing = Math.max(0, ACTIVATION_FEE - received);
  return {
    status: step === 'active' ? 'active' : 'pending',
    isPending: step !== 'active',
    amount: ACTIVATION_FEE,
    required: step !== 'active',
    wallet: {
      neededRavud,
      rate: RATES.EUR,
      ravud,
      eurEquivalent: inEuro(ravud),
      sufficient: missingRavud === 0,
      missingRavud,
      missingEur: inEuro(missingRavud),
    },
    transfer: {
      amount: toCents(missing + sepaFee()),
      depositFee: sepaFee(),
      balance: received,
      missing,
      holder: 'Corvanta Payments Ltd',
      iban: ibanOf(0),
      bic: BIC,
      bankName: BANK_NAME,
      reference: customerCode(memberId),
    },
  };
}

api.get('bank/activation', ({ me }) => ({ data: activationFor(me.id) }));

api.post('bank/activation/wallet', ({ me }) => {
  const { step } = euroAccounts(me.id);
  if (step !== 'activation') refuse(409, 'BANK_NOT_ACTIVE');
  // The fallback has no sufficient value, so without wallet details the payment is refused below
  // instead of going through for 0.
  const { neededRavud, sufficient } = activationFor(me.id).wallet ?? { neededRavud: 0 };
  if (!sufficient) refuse(402, 'BANK_OPEN_INSUFFICIENT_WALLET');
  // The debit precedes activation, and activation ends the step tested above, so a repeated
  // request is refused rather than charged again.
  debit(me.id, { kind: 'spend', label: 'bank_activation', token: 'rAVUD', amount: neededRavud });
  activate(me.id);
  return { data: activationFor(me.id) };
});

/** Whatever is more than the fee stays on the account. */
function receive(memberId: number, amount: number) {
  const account = euroAccounts(memberId);
  // Each transfer loses its own deposit fee. With an activation fee of 10 and a deposit fee of 1,
  // sending 5 leaves 4 received and 6 missing; the 7 then asked for brings the total to exactly
  // 10.
  account.received = toCents(account.received + amount - sepaFee());
  const rest = toCents(account.received - ACTIVATION_FEE);
  // A part payment stays in received, and the step does not change until later transfers make up
  // the rest.
  if (rest < 0) return;
  activate(memberId);
  if (rest > 0) credit(memberId, inEuros(rest, { reference: customerCode(memberId) }));
}

showWaiting(({ id }) => {
  const { step } = euroAccounts(id);
  if (step === 'pending_kyc')
    return [
      {
        title: 'Identity check for the euro account',
        answers: { 'Accept it': () => acceptCustomer(id), 'Refuse it': () => refuseCustomer(id) },
      },
    ];
  if (step !== 'activation') return [];
  // The amount is worked out anew for each listing, so after a part payment the entry shows only
  // what is left to send.
  const { amount } = activationFor(id).transfer ?? { amount: 0 };
  return [
    {
      title: `Activation fee by bank transfer · €${amount.toFixed(2)}`,
      answers: { 'The fee arrives': () => receive(id, amount), 'Half of it arrives': () => receive(id, 5) },
    },
  ];
});

// Puts a member at any step on the way to an account.
control.post('bank/step', ({ body }) => {
  const { id } = getMember(body.optional.text('username') ?? 'ava');
  const account = euroAccounts(id);
  account.step = body.oneOf('step', STEPS);
  // Leaving out the note clears the one from an earlier refusal.
  account.reviewNote = body.optional.text('reviewNote');
  account.kyc.required = account.step === 'none';
  // Going back to none also removes the signatures, but uploaded documents and money received stay
  // as they were.
  if (account.step === 'none') account.signed = {};
  return account;
});

// A new version of a document, which members have to sign again.
control.post('bank/document', ({ body }) => {
  // Existing signatures keep their old number, so they stop being current at once, and a form that
  // still carries the old terms or fees version gets a 409.
  versions()[body.oneOf('kind', ['terms', 'fees', 'debit'])] += 1;
  return versions();
});
