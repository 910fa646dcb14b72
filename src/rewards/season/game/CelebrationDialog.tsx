/*
 * Celebrates a completed stage or season with an open chest, a title, the prize if there is one
 * and a button, under confetti as large as the window. The celebration prop opens and closes the
 * overlay, while the content is read from the last celebration that was present, so the card keeps
 * its words while it zooms away. Closing is up to the owner: the button and the overlay only call
 * onClose, and the dialog stays until the prop turns null.
 */
import { useWindowDimensions } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { Chest } from '@/rewards/season/art/Chest';
import { PrizeIcon } from '@/rewards/season/art/PrizeIcon';
import { prizeLabel } from '@/rewards/season/client/prizeLabel';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { prizeIconFor } from '@/rewards/season/rules/prizeIcon';
import { SeasonPill } from '@/rewards/season/SeasonPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { Overlay } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { StyleSheet } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

import { Confetti } from './Confetti';
import type { Celebration } from './createSeasonGame';

interface Props {
  celebration: Celebration | null;
  theme: string;
  pal: SeasonPalette;
  onClose: () => void;
}

export function CelebrationDialog({ celebration, theme, pal, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(seasonStrings);
  const window = useWindowDimensions();
  const shown = useLastPresent(celebration);
  // Before the first celebration there is nothing to show, not even on the way out.
  if (!shown) return null;

  const { stage, prize, seasonCompleted, final } = shown;
  // The end of the season outranks the end of its last stage. Otherwise stage 1 is filled in as n,
  // which reads "Stage 1 complete!" in English.
  const title = seasonCompleted ? strings.seasonDone : fill(strings.stageDone, { n: stage });
  // A prize of kind 'none' counts like a missing one: the card then goes from the title straight
  // to the button.
  const hasPrize = prize && prize.kind !== 'none';

  // Visibility must follow the prop and not shown, which is still set after the celebration has
  // gone and would keep the overlay open.
  return (
    <Overlay
      visible={celebration !== null}
      label={title}
      align="center"
      timing={ZOOM_TIMING}
      backdropColor="rgba(0,0,0,0.6)"
      onClose={onClose}
    >
      {(progress) => (
        <>
          <Zoom
            progress={progress}
            style={[styles.card, { backgroundColor: pal.card, borderColor: pal.accent2 }]}
          >
            <Chest open size={96} pal={pal} big={final} />
            <AntonText role="heading" size={26} style={[styles.title, { color: pal.cardText }]}>
              {title}
            </AntonText>
            {hasPrize && (
              <>
                <PrizeIcon name={prizeIconFor(prize.kind, theme, prize)} size={64} pal={pal} />
                <Typography center variant="heading" style={{ color: pal.accent2 }}>
                  {prizeLabel(strings, prize)}
                </Typography>
              </>
            )}
            <Touchable onPress={onClose}>
              <SeasonPill title={seasonCompleted ? common.close : strings.nextStage} pal={pal} />
            </Touchable>
          </Zoom>
          <Confetti width={window.width} height={window.height} colors={pal.confetti} />
        </>
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '86%',
    maxWidth: 380,
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderWidth: 3,
    borderRadius: 24,
  },
  title: { textAlign: 'center' },
});
