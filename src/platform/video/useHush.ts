import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';

import { filmChosen, filmGuards } from './audioSessionGuard';

/** Stands for the screen that covers the film's. */
const COVER = {};

interface Player {
  muted: boolean;
  /** Its owner has stopped it. */
  paused: boolean;
  /** Members start it themselves. */
  controls: boolean;
  /** Whether it can be heard right now. */
  isHeard: () => boolean;
  pause: () => void;
  resume: () => void;
}

/**
 * Silences a film when a call opens over it, a voice message plays or is recorded, or another screen covers it, until all
 * that is over. One that is begun during a call or a voice message plays on. Of those with controls, the one begun last
 * is heard.
 */
export function useHush(player: Player) {
  const { muted, paused, controls } = player;
  const navigation = use(NavigationContext);
  /** What it has given way to. */
  const reasons = useRef(new Set<object>());

  function follow(reason: object, isOn: boolean) {
    const { current: open } = reasons;
    if (!isOn) {
      if (open.delete(reason) && open.size === 0) player.resume();
    } else if (open.size > 0 || player.isHeard()) {
      open.add(reason);
      player.pause();
    }
  }
  const tell = useEffectEvent(follow);

  const yieldTo = useEffectEvent((chosen: object) => {
    const { current: open } = reasons;
    if (!controls || muted || chosen === open || open.has(COVER)) return;
    open.clear();
    player.pause();
  });
  useEffect(() => filmChosen.subscribe((chosen) => yieldTo(chosen)), []);

  useEffect(() => {
    if (paused) reasons.current.clear();
  }, [paused]);

  useEffect(() => {
    const stops = filmGuards.map((guard) => guard.subscribe((state) => tell(guard, Boolean(state))));
    return () => stops.forEach((stop) => stop());
  }, []);

  useEffect(() => {
    if (!navigation) return undefined;
    const stops = [
      navigation.addListener('blur', () => tell(COVER, true)),
      navigation.addListener('focus', () => tell(COVER, false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);

  return {
    isHushed: () => reasons.current.size > 0,
    /** It has begun to play. On a slow line that may be after the member has left. */
    noteBegun() {
      if (navigation?.isFocused() === false) follow(COVER, true);
      else if (controls && !muted) filmChosen.emit(reasons.current);
    },
  };
}
