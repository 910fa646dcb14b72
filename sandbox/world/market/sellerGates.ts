import type { SellerGate } from '@/seller/gate/fetchSellerGate';

import { refuse } from '../../kit/refuse.ts';
import { createMemberState } from '../../kit/state.ts';
import { idOf } from '../members.ts';
import { isSeeded, type Username } from '../people.ts';
import { listings } from './products.ts';
import { getStore } from './stores.ts';
import { ownStoresOf } from './storeTeams.ts';

type Gate = Omit<SellerGate, 'productCount'>;

/** A personal account lists a few products. */
const PERSONAL: Gate = { enabled: true, canSell: true, state: 'ACTIVE', productLimit: 5 };

const closed = (state: string, reason?: string): Gate => ({ enabled: true, canSell: false, state, reason });

const SPECIAL: [Username, Gate][] = [
  ['liam', closed('NO_ACCOUNT')],
  ['elena', closed('KYC_REJECTED', 'The photo of your identity card is blurred.')],
  ['nina', closed('KYC_INCOMPLETE')],
  ['omar', closed('KYC_INCOMPLETE')],
  ['user482913', closed('KYC_IN_REVIEW')],
  ['fw_newcomer', closed('SUSPENDED')],
];

/**
 * What each member's bank account lets them sell. Who has a store has a business account, but for liam. Who signs up
 * here has no account yet.
 */
export const sellerGates = createMemberState((memberId): { gate: Gate } => {
  const special = SPECIAL.find(([username]) => idOf(username) === memberId)?.[1];
  const isBusiness = ownStoresOf(memberId).length > 0;
  const gate = isBusiness ? { ...PERSONAL, productLimit: undefined } : PERSONAL;
  return { gate: special ?? (isSeeded(memberId) ? gate : closed('NO_ACCOUNT')) };
});

/** For the bank, while an account is on its way. */
export function closeSellerGate(memberId: number, state: string, reason?: string) {
  sellerGates(memberId).gate = closed(state, reason);
}

/** For the bank, once it has opened an account. */
export function openSellerGate(memberId: number, kind: 'personal' | 'business') {
  sellerGates(memberId).gate = kind === 'business' ? { ...PERSONAL, productLimit: undefined } : PERSONAL;
}

export function sellerGateFor(memberId: number): SellerGate {
  return {
    ...sellerGates(memberId).gate,
    productCount: listings().filter(({ storeId }) => getStore(storeId).userId === memberId).length,
  };
}

/** Refuses a new product of whoever may not list another one. */
export function requireSellerGate(memberId: number) {
  const { enabled, canSell, state, productLimit = Infinity, productCount } = sellerGateFor(memberId);
  if (!enabled) return;
  if (!canSell) refuse(400, `SELLER_${state}`, { statusCode: 400 });
  if (productCount >= productLimit) refuse(400, 'SELLER_PRODUCT_LIMIT', { statusCode: 400 });
}
