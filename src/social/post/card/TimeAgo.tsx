/*
 * Draws the age of a time as a one-line caption, and nothing when `useTimeAgo` gives no text for
 * it.
 */
import { useTimeAgo } from '@/i18n/useTimeAgo';
import { Typography } from '@/ui/text/Typography';
import type { ColorRole } from '@/ui/theme/themes';

export function TimeAgo({ time, color }: { time: string | undefined; color?: ColorRole }) {
  const age = useTimeAgo(time);
  if (!age) return null;
  return (
    <Typography variant="caption" color={color} numberOfLines={1}>
      {age}
    </Typography>
  );
}
