import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { Typography } from '@/ui/text/Typography';
import type { ColorRole } from '@/ui/theme/themes';

export function TimeAgo({ time, color }: { time: string | undefined; color?: ColorRole }) {
  const locale = useLocale();
  if (!time) return null;
  return (
    <Typography variant="caption" color={color} numberOfLines={1}>
      {localDate(time, locale).fromNow()}
    </Typography>
  );
}
