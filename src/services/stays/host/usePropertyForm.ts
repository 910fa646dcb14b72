/*
 * Keeps what a host enters for one property, new or existing, and sends it. Edits, new photos, the
 * last place and the proof share one key, so a form opened again finds them. A new property goes
 * through `make`; an existing one is first read again, has its address checked and its changes
 * merged into the newest version, and is then saved. `useSubmit` runs this after pending photos
 * are ready, and `useHostProblems` shows a refusal at its field.
 */
import { intersection, without } from 'es-toolkit';
import { useState } from 'react';

import { answerOr } from '@/core/sending/answerOr';
import { useEdits } from '@/core/sending/useEdits';
import { useMake } from '@/core/sending/useMake';
import { usePack } from '@/i18n/usePack';
import { isUnclearPrice } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import type { FormFile } from '@/platform/transfer';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { pickPhotos } from '@/services/kit/pickPhotos';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import { usePreparing } from '@/services/kit/usePreparing';
import type { HostApplication } from '@/services/stays/HostApplication';
import type { StayProperty } from '@/services/stays/StayProperty';
import { StaysApi, stayProperties } from '@/services/stays/StaysApi';
import { toast } from '@/ui/toast';

import { checkAddress } from './checkAddress';
import { hostStrings } from './hostStrings';
import { addressOf, holdsForm, propertyFields, type PropertyForm, startPropertyForm } from './propertyForm';
import { useHostProblems } from './useHostProblems';
import { usePropertyNeeds } from './usePropertyNeeds';

const MOST_AT_ONCE = 20;
const QUALITY = 0.75;

/**
 * Each name must be a key of the `values` handed to `useHostProblems`, which shows a refusal only
 * as long as the value under that name stays as it was refused.
 */
const FIELDS_BY_CODE = {
  NAME_REQUIRED: 'name',
  INVALID_COUNTRY: 'countryCode',
  REGISTRATION_REQUIRED: 'registrationCode',
  INVALID_REGISTRATION: 'registrationCode',
  REGISTRATION_ALREADY_PUBLISHED: 'registrationCode',
  DESCRIPTION_REQUIRED: 'description',
  ADDRESS_REQUIRED: 'address',
  INVALID_TIMEZONE: 'timezone',
  LOCATION_REQUIRED: 'position',
  INVALID_PHOTO_COUNT: 'photos',
  MISSING_DOCUMENTS: 'proof',
};

/** A place to stay while its host writes it down, until the server has it. */
export function usePropertyForm(property: StayProperty | null | undefined, app: HostApplication) {
  const strings = usePack(hostStrings);
  // A property not yet made has no id, so all new ones share this key.
  const what = ['stay property', property?.id];
  // The newest address from the server, set when `checkAddress` stops a send. Laid over the opened
  // form, it becomes what the next send is compared with.
  const [moved, setMoved] = useState<Partial<PropertyForm>>({});
  const opened = { ...startPropertyForm(property, app), ...moved };
  const { form, change, merge, hear } = useEdits(what, opened);
  const [newPhotos, setNewPhotos] = useTyped<readonly FormFile[]>(what, [], 'photos');
  const [lastPlace, setLastPlace] = useTyped<Pick<FoodAddress, 'line' | 'city'> | undefined>(
    what,
    undefined,
    'place',
  );
  const proof = useDocumentPhotos<'RIGHT_TO_RENT'>(what, { suffix: '-0', quality: QUALITY });
  const make = useMake(stayProperties, what, ({ fields: { name, description } }) => [
    String(name),
    String(description),
  ]);
  const { state: preparing, prepare } = usePreparing();
  const photoCount = form.keptPhotos.length + newPhotos.length;
  // A proof already on the server is enough here, while `save` counts only one picked now.
  const hasProof = Boolean(proof.photos.RIGHT_TO_RENT ?? property?.documents.includes('RIGHT_TO_RENT'));
  const problems = useHostProblems({
    missing: usePropertyNeeds(form, photoCount >= app.minPhotos, hasProof),
    values: { ...form, photos: photoCount, proof: proof.photos },
    fieldsByCode: FIELDS_BY_CODE,
  });

  async function save() {
    const photos = [...newPhotos];
    if (!property) return make({ fields: propertyFields(form), files: proof.photos, photos });

    const before = await StaysApi.hostProperty(property);
    const newest = startPropertyForm(before, app);
    const address = { opened: addressOf(opened), typed: addressOf(form), newest: addressOf(newest) };
    checkAddress(address, setMoved);
    // New photos join the kept ones by their local address, so the edits know them as part of this
    // form.
    const typed = { ...form, keptPhotos: [...form.keptPhotos, ...photos.map(({ uri }) => uri)] };
    const merged = merge(typed, newest);
    // Leaves only photos that the server has: [a, b, new] with a and b on the server becomes [a,
    // b]. The new ones travel as files.
    const sent = { ...merged, keptPhotos: intersection(merged.keptPhotos, before.photos) };
    const hasProof = Boolean(proof.photos.RIGHT_TO_RENT);
    const saving = StaysApi.saveProperty(property.id, propertyFields(sent), proof.photos, photos);
    // Without an answer, the property is read again and compared with what was sent. A mismatch
    // becomes undefined, not false, so it does not pass as an answer.
    const answer = answerOr(saving, async () => {
      const now = await StaysApi.hostProperty(before);
      return holdsForm(now, sent, { before, photos: photos.length, hasProof }) || undefined;
    });
    return hear(typed, answer);
  }

  const saving = useSubmit(
    async () => {
      const { pricePerNightEur, cleaningFeeEur } = form;
      // Stops before any request, and `check` makes the fields show what is wrong.
      if ([pricePerNightEur, cleaningFeeEur].some(isUnclearPrice)) {
        problems.check();
        return false;
      }
      await proof.whileSending(save());
      toast.show(strings.sent);
      return true;
    },
    {
      what,
      after: [preparing, proof.preparing],
      onError: problems.tellFailure,
      onDone: goBack,
    },
  );

  return {
    form,
    newPhotos,
    photoCount,
    proof,
    problems,
    saving,
    setText: (name: string, value: string) => change({ [name]: value }),
    setType: (type: string) => change({ type }),
    toggleAmenity: (code: string) =>
      change(({ amenities }) => ({
        amenities: amenities.includes(code) ? without(amenities, code) : [...amenities, code],
      })),
    /** Fills the address and the city in only where they are still empty, or as the last place has filled them. */
    setPlace({ lat, lng, line, city }: FoodAddress) {
      change((now) => ({
        position: { lat, lng },
        ...((!now.address || now.address === lastPlace?.line) && { address: line }),
        ...((!now.city || now.city === lastPlace?.city) && { city }),
      }));
      // Remembered so that the next place can tell its own text from the host's.
      setLastPlace({ line, city });
    },
    dropKept: (url: string) => change(({ keptPhotos }) => ({ keptPhotos: without(keptPhotos, url) })),
    dropNew: (photo: FormFile) => setNewPhotos((now) => without(now, photo)),
    addPhotos: () =>
      prepare(async () => {
        // Numbering goes on from the photos already there: with two held, the next are photo-2 and
        // photo-3.
        const held = newPhotos.length;
        const options = { limit: MOST_AT_ONCE, quality: QUALITY };
        const picked = await pickPhotos((index) => `photo-${held + index}`, options);
        // Appends to the list as it is by then, since photos may have been dropped while the
        // picker was open.
        setNewPhotos((now) => [...now, ...picked]);
      }),
  };
}
