/*
 * Turns keystrokes into few socket signals: a start at most every three seconds, and one stop when
 * typing ends. Typing ends with blank text, five idle seconds, the app leaving the foreground, a
 * change of room or unmounting. Each room gets its own signaller, whose state lives outside React
 * and causes no renders.
 */
import { useEffect, useRef } from 'react';

import { CHAT_TYPING } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { appState } from '@/platform/appState';

const SIGNAL_INTERVAL_MS = 3000;
const IDLE_TIMEOUT_MS = 5000;

function createSignaller(conversationId: string) {
  const send = (typing: boolean) => SocketUtil.emit(CHAT_TYPING, { conversationId, typing });
  let signalledAt: number | undefined;
  let idleTimer: ReturnType<typeof setTimeout> | undefined;

  // May be called at any time: the stop goes out only if a start went out since the last one.
  function stop() {
    clearTimeout(idleTimer);
    if (signalledAt !== undefined) send(false);
    signalledAt = undefined;
  }

  function keystroke() {
    if (signalledAt === undefined || Date.now() - signalledAt >= SIGNAL_INTERVAL_MS) {
      send(true);
      signalledAt = Date.now();
    }
    clearTimeout(idleTimer);
    // Restarted by every keystroke, including those that send nothing, so the idle time runs from
    // the last one.
    idleTimer = setTimeout(stop, IDLE_TIMEOUT_MS);
  }

  return { keystroke, stop };
}

/** Tells a room's members that this one is typing. The composer feeds `onText` with its text. */
export function useTypingEmitter(conversationId: string, enabled: boolean) {
  const signaller = useRef<ReturnType<typeof createSignaller>>(undefined);

  useEffect(() => {
    // The cleanup keeps this very `stop`, so after a change of room the stop still goes to the old
    // one.
    const { stop } = (signaller.current = createSignaller(conversationId));
    const unsubscribe = appState.subscribe((status) => {
      if (status !== 'active') stop();
    });
    return () => {
      unsubscribe();
      stop();
    };
  }, [conversationId]);

  const stop = () => signaller.current?.stop();
  return {
    stop,
    onText: (text: string) => (enabled && text.trim() ? signaller.current?.keystroke() : stop()),
  };
}
