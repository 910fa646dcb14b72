import { meetingStrings } from '@/calls/meetings/meetingStrings';
import type { MessageMeta } from '@/chat/core/MessageMeta';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CardRow } from '@/ui/rows/CardRow';

/** @provisional It shows the state that the message was loaded with. */
export function MeetingCard({ meta, ...inks }: { meta: MessageMeta | undefined; fg: string; sub: string }) {
  const { meetTitle } = useStrings();
  const strings = usePack(meetingStrings);
  const code = meta?.status === 'ended' ? undefined : meta?.meetingCode;
  return (
    <CardRow
      {...inks}
      icon="users"
      title={meetTitle}
      subtitle={code ? `${strings.meetInProgress} · ${strings.meetJoin}` : strings.meetEnded}
      onPress={code ? () => navigate(screens.meeting, { code }) : undefined}
    />
  );
}
