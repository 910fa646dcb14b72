import type { CompanyClaim } from '@/jobs/client/CompanyClaim';

export type ClaimStep = 'form' | 'code' | 'docs' | 'done';

type Documents = CompanyClaim['documents'];

/** Reviewers check the organisation's own data when the address is not at its domain. */
export const isManual = ({ emailKind }: Pick<CompanyClaim, 'emailKind'>) => emailKind !== 'domain';

/** Enough for a claim by an address at the domain: who the member is, and the tie to the organisation. */
export const docsOk = ({ identity, registry, proxy }: Documents) => identity && (registry || proxy);

/**
 * Where the member has got to. `withoutExtract` is their choice to finish a manual claim without the register
 * extract.
 */
export function stepFor(claim: CompanyClaim | null, withoutExtract = false): ClaimStep {
  if (!claim || ['rejected', 'withdrawn', 'needs_info'].includes(claim.status)) return 'form';
  if (claim.status === 'approved') return 'done';
  if (!claim.emailVerified) return 'code';
  const isComplete = isManual(claim) ? claim.documents.registry || withoutExtract : docsOk(claim.documents);
  return isComplete ? 'done' : 'docs';
}
