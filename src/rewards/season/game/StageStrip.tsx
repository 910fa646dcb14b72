/*
 * Draws a sideways strip of chests, one for each stage prize, and marks which are open, current or
 * last. `StageStrip` works these flags out from the player's stage, the season's length and
 * `isFinished`, and `StageChest` only draws them. The game keeps the player on a finished stage
 * until its celebration ends, so the chest opens after that and not when the last sphere breaks.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { FlashList } from '@/platform/FlashList';
import { Chest } from '@/rewards/season/art/Chest';
import { PrizeIcon } from '@/rewards/season/art/PrizeIcon';
import { prizeLabel } from '@/rewards/season/client/prizeLabel';
import type { RunningSeason } from '@/rewards/season/client/SeasonCurrent';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import type { SeasonStagePrize } from '@/rewards/season/client/SeasonPrize';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { prizeIconFor } from '@/rewards/season/rules/prizeIcon';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface ItemProps {
  prize: SeasonStagePrize;
  theme: string;
  pal: SeasonPalette;
  /**
   * Never true together with `isCurrent`: a stage is open once the player is past it, and in a
   * finished season all are open and none is current.
   */
  isOpen: boolean;
  isCurrent: boolean;
  isLast: boolean;
}

/**
 * Reads as a single element to a screen reader, since the open state, the icon and the highlight
 * are otherwise only visible.
 */
function StageChest({ prize, theme, pal, isOpen, isCurrent, isLast }: ItemProps) {
  const strings = usePack(seasonStrings);
  const { stage, kind, icon } = prize;
  const hasPrize = kind !== 'none';
  // Parts that do not apply are `false` and drop out before joining. The last stage, still closed
  // and with a prize, gives its stage text, the final prize text and the prize's label.
  const label = [
    fill(strings.stage, { n: stage }),
    isLast && strings.finalPrize,
    hasPrize && prizeLabel(strings, prize),
    isOpen && strings.completed,
  ];

  return (
    <View
      accessible
      aria-label={label.filter(Boolean).join(', ')}
      style={[styles.item, isCurrent && { borderColor: pal.accent2, backgroundColor: pal.chipBg }]}
    >
      <View style={styles.chest}>
        <Chest size={isLast ? 50 : 42} pal={pal} big={isLast} open={isOpen} />
        {hasPrize && (
          <View style={styles.prize}>
            <PrizeIcon name={prizeIconFor(kind, theme, { icon })} size={20} pal={pal} />
          </View>
        )}
        {isOpen && (
          <View style={[styles.check, { backgroundColor: pal.done, borderColor: pal.cabinetEdge }]}>
            <Icon name="check" size={12} color={P.white} />
          </View>
        )}
      </View>
      <Typography
        center
        variant="caption"
        numberOfLines={2}
        style={{ color: isLast ? pal.accent2 : pal.textMute }}
      >
        {isLast ? strings.finalPrize : stage}
      </Typography>
    </View>
  );
}

/** The chests of all stages, with what is in them. */
export function StageStrip({
  current: { season, player, stagePrizes },
  isFinished,
  pal,
}: {
  current: RunningSeason;
  /**
   * Passed separately because the game can finish a season through `seasonCompleted` even if the
   * player's stage is not past the last one.
   */
  isFinished: boolean;
  pal: SeasonPalette;
}) {
  // Gives -1 when no prize has the player's stage, such as past the last one; the strip then
  // starts at 0. At index 4 it starts at 3, and at index 0 it stays at 0.
  const currentIndex = stagePrizes.findIndex(({ stage }) => stage === player.stage);
  // The key mounts the list anew for each stage, as the initial scroll index counts only on
  // mounting. `extraData` redraws the chests when `isFinished` changes, which `stagePrizes` does
  // not show.
  return (
    <FlashList
      key={player.stage}
      horizontal
      data={stagePrizes}
      extraData={isFinished}
      // The stage before the current one shows too.
      initialScrollIndex={Math.max(0, currentIndex - 1)}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
      keyExtractor={({ stage }) => String(stage)}
      renderItem={({ item: prize }) => (
        <StageChest
          prize={prize}
          theme={season.theme}
          pal={pal}
          isOpen={isFinished || prize.stage < player.stage}
          isCurrent={!isFinished && prize.stage === player.stage}
          isLast={prize.stage === season.stages}
        />
      )}
    />
  );
}

/**
 * The transparent border keeps its room, so the highlight of the current stage moves nothing. The
 * chest's box is as high as the last stage's larger chest, and smaller ones stand at its bottom.
 */
const styles = StyleSheet.create({
  strip: { paddingHorizontal: 12 },
  item: {
    width: 70,
    marginHorizontal: 2,
    alignItems: 'center',
    gap: 2,
    padding: 4,
    borderWidth: 2,
    borderRadius: 14,
    borderColor: 'transparent',
  },
  chest: { height: 50, justifyContent: 'flex-end' },
  prize: { position: 'absolute', end: -6, bottom: -2 },
  check: {
    position: 'absolute',
    start: -6,
    top: -4,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 10,
  },
});
