/*
 * Draws whichever sheet, viewer or editor the room's `panel` store names, one at a time. The
 * store's `kind` picks the component and its other fields supply the message or uri. Results do
 * not stay here: they go on to the room's queue, tray or extras, or replace the panel with
 * another, as when the viewer leads to forwarding or drawing.
 */
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { isBrowsable, isForwardable } from '@/chat/room/actions/actionsOf';
import { MessageActionsSheet } from '@/chat/room/actions/MessageActionsSheet';
import { ReactionsSheet } from '@/chat/room/actions/ReactionsSheet';
import type { Room } from '@/chat/room/createRoom';
import { DrawEditor } from '@/chat/room/draw/DrawEditor';
import { ForwardSheet } from '@/chat/room/forward/ForwardSheet';
import { PollComposer, pollOf } from '@/chat/room/poll/PollComposer';
import { outgoing } from '@/chat/room/queue/outgoing';
import { ScheduledSheet } from '@/chat/room/scheduled/ScheduledSheet';
import { HOUR_MS } from '@/lib/durations';
import { useStore } from '@/lib/useStore';
import { useKeepTyped } from '@/lib/useTyped';
import { MediaViewer } from '@/media/viewer/MediaViewer';

import { AvatarViewer } from './AvatarViewer';
import { useRefusals } from './useRefusals';

function RoomMediaViewer({ room, message }: { room: Room; message: ChatMessage }) {
  const messages = useStore(room.history.state, (state) => state.messages);
  const refusals = useRefusals(room);
  // What is still queued can be looked at, but not passed on.
  const mayForward = isForwardable(message, room.meId);
  // `onForward` is settled once, by the message that was opened, so the items are narrowed to
  // those with the same answer. Otherwise browsing could reach a queued item with forwarding still
  // on offer. `filter` makes a new array, so reversing it leaves the store's own list in order.
  return (
    <MediaViewer
      message={message}
      items={messages
        .filter((item) => isBrowsable(item) && isForwardable(item, room.meId) === mayForward)
        .reverse()}
      onClose={room.closePanel}
      onForward={mayForward ? (item) => room.switchPanel({ kind: 'forward', message: item }) : undefined}
      onDraw={refusals.write || refusals.media ? undefined : (uri) => room.switchPanel({ kind: 'draw', uri })}
    />
  );
}

/** The sheet, viewer or editor that lies over the room. */
export function RoomPanel({ room }: { room: Room }) {
  const panel = useStore(room.panel);
  const { roomId, meId, closePanel, tray, queue, extras } = room;
  // Called here and not under `poll`, because a hook may not depend on the case, and this
  // component stays mounted when the poll composer closes.
  useKeepTyped(pollOf(roomId), HOUR_MS);

  switch (panel?.kind) {
    case 'actions':
      return <MessageActionsSheet room={room} message={panel.message} />;
    case 'reactions':
      return <ReactionsSheet room={room} message={panel.message} />;
    case 'viewer':
      return <RoomMediaViewer room={room} message={panel.message} />;
    case 'forward':
      return <ForwardSheet message={panel.message} meId={meId} onClose={closePanel} />;
    case 'avatar':
      return <AvatarViewer uri={panel.uri} onClose={closePanel} />;
    case 'poll':
      return (
        <PollComposer
          roomId={roomId}
          onClose={closePanel}
          onCreate={(poll) => queue.enqueue(outgoing.poll(poll))}
        />
      );
    // The sheet hands back the new count, which goes straight into the extras, so ScheduledBar
    // follows without a reload.
    case 'scheduled':
      return (
        <ScheduledSheet
          roomId={roomId}
          onClose={closePanel}
          onChanged={(scheduledCount) => extras.patch({ scheduledCount })}
        />
      );
    case 'draw':
      return (
        <DrawEditor
          uri={panel.uri}
          onCancel={closePanel}
          onDone={(drawing) => {
            // Closing first does not lose the uri: `panel` is the value from this render, not a
            // fresh read of the store. The tray needs that uri to tell which item the drawing
            // belongs to.
            closePanel();
            tray.putEdited(panel.uri, { ...drawing, isVideo: false });
          }}
        />
      );
    default:
      return null;
  }
}
