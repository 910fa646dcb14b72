import type { liveStrings } from '@/calls/live/liveStrings';
import type { StringsOf } from '@/i18n/definePack';

import type { LiveViewerInfo } from './LiveViewerInfo';

const MEDALS = ['🥇', '🥈', '🥉'];

export const medalOf = (index: number): string | undefined => MEDALS[index];

/** A medal for the first three, if they have given anything that may be shown. */
export const rankOf = ({ gifts }: LiveViewerInfo, index: number, showsAmounts: boolean) =>
  (showsAmounts && gifts > 0 && medalOf(index)) || String(index + 1);

type TagKey = keyof StringsOf<typeof liveStrings> & ('liveYou' | 'liveFriends' | 'liveFollowsYou');

/** How the viewer stands to the member. Only a host is told who follows. */
export function tag({ isMe, followsHost, hostFollows }: LiveViewerInfo, isHost: boolean): TagKey | undefined {
  if (isMe) return 'liveYou';
  if (!isHost || !followsHost) return undefined;
  return hostFollows ? 'liveFriends' : 'liveFollowsYou';
}
