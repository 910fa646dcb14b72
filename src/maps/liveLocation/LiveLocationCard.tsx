import dayjs from 'dayjs';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { placeStrings } from '@/maps/places/placeStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CardRow } from '@/ui/rows/CardRow';

/** @provisional It has no map and no stop button yet. */
export function LiveLocationCard({ message, ...inks }: { message: ChatMessage; fg: string; sub: string }) {
  const { llvTitle } = useStrings();
  const strings = usePack(placeStrings);
  const { expiresAt, endedAt } = message.meta?.liveLocation ?? {};
  const isLive = !endedAt && dayjs().isBefore(expiresAt ?? 0);
  return (
    <CardRow
      {...inks}
      icon="radio"
      title={llvTitle}
      subtitle={
        isLive ? fill(strings.llvUntil, { time: dayjs(expiresAt).format('HH:mm') }) : strings.llvEnded
      }
      onPress={isLive ? () => navigate(screens.fennikMap) : undefined}
    />
  );
}
