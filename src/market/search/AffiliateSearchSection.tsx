/*
 * Searches partner offers for the typed text and shows them as a sideways row of cards with a
 * disclosure beneath. `useLoad` runs the request behind a pause, `useLastPresent` bridges the gap
 * between two texts, and the section is drawn only while there are items.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { affiliateCountry, affiliateSearch } from '@/market/home/affiliate/affiliateApi';
import { AffiliateCard } from '@/market/home/affiliate/AffiliateCard';
import { affiliateStrings } from '@/market/home/affiliate/affiliateStrings';
import { getRegion } from '@/money/region/regionStore';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { afterPause } from './afterPause';
import { SearchSection } from './SearchSection';

const PAUSE_MS = 350;
const MIN_LENGTH = 2;
const LIMIT = 20;
/**
 * Stands for a finished load without data. Unlike undefined, it takes the place of the last
 * offers.
 */
const NO_OFFERS = { items: [], total: 0 };

/** Partner shops' offers for the text. It draws nothing while it has none, and none after a failure. */
export function AffiliateSearchSection({ query }: { query: string }) {
  const strings = usePack(affiliateStrings);
  const q = query.trim();
  // A trimmed text under two characters gives a null key, so "a " asks for nothing while "ab"
  // does.
  const { data, status } = useLoad(
    q.length < MIN_LENGTH ? null : ['affiliate-search', query],
    afterPause(PAUSE_MS, () =>
      affiliateSearch({ q, country: affiliateCountry(getRegion().country), limit: LIMIT }),
    ),
  );
  // The last text's offers stay while those of the next one load.
  const offers = useLastPresent(status === 'loading' ? undefined : (data ?? NO_OFFERS));
  if (!offers?.items.length) return null;

  // The eyebrow gives the `total` that came with the offers, which is not counted from the cards
  // in the row.
  return (
    <SearchSection eyebrow={fill(strings.results, { n: offers.total })} title={strings.searchSection} bleed>
      <SideScroller
        data={offers.items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <AffiliateCard item={item} />}
      />
      <Typography variant="caption" style={styles.disclosure}>
        {strings.disclosure}
      </Typography>
    </SearchSection>
  );
}

const styles = StyleSheet.create({ disclosure: { paddingHorizontal: 16 } });
