/*
 * Shows the picker that belongs to the room's open panel and turns the choice into a message.
 * Stickers, places and stores go through `send`, which closes the panel and puts the message in
 * the send queue. A live location bypasses the queue: `shareLive` starts the sharing, which itself
 * returns the message, and adds that to the history. `room.panel` is the shared state that decides
 * which picker is visible, so at most one is.
 */
import { chatPermError, errCode } from '@/chat/core/chatErrors';
import { readChatMessage } from '@/chat/core/ChatMessage';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import type { Room } from '@/chat/room/createRoom';
import { maySend, type Outgoing } from '@/chat/room/queue/createSendQueue';
import { outgoing } from '@/chat/room/queue/outgoing';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { LiveDurationSheet } from '@/maps/liveLocation/LiveDurationSheet';
import { startSharing } from '@/maps/liveLocation/liveSharing';
import { liveStrings } from '@/maps/liveLocation/liveStrings';
import { useMySharing } from '@/maps/liveLocation/useLiveShares';
import { explainLocationOff } from '@/maps/places/devicePosition';
import { LocationOffError } from '@/maps/places/LocationDeniedError';
import { PlacePicker } from '@/maps/places/PlacePicker';
import { StorePicker } from '@/maps/places/StorePicker';
import { GifPicker } from '@/social/comments/gif/GifPicker';
import { toast } from '@/ui/toast';

async function shareLive({ roomId, history, scrolls, closePanel }: Room, seconds: number) {
  if (!maySend()) return;
  const { message: sent, mode } = await startSharing(roomId, seconds);
  const message = readChatMessage(sent);
  // Reached only once sharing has started; if that throws, the duration sheet stays open and
  // another try is possible.
  closePanel();
  // The sharing runs even if its message cannot be read; then only the list update and the scroll
  // are left out.
  if (message) {
    history.upsertMessage(message);
    scrolls.emit('newest');
  }
  if (mode === 'foreground') toast.show(getPack(liveStrings).llvForegroundOnly, toast.LONG);
}

function explainLiveFailure(error: unknown) {
  const { llvUnavailable, llvStartError, llvLocationOff } = getPack(liveStrings);
  // Comes first because a location that is switched off gets its own explanation instead of a
  // toast.
  if (error instanceof LocationOffError) return explainLocationOff(error, { message: llvLocationOff });
  const code = errCode(error);
  // The most specific text wins: a block, then a missing permission, then an unavailable live
  // location, and the general start error for everything else.
  const refusal = blockErrorText(error, getStrings()) ?? chatPermError(code, getStrings());
  toast.show(
    refusal ?? (code.includes('LIVE_LOCATION_UNAVAILABLE') ? llvUnavailable : llvStartError),
    toast.LONG,
  );
}

/** The other features' pickers, whose choice becomes a message. */
export function AttachmentPickers({ room }: { room: Room }) {
  const kind = useStore(room.panel, (panel) => panel?.kind);
  const isSharing = useMySharing(room.roomId) !== undefined;
  const live = useSubmit((seconds: number) => shareLive(room, seconds), explainLiveFailure);

  // `kind` belongs to the render that made this callback, while `room.panel.get()` tells what is
  // open now. If the place picker is dismissed while a position is being looked up, "place" no
  // longer matches and the late position is dropped. The check has to come before `closePanel`,
  // which would otherwise close a panel opened since.
  function send(message: Outgoing) {
    // A position can arrive after its picker was dismissed.
    if (room.panel.get()?.kind !== kind) return;
    room.closePanel();
    room.queue.enqueue(message);
  }

  // The pickers stay mounted and are switched by `visible`. Choosing live sharing in the place
  // picker switches the panel rather than closing it, and a store picker that returns an empty
  // list sends nothing.
  return (
    <>
      <GifPicker
        visible={kind === 'stickers'}
        stickers
        onClose={room.closePanel}
        onPick={(item, tab) => send(outgoing.sticker(item, tab))}
      />
      <PlacePicker
        visible={kind === 'place'}
        onClose={room.closePanel}
        onSendCurrent={(position) => send(outgoing.location(position))}
        onPick={(place) => send(outgoing.location(place))}
        liveSharing={isSharing}
        onShareLive={() => room.switchPanel({ kind: 'live' })}
      />
      <LiveDurationSheet
        visible={kind === 'live'}
        busy={live.busy}
        onClose={room.closePanel}
        onPick={live.submit}
      />
      <StorePicker
        visible={kind === 'store'}
        onClose={room.closePanel}
        onDone={([store]) => store && send(outgoing.store(store))}
      />
    </>
  );
}
