import { readId, readIfRecord, readOneOf, readRecord, readText } from '@/lib/read';

export const CLAIM_DOCUMENTS = ['registry', 'identity', 'proxy'] as const;
export type ClaimDocument = (typeof CLAIM_DOCUMENTS)[number];

/** An address at the organisation's own domain, a certified address, or any other. */
export const EMAIL_KINDS = ['domain', 'pec', 'other'] as const;
export type EmailKind = (typeof EMAIL_KINDS)[number];

const CLAIM_STATUSES = ['pending', 'approved', 'rejected', 'withdrawn', 'needs_info'] as const;

/** The signed-in member's wish to manage a company's page. */
export interface CompanyClaim {
  companyId?: string;
  status: (typeof CLAIM_STATUSES)[number];
  emailVerified: boolean;
  emailKind: EmailKind;
  /** Which ones are on file. */
  documents: Record<ClaimDocument, boolean>;
  reviewNote?: string;
  infoRequest?: string;
}

/** Null while the member has no claim. */
export function readClaim(value: unknown): CompanyClaim | null | undefined {
  if (value == null || value === '') return null;
  return readIfRecord(value, (claim) => {
    const documents = readRecord(claim.documents);
    const status = readOneOf(claim.status, CLAIM_STATUSES);
    return status
      ? {
          companyId: readId(claim.companyId),
          status,
          emailVerified: claim.emailVerified === true,
          emailKind: readOneOf(claim.emailKind, EMAIL_KINDS) ?? 'domain',
          documents: {
            registry: Boolean(documents.registry),
            identity: Boolean(documents.identity),
            proxy: Boolean(documents.proxy),
          },
          reviewNote: readText(claim.reviewNote),
          infoRequest: readText(claim.infoRequest),
        }
      : null;
  });
}
