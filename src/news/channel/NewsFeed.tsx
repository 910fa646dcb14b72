/*
 * Shows the news of one country or of the world, with chips to switch and a picker for the
 * country. Country, scope and list come together from useNewsChannel, so the chips and the
 * articles can't disagree. The component itself holds just the picker's state.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { forwardArrow } from '@/i18n/rtlFlip';
import { usePack } from '@/i18n/usePack';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { CountryPickerModal } from '@/news/countries/CountryPickerModal';
import { countryLabel } from '@/news/embed/countryLabel';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { PagedList } from '@/ui/list/PagedList';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { ArticleCard } from './ArticleCard';
import { useNewsChannel } from './useNewsChannel';

export function NewsFeed() {
  const strings = usePack(corvNewsStrings);
  // Scope and country are separate: going to the world keeps the country, and the local chip
  // returns to it without asking again.
  const { country, scope, setScope, pickCountry, articles } = useNewsChannel();
  const picker = useSheet();
  // May be empty while no country is known; the local chip then shows its plain label.
  const name = countryLabel(country, useLanguage());
  const isLocal = scope === 'local';
  const clearance = useBottomTabBarClearance();

  // Without a country the local chip opens the picker instead of switching, as there would be
  // nothing local to list. An empty local list offers the world as a way on, while an empty world
  // has no such action. The clearance keeps the last card from ending up beneath the tab bar.
  return (
    <>
      <View style={styles.scopes}>
        <Chip
          label={name ? `${strings.local} · ${name}` : strings.local}
          selected={isLocal}
          onPress={() => (country ? setScope('local') : picker.open())}
          style={styles.local}
        />
        <Chip label={strings.world} selected={!isLocal} onPress={() => setScope('world')} />
        {isLocal && (
          <IconButton
            icon="map-pin"
            size={18}
            variant="soft"
            label={strings.changeCountry}
            onPress={picker.open}
          />
        )}
      </View>
      <PagedList
        source={articles}
        renderItem={({ item }) => <ArticleCard article={item} />}
        contentContainerStyle={{ paddingBottom: clearance }}
        empty={
          isLocal && country ? (
            <EmptyState
              icon="feather"
              title={fill(strings.emptyLocal, { country: name })}
              action={{ label: `${strings.world} ${forwardArrow()}`, onPress: () => setScope('world') }}
            />
          ) : (
            <EmptyState icon="feather" title={strings.empty} />
          )
        }
      />
      <CountryPickerModal
        {...picker.props}
        selected={country}
        hint={strings.localHint}
        onSelect={(code) => {
          picker.close();
          // This switches to the local scope as well, so a member who came from the world needs no
          // second press on the chip.
          pickCountry(code);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  scopes: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  local: { flexShrink: 1 },
});
