import { AndroidAudioTypePresets, AudioSession } from '@livekit/react-native';

/** The phone's sound while members hear each other, over the loudspeaker. */
export const callAudio = {
  /** Whoever talks has their own echo taken out. Whoever only listens hears it as they hear a film. */
  async start(use?: 'listening'): Promise<void> {
    const { communication, media } = AndroidAudioTypePresets;
    await AudioSession.configureAudio({
      android: {
        preferredOutputList: ['speaker'],
        audioTypeOptions: use === 'listening' ? media : communication,
      },
    });
    await AudioSession.startAudioSession();
  },
  /** Gives the sound back to films and music. */
  async stop(): Promise<void> {
    await AudioSession.stopAudioSession();
    await AudioSession.configureAudio({ android: { audioTypeOptions: AndroidAudioTypePresets.media } });
  },
};
