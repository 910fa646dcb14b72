import { sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import type { StoreToken } from '@/market/catalogue/storeTokens';
import { useSellerStores } from '@/market/store/useSellerStores';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import { StoreTeam } from '@/seller/team/StoreTeam';

import type { ProductDraft } from './ProductDraft';

/** A store that a product can be put into. */
export interface OfferedStore {
  id: string;
  name: string;
  status?: string;
  acceptedToken: StoreToken[];
  /** Only a false means that it waits for its review. */
  isverifyByAdmin?: boolean;
}

/** The seller's own stores and, for a new product, those that they manage for others. What came of them is there at once. */
export function useOfferedStores(product: SellerProduct | undefined) {
  const owned = useSellerStores();
  const teamed = useLoad(product ? null : ['managed-stores'], StoreTeam.mine);
  const { data: own = [] } = owned;
  const { data: teams = [] } = teamed;
  const managed = teams.flatMap(({ storeId, role, ...store }) =>
    role === 'MANAGER' && !own.some(({ id }) => sameId(id, storeId)) ? [{ ...store, id: storeId }] : [],
  );
  const stores: OfferedStore[] = [...own, ...managed];
  const loads = [owned, teamed];
  return {
    stores,
    isLoading: loads.some(({ status }) => status === 'loading'),
    hasFailed: loads.some(({ status }) => status === 'failed'),
    reload: () => Promise.all(loads.map(({ reload }) => reload())),
  };
}

const isActive = ({ status }: OfferedStore) => status === 'Active';

/** Those to choose from. An edited product's own store stays one of them, whatever became of it. */
export function storeChoices(stores: readonly OfferedStore[], product?: SellerProduct): OfferedStore[] {
  const active = stores.filter(isActive);
  const own = product?.store;
  if (!own || active.some(({ id }) => sameId(id, own.id))) return active;
  return [...active, { ...own, name: own.name ?? own.id }];
}

/** A new product goes into the only store there is, unless the seller says otherwise. */
export function withOnlyStore(draft: ProductDraft, choices: readonly OfferedStore[]): ProductDraft {
  const [only, ...others] = choices;
  if (draft.storeId || !only || others.length > 0) return draft;
  return { ...draft, storeId: only.id, acceptedTokens: only.acceptedToken };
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
