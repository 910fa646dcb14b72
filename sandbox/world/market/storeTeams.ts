import { refuse } from '../../kit/refuse.ts';
import { createIds, createState } from '../../kit/state.ts';
import { idOf } from '../members.ts';
import { getStore, type Store, stores } from './stores.ts';

export type StoreRole = 'OWNER' | 'MANAGER' | 'SELLER';

/** What somebody may do in a store. Only the owner changes the store itself, decides refunds and sponsors. */
export type StoreRight =
  | 'store'
  | 'refunds'
  | 'sponsor'
  | 'products'
  | 'shipping'
  | 'orders'
  | 'customers'
  | 'team';

const SELLER_RIGHTS: StoreRight[] = ['orders', 'customers'];
const MANAGER_RIGHTS: StoreRight[] = [...SELLER_RIGHTS, 'products', 'shipping', 'team'];

const RIGHTS: Record<StoreRole, StoreRight[]> = {
  OWNER: [...MANAGER_RIGHTS, 'store', 'refunds', 'sponsor'],
  MANAGER: MANAGER_RIGHTS,
  SELLER: SELLER_RIGHTS,
};

export interface TeamSeat {
  id: number;
  storeId: number;
  memberId: number;
  role: Exclude<StoreRole, 'OWNER'>;
}

export const nextTeamSeatId = createIds(1);

/** Who works in whose store. Liam manages sofia's Casa Luce, and ava sells in it. */
export const storeTeams = createState((): TeamSeat[] => [
  { id: nextTeamSeatId(), storeId: 7, memberId: idOf('liam'), role: 'MANAGER' },
  { id: nextTeamSeatId(), storeId: 7, memberId: idOf('ava'), role: 'SELLER' },
]);

export const teamSeatOf = (memberId: number, storeId: number) =>
  storeTeams().find((seat) => seat.storeId === storeId && seat.memberId === memberId);

export const roleIn = (memberId: number, store: Store): StoreRole | undefined =>
  store.userId === memberId ? 'OWNER' : teamSeatOf(memberId, store.id)?.role;

export function mayIn(memberId: number, store: Store, right: StoreRight): boolean {
  const role = roleIn(memberId, store);
  return role !== undefined && RIGHTS[role].includes(right);
}

/** The stores in which the member has the right: their own, and those they work in for others. */
export const storesWith = (memberId: number, right: StoreRight) =>
  stores().filter((store) => !store.isDeleted && mayIn(memberId, store, right));

/** The store, or a 403 for whoever lacks the right. What a deleted one has sold is still to be seen to. */
export function storeWith(memberId: number, storeId: number | string, right: StoreRight): Store {
  const store = getStore(storeId);
  if (store.isDeleted && right === 'store') refuse(404, 'STORE_NOT_FOUND');
  return mayIn(memberId, store, right) ? store : refuse(403, 'NOT_ALLOWED');
}

export const ownStoresOf = (memberId: number) =>
  stores().filter(({ userId, isDeleted, isPersonal }) => userId === memberId && !isDeleted && !isPersonal);
