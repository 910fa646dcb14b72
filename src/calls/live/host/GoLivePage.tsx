/*
 * Takes a host through a live: preparing it, being on air, and the summary. useGoLive holds the
 * phase and the ticket, and the ticket sets the rest going, from the audio and the ongoing notice
 * to the room. The live finishes when the room closes for good or when the service, asked while
 * the host is alone, says that it is over.
 */
import { useState } from 'react';

import { isLiveOver } from '@/calls/live/liveApi';
import { liveStrings } from '@/calls/live/liveStrings';
import { LiveStage } from '@/calls/live/stage/LiveStage';
import { useWhileAlone } from '@/calls/live/useWhileAlone';
import { useMediaRoom } from '@/calls/room/useMediaRoom';
import { useOngoingNotice } from '@/calls/room/useOngoingNotice';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useBackButton } from '@/navigation/useBackButton';
import { showAlert } from '@/platform/alert';
import { useInUse } from '@/ui/inUse/useInUse';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { LiveSummary } from './LiveSummary';
import { PrepareLive } from './PrepareLive';
import { ALERT_TITLE, useGoLive } from './useGoLive';

export function GoLivePage() {
  const strings = usePack(liveStrings);
  const live = useGoLive();
  const { phase, ticket, close } = live;
  const username = useCurrentUser()?.username ?? 'host';
  const [isCut, setCut] = useState(false);
  const isAudioReady = useCallAudio(ticket !== undefined);
  const title = live.title.trim();
  // A title of nothing but spaces is empty after trimming, so the notice falls back to the general
  // one.
  useOngoingNotice(ticket && { title: strings.liveOngoing, body: title || ALERT_TITLE, camera: true });
  useBackButton(close);
  useInUse(ticket && 'live');

  // The room waits for the audio as well as the ticket. Unlike a viewer's, it opens the microphone
  // and the camera.
  const room = useMediaRoom(
    isAudioReady && ticket ? { ...ticket, microphone: true, camera: true } : undefined,
    {
      onError: () => showAlert({ title: ALERT_TITLE, message: strings.liveConnectionError }),
      // A lost connection does not end the live: the stage stays and is told that it is cut. Any
      // other reason leads to the summary.
      onClosed: (reason) => (reason === 'lost' ? setCut(true) : live.finish()),
    },
  );

  useWhileAlone(
    isCut ? undefined : room,
    (people) => people.length < 2,
    async () => {
      if (ticket && (await isLiveOver(ticket.liveId))) live.finish();
    },
  );

  // The phases go before the check for a room, since neither preparing nor the summary needs one
  // and both would otherwise show as loading.
  if (phase.name === 'prepare') return <PrepareLive live={live} />;
  if (phase.name === 'over') return <LiveSummary liveId={phase.liveId} onDone={close} />;
  if (!ticket || !room) {
    return (
      <DarkScreen onClose={close}>
        <LoadingState color={P.white} />
      </DarkScreen>
    );
  }
  return (
    <>
      <LiveStage
        room={room}
        liveId={ticket.liveId}
        isHost
        username={username}
        hostName={username}
        title={title}
        isCut={isCut}
        onClose={close}
      />
    </>
  );
}
