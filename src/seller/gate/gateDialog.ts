import type { SellerGate } from './fetchSellerGate';
import type { GateTextKey } from './sgText';

/** "limit" once the product limit is reached; "entry" for every other reason. */
export type GateMode = 'entry' | 'limit';

export type AccountKind = 'personal' | 'business';

interface GateDialog {
  title: GateTextKey;
  body: GateTextKey;
  /** What the review says follows the body. */
  hasReason?: boolean;
  /** The first is the main one. */
  buttons: readonly { text: GateTextKey; kind: AccountKind }[];
}

const USUAL_LIMIT = 5;

/** For the placeholders of its texts. */
export const gateValues = (gate: SellerGate | null) => ({ n: gate?.productLimit ?? USUAL_LIMIT });

const PERSONAL = { text: 'personal', kind: 'personal' } as const;
const BUSINESS = { text: 'business', kind: 'business' } as const;

const ENTRIES: Record<string, Omit<GateDialog, 'title'>> = {
  KYC_INCOMPLETE: { body: 'incomplete', buttons: [{ text: 'complete', kind: 'personal' }] },
  KYC_IN_REVIEW: { body: 'review', buttons: [] },
  KYC_REJECTED: { body: 'rejected', hasReason: true, buttons: [] },
  SUSPENDED: { body: 'suspended', buttons: [] },
};

const LIMITS: Record<string, Omit<GateDialog, 'title'>> = {
  IN_REVIEW: { body: 'kybReview', buttons: [] },
  INFO_REQUESTED: { body: 'kybReview', hasReason: true, buttons: [BUSINESS] },
};

export function gateDialog(mode: GateMode, gate: SellerGate | null): GateDialog {
  if (mode === 'limit')
    return {
      title: 'limitTitle',
      ...(LIMITS[gate?.kyb ?? ''] ?? { body: 'limitBody', buttons: [BUSINESS] }),
    };
  return {
    title: 'title',
    ...(ENTRIES[gate?.state ?? ''] ?? { body: 'body', buttons: [PERSONAL, BUSINESS] }),
  };
}
