import { readList, readOneOf, readRecord, readText } from '@/lib/read';

export const DOCUMENT_TYPES = ['id_card', 'passport', 'driving_licence'] as const;
export type DocumentType = (typeof DOCUMENT_TYPES)[number];

const KYC_KINDS = ['front', 'back', 'selfie'] as const;
/** A side of the document, or the selfie with it. */
export type KycKind = (typeof KYC_KINDS)[number];

export interface KycDocument {
  kind: KycKind;
  docType?: DocumentType;
  mime: string;
}

/** What the identity check has received so far. */
export interface BankKyc {
  required: boolean;
  docType?: DocumentType;
  documents: KycDocument[];
}

export const KYC_MAX_BYTES = 10 * 1024 * 1024;

export const kycKindsFor = (docType: DocumentType): readonly KycKind[] =>
  docType === 'passport' ? ['front', 'selfie'] : KYC_KINDS;

/** A selfie counts for every type of document, a side only for the type it was sent for. */
export const findKycDocument = ({ documents }: BankKyc, side: KycKind, chosen: DocumentType) =>
  documents.find(({ kind, docType }) => kind === side && (side === 'selfie' || docType === chosen));

export const kycComplete = (kyc: BankKyc, docType: DocumentType) =>
  kycKindsFor(docType).every((kind) => findKycDocument(kyc, kind, docType));

function readDocument(value: unknown): KycDocument | undefined {
  const document = readRecord(value);
  const kind = readOneOf(document.kind, KYC_KINDS);
  return (
    kind && {
      kind,
      docType: readOneOf(document.docType, DOCUMENT_TYPES),
      mime: readText(document.mime) ?? '',
    }
  );
}

export function readBankKyc(value: unknown): BankKyc | undefined {
  const kyc = readRecord(value);
  if (typeof kyc.required !== 'boolean') return undefined;
  return {
    required: kyc.required,
    docType: readOneOf(kyc.docType, DOCUMENT_TYPES),
    documents: readList(kyc.documents, readDocument),
  };
}
