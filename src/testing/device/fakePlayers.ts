import { EventEmitter } from 'node:events';

import { createElement, useEffect, useState } from 'react';

import { fakeFiles } from './fakeFiles';
import { fakeRoom } from './fakeRoom';

/** A video or audio player. A test moves it on with the library's own events: `player.emit('playToEnd')`. */
class Player {
  readonly #events = new EventEmitter();
  readonly source: unknown;
  playing = false;
  isReleased = false;
  currentTime = 0;
  playbackRate = 1;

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
    this.playing = true;
  }

  pause() {
    this.playing = false;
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
  readonly #startedAt = Date.now();
  #isRecording = false;

  async prepareToRecordAsync() {}

  record() {
    this.#isRecording = true;
  }

  pause() {
    this.#isRecording = false;
  }

  async stop() {
    this.pause();
  }

  getStatus() {
    return { isRecording: this.#isRecording, metering: -30, durationMillis: Date.now() - this.#startedAt };
  }

  release() {}
}

const controls = {
  /** Every player that was made, oldest first. */
  video: [] as Player[],
  audio: [] as Player[],
  /** Whether sounds are heard on a phone on silent. */
  playsInSilentMode: true,
};

function createPlayer(kind: 'video' | 'audio', source: unknown) {
  const player = new Player(source);
  controls[kind].push(player);
  return player;
}

/** As the library does, it lets go of the player together with its component. */
function useVideoPlayer(source: unknown) {
  const [player] = useState(() => createPlayer('video', source));
  useEffect(() => () => player.release(), [player]);
  return player;
}

const hostView = (name: string) => (props: object) => createElement(name, props);

export const fakePlayers = {
  controls,
  reset: () => void Object.assign(controls, { video: [], audio: [], playsInSilentMode: true }),
  modules: {
    'expo-video': {
      setVideoCacheSizeAsync: () => Promise.resolve(),
      useVideoPlayer,
      VideoView: hostView('VideoView'),
    },
    'expo-audio': {
      createAudioPlayer: (source: unknown) => createPlayer('audio', source),
      /** Whatever is changed, what is left out is off, and the phone sounds as for music again. */
      async setAudioModeAsync({ playsInSilentMode = false }) {
        controls.playsInSilentMode = playsInSilentMode;
        fakeRoom.controls.audioMode = 'normal';
      },
      AudioModule: { AudioRecorder: Recorder },
      RecordingPresets: { HIGH_QUALITY: {} },
    },
    'react-native-google-cast': { CastButton: hostView('CastButton'), useRemoteMediaClient: () => null },
    'expo-camera': { CameraView: hostView('CameraView') },
    'react-native-webview': { WebView: hostView('WebView') },
  },
};
