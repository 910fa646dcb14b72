export type Unsubscribe = () => void;

export interface Emitter<Event> {
  subscribe: (listener: (event: Event) => void) => Unsubscribe;
  emit: (event: Event) => void;
}

/** A set of listeners. One that throws is reported and does not keep the event from the others. */
export function createEmitter<Event = void>(): Emitter<Event> {
  const listeners = new Set<(event: Event) => void>();

  return {
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit(event) {
      // A copy, so that a listener added during the event does not receive it.
      for (const listener of Array.from(listeners)) {
        try {
          if (listeners.has(listener)) listener(event);
        } catch (error) {
          console.error(error);
        }
      }
    },
  };
}
