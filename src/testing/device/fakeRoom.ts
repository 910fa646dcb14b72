import type { AudioConfiguration } from '@livekit/react-native';
import { createElement, useEffect } from 'react';

import { reactNativeModule } from './reactNativeModule';

const initial = () => ({
  /** The microphones, cameras and shared screens that are on. */
  devices: [] as string[],
  /** How many lines to other people are open. */
  connections: 0,
  /** Whether a camera that is asked for fails. */
  hasCamera: true,
  /** The videos on screen, and how many have been put there in all. */
  videos: 0,
  videosDrawn: 0,
  isVibrating: false,
  awake: [] as string[],
  /** Off once Android has ended the app's screens, while its script runs on. */
  hasScreen: true,
  hasCallAudio: false,
  /** What the phone can be heard through, and where a call is heard. */
  outputs: ['earpiece', 'speaker'],
  callOutput: undefined as string | undefined,
  audioMode: 'normal',
  /** What another app plays. It goes on by itself only after a pause. */
  music: 'playing' as 'playing' | 'paused' | 'stopped',
});

const controls = initial();
/** What the next session begins with. */
let nextAudio: AudioConfiguration['android'];
/** How the phone sounded before the session, and will again after it. */
let earlierMode = 'normal';
let stopping: ReturnType<typeof setTimeout> | undefined;

class MediaStreamTrack extends EventTarget {
  readonly kind: string;
  readonly #device: string | undefined;

  constructor(kind: string, device?: string) {
    super();
    this.kind = kind;
    this.#device = device;
    if (device) controls.devices.push(device);
  }

  stop() {
    controls.devices = controls.devices.filter((device) => device !== this.#device);
  }

  _setVolume() {}
}

class MediaStream {
  readonly #tracks: MediaStreamTrack[];

  constructor(tracks: MediaStreamTrack[]) {
    this.#tracks = tracks;
  }

  getTracks = () => this.#tracks;
  toURL = () => 'stream';
  release() {}
}

function createTransceiver(kind: string) {
  const sender = {
    track: null as MediaStreamTrack | null,
    async replaceTrack(track: MediaStreamTrack | null) {
      sender.track = track;
    },
  };
  return { sender, receiver: { track: new MediaStreamTrack(kind) }, direction: 'sendrecv' };
}

/** Agrees with its other side, and carries nothing. */
class RTCPeerConnection extends EventTarget {
  readonly connectionState = 'connected';
  #transceivers: ReturnType<typeof createTransceiver>[] = [];
  #isOpen = true;

  constructor() {
    super();
    controls.connections += 1;
  }

  addTransceiver(kind: string) {
    this.#transceivers.push(createTransceiver(kind));
  }

  getTransceivers = () => this.#transceivers;
  createOffer = async () => ({ type: 'offer', sdp: '' });
  createAnswer = async () => ({ type: 'answer', sdp: '' });
  getStats = async () => new Map();
  async setLocalDescription() {}
  async addIceCandidate() {}

  async setRemoteDescription({ type }: { type: string }) {
    if (type === 'offer') this.#transceivers = ['audio', 'video', 'video'].map(createTransceiver);
  }

  close() {
    if (this.#isOpen) controls.connections -= 1;
    this.#isOpen = false;
  }
}

const capture = async (device: string) => {
  if (device === 'camera' && !controls.hasCamera) throw new Error('The camera is taken');
  return new MediaStream([new MediaStreamTrack(device === 'microphone' ? 'audio' : 'video', device)]);
};

function RTCView(props: object) {
  useEffect(() => {
    controls.videosDrawn += 1;
    controls.videos += 1;
    return () => void (controls.videos -= 1);
  }, []);
  return createElement('RTCView', props);
}

/** What a call turns on. Rooms themselves are the sandbox's, so a test has real ones. */
export const fakeRoom = {
  controls,
  reset: () => void Object.assign(controls, initial()),
  modules: {
    '@livekit/react-native-webrtc': {
      MediaStream,
      MediaStreamTrack,
      RTCPeerConnection,
      RTCView,
      mediaDevices: {
        getUserMedia: ({ audio }: { audio?: boolean }) => capture(audio ? 'microphone' : 'camera'),
        getDisplayMedia: () => capture('screen'),
      },
    },
    '@livekit/react-native': {
      AndroidAudioTypePresets: {
        communication: { audioMode: 'inCommunication', audioFocusMode: 'gain' },
        media: { audioMode: 'normal', audioFocusMode: 'gain' },
      },
      AudioSession: {
        configureAudio: async ({ android }: AudioConfiguration) => void (nextAudio = android),
        async startAudioSession() {
          // One that still runs goes on as it is.
          if (controls.hasCallAudio) return;
          clearTimeout(stopping);
          controls.hasCallAudio = true;
          earlierMode = controls.audioMode;
          controls.audioMode = nextAudio?.audioTypeOptions.audioMode ?? 'inCommunication';
          const isTransient = nextAudio?.audioTypeOptions.audioFocusMode === 'gainTransient';
          controls.music = isTransient && controls.music !== 'stopped' ? 'paused' : 'stopped';
          controls.callOutput = nextAudio?.preferredOutputList?.find((output) =>
            controls.outputs.includes(output),
          );
        },
        // It is over some time after the answer.
        async stopAudioSession() {
          clearTimeout(stopping);
          stopping = setTimeout(() => {
            if (controls.hasCallAudio) controls.audioMode = earlierMode;
            controls.hasCallAudio = false;
            if (controls.music === 'paused') controls.music = 'playing';
          }, 0);
        },
        getAudioOutputs: async () => (controls.hasCallAudio ? controls.outputs : []),
      },
    },
    'expo-keep-awake': {
      async activateKeepAwakeAsync(tag: string) {
        controls.awake.push(tag);
      },
      async deactivateKeepAwake(tag: string) {
        if (!controls.hasScreen) throw new Error('The current activity is no longer available');
        controls.awake = controls.awake.filter((other) => other !== tag);
      },
    },
    ...reactNativeModule('Vibration/Vibration', {
      vibrate: () => void (controls.isVibrating = true),
      cancel: () => void (controls.isVibrating = false),
    }),
  },
};
