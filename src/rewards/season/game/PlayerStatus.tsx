/*
 * Shows where the player stands: a disc with the picks left, the stage as a heading, a row of dots
 * for its pieces, and a caption with the same count in words. The numbers come from the current
 * season and player, and are capped first, because a player who is through can stand beyond the
 * last stage. Whether the season is finished is told by the caller and only decides about the
 * disc.
 */
import { range } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { RunningSeason } from '@/rewards/season/client/SeasonCurrent';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** More would leave the disc, whose full text is its label. */
const DISC_GROWTH = 1.1;

/** The picks left today, and how far the stage is. */
export function PlayerStatus({
  current: { season, player },
  isFinished,
  pal,
}: {
  current: RunningSeason;
  isFinished: boolean;
  pal: SeasonPalette;
}) {
  const strings = usePack(seasonStrings);
  // A streak is mentioned from 2 on, since a single day is not yet a row of days.
  const { picksLeft, picksPerDay, streak } = player;
  const total = season.piecesPerStage;
  // With 5 stages, a player at stage 6 still reads as stage 5 of 5.
  const stage = Math.min(player.stage, season.stages);
  // Beyond the last stage the count belongs to no stage that exists, so the row is shown full.
  // Before that it is capped at the total, which keeps the caption in step with the dots: 7 pieces
  // of 6 would read as 6 of 6.
  const pieces = player.stage > season.stages ? total : Math.min(player.pieces, total);

  // The disc is read out as one label with both numbers. The dots are hidden from screen readers,
  // as the caption below says the same.
  return (
    <View style={styles.row}>
      {/* A finished season has nothing left to pick. */}
      {!isFinished && (
        <View
          accessible
          aria-label={fill(strings.picksLeft, { n: picksLeft, total: picksPerDay })}
          style={[styles.disc, { backgroundColor: pal.accent2, borderColor: pal.cabinetEdge }]}
        >
          <AntonText size={24} maxFontSizeMultiplier={DISC_GROWTH} style={styles.picks}>
            {picksLeft}
          </AntonText>
          <Typography
            variant="caption"
            numberOfLines={1}
            maxFontSizeMultiplier={DISC_GROWTH}
            style={styles.label}
          >
            {strings.picks}
          </Typography>
        </View>
      )}
      <View style={styles.texts}>
        <Typography variant="heading" style={{ color: pal.text }}>
          {fill(strings.stageOf, { n: stage, total: season.stages })}
        </Typography>
        <View aria-hidden style={styles.pieces}>
          {range(total).map((piece) => (
            <View
              key={piece}
              style={[
                styles.dot,
                { borderColor: pal.shard },
                piece < pieces && { backgroundColor: pal.shard },
              ]}
            />
          ))}
        </View>
        <Typography variant="caption" style={{ color: pal.textMute }}>
          {fill(strings.piecesOf, { n: pieces, total })}
          {streak > 1 ? ` · ${fill(strings.streak, { n: streak })}` : ''}
        </Typography>
      </View>
    </View>
  );
}

/**
 * The radii of the disc and the dots are half their width, so a change of size needs both.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16 },
  disc: {
    width: 66,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 33,
  },
  picks: { color: P.black },
  label: { fontSize: 10, lineHeight: 13, color: P.black },
  texts: { flex: 1, gap: 3 },
  pieces: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  dot: { width: 12, height: 12, borderWidth: 2, borderRadius: 6 },
});
