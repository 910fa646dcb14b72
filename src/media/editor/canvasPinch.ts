import { useEffect } from 'react';
import { usePinchGesture, useRotationGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import { clamp, useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Two fingers anywhere on a canvas scale and turn one target: whatever was touched last. */
export interface CanvasPinch {
  activeId: SharedValue<string>;
  /** The layer under a finger, or empty. */
  heldId: SharedValue<string>;
  /** How many of the two gestures are running. */
  phase: SharedValue<number>;
  /** Counts up when one starts while none runs. */
  session: SharedValue<number>;
  /** Since the session began. */
  scale: SharedValue<number>;
  rotation: SharedValue<number>;
}

export function useCanvasPinch(): CanvasPinch {
  const activeId = useSharedValue('');
  const heldId = useSharedValue('');
  const phase = useSharedValue(0);
  const session = useSharedValue(0);
  const scale = useSharedValue(1);
  const rotation = useSharedValue(0);
  return { activeId, heldId, phase, session, scale, rotation };
}

/** Attach `gesture` to the canvas. A target's own drag runs together with `pinch` and `rotate`. */
export function useCanvasPinchGestures({ phase, session, scale, rotation }: CanvasPinch, enabled: boolean) {
  const onActivate = () => {
    'worklet';
    if (phase.get() <= 0) {
      scale.set(1);
      rotation.set(0);
      session.set(session.get() + 1);
    }
    phase.set(phase.get() + 1);
  };

  const onDeactivate = () => {
    'worklet';
    phase.set(Math.max(0, phase.get() - 1));
  };

  const pinch = usePinchGesture({
    enabled,
    onActivate,
    onDeactivate,
    onUpdate: (event) => {
      'worklet';
      scale.set(event.scale);
    },
  });

  const rotate = useRotationGesture({
    enabled,
    onActivate,
    onDeactivate,
    onUpdate: (event) => {
      'worklet';
      rotation.set(event.rotation);
    },
  });

  return { pinch, rotate, gesture: useSimultaneousGestures(pinch, rotate) };
}

export type CanvasGestures = ReturnType<typeof useCanvasPinchGestures>;

/** While `id` is the active target, its `scale` and `rotation` follow the fingers. It commits once for each session. */
export function useCanvasPinchTarget(
  state: CanvasPinch | undefined,
  id: string,
  scale: SharedValue<number>,
  rotation: SharedValue<number>,
  min: number,
  max: number,
  onCommit: (scale: number, rotation: number) => void,
) {
  const start = useSharedValue({ session: -1, scale: 1, rotation: 0 });
  const committedSession = useSharedValue(-1);

  useAnimatedReaction(
    () =>
      state?.activeId.get() === id
        ? {
            isOn: state.phase.get() > 0,
            session: state.session.get(),
            factor: state.scale.get(),
            turn: state.rotation.get(),
          }
        : undefined,
    (now) => {
      if (!now) return;
      const { isOn, session, factor, turn } = now;
      if (isOn) {
        if (session !== start.get().session)
          start.set({ session, scale: scale.get(), rotation: rotation.get() });
        scale.set(clamp(start.get().scale * factor, min, max));
        rotation.set(start.get().rotation + turn);
      } else if (session === start.get().session && session !== committedSession.get()) {
        committedSession.set(session);
        scheduleOnRN(onCommit, scale.get(), rotation.get());
      }
    },
  );
}

/** When the target is none of `ids`, the last of them takes over, or else `fallback`. */
export function useKeepActive({ activeId }: CanvasPinch, ids: readonly string[], fallback = '') {
  const joined = ids.join('|');
  const successor = ids.at(-1) ?? fallback;

  useEffect(() => {
    const isValid = joined !== '' && joined.split('|').includes(activeId.get());
    if (!isValid) activeId.set(successor);
  }, [activeId, joined, successor]);
}
