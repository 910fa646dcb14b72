import { createAccountStore } from '@/lib/createAccountStore';

export const TOGGLE_DELAY_MS = 500;

interface Toggle {
  onServer: boolean;
  wanted: boolean;
  timer?: ReturnType<typeof setTimeout>;
  isSending?: boolean;
  /** Resolves once there is nothing left to send. */
  rest?: PromiseWithResolvers<void>;
}

/**
 * Brings a server toggle in line with the screen, at the cost of one call for a burst of taps.
 * It is kept by post and not by card, so a send outlives the row that asked for it.
 */
export function createToggleSender(send: (postId: string) => Promise<unknown>) {
  const toggles = createAccountStore(() => new Map<string, Toggle>());
  const isCurrent = (postId: string, toggle: Toggle) => toggles.get().get(postId) === toggle;

  async function flush(postId: string, toggle: Toggle): Promise<void> {
    if (toggle.timer || toggle.isSending) return;
    const { wanted } = toggle;
    if (isCurrent(postId, toggle) && wanted !== toggle.onServer) {
      toggle.isSending = true;
      const isSent = await send(postId).then(
        () => true,
        () => false,
      );
      toggle.isSending = false;
      if (isSent) {
        toggle.onServer = wanted;
        return flush(postId, toggle);
      }
      // A call that failed may still have arrived, and sending it again would take it back.
      if (toggle.timer) return;
    }
    toggle.rest?.resolve();
    toggle.rest = undefined;
  }

  function want(postId: string, toggle: Toggle, wanted: boolean): Promise<void> {
    clearTimeout(toggle.timer);
    toggle.wanted = wanted;
    toggle.timer = setTimeout(() => {
      toggle.timer = undefined;
      void flush(postId, toggle);
    }, TOGGLE_DELAY_MS);
    toggle.rest ??= Promise.withResolvers<void>();
    return toggle.rest.promise;
  }

  function toggleOf(postId: string, shown: boolean): Toggle {
    const known = toggles.get().get(postId);
    // At rest, a value that no tap asked for came from the server.
    const toggle =
      known && (known.rest || known.wanted === shown) ? known : { onServer: shown, wanted: shown };
    toggles.get().set(postId, toggle);
    return toggle;
  }

  return {
    /** `shown` is what the screens showed before the tap. Resolves once the server has been told, or could not be. */
    flip: (postId: string, shown: boolean) => want(postId, toggleOf(postId, shown), !shown),
    /** Notes that another call is switching it on. Run the result when that call fails. */
    assumeOn(postId: string): () => void {
      const before = toggleOf(postId, false);
      const assumed: Toggle = { onServer: true, wanted: true };
      toggles.get().set(postId, assumed);

      return () => {
        assumed.onServer = before.isSending ? !before.onServer : before.onServer;
        // A later tap has said what is wanted.
        if (!assumed.rest) void want(postId, assumed, false);
      };
    },
  };
}
