/*
 * Narrows the offered services by category, city or online and lists what the server finds. The
 * controls write into one filters object. A debounced copy of it, not the live one, drives the
 * request, so the controls react at once while the search waits for a pause.
 */
import { useState } from 'react';

import { CATEGORIES, categoryLabel } from '@/family/extras/extrasLabels';
import { useExtras } from '@/family/extras/useExtras';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { FoundService } from './FoundService';
import { searchServices } from './profileServicesApi';

const PAUSE_MS = 350;

export function ServiceSearchScreen() {
  const pack = useExtras();
  const { ui } = pack;
  const { category: opened = '' } = useRouteParams(screens.serviceSearch) ?? {};
  // The route's category only gives the starting state; after that the member's own choice counts.
  const [filters, setFilters] = useState({ category: opened, city: '', online: false });
  // Merges into the latest state through the updater, so two changes made before the next render
  // both survive.
  const set = (change: Partial<typeof filters>) => setFilters((now) => ({ ...now, ...change }));
  const asked = useDebouncedValue(filters, PAUSE_MS);
  // The array names the debounced values that the request uses, so a new filter belongs in both
  // places. The answer comes whole, which is why the page number is ignored and hasMore is false.
  // The signal is passed on so that a search can be aborted.
  const found = usePagedList([asked.category, asked.city, asked.online], async (_page, { signal }) => ({
    items: await searchServices(asked, signal),
    hasMore: false,
  }));

  return (
    <BrandScreen title={ui.servicesFilter} scroll={false}>
      <BrandSegmented
        scroll
        options={[
          { value: '', label: ui.anyCategory },
          ...CATEGORIES.map((value) => ({ value, label: categoryLabel(pack, value) })),
        ]}
        value={filters.category}
        onChange={(category) => set({ category })}
      />
      <View style={styles.filters}>
        <Chip
          label={ui.online}
          selected={filters.online}
          onPress={() => set({ online: !filters.online })}
          style={styles.online}
        />
        {!filters.online && (
          <BrandField
            label={ui.city}
            maxLength={80}
            value={filters.city}
            onChangeText={(city) => set({ city })}
          />
        )}
      </View>
      <PagedList
        source={found}
        contentContainerStyle={styles.list}
        empty={
          <Typography color="mute" center style={styles.empty}>
            {ui.noResults}
          </Typography>
        }
        renderItem={({ item }) => <FoundService key={item.id} service={item} />}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  filters: { paddingHorizontal: 16 },
  online: { alignSelf: 'flex-start' },
  list: { padding: 16 },
  empty: { paddingVertical: 32 },
});
