import { runTasks } from '@/app/startUp/runTasks';
import type { Unsubscribe } from '@/lib/createEmitter';

/** Lets a navigator that has just mounted settle first. */
export const LINK_DELAY_MS = 400;

interface Mailbox<Message extends unknown[]> {
  send: (...message: Message) => void;
  subscribe: (consumer: (...message: Message) => void) => Unsubscribe;
}

/** Opens what comes into a mailbox, each after a short wait. What is still waiting at the end goes back into it. */
export function deliverLater<Message extends unknown[]>(
  mailbox: Mailbox<Message>,
  open: (...message: Message) => unknown,
  { onlyLast = false } = {},
): Unsubscribe {
  const waiting = new Map<ReturnType<typeof setTimeout>, Message>();

  function clear() {
    for (const timer of waiting.keys()) clearTimeout(timer);
    waiting.clear();
  }

  const unsubscribe = mailbox.subscribe((...message) => {
    if (onlyLast) clear();
    const timer = setTimeout(() => {
      waiting.delete(timer);
      runTasks(() => open(...message));
    }, LINK_DELAY_MS);
    waiting.set(timer, message);
  });

  return () => {
    unsubscribe();
    const undelivered = Array.from(waiting.values());
    clear();
    for (const message of undelivered) mailbox.send(...message);
  };
}
