import { EventEmitter } from 'node:events';

import type { AudioMode } from 'expo-audio';
import { Component, createElement, useEffect, useState } from 'react';

import { statusChanges } from './fakeApp';
import { fakeFiles } from './fakeFiles';
import { fakeRoom } from './fakeRoom';

/** A video or audio player. A test moves it on with the library's own events: `player.emit('playToEnd')`. */
class Player {
  readonly #events = new EventEmitter();
  readonly source: unknown;
  /** How often it was given something to play. */
  loads = 1;
  playing = false;
  isReleased = false;
  currentTime = 0;
  playbackRate = 1;
  /** A film's voices rise with its speed, whatever the library's types say. */
  preservesPitch = false;
  /** A new player does, and forgets it as soon as it stops. */
  keepScreenOnWhilePlaying = true;

  constructor(source: unknown) {
    this.source = source;
  }

  emit(event: string, payload?: object) {
    this.#events.emit(event, payload);
  }

  addListener(event: string, listener: (payload: unknown) => void) {
    this.#events.on(event, listener);
    return { remove: () => this.#events.off(event, listener) };
  }

  play() {
    this.#setPlaying(true);
  }

  pause() {
    this.#setPlaying(false);
  }

  #setPlaying(isPlaying: boolean) {
    if (isPlaying === this.playing) return;
    this.playing = isPlaying;
    this.emit('playingChange', { isPlaying });
  }

  async replaceAsync() {
    this.loads += 1;
    this.currentTime = 0;
  }

  async seekTo(seconds: number) {
    this.currentTime = seconds;
  }

  setPlaybackRate(rate: number) {
    this.playbackRate = rate;
  }

  remove() {
    this.pause();
  }

  release() {
    this.pause();
    this.isReleased = true;
  }
}

class Recorder {
  readonly uri = fakeFiles.controls.add('recording.m4a');
  #recordedMs = 0;
  /** Undefined while it stands still. */
  #since?: number;

  async prepareToRecordAsync() {}

  record() {
    this.#since ??= Date.now();
  }

  pause() {
    this.#recordedMs = this.getStatus().durationMillis;
    this.#since = undefined;
  }

  /** Without an address, the phone could not finish the file. */
  async stop() {
    this.pause();
    return { url: this.uri };
  }

  getStatus() {
    const sinceMs = this.#since === undefined ? 0 : Date.now() - this.#since;
    return {
      isRecording: this.#since !== undefined,
      metering: -30,
      durationMillis: this.#recordedMs + sinceMs,
    };
  }

  release() {}
}

/** The app's own module, which tells of what the phone is heard through and held to. */
const soundSensor = new EventEmitter();

let interruptionMode: string | undefined;

/** While the library makes its cache of films anew, whatever begins to play from it fails. */
let isCacheShut = false;

const controls = {
  pageReloads: 0,
  /** How much of the films stays on the phone. */
  videoCacheBytes: 1024 ** 3,
  /** Every player that was made, oldest first. */
  video: [] as Player[],
  audio: [] as Player[],
  /** The films that a TV was given. */
  onTv: [] as object[],
  /** What a TV is given begins once this has settled. */
  tvLoads: Promise.resolve(),
  /** It stops by itself: the film is over, or another phone wants something else. */
  stopTv() {
    controls.onTv.push({ playerState: 'idle', mediaInfo: undefined });
    tvNews.emit('status', { playerState: 'idle', idleReason: 'finished' });
    // The library's own numbers of a TV that has stopped.
    tvNews.emit('progress', null, null);
  },
  reachOnTv: (seconds: number) => void tvNews.emit('progress', seconds, 5400),
  /** Each time, the library hands over a session object of its own. The TV plays on whatever becomes of it. */
  cast: (event: 'started' | 'suspended' | 'resumed' | 'ended') =>
    void castSessions.emit(event, {
      id: 'living-room',
      client: {
        loadMedia(request: object) {
          controls.onTv.push(request);
          return controls.tvLoads;
        },
        requestStatus: async () => undefined,
        onMediaStatusUpdated: listenToTv('status'),
        onMediaProgressUpdated: listenToTv('progress'),
        getMediaStatus: async () => ({ playerState: 'playing', ...controls.onTv.at(-1) }),
      },
    }),
  /** Whether sounds are heard on a phone on silent. */
  playsInSilentMode: true,
  /** As Android numbers them: 2 while the member telephones. At 0 it is the app that decides. */
  phoneMode: 0,
  /** Whether the music of other apps has stopped for the app's. Unless told otherwise, each sound stops it. */
  hasSoundAlone: () => interruptionMode !== 'mixWithOthers' && controls.audio.some(({ playing }) => playing),
  holdToEar: (isNear: boolean) => void soundSensor.emit('onChange', { isNear }),
  /** Sounds stop by themselves, and films go on aloud. */
  pullOutEarphones() {
    for (const player of controls.audio.filter(({ playing }) => playing)) {
      player.pause();
      player.emit('playbackStatusUpdate', {
        playing: false,
        isBuffering: false,
        currentTime: 1,
        duration: 5,
      });
    }
    soundSensor.emit('onUnplugged', {});
  },
};

