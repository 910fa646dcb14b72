/*
 * Keeps a courier application while it is typed and sends it. The form, the photos and the
 * documents on file feed one check on every render, whose keys become the texts of the fields.
 * Sending passes that check, reads the newest profile, merges the edits into it and posts the
 * outcome; a failure ends up in `error`. Locating writes to the same form and the same `error`.
 */
import { mapValues } from 'es-toolkit';
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useEdits } from '@/core/sending/useEdits';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { goBack } from '@/navigation/navigate';
import { currentArea, NoLocation } from '@/services/driver/currentArea';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

import { type CourierDoc, courierFields, courierFormProblems, sentOf, startForm } from './courierForm';
import { courierFormStrings } from './courierFormStrings';
import { DriverApi } from './DriverApi';
import type { DriverProfile } from './DriverProfile';

const WHAT = ['courier application'];

/** A courier's application, from the first tap to the answer. */
export function useCourierForm(driver: DriverProfile | undefined) {
  const strings = usePack(courierFormStrings);
  const user = useCurrentUser();
  // Computed once, so a later `driver` or `user` does not move the starting point of the edits.
  const [opened] = useState(() => startForm(driver, user));
  const { form, change, merge, hear } = useEdits(WHAT, opened);
  const [error, setError] = useState<string>();
  const documents = useDocumentPhotos<CourierDoc>(WHAT);
  const onFile = driver?.documents ?? [];

  const problems = courierFormProblems(form, [...onFile, ...Object.keys(documents.photos)]);
  const fields = useFieldProblems(mapValues(problems, (problem) => problem && strings[problem]));

  const locating = useSubmit(async () => {
    try {
      const area = await currentArea();
      // Both parts are needed, as both are sent; otherwise the earlier area stays.
      if (!area.city || !area.countryCode) return setError(strings.noCity);
      change({ area });
      setError(undefined);
    } catch (failure) {
      if (!(failure instanceof NoLocation)) return setError(strings.locationFailed);
      setError(failure.blocked ? strings.locationBlocked : strings.locationNeeded);
      // Where access is blocked the settings are opened besides the message.
      if (failure.blocked) openLocationSettings();
    }
  });

  async function apply() {
    // Read just before sending, so that edits are merged into the present profile. Null, for a
    // profile that is gone, sends the form as typed.
    const newest = driver && (await DriverApi.newest(driver));
    const sent = newest ? merge(form, startForm(newest, user)) : form;
    // `sentOf` makes a copy: `hear` is told of emptied papers for a bike, while the typed form
    // keeps them for a change back.
    return hear(sentOf(form), DriverApi.apply(courierFields(sent), documents.photos));
  }

  const sending = useSubmit(
    async () => {
      setError(undefined);
      if (!fields.check()) return false;
      await documents.whileSending(apply());
      toast.show(strings.sent);
      return true;
    },
    {
      what: WHAT,
      after: [documents.preparing],
      // A `DriverError` carries words ready to show; an empty message gives way to the general
      // text.
      onError: (failure) => setError(readFailure(failure).message || strings.failed),
      onDone: goBack,
    },
  );

  return { form, fields, change, error, documents, onFile, locating, sending };
}
