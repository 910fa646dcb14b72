import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { ScrollView, StyleSheet } from '@/ui/primitives';

import { Tile } from './Tile';

interface Props {
  people: readonly RoomParticipant[];
  hands: ReadonlySet<string>;
  width?: number;
  height?: number;
}

/** A line of small tiles. */
export function Strip({ people, hands, width = 96, height = 128 }: Props) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
      {people.map((person) => (
        <Tile
          key={person.identity}
          person={person}
          width={width}
          height={height}
          isHandUp={hands.has(person.identity)}
          marksSpeaker
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ line: { gap: 6, paddingHorizontal: 6, alignItems: 'center' } });
