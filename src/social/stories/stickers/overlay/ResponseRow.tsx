/*
 * Draws one member's answer to a poll or slider as a person row, with the answer at its end. A
 * poll shows the chosen option's text, and a slider a small track with the emoji at the chosen
 * point.
 */
import { clamp } from 'es-toolkit';

import { cleanProfileUrl } from '@/core/format/urls';
import { fixedDirection } from '@/platform/direction';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { PersonRow } from '@/social/stories/stickers/PersonRow';
import type { StickerResponse } from '@/social/stories/stickers/StickerState';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const TRACK_WIDTH = 96;

interface Props {
  response: StickerResponse;
  sticker: StoryLayer<'poll' | 'slider'>;
}

export function ResponseRow({ response, sticker }: Props) {
  // An answer may come without its user; the row is then drawn with no name or picture given.
  const { username, fullName, avatarUrl } = response.user ?? {};
  return (
    <PersonRow
      username={username}
      fullName={fullName}
      avatar={cleanProfileUrl(avatarUrl)}
      trailing={<Answer response={response} sticker={sticker} />}
    />
  );
}

function Answer({ response: { option, value }, sticker }: Props) {
  if (sticker.kind === 'poll') {
    // Compared with `undefined` because 0 is the first option. An index with no option behind it
    // shows a dash.
    return option === undefined ? null : (
      <View style={styles.pill}>
        <Text numberOfLines={1} style={styles.option}>
          {sticker.options[option] ?? '—'}
        </Text>
      </View>
    );
  }
  // `value` is a share from 0 to 1: 0.25 reads as 25% and fills 24 of the 96. The clamp keeps the
  // fill within the track.
  return value === undefined ? null : (
    <View accessible role="img" aria-label={`${Math.round(value * 100)}%`} style={styles.track}>
      <View style={[styles.fill, { width: clamp(value, 0, 1) * TRACK_WIDTH }]} />
      <Text style={styles.emoji}>{sticker.emoji}</Text>
    </View>
  );
}

/**
 * The emoji is 28 wide with margins of -14, so it takes up no room and its middle sits where the
 * fill ends. The track's own margin of 14 leaves space for half an emoji at either end, and its
 * fixed direction makes it fill from the left in every language.
 */
const styles = StyleSheet.create({
  pill: {
    maxWidth: 140,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 15,
    backgroundColor: P.yellow,
  },
  option: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.onYellow },
  track: {
    width: TRACK_WIDTH,
    height: 6,
    flexDirection: 'row',
    ...fixedDirection('ltr'),
    alignItems: 'center',
    marginHorizontal: 14,
    borderRadius: 3,
    backgroundColor: P.line,
  },
  fill: { height: 6, borderRadius: 3, backgroundColor: P.red },
  emoji: { width: 28, height: 28, marginHorizontal: -14, fontSize: 20, lineHeight: 28, textAlign: 'center' },
});
