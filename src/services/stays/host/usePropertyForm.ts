import { without } from 'es-toolkit';
import { useState } from 'react';

import { useMake } from '@/core/sending/useMake';
import { usePack } from '@/i18n/usePack';
import { isUnclearPrice } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { priceStrings } from '@/market/product/priceStrings';
import { goBack } from '@/navigation/navigate';
import type { FormFile } from '@/platform/transfer';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { pickPhotos } from '@/services/kit/pickPhotos';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import { usePreparing } from '@/services/kit/usePreparing';
import type { HostApplication } from '@/services/stays/HostApplication';
import type { StayProperty } from '@/services/stays/StayProperty';
import { StaysApi, stayProperties } from '@/services/stays/StaysApi';
import { useStaysErrorText } from '@/services/stays/staysErrors';
import { toast } from '@/ui/toast';

import { hostStrings } from './hostStrings';
import { propertyFields, type PropertyForm, startPropertyForm } from './propertyForm';

const MOST_AT_ONCE = 20;
const QUALITY = 0.75;

/** A place to stay while its host writes it down, until the server has it. */
export function usePropertyForm(property: StayProperty | null | undefined, app: HostApplication) {
  const strings = usePack(hostStrings);
  const { priceUnclear } = usePack(priceStrings);
  const errorText = useStaysErrorText();
  const what = ['stay property', property?.id];
  const [form, setForm] = useTyped(what, () => startPropertyForm(property, app), 'form');
  const [newPhotos, setNewPhotos] = useState<readonly FormFile[]>([]);
  const proof = useDocumentPhotos<'RIGHT_TO_RENT'>({ suffix: '-0', quality: QUALITY });
  const make = useMake(stayProperties, what);
  const { state: preparing, prepare } = usePreparing();

  const change = (update: (now: PropertyForm) => Partial<PropertyForm>) =>
    setForm((now) => ({ ...now, ...update(now) }));

  function save() {
    const fields = propertyFields(form);
    const photos = [...newPhotos];
    return property
      ? StaysApi.saveProperty(property.id, fields, proof.photos, photos)
      : make({ fields, files: proof.photos, photos });
  }

  const saving = useSubmit(
    async () => {
      const { pricePerNightEur, cleaningFeeEur } = form.texts;
      if ([pricePerNightEur, cleaningFeeEur].some(isUnclearPrice)) {
        toast.show(priceUnclear);
        return false;
      }
      await proof.whileSending(save());
      toast.show(strings.sent);
      return true;
    },
    {
      what,
      after: [preparing, proof.preparing],
      onError: (error) => toast.show(errorText(error)),
      onDone: goBack,
    },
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
    addPhotos: () =>
      prepare(async () => {
        const held = newPhotos.length;
        const options = { limit: MOST_AT_ONCE, quality: QUALITY };
        const picked = await pickPhotos((index) => `photo-${held + index}`, options);
        setNewPhotos((now) => [...now, ...picked]);
      }),
  };
}
