/*
 * Holds the typed text and switches between browsing and results by it. Text made of spaces alone
 * counts as empty. The results get the text untrimmed, since they use it as typed in their load
 * keys.
 */
import { useState } from 'react';

import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { SearchInput } from '@/ui/list/SearchInput';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { AffiliateSearchSection } from './AffiliateSearchSection';
import { useNewListings, useTopSellers, useTrendingCategories } from './browseLists';
import { BrowseSections } from './BrowseSections';
import { SearchResults } from './SearchResults';
import { searchTexts } from './searchTexts';

export function ZibboSearchScreen() {
  const [query, setQuery] = useState('');
  // These hooks run while results are shown too, so clearing the field brings the lists back
  // without mounting the hooks anew.
  const listings = useNewListings();
  const categories = useTrendingCategories();
  const sellers = useTopSellers();
  const paddingBottom = useBottomTabBarClearance() + 40;

  return (
    <BrandScreen
      middle={
        <SearchInput autoFocus value={query} placeholder={searchTexts.placeholder} onChangeText={setQuery} />
      }
      contentStyle={{ padding: 0, paddingBottom }}
    >
      {query.trim() ? (
        <>
          <SearchResults query={query} />
          <AffiliateSearchSection query={query} />
        </>
      ) : (
        <BrowseSections listings={listings} categories={categories} sellers={sellers} />
      )}
    </BrandScreen>
  );
}
