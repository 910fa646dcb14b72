/*
 * Keeps each member's euro account and moves it through its steps. An application goes from
 * sendToReview to acceptCustomer or refuseCustomer, and activate makes the account usable. Every
 * one of these moves also sets the seller gate, so the step and the gate must change together.
 * Money isn't kept here: movements are read from the ledger, and inEuros only shapes a booking for
 * it.
 */
import type { BankBeneficiary, BankTransaction } from '@/money/bank/client/BankAccount';
import type { ConsentKind } from '@/money/bank/client/BankConsents';
import type { BankKyc } from '@/money/bank/client/BankKyc';

import { refuse } from '../../kit/refuse.ts';
import { createMemberState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import type { Wire } from '../../kit/Wire.ts';
import { type Booking, ledger } from '../ledger.ts';
import { closeSellerGate, openSellerGate } from '../market/sellerGates.ts';
import { idOf, members } from '../members.ts';
import { notify } from '../notifications.ts';
import { earnStep } from '../onboarding.ts';
import { versionOf } from './documents.ts';
import { EURO, seededStep, type Step } from './seededEuros.ts';

interface EuroAccount {
  step: Step;
  reviewNote?: string;
  openedAt: string;
  kyc: BankKyc;
  signed: { [Kind in ConsentKind]?: { acceptedAt: string; version: string } };
  beneficiaries: Wire<BankBeneficiary>[];
  /** Towards the activation fee, by bank transfer. */
  received: number;
}

/**
 * The version is written down as it stands at signing, so raising a version later leaves the older
 * signature showing what was really accepted.
 */
export const signAll = () => {
  const sign = (kind: ConsentKind) => ({ acceptedAt: now(), version: versionOf(kind) });
  return { terms: sign('terms'), fees: sign('fees'), debit: sign('debit') };
};

/**
 * Ava's account gets a copy of each payee, so changing her list leaves these rows as they are.
 */
const AVAS_PAYEES: Wire<BankBeneficiary>[] = [
  { id: 1, name: 'Immobiliare Navigli', ibanFormatted: 'IT40 S054 2811 1010 0000 0123 456' },
  { id: 2, name: 'Kenji Tanaka', ibanFormatted: 'GB33 BUKB 2020 1555 5555 55', bic: 'BUKBGB22' },
];

const idCard = (): BankKyc['documents'] => {
  const file = { docType: 'id_card', mime: 'image/jpeg' } as const;
  return [
    { kind: 'front', ...file },
    { kind: 'back', ...file },
    { kind: 'selfie', ...file },
  ];
};

/** Omar has sent his documents, and not yet the form. */
export const euroAccounts = createMemberState((memberId): EuroAccount => {
  const step = seededStep(memberId);
  const hasSentDocuments = memberId === idOf('omar');
  return {
    step,
    reviewNote: step === 'rejected' ? 'The photo of your identity card is blurred.' : undefined,
    openedAt: ago({ days: 97 }),
    kyc: { required: step === 'none', docType: 'id_card', documents: hasSentDocuments ? idCard() : [] },
    signed: step === 'none' ? {} : signAll(),
    beneficiaries: memberId === idOf('ava') ? AVAS_PAYEES.map((payee) => ({ ...payee })) : [],
    received: 0,
  };
});

export const hasEuroAccount = (memberId: number) => euroAccounts(memberId).step === 'active';

/** Refuses whoever has no account that works. */
export function requireEuroAccount(memberId: number) {
  const account = euroAccounts(memberId);
  // An account at 'activation' is refused too, although its identity check has passed.
  if (account.step !== 'active') refuse(403, 'BANK_NOT_ACTIVE');
  return account;
}

export const BIC = 'SNDBITM0XXX';
export const BANK_NAME = 'Banca della Sabbia';

/**
 * The id is padded to twelve digits, so member 42 has IT60X0542811101000000000042, 27 characters
 * long. ownerOf relies on the number being derivable from the id alone.
 */
export const ibanOf = (memberId: number) => `IT60X0542811101${String(memberId).padStart(12, '0')}`;
/**
 * Old spaces go first, so grouping twice changes nothing. The lookahead keeps a space from
 * following the last group: 'IT60X054' becomes 'IT60 X054'.
 */
export const inGroups = (iban: string) => iban.replace(/\s/g, '').replace(/(.{4})(?=.)/g, '$1 ');
export const customerCode = (memberId: number) => `CVB${100_000 + memberId}`;

/** The member whose account this is. */
export const ownerOf = (iban: string) => {
  const wanted = iban.replace(/\s/g, '').toUpperCase();
  // No IBAN is stored, so each member's is worked out and compared. A member whose account isn't
  // active is not found, even when the number fits.
  return members().find(({ id }) => ibanOf(id) === wanted && hasEuroAccount(id));
};

/** Newest first. */
export const euroTransactions = (memberId: number, token = EURO): Wire<BankTransaction>[] =>
  ledger(memberId)
    .moves.filter((move) => move.token === token)
    .map(({ id, direction, createdAt, amount, bank }) => ({
      kind: 'deposit',
      status: 'executed',
      ...bank,
      id,
      direction,
      createdAt,
      amount,
    }));

/** A movement of the member's own account. */
export const inEuros = (amount: number, bank: Partial<NonNullable<Booking['bank']>>): Booking => ({
  kind: 'bank',
  token: EURO,
  amount,
  bank: { kind: 'deposit', status: 'executed', ...bank },
});

export const tellOfBank = (memberId: number, body: string) => notify(memberId, null, 'BANK', { body });

/** The form and the documents are with the bank. */
export function sendToReview(memberId: number) {
  const account = euroAccounts(memberId);
  account.step = 'pending_kyc';
  account.signed = signAll();
  closeSellerGate(memberId, 'KYC_IN_REVIEW');
}

export function acceptCustomer(memberId: number) {
  const account = euroAccounts(memberId);
  // Only an application under review can be accepted. A repeated call finds 'activation' and
  // stops, so the notice and the onboarding step aren't repeated.
  if (account.step !== 'pending_kyc') return;
  account.step = 'activation';
  // The gate stays closed with another reason, since the account still has to be activated.
  closeSellerGate(memberId, 'KYC_INCOMPLETE');
  tellOfBank(memberId, 'Your identity is verified. Activate your euro account');
  earnStep(memberId, 'kyc_light');
}

export function refuseCustomer(memberId: number, reviewNote?: string) {
  const account = euroAccounts(memberId);
  account.step = 'rejected';
  // Assigned even when no note is given, which clears the note of an earlier refusal.
  account.reviewNote = reviewNote;
  closeSellerGate(memberId, 'KYC_REJECTED', reviewNote);
  tellOfBank(memberId, 'Your euro account was not opened');
}

/**
 * Works from whatever step the account is at and doesn't look at what was received, so the caller
 * decides when it is due. The opening date is replaced, and the account counts from its
 * activation.
 */
export function activate(memberId: number) {
  const account = euroAccounts(memberId);
  account.step = 'active';
  account.openedAt = now();
  openSellerGate(memberId, 'personal');
}
