import { noop } from 'es-toolkit';

import { roomStrings } from '@/chat/room/roomStrings';
import { downsample } from '@/core/format/downsample';
import { getPack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { type AudioRecording, canRecord, startRecording } from '@/platform/audio/startRecording';
import { ensurePermission } from '@/platform/ensurePermission';
import { files } from '@/platform/files';
import { isAllowed } from '@/platform/isAllowed';
import { toast } from '@/ui/toast';

const MIN_DURATION_MS = 800;
const CANCEL_DISTANCE = 110;
const LOCK_DISTANCE = 70;
const SHOWN_LEVELS = 24;

export interface VoiceNote {
  uri: string;
  durationMs: number;
  waveform: number[];
}

export type VoiceRecorder = ReturnType<typeof createVoiceRecorder>;

const ensureMicPermission = () => ensurePermission('microphone').then(isAllowed);

async function start(onLevel: (level: number, durationMs: number) => void): Promise<AudioRecording | void> {
  const strings = getPack(roomStrings);
  if (!canRecord()) return toast.show(strings.chatVoiceUnavailable);
  try {
    if (await ensureMicPermission()) return await startRecording(onLevel);
    toast.show(strings.chatMicPermission, toast.LONG);
  } catch {
    toast.show(strings.chatVoiceError);
  }
}

interface Take {
  recStarting: ReturnType<typeof start>;
  samples: number[];
  /** Present once it has ended and is kept. */
  audio?: ReturnType<typeof end>;
}

/** A recorder that is stopped at once fails, which to the member is a note that was too short. */
const end = async (recStarting: ReturnType<typeof start>) => (await recStarting)?.stop().catch(noop);

/** Hold to record, slide towards the start to cancel, slide up to go on without holding. */
export function createVoiceRecorder(onVoice: (note: VoiceNote) => void) {
  const recState = createStore<'idle' | 'holding' | 'locked'>('idle');
  const meter = createStore({ elapsedMs: 0, levels: [] as number[] });
  let take: Take | undefined;

  function onHoldStart() {
    if (take) return;
    const samples: number[] = [];
    const recStarting = start((level, elapsedMs) => {
      samples.push(level);
      meter.set({ elapsedMs, levels: samples.slice(-SHOWN_LEVELS) });
    });
    take = { recStarting, samples };
    meter.set({ elapsedMs: 0, levels: [] });
    recState.set('holding');
    void recStarting.then((recording) => {
      if (!recording && take?.recStarting === recStarting) void finishRecording(false);
    });
  }

  /** Frees the microphone for something else. What there is waits for the member to send it or throw it away. */
  function keep() {
    if (!take) return;
    take.audio ??= end(take.recStarting);
    recState.set('locked');
  }

  async function finishRecording(send: boolean) {
    if (!take) return;
    const { recStarting, samples, audio: kept } = take;
    take = undefined;
    recState.set('idle');
    if (!(await recStarting)) return;

    const audio = await (kept ?? end(recStarting));
    if (send && audio && audio.durationMs >= MIN_DURATION_MS)
      return onVoice({
        uri: audio.uri,
        durationMs: Math.round(audio.durationMs),
        waveform: downsample(samples),
      });
    if (send) toast.show(getPack(roomStrings).chatVoiceHold);
    // A file that stays behind goes with the cache.
    if (audio) await files.remove(audio.uri).catch(noop);
  }

  const isHeld = () => recState.get() === 'holding';

  return {
    recState,
    meter,
    onHoldStart,
    keep,
    finishRecording,
    lock: () => recState.update((now) => (now === 'holding' ? 'locked' : now)),
    /** `dx` is negative towards the side where reading starts. */
    onHoldMove(dx: number, dy: number) {
      if (!isHeld()) return;
      if (dx <= -CANCEL_DISTANCE) void finishRecording(false);
      else if (dy <= -LOCK_DISTANCE) recState.set('locked');
    },
    onHoldEnd: () => void (isHeld() && finishRecording(true)),
  };
}
