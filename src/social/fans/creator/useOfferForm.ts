/*
 * Holds the text fields of a creator's offer form and saves them. The fields come from the creator
 * record with the member's edits laid over it; on saving, the edits are laid over a freshly read
 * record instead, turned into numbers and sent. The edits are dropped once both the update and
 * `onSaved` have succeeded, so a failed save leaves the typed text in place.
 */
import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { answerOr } from '@/core/sending/answerOr';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import type { CreatorOffer, CreatorProfile } from '@/social/fans/CreatorProfile';
import { Fans } from '@/social/fans/Fans';
import { typedEuros } from '@/social/fans/fansAmounts';
import { notifyFansChanged } from '@/social/fans/fansCache';

const FIRST_PRICE_EUR = 9.99;
const WHAT = ['creator offer'];

type Fields = Record<keyof CreatorOffer, string>;

/**
 * A creator without a price starts at "9.99"; a price of 0 stays "0", as `??` replaces null and
 * undefined alone.
 */
const fieldsOf = (creator: CreatorProfile): Fields => ({
  priceEur: String(creator.priceEur ?? FIRST_PRICE_EUR),
  discount3: String(creator.discount3),
  discount6: String(creator.discount6),
  discount12: String(creator.discount12),
  welcomeMessage: creator.welcomeMessage,
});

const offerOf = (fields: Fields): CreatorOffer => ({
  priceEur: typedEuros(fields.priceEur),
  discount3: Number(fields.discount3),
  discount6: Number(fields.discount6),
  discount12: Number(fields.discount12),
  welcomeMessage: fields.welcomeMessage,
});

/** What is typed lies over the record until a save has brought the server's own values. */
export function useOfferForm(creator: CreatorProfile, onSaved: () => Promise<void>) {
  const held = fieldsOf(creator);
  const [edits, setEdits] = useTyped<Partial<Fields>>(WHAT, {}, '', held);
  const [isSaved, setSaved] = useState(false);
  const fields = { ...held, ...edits };

  function edit(changed: Partial<Fields>) {
    setEdits({ ...edits, ...changed });
    setSaved(false);
  }

  async function saveOffer() {
    setSaved(false);
    // What was not edited goes as it is by now: another phone may have set a new price.
    const newest = await Fans.me(creator);
    // Stops before anything is sent, and the edits stay.
    if (!newest) throw new Error('The answer holds no creator');
    const offer = offerOf({ ...fieldsOf(newest), ...edits });
    await answerOr(Fans.update(offer), async () => {
      const now = await Fans.me();
      // Laying the offer over the record changes nothing if the server already holds each value,
      // which shows that the update arrived. A difference gives undefined, not false.
      return isEqual({ ...now, ...offer }, now) || undefined;
    });
    notifyFansChanged();
    await onSaved();
    setEdits({});
    setSaved(true);
  }
  const save = useSubmit(saveOffer, { what: WHAT });

  return { fields, edit, save, isSaved };
}
