/*
 * Lists a partner shop's products with a search field and a switch for deals only. Both controls
 * send their change to `usePartnerProducts`, which returns the current search along with the list,
 * and the grid draws that list. More pages are fetched on a button press at the end of the grid.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Grid } from '@/market/catalogue/rows/Grid';
import { AffiliateCard } from '@/market/home/affiliate/AffiliateCard';
import { affiliateStrings } from '@/market/home/affiliate/affiliateStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { usePartnerProducts } from './usePartnerProducts';

export function AffiliateStoreScreen() {
  const strings = usePack(affiliateStrings);
  // The route may come without a name; the empty default keeps the title and the search
  // placeholder strings.
  const { slug, name = '' } = useRouteParams(extraScreens.affiliateStore);
  // The partner name from the hook wins over the one from the route, which fills in as long as the
  // hook gives undefined.
  const { search, change, partnerName: title = name, list } = usePartnerProducts(slug);

  // Picks by status what the grid shows when it has no items. Idle shows nothing, and the "no
  // products" text is kept for a finished load, so it never appears while one is running. A new
  // status needs an entry here.
  const whenEmpty = {
    idle: null,
    loading: <LoadingState />,
    failed: <ErrorState title={strings.loadError} onRetry={list.reload} />,
    ready: <EmptyState icon="search" title={strings.noProducts} />,
  }[list.status];

  // Each control passes `change` only the field it alters: typing sends the text, the switch sends
  // the opposite of the current `deals`. The load button exists only while `hasMore` holds,
  // whereas the disclosure below it stays in every state, including an empty list.
  return (
    <BrandScreen eyebrow={strings.partnerBadge} title={title} scroll={false}>
      <View style={styles.searchRow}>
        <SearchInput
          value={search.text}
          placeholder={fill(strings.searchIn, { store: title })}
          onChangeText={(text) => change({ text })}
          style={styles.search}
        />
        <Touchable
          role="switch"
          aria-checked={search.deals}
          onPress={() => change({ deals: !search.deals })}
          style={[styles.deals, search.deals && styles.dealsOn]}
        >
          <Typography variant="strong" color={search.deals ? 'onYellow' : 'ink'}>
            {strings.dealsOnly}
          </Typography>
        </Touchable>
      </View>
      <Grid
        columns={2}
        data={list.items}
        keyExtractor={list.idOf}
        renderItem={(item) => <AffiliateCard item={item} wide />}
        ListEmptyComponent={whenEmpty}
        ListFooterComponent={
          <View style={styles.footer}>
            {list.hasMore && (
              <BrandButton
                title={strings.loadMore}
                variant="ghost"
                loading={list.loadingMore}
                onPress={() => void list.loadMore()}
              />
            )}
            <Typography variant="caption" center>
              {strings.disclosure}
            </Typography>
          </View>
        }
      />
    </BrandScreen>
  );
}

/**
 * The radius of 22 is half the minimum height of 44, which gives the switch round ends at that
 * height. `search` takes the width that the switch leaves.
 */
const styles = StyleSheet.create({
  searchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  search: { flex: 1 },
  deals: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: P.surfaceAlt,
  },
  dealsOn: { backgroundColor: P.yellow },
  footer: { gap: 16, paddingHorizontal: 6, paddingTop: 16 },
});
