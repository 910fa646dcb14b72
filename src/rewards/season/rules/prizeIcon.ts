/*
 * Chooses the icon for a prize and tells whether a pick won nothing. A piece goes before all else,
 * then a known icon name from the hint, then the theme for a badge, then the kind, with dust for
 * the rest.
 */
import { readOneOf } from '@/lib/read';
import type { SeasonOutcome } from '@/rewards/season/client/SeasonPrize';

const ICONS = ['vcvq', 'giftcard', 'van', 'camera', 'clapper', 'pumpkin', 'star', 'shard', 'dust'] as const;

export type PrizeIconName = (typeof ICONS)[number];

const ICON_OF_KIND = new Map<string, PrizeIconName>([
  ['vcvq', 'vcvq'],
  ['usd_bonus', 'giftcard'],
  ['free_shipping', 'van'],
  ['meet', 'camera'],
  ['video_ai', 'clapper'],
  ['piece', 'shard'],
]);

export function prizeIconFor(
  kind: string,
  theme: string,
  hint: { piece?: boolean; icon?: string } = {},
): PrizeIconName {
  if (hint.piece) return 'shard';
  // "VAN" is found as "van"; an unlisted "rocket" falls through to the kind.
  const named = readOneOf(hint.icon?.toLowerCase(), ICONS);
  if (named) return named;
  if (kind === 'badge') return theme === 'halloween' ? 'pumpkin' : 'star';
  return ICON_OF_KIND.get(kind) ?? 'dust';
}

/** The pick gave the player nothing. */
export const isEmptyOutcome = ({ kind, piece }: SeasonOutcome) => !piece && kind === 'none';
