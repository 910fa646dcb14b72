import { useRef, useState } from 'react';

import { Shipping } from '@/core/api/Shipping';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { nextMoment } from '@/lib/moments';
import { useDebounce } from '@/lib/useDebounce';
import type { Load } from '@/lib/useLoad';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { teamWords } from '@/seller/kit/storeWords';
import { toast } from '@/ui/toast';

import { shippingTexts } from './shippingTexts';
import type { ShippingZone } from './ShippingZone';

const PAUSE_MS = 600;

/** A name may still be on its way when the screen is opened again, so the zones are read in turn too. */
export const nameTurns = createAccountStore(createQueue);

/** The name that all zones of a profile carry. It is saved by itself, and at the latest when the screen goes. */
export function useProfileName({ data: zones, askedAt = 0 }: Load<ShippingZone[]>) {
  const [last, setTyped] = useState<{ text: string; savedAt: number }>();
  // Once it is saved it is the zones' own, which a colleague may change. An emptied field sends nothing, and fills again
  // with the next answer.
  const typed = last && last.savedAt < askedAt ? undefined : last;
  const isUnsaved = useRef(false);
  const name = typed?.text ?? zones?.[0]?.name ?? '';

  async function save() {
    if (!name || !zones?.length) return;
    const wasTyped = isUnsaved.current;
    isUnsaved.current = false;
    // A new zone has no name yet, so every one of them gets it. A slow name must not replace a later one.
    const results = await nameTurns.get()(() =>
      Promise.allSettled(zones.map(({ id }) => Shipping.updateNameShippinng(id, { name }))),
    );
    const failure = results.find((result) => result.status === 'rejected');
    if (wasTyped && failure) toast.show(teamWords(failure.reason) ?? getPack(shippingTexts).notSaved);
    if (!failure) setTyped((now) => now && (now.text === name ? { ...now, savedAt: nextMoment() } : now));
  }

  useDebounce(() => void save(), PAUSE_MS, [name, zones]);
  useOnUnmount(() => {
    if (isUnsaved.current) void save();
  });

  function change(next: string) {
    isUnsaved.current = true;
    setTyped({ text: next, savedAt: next ? Infinity : nextMoment() });
  }

  return { name, change };
}
