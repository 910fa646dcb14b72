import { sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import type { StoreToken } from '@/market/catalogue/storeTokens';
import { useSellerStores } from '@/market/store/useSellerStores';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import { StoreTeam } from '@/seller/team/StoreTeam';

/** A store that a product can be put into. */
export interface OfferedStore {
  id: string;
  name: string;
  status?: string;
  acceptedToken: StoreToken[];
  /** Only a false means that it waits for its review. */
  isverifyByAdmin?: boolean;
}

/** The seller's own stores and, for a new product, those that they manage for others. */
export function useOfferedStores(product: SellerProduct | undefined): OfferedStore[] {
  const { data: own = [] } = useSellerStores();
  const { data: teams = [] } = useLoad(product ? null : ['managed-stores'], StoreTeam.mine);
  const managed = teams.flatMap(({ storeId, role, ...store }) =>
    role === 'MANAGER' && !own.some(({ id }) => sameId(id, storeId)) ? [{ ...store, id: storeId }] : [],
  );
  return [...own, ...managed];
}

const isActive = ({ status }: OfferedStore) => status === 'Active';

/** Those to choose from. An edited product's own store stays one of them, whatever became of it. */
export function storeChoices(stores: readonly OfferedStore[], product?: SellerProduct): OfferedStore[] {
  const active = stores.filter(isActive);
  const own = product?.store;
  if (!own || active.some(({ id }) => sameId(id, own.id))) return active;
  return [...active, { ...own, name: own.name ?? own.id }];
}

/** Whether a new product would wait for its store's review, and the store's name where it is clear which one. */
export function pendingStore(stores: readonly OfferedStore[], storeId: string | undefined) {
  const chosen = stores.find(({ id }) => sameId(id, storeId));
  const active = stores.filter(isActive);
  const concerned = chosen ? [chosen] : active;
  return {
    isPending: concerned.length > 0 && concerned.every(({ isverifyByAdmin }) => isverifyByAdmin === false),
    name: concerned.length === 1 ? concerned[0]?.name : undefined,
  };
}
