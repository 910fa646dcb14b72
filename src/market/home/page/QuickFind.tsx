/*
 * Stacks the search sections in one scroll view. The query goes to the products and the stores
 * alone; the three sections below are not given it. The bottom padding keeps the last section
 * clear of the tab bar, and rows can still be tapped while the keyboard is open.
 */
import { ProductsAndServicesSection } from '@/market/search/sections/ProductsAndServicesSection';
import { SearchBarResults } from '@/market/search/sections/SearchBarResults';
import { StoresSection } from '@/market/search/sections/StoresSection';
import { TopSellers } from '@/market/search/sections/TopSellers';
import { TrendingCategories } from '@/market/search/sections/TrendingCategories';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ScrollView } from '@/ui/primitives';

/** Takes the storefront's place while the home's field holds a text: the hits, then other ways in. */
export function QuickFind({ query }: { query: string }) {
  const paddingBottom = useBottomTabBarClearance();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom }}>
      <ProductsAndServicesSection searchText={query} />
      <StoresSection searchText={query} />
      <SearchBarResults />
      <TrendingCategories />
      <TopSellers />
    </ScrollView>
  );
}
