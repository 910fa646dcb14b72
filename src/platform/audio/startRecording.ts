import { AudioModule, RecordingPresets } from 'expo-audio';

import { readRecord, readText } from '@/lib/read';
import { LEVEL_INTERVAL_MS, levelFromDecibels } from '@/platform/audio/levelFromDecibels';
import { stayAwake } from '@/platform/stayAwake';
import { recordingGuard } from '@/platform/video/audioSessionGuard';

export interface RecordedAudio {
  uri: string;
  mimeType: string;
  durationMs: number;
}

export interface AudioRecording {
  pause(): void;
  resume(): void;
  /** Frees the microphone. To discard a recording, remove its file afterwards. */
  stop(): Promise<RecordedAudio>;
}

/** Ask for the microphone permission before. `onLevel` gets a level from 0 to 1 ten times a second. */
export type StartRecording = (
  onLevel?: (level: number, durationMs: number) => void,
) => Promise<AudioRecording>;

const VOICE = {
  ...RecordingPresets.HIGH_QUALITY,
  numberOfChannels: 1,
  bitRate: 64_000,
  isMeteringEnabled: true,
};

export const startRecording: StartRecording = async (onLevel) => {
  // The constructor takes the platform's own options at the top level.
  const recorder = new AudioModule.AudioRecorder({ ...VOICE, ...VOICE.android });
  try {
    await recorder.prepareToRecordAsync();
    recordingGuard.set(true);
    recorder.record();
  } catch (error) {
    recordingGuard.set(false);
    recorder.release();
    throw error;
  }

  // The phone ends it with the display, which nobody touches meanwhile.
  const letSleep = stayAwake('recording');
  const meter = setInterval(() => {
    const { isRecording, metering, durationMillis } = recorder.getStatus();
    if (isRecording) onLevel?.(levelFromDecibels(metering), durationMillis);
  }, LEVEL_INTERVAL_MS);

  return {
    pause: () => recorder.pause(),
    resume: () => recorder.record(),
    async stop() {
      clearInterval(meter);
      letSleep();
      recordingGuard.set(false);
      const { durationMillis } = recorder.getStatus();
      try {
        // Only a missing address tells that the phone could not finish the file, as on a full disk.
        const uri = readText(readRecord(await recorder.stop()).url);
        if (!uri) throw new Error('Nothing was recorded');
        return { uri, mimeType: 'audio/mp4', durationMs: durationMillis };
      } finally {
        recorder.release();
      }
    },
  };
};

export const canRecord = (): boolean => AudioModule.AudioRecorder !== undefined;
