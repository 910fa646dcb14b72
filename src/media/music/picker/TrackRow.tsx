/*
 * Draws one track of the library with its cover and texts, a bookmark button and a button that
 * uses or buys it. The row decides nothing about previews and saving: whether it plays or is saved
 * comes in as props, and presses go out to the list, to toggleSavedTrack or to useChooseTrack.
 * That hook hands the track to onChosen and reports in `unlocking` that an unlock is under way.
 */
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { MusicCover } from '@/media/music/MusicCover';
import { fmtCount, fmtDuration } from '@/media/music/musicFormats';
import { musicStrings } from '@/media/music/musicStrings';
import { playableUrlOf, type MusicTrack } from '@/media/music/MusicTrack';
import { toggleSavedTrack } from '@/media/music/savedTracks';
import { useChooseTrack } from '@/media/music/useChooseTrack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * `isPlaying` belongs to the list because starting one row has to stop another.
 */
interface Props {
  track: MusicTrack;
  isPlaying: boolean;
  isSaved: boolean;
  /** Gets it unlocked. */
  onChosen: (track: MusicTrack) => void;
  /**
   * The same call starts and stops the preview; the list tells which from the track that is
   * playing.
   */
  onTogglePreview: () => void;
}

export function TrackRow({ track, isPlaying, isSaved, onChosen, onTogglePreview }: Props) {
  const common = useStrings();
  const strings = usePack(musicStrings);
  // Both the main button and, for a track without an address, the cover lead to `choose`, so a
  // locked track takes the same way from either.
  const { choose, unlocking } = useChooseTrack(track, onChosen);
  // A missing count becomes 0, which hides the line about uses just as a real 0 does.
  const { id, title, artist, genre, durationSec, isPremium, locked, priceRavud, usageCount = 0 } = track;

  // The large area with cover and texts toggles the preview, but a premium track may come with no
  // address at all; pressing it then chooses the track instead of doing nothing. The main button
  // shows a lock and the price while the track is locked, for example 2.5, and the word for using
  // it otherwise. `isPremium` and `locked` are kept apart here: a premium track that is paid for
  // keeps its badge but loses the lock and the price.
  return (
    <View role="group" accessibilityLabel={title} style={[styles.row, isPlaying && styles.playing]}>
      <Touchable
        accessibilityLabel={fill(isPlaying ? strings.musicPause : strings.musicPlay, { title })}
        onPress={playableUrlOf(track) ? onTogglePreview : choose}
        style={styles.preview}
      >
        <MusicCover
          genre={genre}
          id={id}
          size={48}
          icon={isPlaying ? 'pause' : undefined}
          badge={isPlaying ? undefined : 'play'}
          borderColor={isPlaying ? P.yellow : '#F5F0E8'}
        />
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <Typography variant="strong" numberOfLines={1} style={styles.title}>
              {title}
            </Typography>
            {isPremium && (
              <View style={styles.premium}>
                <Icon name="star" size={9} color={P.onYellow} />
                <Text style={styles.premiumText}>PREMIUM</Text>
              </View>
            )}
          </View>
          <Typography variant="caption" numberOfLines={1}>
            {dotted(artist, genre, fmtDuration(durationSec))}
          </Typography>
          {usageCount > 0 && (
            <Typography variant="caption">{`↗ ${fill(strings.musicUsesCount, { n: fmtCount(usageCount) })}`}</Typography>
          )}
        </View>
      </Touchable>
      <IconButton
        icon={{ type: 'Ionicons', name: isSaved ? 'bookmark' : 'bookmark-outline' }}
        label={isSaved ? strings.musicUnsave : common.save}
        size={20}
        color={isSaved ? P.accent : P.mute}
        onPress={() => void toggleSavedTrack(track)}
      />
      <BrandButton
        small
        variant={locked ? 'secondary' : 'primary'}
        icon={locked ? 'lock' : undefined}
        title={locked ? String(priceRavud) : strings.musicUse}
        loading={unlocking}
        onPress={choose}
      />
    </View>
  );
}

/**
 * The preview area asks for 130 points and grows into what is left of the line. The buttons wrap
 * below it once they no longer fit beside those 130, and `flex-end` then keeps them at the end of
 * their own line.
 */
const styles = StyleSheet.create({
  // With large letters the buttons go below, in place of leaving the texts a letter a line.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  playing: { backgroundColor: P.surfaceAlt },
  preview: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 130,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
  },
  texts: { flex: 1 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  title: { flexShrink: 1 },
  premium: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 6,
    backgroundColor: P.yellow,
  },
  premiumText: { fontFamily: fonts.PoppinsBold, fontSize: 8.5, color: P.onYellow },
});
