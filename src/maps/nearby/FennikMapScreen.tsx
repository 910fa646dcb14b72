/*
 * Draws the map page with two overlays: search, layer chips and a warning at the top, the picked
 * place, the post count and the cards at the bottom. The state sits in useNearbyMap, apart from
 * whether the search is open. Messages from the page go in through map.receive, and what the hook
 * makes of them comes back as posts, picked and problem. The overlays are "box-none", so touches
 * between their controls still reach the map.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { MAP_HTML } from '@/maps/view/MAP_HTML';
import { MapView } from '@/maps/view/MapView';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { nearbyStrings } from './nearbyStrings';
import { PickedPlace } from './PickedPlace';
import { PlaceFinder } from './PlaceFinder';
import { PostCards } from './PostCards';
import { useNearbyMap } from './useNearbyMap';

/** The posts and places round the point that the member looks at. */
export function FennikMapScreen() {
  const strings = usePack(nearbyStrings);
  const insets = useSafeAreaInsets();
  // A route opened without parameters counts as an empty object, because the hook reads postId,
  // venue and the rest straight from it.
  const map = useNearbyMap(useRouteParams(screens.fennikMap) ?? {});
  // PlaceFinder is mounted only while this is true, so closing the search also drops the text
  // typed in it.
  const [isSearching, setSearching] = useState(false);
  // The keys have to be the Layer names, since the chips below use the same name for the label and
  // for setLayer.
  const layers = { all: strings.lmapAll, posts: strings.lmapPosts, places: strings.lmapPlaces };

  return (
    <BrandScreen
      scroll={false}
      title={strings.lmapTitle}
      eyebrow={strings.lmapEyebrow}
      right={
        <IconButton
          icon={isSearching ? 'x' : 'search'}
          label={isSearching ? strings.lmapCloseSearch : strings.lmapSearch}
          onPress={() => setSearching(!isSearching)}
        />
      }
    >
      <MapView
        ref={map.mapRef}
        page={MAP_HTML}
        label={strings.lmapTitle}
        onReady={map.onReady}
        onMessage={map.receive}
      />
      <View style={styles.top} pointerEvents="box-none">
        {isSearching && (
          <PlaceFinder
            near={map.region}
            onPick={(place) => {
              // With the finder gone, a second quick tap can land on the map. pickResult notes the
              // time, so that receive can ignore that tap.
              setSearching(false);
              map.pickResult(place);
            }}
          />
        )}
        <View style={styles.pills} pointerEvents="box-none">
          {(['all', 'posts', 'places'] as const).map((layer) => (
            <Chip
              key={layer}
              label={layers[layer]}
              selected={map.layer === layer}
              onPress={() => map.setLayer(layer)}
            />
          ))}
          <Chip icon="crosshair" label={strings.lmapMe} onPress={map.goToMe} />
        </View>
        {map.problem && <Notice message={map.problem} tone="warning" />}
      </View>
      <View style={[styles.bottom, { paddingBottom: insets.bottom + 22 }]} pointerEvents="box-none">
        {map.picked && <PickedPlace place={map.picked} onClose={map.dropPicked} />}
        {map.posts.length > 0 && (
          <View style={styles.count}>
            <Typography variant="caption" color="ink">
              {fill(strings.lmapCount, { n: map.posts.length })}
            </Typography>
          </View>
        )}
        <PostCards posts={map.posts} selectedId={map.selectedId} me={map.me} onSelect={map.select} />
      </View>
    </BrandScreen>
  );
}

/**
 * The bottom overlay gets its padding at render, from the safe area: an inset of 34 gives 56.
 */
const styles = StyleSheet.create({
  top: { position: 'absolute', top: 12, start: 16, end: 16, gap: 10 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  bottom: { position: 'absolute', bottom: 0, start: 0, end: 0, gap: 10 },
  count: {
    alignSelf: 'center',
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 999,
    backgroundColor: P.surface,
  },
});
