/*
 * Lists what waits in one room, a row for each message, and reports the count to the parent. A
 * single `reload` serves the rows after a change, the two socket events and the retry button, so
 * the list and the count always come from the same answer.
 */
import { BRAND } from '@/chat/core/BRAND';
import { roomStrings } from '@/chat/room/roomStrings';
import { SCHEDULED_MESSAGE_FAILED, SCHEDULED_MESSAGE_SENT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';

import { ScheduledRow } from './ScheduledRow';
import { fetchListed } from './scheduling';

interface Props {
  roomId: string;
  onClose: () => void;
  /** Gets the number of waiting messages after each load. */
  onChanged: (count: number) => void;
}

export function ScheduledSheet({ roomId, onClose, onChanged }: Props) {
  const { somethingWrong } = useStrings();
  const strings = usePack(roomStrings);
  const sheet = useMountedSheet(onClose);
  // `fetchListed` also notes the messages as seen by the member, who may then schedule the same
  // text again on purpose. After a failed load `onChanged` is not called, so the parent keeps its
  // last count.
  const { data, status, reload } = useLoad([roomId], async () => {
    const pending = await fetchListed(roomId);
    onChanged(pending.length);
    return pending;
  });
  // The event's content is not used: the new list alone tells what still waits.
  useSocketEvent(SCHEDULED_MESSAGE_SENT, () => void reload());
  useSocketEvent(SCHEDULED_MESSAGE_FAILED, () => void reload());

  // Emptiness is claimed only once the status is 'ready', as missing data may also mean a load
  // that is running or has failed.
  return (
    <Sheet {...sheet.props} title={strings.scheduledTitle}>
      {data?.map((entry) => (
        <ScheduledRow key={entry.id} roomId={roomId} entry={entry} onChanged={reload} />
      ))}
      {status === 'loading' && <ActivityIndicator aria-hidden color={BRAND.red} style={styles.loading} />}
      {status === 'ready' && !data?.length && <EmptyState icon="clock" title={strings.scheduledEmpty} />}
      {status === 'failed' && <ErrorState title={somethingWrong} onRetry={reload} />}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  loading: { marginVertical: 32 },
});
