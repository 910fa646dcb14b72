import { AndroidAudioTypePresets, AudioSession } from '@livekit/react-native';
import { delay } from 'es-toolkit/promise';

const LOOK_EVERY_MS = 20;
const MAX_LOOKS = 50;

/** The kit stops later than it says, and starts nothing before. */
async function end() {
  await AudioSession.stopAudioSession();
  for (let looks = 0; looks < MAX_LOOKS; looks += 1) {
    if ((await AudioSession.getAudioOutputs()).length === 0) return;
    await delay(LOOK_EVERY_MS);
  }
}

/** Taken for good, as the kit does by itself, the sound would not go back to the music of another app. */
const talking = { ...AndroidAudioTypePresets.communication, audioFocusMode: 'gainTransient' } as const;

/** The phone's sound while members hear each other: in their earphones, or else over the loudspeaker. */
export const callAudio = {
  /** Whoever talks has their own echo taken out. Whoever only listens hears it as they hear a film. */
  async start(use?: 'listening'): Promise<void> {
    // One that runs, as of a live beneath the call, would keep its way of sounding.
    await end();
    await AudioSession.configureAudio({
      android: {
        // The first that is there is taken.
        preferredOutputList: ['bluetooth', 'headset', 'speaker'],
        audioTypeOptions: use === 'listening' ? AndroidAudioTypePresets.media : talking,
      },
    });
    await AudioSession.startAudioSession();
  },
  /** Gives the sound back to films and music. */
  async stop(): Promise<void> {
    await end();
    await AudioSession.configureAudio({ android: { audioTypeOptions: AndroidAudioTypePresets.media } });
  },
};
