/*
 * Chooses what stands at the foot of a room: a notice that the chat is gone, the reason why the
 * member cannot write, or the composer. A recording under way on this screen outranks both
 * notices, since replacing the composer would take its controls away. While a refusal stands and
 * the screen is watched, the room is asked again at an interval. Either notice also offers the
 * unsent text for copying.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { chatPermError } from '@/chat/core/chatErrors';
import { chatTheme } from '@/chat/core/chatTheme';
import { openChatInfo } from '@/chat/room/actions/roomNavigation';
import { Composer } from '@/chat/room/composer/Composer';
import type { Room } from '@/chat/room/createRoom';
import { peerOf } from '@/chat/room/history/RoomDetail';
import { roomStrings } from '@/chat/room/roomStrings';
import { plainMentions } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useInterval } from '@/lib/useInterval';
import { useStore } from '@/lib/useStore';
import { inUse } from '@/navigation/inUse';
import { useIsWatched } from '@/navigation/useIsWatched';
import { usePlace } from '@/navigation/usePlace';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { useRefusals } from './useRefusals';

const LOOK_PERIOD_MS = 30_000;

/** The composer, or why the member cannot write. */
export function RoomFoot({ room }: { room: Room }) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const { bottom } = useSafeAreaInsets();
  const refusals = useRefusals(room);
  // The hook comes first so that it runs on every render. The other way round, `&&` would skip it
  // whenever writing is allowed, which breaks the rules of hooks.
  const isWaiting = useIsWatched() && refusals.write !== undefined;
  // A group's refusal is worked out from its permissions and a private chat's from its detail,
  // hence a different loader for each.
  const { reloadPermissions, reloadDetail } = room.extras;
  // No event tells that an admin or the peer lets them write again, and the next message may be long in coming.
  useInterval(room.isGroup ? reloadPermissions : reloadDetail, isWaiting ? LOOK_PERIOD_MS : null);
  // Recordings are matched by screen key, so one that belongs to another screen does not hold back
  // the notice here.
  const { screenKey } = usePlace();
  // It can still be sent, and then waits in the chat until the member may write again.
  const isRecording = useStore(inUse, (uses) =>
    uses.some((use) => use.kind === 'recording' && use.screenKey === screenKey),
  );
  const isGone = useStore(room.history.state, (state) => state.isGone);
  // Set only when the member did the blocking in a private chat, the one case that they can undo.
  // If the peer blocked them, this stays undefined, so the general refusal text shows and no
  // button to unblock.
  const blocked = useStore(room.history.state, ({ detail }) =>
    detail?.blockedByMe && !room.isGroup ? peerOf(detail, room.meId) : undefined,
  );

  // This return has to stay below the hooks above, or their number would change once the chat is
  // gone.
  if (isGone && !isRecording)
    return (
      <View style={[styles.foot, styles.notice, { paddingBottom: bottom + 12 }]}>
        <Text aria-live="polite" style={styles.reason}>
          {strings.chatGone}
        </Text>
        <HalfWritten room={room} />
      </View>
    );
  return (
    <View style={[styles.foot, { paddingBottom: bottom }]}>
      {refusals.write && !isRecording ? (
        <View style={styles.notice}>
          <Text style={styles.reason}>
            {blocked
              ? `${strings.safetyYouBlocked} @${blocked.username ?? ''}`
              : chatPermError(refusals.write, common)}
          </Text>
          {blocked && (
            <BrandButton
              small
              variant="secondary"
              title={strings.safetyUnblock}
              onPress={() => openChatInfo(room)}
            />
          )}
          <HalfWritten room={room} />
        </View>
      ) : (
        <Composer room={room} refusals={refusals} />
      )}
    </View>
  );
}

/** What the member was writing when they could no longer send it. There is no other place to take it from. */
function HalfWritten({ room }: { room: Room }) {
  const { copy } = useStrings();
  const subject = useStore(room.draft.subject);
  const written = useStore(room.draft.text);
  const edited = subject?.mode === 'edit' ? subject.text : undefined;
  // Empty parts are dropped before joining, so a draft alone gets no stray line break. With "See
  // you" in the draft and "at six" in the edit, the text has two lines. If only blanks are left
  // after trimming, nothing is shown.
  const text = plainMentions([written, edited].filter(Boolean).join('\n')).trim();
  if (!text) return null;
  return (
    <>
      <Text numberOfLines={3} style={styles.text}>
        {text}
      </Text>
      <BrandButton small variant="secondary" title={copy} onPress={() => copyWithToast(text)} />
    </>
  );
}

const styles = StyleSheet.create({
  foot: { backgroundColor: chatTheme.composer },
  notice: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingTop: 16, paddingBottom: 12 },
  reason: { fontSize: 14, textAlign: 'center', color: chatTheme.mute },
  text: { fontSize: 15, textAlign: 'center', color: chatTheme.text },
});
