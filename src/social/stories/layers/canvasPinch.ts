import { useEffect } from 'react';
import { usePinchGesture, useRotationGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import { clamp, type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** One pinch and one rotation cover a whole canvas, and act on the element that was touched last. */
export function useCanvasPinch() {
  return {
    activeId: useSharedValue(''),
    /** How many of the two gestures are running. */
    phase: useSharedValue(0),
    /** Counts up each time that one starts while none runs. */
    session: useSharedValue(0),
    scale: useSharedValue(1),
    rotation: useSharedValue(0),
  };
}

export type CanvasPinch = ReturnType<typeof useCanvasPinch>;

/** Attach `gesture` to the canvas. An element's own drag runs simultaneously with `pinch` and `rotate`. */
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

/** Makes an element's scale and rotation follow the fingers while it is the target, and commits once at the end. */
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
  const committed = useSharedValue(-1);

  useAnimatedReaction(
    () => {
      if (!state || state.activeId.get() !== id) return null;
      return {
        isOn: state.phase.get() > 0,
        session: state.session.get(),
        factor: state.scale.get(),
        turn: state.rotation.get(),
      };
    },
    (now) => {
      if (!now) return;
      const isSeen = now.session === start.get().session;
      if (now.isOn) {
        if (!isSeen) start.set({ session: now.session, scale: scale.get(), rotation: rotation.get() });
        scale.set(clamp(start.get().scale * now.factor, min, max));
        rotation.set(start.get().rotation + now.turn);
      } else if (isSeen && now.session !== committed.get()) {
        committed.set(now.session);
        scheduleOnRN(onCommit, scale.get(), rotation.get());
      }
    },
  );
}

/** Hands the pinch to the last element when its target is gone. */
export function useKeepActive({ activeId }: CanvasPinch, ids: readonly string[], fallback = '') {
  const joined = ids.join('|');
  useEffect(() => {
    const present = joined ? joined.split('|') : [];
    if (!present.includes(activeId.get())) activeId.set(present.at(-1) ?? fallback);
  }, [activeId, joined, fallback]);
}
