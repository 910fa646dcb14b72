/*
 * Shows a small seasonal figure beside a name until the badge runs out. The exported component
 * handles a missing badge, ActiveBadge compares the end with the server's time, and Figure picks
 * the drawing.
 */
import { serverNow } from '@/core/http/serverClock';
import type { SeasonBadgeInfo } from '@/core/user/readSeasonBadge';
import { useNow } from '@/lib/useNow';
import { View } from '@/ui/primitives';

import { Pumpkin, Star, XmasTree } from './seasonFigures';

/**
 * An unknown or undefined theme ends up as the star.
 */
function Figure({ theme, size }: { theme: string | undefined; size: number }) {
  if (theme === 'halloween') return <Pumpkin size={size} />;
  return theme === 'christmas' ? <XmasTree size={size} /> : <Star size={size} />;
}

/**
 * Kept apart so that the clock hook runs only for members who have a badge.
 */
function ActiveBadge({ badge, size }: { badge: SeasonBadgeInfo; size: number }) {
  const now = useNow(null, serverNow);
  // The end itself no longer counts: at until equal to now the badge is gone.
  if (badge.until <= now) return null;
  return (
    <View accessible role="img" accessibilityLabel="Season badge">
      <Figure theme={badge.theme} size={size} />
    </View>
  );
}

/** After a name, for as long as the member's seasonal badge lasts. */
export const SeasonBadge = ({ badge, size = 16 }: { badge: SeasonBadgeInfo | undefined; size?: number }) =>
  badge ? <ActiveBadge badge={badge} size={size} /> : null;
