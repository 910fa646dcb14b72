import type { AiStoreProduct, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { watchAccount } from '@/lib/accountChange';
import { failureOf, type Refusal } from '@/seller/embed/refusalOf';

import { shopProducts } from './shopProducts';
import { isPublishable, isPublished } from './storeRules';

/** The marketplace took it without saying under which id. */
const UNKNOWN_ID = -1;

export interface PublishOutcome {
  published: number;
  /** Why the others are not on sale: what the last of them failed for. */
  failure?: Refusal;
}

interface Run {
  draftId: string;
  storeId: number;
  /** The draft as it is by now: another phone may go on with it. */
  read: () => AiStoreResult;
  /** Told at once, so that a run that is cut short leaves nothing to be published again. */
  onPublished: (product: AiStoreProduct, publishedProductId: number) => void;
}

/** Every further product would be refused for the same reason. */
const ENDS_RUN: readonly (Refusal['kind'] | undefined)[] = ['storePending', 'address', 'gate'];

/**
 * Puts the draft's waiting products into its store, one after another, each as it is when its turn comes. A refused
 * product is counted and the next one tried.
 */
export async function publishProducts({ draftId, storeId, read, onPublished }: Run) {
  const isSameMember = watchAccount();
  const out: PublishOutcome = { published: 0 };
  const tried = new Set<string>();
  const next = () =>
    read().products.find(
      (product) => !tried.has(product.id) && !isPublished(product) && isPublishable(product),
    );

  for (
    let product = next();
    product && !ENDS_RUN.includes(out.failure?.kind) && isSameMember();
    product = next()
  ) {
    tried.add(product.id);
    const { categoryId } = read();
    try {
      const { id } = await shopProducts.begin(`${draftId}/${product.id}`)({
        product,
        storeId,
        categoryId,
        isSameMember,
      });
      if (!isSameMember()) break;
      out.published += 1;
      onPublished(product, Number(id) || UNKNOWN_ID);
    } catch (error) {
      out.failure = failureOf(error);
    }
  }

  if (out.published > 0 && isSameMember()) {
    // Only the list of drafts shows this number.
    const count = read().products.filter(isPublished).length;
    await ZibboAi.published(draftId, storeId, count).catch(() => undefined);
  }
  return out;
}
