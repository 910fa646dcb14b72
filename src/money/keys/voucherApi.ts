/*
 * Reads and claims the member's voucher, bringing both answers into one shape. A claim time
 * decides everything: with one, the claimed amount equals the voucher's; without one, it is null.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readId, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

export interface CvqClaimStatus {
  /** Only in the answer to a claim. */
  userId?: string;
  /** The member's vCVQ. */
  qvrToken: string | number;
  /** Equal to `qvrToken` once claimed. */
  cvqToken: string | number | null;
  cvqClaimedAt: string | null;
  vcvqClaimedAt: string | null;
  alreadyClaimed: boolean;
}

/**
 * With '12400' and no time in the record, a null fallback gives `cvqToken` null, while a fallback
 * time gives '12400'. Both time fields get the same value, whichever one the server filled.
 */
function readVoucher(record: unknown, fallbackTime: string | null) {
  const voucher = readRecord(record);
  const claimedAt = readText(voucher.vcvqClaimedAt) ?? readText(voucher.cvqClaimedAt) ?? fallbackTime;
  const qvrToken = readText(voucher.qvrToken) ?? readNumber(voucher.qvrToken) ?? '0';
  return {
    qvrToken,
    cvqToken: claimedAt ? qvrToken : null,
    cvqClaimedAt: claimedAt,
    vcvqClaimedAt: claimedAt,
  };
}

/** Null for a member who has no voucher. */
export async function getCvqClaimStatus(): Promise<CvqClaimStatus | null> {
  try {
    const voucher = readVoucher(unwrapData(await mainApi.get('wallet/vcvq-claim-status')), null);
    return { ...voucher, alreadyClaimed: voucher.vcvqClaimedAt !== null };
  } catch (error) {
    if (readFailure(error).status === 404) return null;
    throw error;
  }
}

export async function claimCvq(): Promise<CvqClaimStatus> {
  const now = () => new Date().toISOString();
  try {
    const answer = unwrapData(await mainApi.post('wallet/claim-vcvq', {}));
    return {
      ...readVoucher(answer, now()),
      userId: readId(readRecord(answer).userId) ?? '',
      alreadyClaimed: false,
    };
  } catch (error) {
    // A 409 means that the claim was made before, so it counts as success. The status is read for
    // the amount and the first claim's time; the present time only fills a gap.
    if (readFailure(error).status !== 409) throw error;
    return { ...readVoucher(await getCvqClaimStatus(), now()), userId: '', alreadyClaimed: true };
  }
}
