/*
 * Shows one shelf of the catalogue: its heading and a row of posters that scrolls sideways. Each
 * poster opens its title's page and passes the whole title along, so that page has something to
 * show before its own load is done.
 */
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { FlashList } from '@/platform/FlashList';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { cinema } from './cinema';
import type { MovaroShelf, MovaroTitle } from './MovaroTitle';

export function Shelf({ shelf }: { shelf: MovaroShelf }) {
  return (
    <View style={styles.shelf}>
      <Typography variant="heading" color="white" style={styles.heading}>
        {shelf.title}
      </Typography>
      <FlashList
        horizontal
        data={shelf.titles}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Poster title={item} />}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.posters}
      />
    </View>
  );
}

/**
 * Without a picture the card bears the name instead, cut after three lines. The accessibility
 * label carries the full name in both cases.
 */
function Poster({ title }: { title: MovaroTitle }) {
  return (
    <Touchable
      accessibilityLabel={title.title}
      testID={`movaro-title-${title.id}`}
      onPress={() => navigate(screens.movaroTitle, { id: title.id, title })}
      style={[styles.poster, { backgroundColor: cinema.card }]}
    >
      {title.poster ? (
        <UIImage source={{ uri: title.poster }} style={StyleSheet.absoluteFill} />
      ) : (
        <Typography variant="strong" color="white" center numberOfLines={3}>
          {title.title}
        </Typography>
      )}
    </Touchable>
  );
}

/**
 * A poster has a margin of 5 on either side, so the row's padding of 11 puts the first one at 11 +
 * 5 = 16, in line with the heading, and neighbours stand 10 apart.
 */
const styles = StyleSheet.create({
  shelf: { gap: 10, paddingVertical: 10 },
  heading: { paddingHorizontal: 16 },
  posters: { paddingHorizontal: 11 },
  poster: {
    width: 124,
    height: 186,
    marginHorizontal: 5,
    padding: 10,
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
  },
});
