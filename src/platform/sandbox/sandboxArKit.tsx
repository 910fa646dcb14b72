/*
 * Draws a face instead of running a camera effect. `loadEffect` and `stopPlayer` change one shared
 * store, from which the view picks its face, and the player's calls are also reported to the
 * sandbox without waiting for an answer.
 */
import { Text, View } from 'react-native';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import type { ArKit } from '@/platform/arKit';

import { recordSandboxCall } from './recordSandboxCall';

/**
 * Kept outside the view because the player's methods run outside React. A mounted view redraws
 * when it changes.
 */
const effectPath = createStore('');

/**
 * Binds the method's name first: `record('loadEffect')(path)` reports the service `arKit`, the
 * method `loadEffect` and the arguments `[path]`.
 */
const record =
  (method: string) =>
  (...args: unknown[]) =>
    recordSandboxCall('arKit', method, ...args);

/** Shows a drawn face in place of the camera, and another one while an effect is on. */
export const sandboxArKit: ArKit = {
  player: {
    initialize: record('initialize'),
    attachView: record('attachView'),
    openCamera: record('openCamera'),
    startPlayer: record('startPlayer'),
    loadEffect(path) {
      effectPath.set(path);
      record('loadEffect')(path);
    },
    stopPlayer() {
      effectPath.set('');
      record('stopPlayer')();
    },
  },

  EffectPlayerView: function EffectPlayerView({ style }) {
    const face = useStore(effectPath) ? '👵' : '🙂';
    return (
      <View style={[style, { alignItems: 'center', justifyContent: 'center', backgroundColor: '#22303C' }]}>
        <Text style={{ fontSize: 160, color: 'white' }}>{face}</Text>
      </View>
    );
  },
};
