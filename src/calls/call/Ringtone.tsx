import { noop } from 'es-toolkit';
import { useEffect } from 'react';

import { cancelIncomingCallNotification, ringingId } from '@/calls/notifications/ringingNotification';
import { isInRoom } from '@/calls/room/giveWay';
import { setModestSound } from '@/calls/room/useRtcAudioSession';
import { OPEN_CALLS_CHANNEL } from '@/core/push/channels';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { localNotifications } from '@/platform/localNotifications';
import { vibration } from '@/platform/vibration';

const SOUND: number = require('@/assets/sounds/call_ringtone.wav');
const PATTERN_MS = [0, 900, 900];
/** Longer than any call rings. Nothing else would silence a phone whose app was ended meanwhile. */
const LONGEST_MS = 60_000;

interface Props {
  callId: string;
  title: string;
}

/** Rings and vibrates for as long as it is drawn. A phone on silent only vibrates. */
export function Ringtone({ callId, title }: Props) {
  useEffect(() => {
    let isOver = false;
    let stopPlaying = noop;
    showRinging(callId, title)
      .catch(() => false)
      .then((isHeard) => {
        if (isOver) void cancelIncomingCallNotification(callId);
        else if (!isHeard) stopPlaying = play();
      }, noop);
    vibration.ring(PATTERN_MS);
    return () => {
      isOver = true;
      stopPlaying();
      void cancelIncomingCallNotification(callId);
      vibration.stop();
    };
  }, [callId, title]);
  return null;
}

/** Only a notification has the volume of the phone's ring. False where none is heard. */
async function showRinging(callId: string, title: string): Promise<boolean> {
  if (!(await localNotifications.canRing())) return false;
  await localNotifications.createChannel(OPEN_CALLS_CHANNEL);
  await localNotifications.show({
    id: ringingId(callId),
    channelId: OPEN_CALLS_CHANNEL.id,
    title,
    data: { type: 'CALL', callId },
    ringing: { sound: OPEN_CALLS_CHANNEL.sound ?? '', isOpen: true },
    timeoutMs: LONGEST_MS,
  });
  return true;
}

function play(): () => void {
  const player = audioPlayback.createPlayer(SOUND, { loop: true });
  // A live or a meeting beneath the call would sound wrong afterwards.
  const isModest = !isInRoom();
  if (isModest) setModestSound(true);
  player.play();
  return () => {
    player.release();
    if (isModest) setModestSound(false);
  };
}
