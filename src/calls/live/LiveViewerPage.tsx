import { useEffect, useEffectEvent, useState } from 'react';

import { useMediaRoom } from '@/calls/room/useMediaRoom';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { isVerdict, readFailure } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { UnsafePathError } from '@/lib/apiPath';
import { createStore } from '@/lib/createStore';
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
  if (readFailure(error).body.error === 'LIVE_KICKED') return 'removed';
  return error instanceof UnsafePathError || isVerdict(error) ? 'ended' : 'lost';
}

/** The screen that watches. */
const watcher = createStore<object | undefined>(undefined);

/** A member watches one live at a time, so the next one that opens closes this. */
function useOnlyWatcher(close: () => void) {
  const onOther = useEffectEvent(close);
  useEffect(() => {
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
  const [closed, setClosed] = useState<{ liveId: string; reason: CloseReason }>();
  const ticket = useLoad([ONCE, 'live-ticket', liveId], () => joinLive(liveId));
  const isAudioReady = useCallAudio(true, 'listening');
  useOnlyWatcher(closeScreen);

  const reason =
    closed?.liveId === liveId
      ? closed.reason
      : ticket.status === 'failed'
        ? refusalOf(ticket.error)
        : undefined;
  const room = useMediaRoom(isAudioReady && !reason ? ticket.data : undefined, {
    onError: () => undefined,
    onClosed: (why) => setClosed({ liveId, reason: why }),
    restsBehind: true,
  });

  useWhileAlone(
    room,
    (people) => !people.some(({ camera }) => camera),
    () =>
      joinLive(liveId).catch((error: unknown) => {
        const answer = refusalOf(error);
        if (answer === 'lost') throw error;
        setClosed({ liveId, reason: answer });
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
