/*
 * Lets a member watch a live: it joins through the service, opens a media room with the ticket
 * once the audio is ready, and shows a loading screen, the stage, or why it is over. The reason
 * may come from the room's closing, from a failed join, or from joining again while nobody shows a
 * camera. Ticket and closing are both tied to the visit, made of the live's id and a count of
 * returns, so raising the count joins anew and leaves the old reason behind.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useMediaRoom } from '@/calls/room/useMediaRoom';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { isVerdict, readFailure } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { UnsafePathError } from '@/lib/apiPath';
import { createStore } from '@/lib/createStore';
import { createPatience } from '@/lib/line';
import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useCloseScreen } from '@/navigation/useCloseScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { CloseReason } from '@/platform/mediaRoom/MediaRoom';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { joinLive } from './liveApi';
import { LiveOver } from './LiveOver';
import { LiveStage } from './stage/LiveStage';
import { useWhileAlone } from './useWhileAlone';

/** What the service's answer to a viewer says of the live. "lost" says that it may still be on. */
function refusalOf(error: unknown): CloseReason {
  // Looked at first, since a kick that also counts as a verdict would otherwise read as "ended".
  if (readFailure(error).body.error === 'LIVE_KICKED') return 'removed';
  // An id that cannot go into a path names no live, so trying again would not help. A refusal that
  // is no verdict leaves the live as it may be.
  return error instanceof UnsafePathError || isVerdict(error) ? 'ended' : 'lost';
}

/** The screen that watches. */
const watcher = createStore<object | undefined>(undefined);

/** A member watches one live at a time, so the next one that opens closes this. */
function useOnlyWatcher(close: () => void) {
  const onOther = useEffectEvent(close);
  useEffect(() => {
    // An object equals nothing but itself, so two pages on the same live still tell each other
    // apart. Setting it notifies the page before, which closes.
    const me = {};
    watcher.set(me);
    return watcher.subscribe((now) => now !== me && onOther());
  }, []);
}

export function LiveViewerPage() {
  const { liveId: sent, hostName = '', title } = useRouteParams(screens.liveViewer);
  const liveId = String(sent);
  const username = useCurrentUser()?.username ?? 'viewer';
  const closeScreen = useCloseScreen();
  const [patience] = useState(createPatience);
  const [returns, setReturns] = useState(0);
  // For live 7 this is "7 0" at first and "7 1" after one return.
  const visit = `${liveId} ${returns}`;
  const [closed, setClosed] = useState<{ visit: string; reason: CloseReason; wasCutOff?: boolean }>();
  const ticket = useLoad([ONCE, 'live-ticket', visit], () => joinLive(liveId));
  const isAudioReady = useCallAudio(true, 'listening');
  useOnlyWatcher(closeScreen);

  // A closing counts for its own visit alone, so nothing has to be reset on return. It goes before
  // a failure of the ticket.
  const reason =
    closed?.visit === visit
      ? closed.reason
      : ticket.status === 'failed'
        ? refusalOf(ticket.error)
        : undefined;
  // Once there is a reason the room gets no ticket, which lets the connection go while the message
  // is still on screen.
  const room = useMediaRoom(isAudioReady && !reason ? ticket.data : undefined, {
    onError: () => undefined,
    onClosed(why) {
      // With a line it was another phone of theirs that took the place, and would lose it again.
      const hadLine = room?.participants.get().some(({ isLocal, isAway }) => isLocal && !isAway);
      setClosed({ visit, reason: why, wasCutOff: why === 'lost' && !hadLine });
    },
    restsUnseen: true,
  });

  // True just for a loss without a line. A member who was removed, or whose other phone took over,
  // is not brought back.
  const mustReturn = closed?.visit === visit && closed.wasCutOff;
  useEffect(
    () => (mustReturn ? patience(() => setReturns((last) => last + 1)) : undefined),
    [mustReturn, patience],
  );

  useWhileAlone(
    room,
    (people) => !people.some(({ camera }) => camera),
    () =>
      joinLive(liveId).catch((error: unknown) => {
        // "lost" is thrown on and leaves the page waiting. The other answers close the visit even
        // though the room itself is still open.
        const answer = refusalOf(error);
        if (answer === 'lost') throw error;
        setClosed({ visit, reason: answer });
      }),
  );

  if (reason) return <LiveOver reason={reason} title={title} onClose={closeScreen} />;
  if (!room) {
    return (
      <DarkScreen onClose={closeScreen}>
        <LoadingState color={P.white} />
      </DarkScreen>
    );
  }
  return (
    <LiveStage
      key={liveId}
      room={room}
      liveId={liveId}
      isHost={false}
      username={username}
      hostName={hostName}
      title={title}
      onClose={closeScreen}
    />
  );
}
