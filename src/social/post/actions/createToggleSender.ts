import { createAccountStore } from '@/lib/createAccountStore';

export const TOGGLE_DELAY_MS = 500;

interface Toggle {
  onServer: boolean;
  wanted: boolean;
  timer?: ReturnType<typeof setTimeout>;
  isSending?: boolean;
}

/**
 * Brings a server toggle in line with the screen, at the cost of one call for a burst of taps.
 * It is kept by post and not by card, so a send outlives the row that asked for it.
 */
export function createToggleSender(send: (postId: string) => Promise<unknown>) {
  const toggles = createAccountStore(() => new Map<string, Toggle>());
  const isCurrent = (postId: string, toggle: Toggle) => toggles.get().get(postId) === toggle;

  async function flush(postId: string, toggle: Toggle) {
    const { wanted } = toggle;
    if (!isCurrent(postId, toggle) || toggle.timer || toggle.isSending || wanted === toggle.onServer) return;

    toggle.isSending = true;
    const isSent = await send(postId).then(
      () => true,
      () => false,
    );
    toggle.isSending = false;
    // A call that failed may still have arrived, and sending it again would take it back.
    if (!isSent) return;
    toggle.onServer = wanted;
    await flush(postId, toggle);
  }

  function want(postId: string, toggle: Toggle, wanted: boolean) {
    clearTimeout(toggle.timer);
    toggle.wanted = wanted;
    toggle.timer = setTimeout(() => {
      toggle.timer = undefined;
      void flush(postId, toggle);
    }, TOGGLE_DELAY_MS);
  }

  /** While nothing is pending, a value that no tap asked for came from the server. */
  function observe(postId: string, shown: boolean) {
    const toggle = toggles.get().get(postId);
    if (toggle && !toggle.timer && !toggle.isSending && toggle.wanted !== shown) toggles.get().delete(postId);
  }

  function toggleOf(postId: string, shown: boolean): Toggle {
    observe(postId, shown);
    const toggle = toggles.get().get(postId) ?? { onServer: shown, wanted: shown };
    toggles.get().set(postId, toggle);
    return toggle;
  }

  return {
    observe,
    /** `shown` is what the screen showed before the tap. */
    flip: (postId: string, shown: boolean) => want(postId, toggleOf(postId, shown), !shown),
    /**
     * Notes that another call is switching it on. Run the result when that call fails: it tells
     * whether the screen still has to be switched back.
     */
    assumeOn(postId: string): () => boolean {
      const before = toggleOf(postId, false);
      const assumed: Toggle = { onServer: true, wanted: true };
      toggles.get().set(postId, assumed);

      return () => {
        const isShownOn = isCurrent(postId, assumed) && assumed.wanted;
        assumed.onServer = before.isSending ? !before.onServer : before.onServer;
        want(postId, assumed, false);
        return isShownOn;
      };
    },
  };
}
