/*
 * Lays out found members three to a row, with a follow button over the lower edge of each photo.
 * The grid is as high as its rows need up to a limit, beyond which it scrolls by itself and leaves
 * room for what follows on the page.
 */
import { useWindowDimensions } from 'react-native';

import type { Member } from '@/core/user/Member';
import { cutText } from '@/lib/cutText';
import { FlashList } from '@/platform/FlashList';
import { PersonTile } from '@/social/discover/people/PersonTile';
import { openProfile } from '@/social/post/postNavigation';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { FollowOffer } from './FollowOffer';

const COLUMNS = 3;
const MAX_NAME_LENGTH = 10;
const CAPTION_HEIGHT = 40;

/**
 * Ten characters stay as they are, an eleventh makes the name be cut. A missing name gives an
 * empty caption.
 */
const shortName = (name = '') =>
  name.length > MAX_NAME_LENGTH ? `${cutText(name, MAX_NAME_LENGTH)}...` : name;

interface Props {
  data: Member[];
  onPressJoin: (userId: string) => Promise<unknown>;
}

/** The members found, in a grid that takes at most half the screen. */
export function SearchUser({ data, onPressJoin }: Props) {
  const { width, height } = useWindowDimensions();
  const size = (width - 68) / COLUMNS;
  // The caption's height is also the button's distance from the bottom of the cell, which puts the
  // button at the photo's lower edge. Change them together.
  const rowHeight = size + CAPTION_HEIGHT;

  // In a window of 390 by 844 a row is about 147 high and the limit is 844 / 2 - 40 = 382: four
  // members take two rows, about 295, while nine would need 442 and scroll. The `key` on the
  // button gives it fresh state if the list reuses a cell for another member.
  return (
    <View
      style={{ height: Math.min(Math.ceil(data.length / COLUMNS) * rowHeight, height / 2 - CAPTION_HEIGHT) }}
    >
      <FlashList
        data={data}
        numColumns={COLUMNS}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => (
          <View style={[styles.cell, { width: size, height: rowHeight }]}>
            <PersonTile
              person={item}
              caption={shortName(item.username)}
              size={size}
              onPress={() => openProfile(item.id)}
            />
            <View style={styles.offer}>
              <FollowOffer key={item.id} member={item} onFollow={onPressJoin} />
            </View>
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { alignSelf: 'center' },
  // The picture would show through a button that is switched off.
  offer: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: CAPTION_HEIGHT,
    borderRadius: 999,
    backgroundColor: P.surface,
  },
});
