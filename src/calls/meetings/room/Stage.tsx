/*
 * Chooses what fills the middle of the meeting. A screen shared by somebody else comes first, then
 * the member's own sharing or the speaker layout, and otherwise the gallery. People, hands and the
 * member's own entry come from usePeople and are passed down, so that the tiles need no access to
 * the room. The height is given by the parent and divided here between the large picture and the
 * strip.
 */
import { useWindowDimensions } from 'react-native';

import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { nameOf } from '@/calls/room/ParticipantMeta';
import { ZoomableVideo } from '@/calls/room/ZoomableVideo';
import { usePack } from '@/i18n/usePack';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { Gallery } from './Gallery';
import type { Meet } from './Meet';
import { speakerOf } from './peopleOrder';
import { Strip } from './Strip';
import { Tile } from './Tile';
import { usePeople } from './usePeople';

export type Layout = 'gallery' | 'speaker';

/**
 * Leaves 12 above the 128 of a default strip tile.
 */
const STRIP_HEIGHT = 140;
/**
 * Smaller than the strip's defaults, because these tiles float over the shared screen and would
 * hide more of it.
 */
const SMALL = { width: 72, height: 96 };

/** The people, or the screen that one of them shares. */
export function Stage({ meet, layout, height }: { meet: Meet; layout: Layout; height: number }) {
  const strings = usePack(meetingStrings);
  const { width } = useWindowDimensions();
  const { people, hands, own } = usePeople(meet);
  // The first remote person with a screen wins. The member's own screen is left out, as showing it
  // back would only mirror what they already see.
  const sharer = people.find(({ isLocal, screen }) => !isLocal && screen);
  const speaker = speakerOf(people);
  // Room for the large tile above the strip: at height 600 it is 600 - 140 - 6 = 454 high.
  const large = { width, height: height - STRIP_HEIGHT - 6 };

  // Checked before the layout, so a remote screen shows even if the member chose the gallery or is
  // sharing too. The key ties the video to the sharer, so a new sharer starts with a fresh view
  // instead of the last one's zoom.
  if (sharer?.screen) {
    return (
      <View style={[styles.shared, { height }]}>
        <ZoomableVideo key={sharer.identity} track={sharer.screen} fit="contain" />
        <Text numberOfLines={1} style={[styles.label, styles.atStart]}>
          🖥 {nameOf(sharer)} · {strings.meetSharing}
        </Text>
        <Text numberOfLines={1} style={[styles.label, styles.atEnd]}>
          {strings.meetPinchZoom}
        </Text>
        <View style={styles.floating}>
          <Strip people={people} hands={hands} {...SMALL} />
        </View>
      </View>
    );
  }

  // Sharing one's own screen leads here even when the layout says 'gallery'.
  if (own?.screen || layout === 'speaker') {
    const isSharing = Boolean(own?.screen);
    // Whoever shares wants to see the others, not themselves.
    const shown = isSharing && speaker?.isLocal ? undefined : speaker;
    // The strip leaves out the shown person by comparing objects, so nobody appears twice. While
    // the member shares and is also the speaker, shown is undefined: the notice takes the large
    // place and the strip keeps everybody. The large tile frames its speaker only during sharing.
    return (
      <View style={{ height }}>
        {shown ? (
          <Tile
            key={shown.identity}
            person={shown}
            {...large}
            isHandUp={hands.has(shown.identity)}
            marksSpeaker={isSharing}
          />
        ) : (
          <View style={[styles.alone, large]}>
            <Text style={styles.notice}>🖥 {strings.meetYouSharing}</Text>
          </View>
        )}
        <View style={styles.strip}>
          <Strip people={people.filter((person) => person !== shown)} hands={hands} />
        </View>
        {isSharing && shown && (
          <Text numberOfLines={1} style={[styles.label, styles.atStart]}>
            🖥 {strings.meetYouSharing}
          </Text>
        )}
      </View>
    );
  }

  return <Gallery people={people} hands={hands} height={height} />;
}

const styles = StyleSheet.create({
  shared: { backgroundColor: P.black },
  label: {
    position: 'absolute',
    top: 8,
    maxWidth: '48%',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 11,
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.6)',
    pointerEvents: 'none',
  },
  atStart: { start: 8 },
  atEnd: { end: 8 },
  floating: { position: 'absolute', start: 0, end: 0, bottom: 8 },
  strip: { height: STRIP_HEIGHT, justifyContent: 'center' },
  alone: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  notice: { fontFamily: fonts.PoppinsSemiBold, fontSize: 18, textAlign: 'center', color: P.white },
});
