/*
 * Searches places by the typed text and lists them over the map. The trimmed text is the key that
 * useFound gets, and the result becomes either rows or one notice. Picking a row only hands the
 * place to onPick; closing the finder is left to the parent.
 */
import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useFound } from '@/lib/useFound';
import type { Place } from '@/maps/places/Place';
import { PlaceRow } from '@/maps/places/PlaceRow';
import { searchPlaces } from '@/maps/places/placesApi';
import { placeStrings } from '@/maps/places/placeStrings';
import { Card } from '@/ui/Card';
import { SearchInput } from '@/ui/list/SearchInput';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { Region } from './nearbyApi';
import { nearbyStrings } from './nearbyStrings';

const MIN_LENGTH = 2;
const PAUSE_MS = 450;

interface Props {
  /** What the map shows. */
  near: Region | undefined;
  onPick: (place: Place) => void;
}

/** Finds a place by its name, over the map. */
export function PlaceFinder({ near, onPick }: Props) {
  const language = useLanguage();
  const { lmapSearch } = usePack(nearbyStrings);
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const term = text.trim();
  // Counted after trimming, so a single letter with spaces round it starts no search.
  const isSearch = term.length >= MIN_LENGTH;
  // Only the term is in the key. The region and the language are read when the search runs, and
  // are no part of what identifies it.
  const search = useFound(isSearch ? term : null, PAUSE_MS, () => searchPlaces(term, near, language));
  const { found: items = [], loading, error } = search;
  // An error goes before "no results", which needs a long enough term and a finished search.
  // Otherwise this is false, and the card shows only if there are items.
  const notice =
    error === undefined
      ? isSearch && !loading && items.length === 0 && strings.plcNoResults
      : strings.plcLoadError;

  return (
    <>
      <SearchInput autoFocus value={text} onChangeText={setText} placeholder={lmapSearch} busy={loading} />
      {(notice || items.length > 0) && (
        <Card>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.results}>
            {notice ? <Typography color="mute">{notice}</Typography> : null}
            {items.map((place) => (
              <PlaceRow
                key={place.providerId}
                // It would be that from the middle of the map, and not from the member.
                place={{ ...place, distanceM: undefined }}
                onPress={() => onPick(place)}
              />
            ))}
            {items.length > 0 && (
              <Typography variant="caption" color="mute" center>
                {strings.plcOsmCredit}
              </Typography>
            )}
          </ScrollView>
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({ results: { maxHeight: 320 } });
