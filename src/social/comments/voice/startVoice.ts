import { attempt } from 'es-toolkit';

import { downsample } from '@/core/format/downsample';
import { getPack } from '@/i18n/usePack';
import { createStore, type Store } from '@/lib/createStore';
import { canRecord, startRecording } from '@/platform/audio/startRecording';
import { ensurePermission } from '@/platform/ensurePermission';
import { files } from '@/platform/files';
import { isAllowed } from '@/platform/isAllowed';
import { commentStrings } from '@/social/comments/commentStrings';
import { toast } from '@/ui/toast';

export const MAX_COMMENT_VOICE_MS = 60_000;
const MIN_VOICE_MS = 800;

export interface VoiceRecording {
  uri: string;
  durationMs: number;
  waveform: number[];
}

/** A recording. Of `finish` and `cancel`, only the first call acts. */
export interface VoiceTake {
  levels: Store<readonly number[]>;
  /** Nothing when there is nothing to send; the member has been told why. */
  finish: () => Promise<VoiceRecording | undefined>;
  cancel: () => void;
  /** Frees the microphone. What there is can still be finished. */
  keep: () => void;
  /** Neither does anything once the recording has ended. */
  pause: () => void;
  resume: () => void;
}

const micOk = () => ensurePermission('microphone').then(isAllowed);

function refuse(message: string, duration = toast.SHORT) {
  toast.show(message, duration);
  return undefined;
}

// A leftover in the cache does no harm, so a failure is ignored.
const discard = (recorded: Promise<{ uri: string }>) =>
  void recorded.then(({ uri }) => files.remove(uri)).catch(() => undefined);

/** Starts a voice comment, or tells the member why it cannot. */
export async function startVoice(): Promise<VoiceTake | undefined> {
  const strings = getPack(commentStrings);
  if (!canRecord()) return refuse(strings.voiceNeedsUpdate);
  if (!(await micOk())) return refuse(strings.voiceNeedsMicrophone, toast.LONG);

  const levels = createStore<readonly number[]>([]);
  const recorder = await startRecording((level) => levels.update((all) => [...all, level])).catch(
    () => undefined,
  );
  if (!recorder) return refuse(strings.voiceStartFailed);

  let stopping: ReturnType<typeof recorder.stop> | undefined;
  const stop = () => (stopping ??= recorder.stop());
  let isOver = false;

  return {
    levels,
    finish: async () => {
      if (isOver) return undefined;
      isOver = true;
      const recorded = await stop().catch(() => undefined);
      if (!recorded) return refuse(strings.voiceSaveFailed);

      const { uri, durationMs } = recorded;
      if (durationMs >= MIN_VOICE_MS) return { uri, durationMs, waveform: downsample(levels.get()) };
      discard(stop());
      return refuse(strings.voiceTooShort);
    },
    cancel: () => {
      if (isOver) return;
      isOver = true;
      discard(stop());
    },
    keep: () => void stop().catch(() => undefined),
    pause: () => void (stopping ?? attempt(() => recorder.pause())),
    resume: () => void (stopping ?? attempt(() => recorder.resume())),
  };
}
