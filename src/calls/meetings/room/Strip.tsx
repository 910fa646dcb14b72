/*
 * Lines people up in a horizontal list of small tiles, used below the large tile and over a shared
 * screen. The list mounts only the items near the visible part, which keeps the number of videos
 * low in a large meeting.
 */
import { FlashList } from '@/platform/FlashList';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { StyleSheet, View } from '@/ui/primitives';

import { Tile } from './Tile';

interface Props {
  people: readonly RoomParticipant[];
  hands: ReadonlySet<string>;
  width?: number;
  height?: number;
}

/**
 * Set before the first tile and after each one, so the spacing is even and the line also ends with
 * a gap.
 */
const GAP = 6;

/** A line of small tiles. Those out of sight draw nothing. */
export function Strip({ people, hands, width = 96, height = 128 }: Props) {
  // The outer height bounds the list to one tile. Hands go in as extraData, since they change
  // apart from the people.
  return (
    <View style={{ height }}>
      <FlashList
        horizontal
        data={people}
        extraData={hands}
        keyExtractor={({ identity }) => identity}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.line}
        renderItem={({ item }) => (
          <View style={styles.place}>
            <Tile
              person={item}
              width={width}
              height={height}
              isHandUp={hands.has(item.identity)}
              marksSpeaker
            />
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { paddingStart: GAP },
  place: { paddingEnd: GAP },
});
