import { AndroidAudioTypePresets, AudioSession } from '@livekit/react-native';

/** The phone's sound while members talk: over the loudspeaker, and with their own echo taken out. */
export const callAudio = {
  async start(): Promise<void> {
    await AudioSession.configureAudio({
      android: { preferredOutputList: ['speaker'], audioTypeOptions: AndroidAudioTypePresets.communication },
    });
    await AudioSession.startAudioSession();
  },
  /** Gives the sound back to films and music. */
  async stop(): Promise<void> {
    await AudioSession.stopAudioSession();
    await AudioSession.configureAudio({ android: { audioTypeOptions: AndroidAudioTypePresets.media } });
  },
};