// Whatever takes the front stops every film, and nothing starts one again.
statusChanges.subscribe((status) => {
  if (status !== 'active') for (const player of controls.video) player.pause();
});

/** The connection to a TV, which a test makes and breaks with the library's own events. */
const castSessions = new EventEmitter();

/** What a TV tells is for every listener, whichever session they had it from. */
const tvNews = new EventEmitter();

const listenToTv = (event: string) => (listener: (...news: unknown[]) => void) => {
  tvNews.on(event, listener);
  return { remove: () => tvNews.off(event, listener) };
};

class SessionManager {
  readonly onSessionStarted = this.#listenTo('started');
  readonly onSessionSuspended = this.#listenTo('suspended');
  readonly onSessionResumed = this.#listenTo('resumed');
  readonly onSessionEnded = this.#listenTo('ended');
  getCurrentCastSession = async () => null;

  #listenTo(event: string) {
    return (listener: (session: object) => void) => void castSessions.on(event, listener);
  }
}

Object.assign(globalThis.expo.modules, {
  Proximity: {
    addListener(event: string, listener: (change: object) => void) {
      soundSensor.on(event, listener);
      return { remove: () => soundSensor.off(event, listener) };
    },
    audioMode: () => controls.phoneMode || (fakeRoom.controls.audioMode === 'inCommunication' ? 3 : 0),
  },
});

function createPlayer(kind: 'video' | 'audio', source: unknown) {
  const player = new Player(source);
  controls[kind].push(player);
  return player;
}

/** As the library does, it lets go of the player together with its component. */
function useVideoPlayer(source: unknown, setUp: (player: Player) => void) {
  const [player] = useState(() => {
    const created = createPlayer('video', source);
    setUp(created);
    if (isCacheShut) setTimeout(() => created.emit('statusChange', { status: 'error' }));
    return created;
  });
  useEffect(() => () => player.release(), [player]);
  return player;
}

/** It films until it is told to stop. */
class CameraView extends Component {
  #end = (_clip: { uri: string }) => {};
  recordAsync = () => new Promise<{ uri: string }>((resolve) => (this.#end = resolve));
  stopRecording = () => this.#end({ uri: fakeFiles.controls.add('clip.mp4') });
  override render = () => createElement('CameraView', this.props);
}

class WebView extends Component {
  reload = () => void (controls.pageReloads += 1);
  override render = () => createElement('WebView', this.props);
}

const hostView = (name: string) => (props: object) => createElement(name, props);

export const fakePlayers = {
  controls,
  reset: () =>
    void Object.assign(controls, {
      video: [],
      audio: [],
      onTv: [],
      tvLoads: Promise.resolve(),
      playsInSilentMode: true,
      phoneMode: 0,
    }),
  modules: {
    'expo-video': {
      async setVideoCacheSizeAsync(bytes: number) {
        if (controls.video.some(({ isReleased }) => !isReleased)) throw new Error('There are active players');
        isCacheShut = true;
        await Promise.resolve();
        isCacheShut = false;
        controls.videoCacheBytes = bytes;
      },
      useVideoPlayer,
      VideoView: hostView('VideoView'),
    },
    'expo-audio': {
      createAudioPlayer: (source: unknown) => createPlayer('audio', source),
      /** Whatever is changed, what is left out is off, and the phone sounds as for music again: calls come aloud. */
      async setAudioModeAsync({ playsInSilentMode = false, ...mode }: Partial<AudioMode>) {
        interruptionMode = mode.interruptionMode ?? interruptionMode;
        controls.playsInSilentMode = playsInSilentMode;
        fakeRoom.controls.audioMode = mode.shouldRouteThroughEarpiece ? 'inCommunication' : 'normal';
      },
      AudioModule: { AudioRecorder: Recorder },
      RecordingPresets: { HIGH_QUALITY: {} },
    },
    'react-native-google-cast': {
      CastButton: hostView('CastButton'),
      SessionManager,
      MediaHlsSegmentFormat: { TS: 'TS' },
      MediaPlayerState: { IDLE: 'idle' },
      MediaStreamType: { BUFFERED: 'buffered' },
    },
    'expo-camera': { CameraView },
    'react-native-webview': { WebView },
  },
};
