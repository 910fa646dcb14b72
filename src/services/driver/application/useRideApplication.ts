/*
 * Holds the state of a ride application: the typed form, the area found, the photos, the rules of
 * the chosen type and the problems of the fields. Every render derives rules, document kinds and
 * problems afresh from that state, so a change of type is checked against the rules of the new
 * one. Sending first checks the fields, then fetches the newest application, merges the edits into
 * it and posts the result. The edits, the area and the photos share one key, `WHAT`, which the
 * sending is given too.
 */
import { pick, uniq } from 'es-toolkit';
import { useState } from 'react';

import { useEdits } from '@/core/sending/useEdits';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { goBack } from '@/navigation/navigate';
import { courierFormStrings } from '@/services/driver/courier/courierFormStrings';
import { currentArea, type DriverArea, NoLocation } from '@/services/driver/currentArea';
import { DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

import { applicationProblems } from './checkApplication';
import type { CorvXApplication } from './CorvXApplication';
import { type DocKind, docList } from './documents';
import { LICENSED_TYPES } from './DriverTypeInfo';
import { rideApplicationStrings } from './rideApplicationStrings';
import {
  hasPermit,
  kindsOnFile,
  offeredTypes,
  rideFields,
  sentKinds,
  startRideForm,
  toCheck,
} from './rideForm';
import { useApplicationErrorText } from './useApplicationErrorText';

const WHAT = ['ride application'];

/** An application to drive rides, from the first tap to the answer. */
export function useRideApplication(own: CorvXApplication | undefined) {
  const strings = usePack(rideApplicationStrings);
  const locationStrings = usePack(courierFormStrings);
  const fullName = useCurrentUser()?.fullName ?? '';
  // The initial form is computed once, on the first render, so a later `own` or name does not
  // replace the starting point that the edits are held against.
  const [opened] = useState(() => startRideForm(own, fullName));
  const { form, change, merge, hear } = useEdits(WHAT, opened);
  const [area, setArea] = useTyped<DriverArea | undefined>(WHAT, undefined, 'area');
  const [error, setError] = useState<string>();
  const documents = useDocumentPhotos<DocKind>(WHAT);

  // An area found now goes before the country of the application. With neither, the code is empty
  // and the area counts as a problem below.
  const countryCode = area?.countryCode ?? own?.countryCode ?? '';
  const market = useLoad(['driver-types', countryCode], (signal) =>
    DriverRidesApi.types(countryCode, undefined, signal),
  );
  const offered = market.data?.types ?? [];
  const types = offeredTypes(offered, [...LICENSED_TYPES, form.type]);
  // The rules that came with the application hold for its own type only. After a switch from that
  // type they are dropped, and only the market's list can supply rules.
  const ownRules = own?.rules?.type === form.type ? own.rules : undefined;
  const rules = offered.find(({ type }) => type === form.type) ?? ownRules;
  const permitApplies = hasPermit(rules, form.type);
  const onFile = kindsOnFile(own);
  const picked = docList(Object.keys(documents.photos));
  // A document on file may be picked again, so its kind can stand in both lists.
  const kinds = uniq([...onFile, ...picked]);
  const errors = useApplicationErrorText({ type: form.type, rules, kinds });

  const locating = useSubmit(async () => {
    try {
      const found = await currentArea();
      // An area without a country is not kept: the area set before stays and the error is shown.
      if (!found.countryCode) return setError(strings.err_AREA_REQUIRED);
      setArea(found);
      setError(undefined);
    } catch (failure) {
      const isBlocked = failure instanceof NoLocation && failure.blocked;
      setError(isBlocked ? locationStrings.locationBlocked : locationStrings.locationNeeded);
      if (isBlocked) openLocationSettings();
    }
  });

  const checked = toCheck(form, onFile, picked, permitApplies);
  const problems = applicationProblems(checked, kinds, { rules, allowed: types });
  // Each field shows one text. Where several problems share a field the last one wins, and a
  // problem for `area` replaces the text set here.
  const fields = useFieldProblems({
    area: countryCode ? undefined : strings.err_AREA_REQUIRED,
    ...Object.fromEntries(problems.map(({ field, code }) => [field, errors.checkText(code)])),
  });

  async function apply() {
    // The application may have changed on the server since the screen opened. Its newest state is
    // read before the merge, so that the typed changes land on that and not on the older copy. A
    // first application has nothing to read.
    const newest = own && (await DriverRidesApi.newestApplication(own));
    const sent = newest ? merge(form, startRideForm(newest, fullName)) : form;
    // Photos picked for a type that was left again stay out: only the kinds of the type being sent
    // are taken.
    const photos = pick(documents.photos, [...sentKinds(sent.type)]);
    const application = rideFields(sent, area, newest?.countryCode ?? countryCode, permitApplies);
    return hear(form, DriverRidesApi.apply(application, photos, newest));
  }

  const sending = useSubmit(
    async () => {
      setError(undefined);
      // A failed check ends here, before `apply` is called, so nothing is requested or posted.
      if (!fields.check()) return false;
      await documents.whileSending(apply());
      toast.show(strings.dxSent);
      return true;
    },
    {
      what: WHAT,
      after: [documents.preparing],
      onError: (failure) => setError(errors.failureText(failure)),
      onDone: goBack,
    },
  );

  return {
    form,
    fields,
    change,
    area,
    error,
    documents,
    onFile,
    types,
    rules,
    permitApplies,
    locating,
    sending,
  };
}
