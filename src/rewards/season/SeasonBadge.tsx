import dayjs from 'dayjs';

import { Text } from '@/ui/primitives';

const GLYPHS: Partial<Record<string, string>> = { halloween: '🎃', christmas: '🎄' };

interface Props {
  badge: { theme?: string; until?: string } | undefined;
  size?: number;
}

/** After a name, for as long as the member's seasonal badge lasts. @provisional */
export function SeasonBadge({ badge, size = 14 }: Props) {
  if (!badge?.until || !dayjs(badge.until).isAfter()) return null;
  return <Text style={{ fontSize: size }}>{GLYPHS[badge.theme ?? ''] ?? '⭐'}</Text>;
}
