import { StoreBaseUrl } from '@/core/http/baseUrls';
import { plainHttp } from '@/core/http/plainHttp';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { isRecord, readBoolean, readNumber, readText, unwrapData } from '@/lib/read';

/** Whether the member may sell, which follows from their bank account. The server enforces it. */
export interface SellerGate {
  /** Without it nothing here acts. */
  enabled: boolean;
  canSell: boolean;
  /** "KYC_INCOMPLETE", "KYC_IN_REVIEW", "KYC_REJECTED" or "SUSPENDED"; anything else is no account. */
  state?: string;
  /** The review of a business: "IN_REVIEW" or "INFO_REQUESTED". */
  kyb?: string;
  /** What the review says. */
  reason?: string;
  /** How many products a personal account may list. */
  productLimit?: number;
  productCount: number;
  /** Until when the member may go on selling without an account. */
  graceUntil?: string;
}

/**
 * Null when it cannot be read, which lets the member pass. It stays outside the shared client, so that the way
 * into seller mode never ends a session.
 */
export async function fetchSellerGate(): Promise<SellerGate | null> {
  try {
    const token = await getAuthTokenAsync();
    const { data } = await plainHttp.get<unknown>(`${StoreBaseUrl}stores/seller-gate`, {
      headers: token ? { Authorization: `Bearer ${token}` } : {},
    });
    const gate = unwrapData(data);
    if (!isRecord(gate) || !('enabled' in gate)) return null;
    return {
      enabled: gate.enabled === true,
      canSell: readBoolean(gate.canSell) ?? false,
      state: readText(gate.state),
      kyb: readText(gate.kyb),
      reason: readText(gate.reason),
      productLimit: readNumber(gate.productLimit),
      productCount: readNumber(gate.productCount) ?? 0,
      graceUntil: readText(gate.graceUntil),
    };
  } catch {
    return null;
  }
}

/** The code by which a server refuses a product because of the gate, out of its answer's `message`. */
export function isSellerGateCode(message: unknown): string | null {
  const code = readText(Array.isArray(message) ? message[0] : message) ?? '';
  return /^SELLER_[A-Z_]+$/.test(code) ? code : null;
}
