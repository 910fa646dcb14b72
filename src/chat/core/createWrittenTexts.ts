import { createKeptEntries } from '@/core/store/createKeptEntries';
import { createAccountStore } from '@/lib/createAccountStore';
import type { Store } from '@/lib/createStore';
import { readText } from '@/lib/read';

import { newClientId } from './newClientId';

/** Ends the names of those that are as if just typed. They stand in the order in which they came back. */
const TYPED = '#typed';

export interface WrittenText extends Store<string> {
  /**
   * Takes what is sent out of the composer. Rejects when it fails, but says nothing after a switch of the account. `work`
   * may call `onKept` once it needs no keeping here, and fail all the same.
   */
  send: (sent: string, work: (onKept: () => void) => Promise<void>) => Promise<void>;
  /** Takes out what came back, although it stands in the chat: what the member wrote there last, the newest first. */
  forgetArrived: (arrived: readonly string[]) => Promise<void>;
}

/**
 * What the member is writing, by chat. What is sent is kept until it has arrived. So it is back in the composer after
 * a failure, and also when a switch of the account or the end of the app came first.
 */
export function createWrittenTexts(key: string): (chat: string) => WrittenText {
  const kept = createKeptEntries(key, readText);
  const underWay = createAccountStore<ReadonlySet<string>>(() => new Set());

  return (chat) => {
    let newest: string | undefined;
    const sentBefore = () =>
      Object.keys(kept.get()).filter(
        (entry) => entry.startsWith(`${chat}#`) && kept.get()[entry] && !underWay.get().has(entry),
      );
    const get = () => [...sentBefore(), chat].flatMap((entry) => kept.get()[entry] || []).join('\n');

    function set(text: string) {
      const joined = sentBefore();
      kept.set(chat, text || undefined);
      for (const entry of joined) kept.set(entry, undefined);
    }

    async function send(sent: string, work: (onKept: () => void) => Promise<void>) {
      const entry = `${chat}#${newClientId()}`;
      const isMine = () => underWay.get().has(entry);
      const text = get();
      const isSaidAgain = sent.trim() === newest;
      underWay.update((all) => new Set([...all, entry]));
      kept.set(entry, sent || undefined);
      const forget = kept.forgetting(entry);
      let isLeftToOthers = false;
      function leaveToOthers() {
        isLeftToOthers = true;
        forget();
      }
      set(text.startsWith(sent) ? text.slice(sent.length) : text);
      try {
        await work(leaveToOthers);
        if (!isLeftToOthers) forget();
      } catch (error) {
        if (!isMine()) return;
        // Nothing would tell it from what had arrived before.
        if (isSaidAgain || isLeftToOthers) {
          kept.set(`${entry}${TYPED}`, sent || undefined);
          forget();
        }
        throw error;
      } finally {
        underWay.update((all) => new Set([...all].filter((other) => other !== entry)));
      }
    }

    async function forgetArrived(arrived: readonly string[]) {
      newest = arrived[0]?.trim();
      await kept.load();
      let next = 0;
      for (const entry of sentBefore().reverse()) {
        if (entry.endsWith(TYPED) || kept.get()[entry]?.trim() !== arrived[next]?.trim()) continue;
        kept.set(entry, undefined);
        next += 1;
      }
    }

    return {
      get,
      set,
      update: (change) => set(change(get())),
      send,
      forgetArrived,
      subscribe(listener) {
        const tell = () => listener(get());
        const stops = [kept.subscribe(tell), underWay.subscribe(tell)];
        return () => stops.forEach((stop) => stop());
      },
    };
  };
}
