/*
 * Holds the inks and styles that the sticker views share. The card is 'box-none', so its own
 * surface takes no touch but its children still can, while the question and note are 'none' as
 * they are only read. StickerTap adds untouchable when it has no action. The song styles leave out
 * colours, because the view picks those by the layer's style.
 */
import { PAINT } from '@/social/stories/layers/canvas';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { withAlpha } from '@/ui/theme/rgb';

/**
 * Ten percent ink, for the edges of poll options, the bars of options not picked and the slider's
 * track.
 */
export const FAINT_INK = withAlpha(PAINT.ink, 0.1);
export const SOFT_INK = withAlpha(PAINT.ink, 0.66);

/** What the stickers' views share. Only their buttons take touches; the rest reach the player below. */
export const look = StyleSheet.create({
  card: {
    pointerEvents: 'box-none',
    width: 256,
    gap: 8,
    padding: 14,
    borderRadius: 20,
    backgroundColor: PAINT.white,
  },
  question: {
    pointerEvents: 'none',
    fontFamily: fonts.PoppinsBold,
    fontSize: 17,
    lineHeight: 23,
    color: PAINT.ink,
    textAlign: 'center',
  },
  note: {
    pointerEvents: 'none',
    fontFamily: fonts.PoppinsMedium,
    fontSize: 12,
    color: SOFT_INK,
    textAlign: 'center',
  },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 22,
  },
  buttonText: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 14, color: PAINT.ink },
  untouchable: { pointerEvents: 'none' },
  shadow: {
    textShadowColor: 'rgba(0,0,0,0.55)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
  song: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    paddingEnd: 16,
    borderRadius: 16,
  },
  songColumn: { maxWidth: 170 },
  songTitle: { fontFamily: fonts.PoppinsBold, fontSize: 15 },
  songArtist: { fontSize: 12, opacity: 0.75 },
});
