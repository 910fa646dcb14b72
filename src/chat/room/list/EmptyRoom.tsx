/*
 * Chooses what fills a room without messages: a spinner, a notice that the room is gone, an error
 * that can be retried, or a plain notice that nothing was written yet. The flags are tested in
 * that order, so loading hides the other outcomes.
 */
import { SystemNotice } from '@/chat/bubbles/SystemNotice';
import { BRAND } from '@/chat/core/BRAND';
import type { Room } from '@/chat/room/createRoom';
import { catchUp } from '@/chat/room/openRoom';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { ActivityIndicator } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';

/** What stands in place of a list without messages. */
export function EmptyRoom({ room }: { room: Room }) {
  const strings = useStrings();
  const { isLoading, hasFailed, isGone } = useStore(room.history.state);

  function retry() {
    // Set before catchUp, which returns nothing to wait for, so the spinner replaces the error at
    // once.
    room.history.patch({ isLoading: true });
    catchUp(room);
  }

  if (isLoading) return <ActivityIndicator aria-hidden color={BRAND.red} />;
  if (isGone) return <EmptyState icon="slash" title={strings.noLongerAvailable} />;
  return hasFailed ? <ErrorState onRetry={retry} /> : <SystemNotice text={strings.chatEmpty} />;
}
