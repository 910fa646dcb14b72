import { without } from 'es-toolkit';
import { useRef, useState } from 'react';

import { createOnce } from '@/core/payment/createOnce';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import type { FormFile } from '@/platform/transfer';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { pickPhotos } from '@/services/kit/pickPhotos';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import type { HostApplication } from '@/services/stays/HostApplication';
import type { StayProperty } from '@/services/stays/StayProperty';
import { StaysApi } from '@/services/stays/StaysApi';
import { useStaysErrorText } from '@/services/stays/staysErrors';
import { toast } from '@/ui/toast';

import { hostStrings } from './hostStrings';
import { propertyFields, type PropertyForm, startPropertyForm } from './propertyForm';

const MOST_AT_ONCE = 20;
const QUALITY = 0.75;

/** Answers the place that an earlier try has made, if one did: its answer got lost. */
async function makeOnce({ texts }: PropertyForm, make: () => Promise<unknown>) {
  let isSent = false;
  const made = await createOnce({
    kind: 'stay-property',
    fetchAll: async () => (await StaysApi.application()).host?.properties ?? [],
    async create() {
      isSent = true;
      await make();
    },
    isIt: ({ name, address }) => name === texts.name.trim() && address === texts.address.trim(),
  });
  return isSent ? undefined : made;
}

/** A place to stay while its host writes it down, until the server has it. */
export function usePropertyForm(property: StayProperty | null | undefined, app: HostApplication) {
  const strings = usePack(hostStrings);
  const errorText = useStaysErrorText();
  const leave = useLeaveScreen();
  const [form, setForm] = useState(() => startPropertyForm(property, app));
  const [newPhotos, setNewPhotos] = useState<readonly FormFile[]>([]);
  const proof = useDocumentPhotos<'RIGHT_TO_RENT'>({ suffix: '-0', quality: QUALITY });
  const savedId = useRef(property?.id);

  const change = (update: (now: PropertyForm) => Partial<PropertyForm>) =>
    setForm((now) => ({ ...now, ...update(now) }));

  async function save() {
    const send = () =>
      StaysApi.saveProperty(savedId.current, propertyFields(form), proof.photos, [...newPhotos]);
    if (!savedId.current) {
      savedId.current = (await makeOnce(form, send))?.id;
      if (!savedId.current) return;
    }
    // The host may have changed it since an earlier try.
    await send();
  }

  const saving = useSubmit(
    async () => {
      await proof.whileSending(save());
      toast.show(strings.sent);
      leave();
    },
    (error) => toast.show(errorText(error)),
  );

  return {
    form,
    newPhotos,
    proof,
    saving,
    setText: (name: string, value: string) => change(({ texts }) => ({ texts: { ...texts, [name]: value } })),
    setType: (type: string) => change(() => ({ type })),
    toggleAmenity: (code: string) =>
      change(({ amenities }) => ({
        amenities: amenities.includes(code) ? without(amenities, code) : [...amenities, code],
      })),
    /** Fills the address and the city in only where they are still empty. */
    setPlace: ({ lat, lng, line, city }: FoodAddress) =>
      change(({ texts }) => ({
        position: { lat, lng },
        texts: { ...texts, address: texts.address || line, city: texts.city || (city ?? '') },
      })),
    dropKept: (url: string) => change(({ keptPhotos }) => ({ keptPhotos: without(keptPhotos, url) })),
    dropNew: (photo: FormFile) => setNewPhotos((now) => without(now, photo)),
    async addPhotos() {
      const held = newPhotos.length;
      const options = { limit: MOST_AT_ONCE, quality: QUALITY };
      const picked = await pickPhotos((index) => `photo-${held + index}`, options);
      setNewPhotos((now) => [...now, ...picked]);
    },
  };
}
