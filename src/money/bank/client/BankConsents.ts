import { readIfRecord, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';

/** Percent and euros. */
export interface BaseFee {
  pct: number;
  fixed: number;
}

export interface Tariff extends BaseFee {
  operation: string;
  min: number;
  /** None when there is no cap. */
  max?: number;
  floor?: BaseFee;
  /** What the card issuer adds. */
  extra?: BaseFee;
}

export interface FeeSheet {
  activation: number;
  monthly: number;
  items: Tariff[];
  /** Off while the fees are announced but not charged yet. */
  feesEnabled: boolean;
  version: string;
}

export interface BankDocument {
  url: string;
  pdfUrl?: string;
}

export const CONSENT_KINDS = ['terms', 'fees', 'debit'] as const;
export type ConsentKind = (typeof CONSENT_KINDS)[number];

export interface BankConsents {
  sheet: FeeSheet;
  documents: {
    /** `date` is a calendar day, "2025-01-31". */
    terms: BankDocument & { version: string; date: string };
    fees: BankDocument;
  };
  signed: { [Kind in ConsentKind]?: { acceptedAt: string; version: string } };
  /** The accepted version is the current one. */
  current: Record<ConsentKind, boolean>;
  complete: boolean;
  upToDate: boolean;
}

/** The three ticks. */
export interface ConsentChoice {
  acceptTerms: boolean;
  acceptFees: boolean;
  authorizeDebit: boolean;
}

const readBaseFee = (fee: unknown): BaseFee => readNumbers(fee, ['pct', 'fixed']);

function readTariff(value: unknown): Tariff | undefined {
  const tariff = readRecord(value);
  const operation = readText(tariff.operation);
  if (!operation) return undefined;
  return {
    operation,
    ...readNumbers(tariff, ['pct', 'fixed', 'min']),
    max: readNumber(tariff.max),
    floor: readIfRecord(tariff.floor, readBaseFee),
    extra: readIfRecord(tariff.extra, readBaseFee),
  };
}

function readDocument(value: unknown): BankDocument {
  const document = readRecord(value);
  return { url: readText(document.url) ?? '', pdfUrl: readText(document.pdfUrl) };
}

const ofEachKind = <Value>(read: (kind: ConsentKind) => Value) =>
  Object.fromEntries(CONSENT_KINDS.map((kind) => [kind, read(kind)])) as Record<ConsentKind, Value>;

/** Without a version of the terms or of the fee sheet there is nothing that a member could agree to. */
export function readBankConsents(value: unknown): BankConsents | undefined {
  const consents = readRecord(value);
  const sheet = readRecord(consents.sheet);
  const { terms, fees } = readRecord(consents.documents);
  const signed = readRecord(consents.signed);
  const current = readRecord(consents.current);
  const termsVersion = readText(readRecord(terms).version);
  const version = readText(sheet.version);
  if (!termsVersion || !version) return undefined;

  return {
    sheet: {
      version,
      ...readNumbers(sheet, ['activation', 'monthly']),
      items: readList(sheet.items, readTariff),
      feesEnabled: sheet.feesEnabled !== false,
    },
    documents: {
      terms: { ...readDocument(terms), version: termsVersion, date: readText(readRecord(terms).date) ?? '' },
      fees: readDocument(fees),
    },
    signed: ofEachKind((kind) =>
      readIfRecord(signed[kind], (consent) => readTexts(consent, ['acceptedAt', 'version'])),
    ),
    current: ofEachKind((kind) => current[kind] === true),
    complete: consents.complete === true,
    upToDate: consents.upToDate === true,
  };
}

/** Says what the member agreed to, so that the bank can refuse it when a document has changed meanwhile. */
export const consentBody = ({ sheet, documents }: BankConsents, choice: ConsentChoice) => ({
  ...choice,
  termsVersion: documents.terms.version,
  feesVersion: sheet.version,
});
