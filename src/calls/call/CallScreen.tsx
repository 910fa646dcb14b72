import { useEffect, useEffectEvent, useState } from 'react';

import { metaOf } from '@/calls/room/ParticipantMeta';
import { useMediaRoom } from '@/calls/room/useMediaRoom';
import { useOngoingNotice } from '@/calls/room/useOngoingNotice';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { CALL_ENDED } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { screens } from '@/navigation/screens';
import { useBackButton } from '@/navigation/useBackButton';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useKeepAwake } from '@/platform/useKeepAwake';
import { useInUse } from '@/ui/inUse/useInUse';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import { CallAddSheet } from './CallAddSheet';
import { CallFace } from './CallFace';
import type { CallRecord } from './CallRecord';
import { ringingCalls } from './callState';
import { CallWindow } from './CallWindow';
import { InCall } from './InCall';
import { Ringtone } from './Ringtone';
import type { IncomingCall, OutgoingCall } from './routes';
import { useCall } from './useCall';

/** Whom the call is with: a group, or the other member. */
function partyOf(params: OutgoingCall | IncomingCall) {
  if (params.mode === 'outgoing') return { ...params.peer, isGroup: params.isGroup };
  const { isGroup, groupName = '', groupAvatar, caller } = params.call;
  return isGroup
    ? { name: groupName, avatarUrl: groupAvatar, isGroup }
    : { name: `@${caller.username}`, avatarUrl: caller.avatarUrl, isGroup };
}

export function CallScreen() {
  const params = useRouteParams(screens.chatCall);
  const party = partyOf(params);
  const call = useCall(params);
  const { phase, join, video, strings, hangUp } = call;
  const addSheet = useSheet();
  /** The call of whoever is called here, or of somebody else in the group, before this one was answered. */
  const [theirs, setTheirs] = useState<CallRecord>();
  useKeepAwake('corvanta-call');
  useBackButton(hangUp);
  useOngoingNotice(
    join && phase !== 'ended' ? { title: strings.callOngoing, body: party.name, camera: video } : undefined,
  );
  useInUse(phase !== 'ended' && 'call');

  const isAudioReady = useCallAudio(join !== undefined);
  const access = isAudioReady && phase !== 'ended' ? join : undefined;
  const room = useMediaRoom(access && { ...access, microphone: true, camera: video }, {
    onError: () => toast.show(strings.callConnectionError),
    onClosed: call.loseRoom,
  });

  // Whoever talks here calls anew only when this call is over for them, as after their app has closed.
  const hearRinging = useEffectEvent((ringing: CallRecord) => {
    const { isGroup, added, caller } = ringing;
    const isSame =
      !added && isGroup === party.isGroup && partyOf({ mode: 'incoming', call: ringing }).name === party.name;
    if (!isSame) return;
    if (phase !== 'active') return setTheirs(ringing);
    const others = room?.participants.get().filter(({ isLocal }) => !isLocal) ?? [];
    const isAlone = others.every(
      (person) => (metaOf(person).username ?? caller.username) === caller.username,
    );
    if (isAlone && !isGroup) hangUp();
  });
  useEffect(() => ringingCalls.subscribe((ringing) => hearRinging(ringing)), []);
  useSocketEvent(CALL_ENDED, (payload) => {
    if (readId(readRecord(unwrapData(payload)).callId) === theirs?.id) setTheirs(undefined);
  });

  // Two who call each other, as after a lost line, would both wait for an answer. So the earlier call goes on.
  const isOvertaken = phase === 'ringing' && join && theirs && Number(theirs.id) < Number(join.call.id);
  const makeRoom = useEffectEvent(hangUp);
  useEffect(() => {
    if (isOvertaken) makeRoom();
  }, [isOvertaken]);

  const isInside = room && join && phase !== 'ended';
  return (
    <CallWindow onBack={hangUp}>
      {phase === 'incoming' && call.incoming && <Ringtone callId={call.incoming.id} title={party.name} />}
      {isInside ? (
        <>
          <InCall
            room={room}
            video={video}
            party={party}
            activeSince={call.activeSince}
            onHangup={hangUp}
            // The event that says so may be lost with the socket's line, while the room has its own.
            onRemoteCame={phase === 'ringing' ? () => void call.catchUp() : undefined}
            onRemoteLeft={party.isGroup ? undefined : hangUp}
            onAdd={phase === 'active' ? addSheet.open : undefined}
          />
          <CallAddSheet
            {...addSheet.props}
            callId={join.call.id}
            visible={addSheet.visible && phase === 'active'}
          />
        </>
      ) : (
        <CallFace call={call} party={party} />
      )}
    </CallWindow>
  );
}
