import { marketApi } from '@/core/http/apiClient';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { hearts } from '@/market/catalogue/hearts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';

const SECTION_SIZE = 12;

export type HomeSections = Record<
  'bestSellers' | 'newArrivals' | 'christmas' | 'international',
  ProductRecord[]
>;

interface Options {
  /** The kind of product, such as "ebook". */
  type?: string;
  country?: string;
}

// The products carry the member's hearts, so the next account must not get them.
const cache = createAccountStore<Record<string, HomeSections>>(() => ({}));

async function fetchHomeSections(
  categoryId: string | undefined,
  { type, country }: Options,
): Promise<HomeSections> {
  const params = {
    categoryId: categoryId === '0' ? undefined : categoryId,
    type,
    country,
    limit: SECTION_SIZE,
  };
  const hear = hearts.ask();
  const groups = readRecord(unwrapData(await marketApi.get('products/home-sections', { params })));
  const sections = {
    bestSellers: readList(groups.bestSellers, readProduct),
    newArrivals: readList(groups.newArrivals, readProduct),
    christmas: readList(groups.christmas, readProduct),
    international: readList(groups.international, readProduct),
  };
  hear(Object.values(sections).flat());
  return sections;
}

/**
 * Shows what is cached for these arguments at once, and refreshes it. A failure leaves that as it is, until the member
 * pulls: sections that came by themselves would push away what stands below.
 */
export function useHomeSections(categoryId?: string, options: Options = {}) {
  const key = [categoryId ?? 'all', options.type, options.country].join('|');
  const data = useStore(cache, (all) => all[key] ?? null);
  const { status, error, reload } = useLoad([key], async () => {
    const isSameAccount = watchAccount();
    const sections = await fetchHomeSections(categoryId, options);
    if (isSameAccount()) cache.update((all) => ({ ...all, [key]: sections }));
  });

  return { data, loading: !data && status === 'loading', failed: !data && error !== undefined, reload };
}
