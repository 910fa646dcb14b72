/*
 * Shows a member's engagement level as a card with the level, the points and a bar towards the
 * next level. Onboarding steps and bonus points are loaded together, the steps are completed from
 * the `user` record, and `computeEngagement` turns both into the figures drawn here. Until the
 * first data arrives a placeholder keeps the room, and `reload` is tied to returning to the
 * screen.
 */
import { getEngagementPoints } from '@/core/api/getEngagementPoints';
import type { User } from '@/core/user/User';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTurn } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { getV3Onboarding } from '@/rewards/client/getV3Onboarding';
import { profileStrings } from '@/social/profile/profileStrings';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { Skeleton } from '@/ui/states/Skeleton';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { computeEngagement, deriveStepsCompleted } from './computeEngagement';

/**
 * Shared by the placeholder and the card, so what follows moves little or not at all when loading
 * ends. For the card it is a minimum, and larger text can make it grow.
 */
const CARD_HEIGHT = 100;

/**
 * Both requests run at the same time, and a failure of either rejects the whole, so there is no
 * result with steps but no points.
 */
async function fetchProgress() {
  const [{ steps }, bonus] = await Promise.all([getV3Onboarding(), getEngagementPoints()]);
  return { steps, bonus };
}

/** Draws nothing when the steps or the points cannot be loaded, rather than a level that is too low. */
export function LevelChip({ user }: { user: User }) {
  const strings = usePack(profileStrings);
  // `fetchProgress` takes no member, so the id in the key is what separates one member's result
  // from another's.
  const { data, status, reload } = useLoad(['engagement', user.id], fetchProgress);
  useOnReturn(useIsWatched(), reload);
  useTurn(status === 'loading');
  // The placeholder holds its place until it has loaded, but not after a failure.
  const isLate = useTurn(false, status === 'failed');
  // The early returns come after all the hooks, because React needs the same hooks in the same
  // order on every render.
  if (isLate) return null;
  // Data wins over the status: while a reload runs with data at hand, the card stays and the
  // placeholder does not come back.
  if (!data) return status === 'loading' ? <Skeleton style={styles.placeholder} /> : null;

  // The steps must go through `deriveStepsCompleted` first, or those proven only by the member's
  // record would be missing from the points.
  const { level, nextLevel, points, pointsToNext, progressToNext } = computeEngagement(
    deriveStepsCompleted(data.steps, user),
    data.bonus,
  );
  // Level names double as keys into `strings`, so a level renamed in `LEVELS` needs a string under
  // the new name. At 120 points the caption gets 130 and the name for `Creator`; at the last level
  // there is no next one to name.
  const caption = nextLevel
    ? fill(strings.pointsToNext, { n: pointsToNext, level: strings[nextLevel.name] })
    : strings.topLevel;

  return (
    <Card bold style={styles.card}>
      <View style={styles.row}>
        <View style={styles.pill}>
          <Typography variant="caption" color="onYellow" style={styles.bold}>
            {fill(strings.level, { n: level.index + 1 })}
          </Typography>
        </View>
        <Typography variant="strong" numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
          {strings[level.name]}
        </Typography>
        <Typography variant="caption" style={styles.bold}>
          {fill(strings.points, { n: points })}
        </Typography>
      </View>
      <ProgressBar progress={progressToNext} label={caption} style={styles.bar} />
      <Typography variant="caption">{caption}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  placeholder: { height: CARD_HEIGHT, borderRadius: 16 },
  card: { minHeight: CARD_HEIGHT, gap: 8, paddingVertical: 12 },
  row: { gap: 8, flexDirection: 'row', alignItems: 'center' },
  pill: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 999, backgroundColor: P.yellow },
  name: { flex: 1 },
  bold: { fontFamily: fonts.PoppinsSemiBold },
  bar: { height: 10, borderWidth: 2, borderColor: P.edge, borderRadius: 5 },
});
