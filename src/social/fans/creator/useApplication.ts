/*
 * Holds the state of a creator application and the three actions on it: picking a date, picking a
 * photo and sending. The typed values are kept under a shared key, so they can return after the
 * form has closed. A complete application is derived on each render, and its presence decides
 * whether sending is possible. The actions report failures into one error state, which the form
 * shows.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { isoDay } from '@/lib/isoDay';
import { useAtStake } from '@/lib/useAtStake';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { pickDateTime } from '@/platform/dateTimePicker';
import type { CreatorProfile } from '@/social/fans/CreatorProfile';
import { Fans } from '@/social/fans/Fans';
import { notifyFansChanged } from '@/social/fans/fansCache';

import { pickDocumentPhoto } from './pickDocumentPhoto';

const MIN_AGE_YEARS = 18;
const WHAT = ['creator application'];

/**
 * Checks the form of a code and not whether the country exists: "fr" passes, "France" and a
 * missing value do not.
 */
const isCountryCode = (text?: string) => /^[a-z]{2}$/i.test(text ?? '');

export function useApplication(creator: CreatorProfile, onSent: () => Promise<void>) {
  const user = useCurrentUser();
  // Takes the first source that has the form of a code. With no country in the profile, "France"
  // in the second place and "fr" in the third, the field starts with "FR".
  const knownCountry = [creator.country, user?.country, user?.countryCode].find(isCountryCode);
  const [legalName, setLegalName] = useTyped(WHAT, creator.legalName ?? '', 'legal name');
  const [birthDate, setBirthDate] = useTyped<Date | undefined>(WHAT, undefined, 'birth date');
  const [country, setCountry] = useTyped(WHAT, knownCountry?.toUpperCase() ?? '', 'country');
  // The photo of an identity document ends with the form.
  const [documentPhoto, setDocumentPhoto] = useState<string>();
  // Without the photo itself, which is long to compare at each key.
  useAtStake(WHAT, documentPhoto !== undefined, 'document');
  const [error, setError] = useState<unknown>();

  // Exists only when all four parts do, so a name of spaces or a country of one letter leaves it
  // undefined.
  const application =
    legalName.trim() && birthDate && isCountryCode(country) && documentPhoto
      ? {
          legalName: legalName.trim(),
          birthDate: isoDay(birthDate),
          country,
          documentBase64: documentPhoto,
        }
      : undefined;

  const datePicking = useSubmit(async () => {
    // At noon. Where a country has changed its time since, a pick near midnight could fall on the day before.
    const max = dayjs().subtract(MIN_AGE_YEARS, 'year').startOf('day').hour(12).toDate();
    // Without an earlier choice the dialog opens at the latest date allowed, which is today's date
    // 18 years ago.
    const picked = await pickDateTime({ mode: 'date', value: birthDate ?? max, max });
    if (picked) setBirthDate(picked);
  }, setError);

  const photoPicking = useSubmit(async () => {
    const picked = await pickDocumentPhoto();
    // Choosing nothing keeps the earlier photo and any error that is showing.
    if (!picked) return;
    setDocumentPhoto(picked);
    setError(undefined);
  }, setError);

  // A photo still being picked is waited for, so the application goes out with the new one.
  const sending = useSubmit(
    async () => {
      if (!application) return false;
      setError(undefined);
      await Fans.apply(application);
      // Runs after the request has succeeded. If that fails, neither this nor onSent is reached,
      // and the form stays as it was.
      notifyFansChanged();
      await onSent();
      return true;
    },
    { what: WHAT, after: [photoPicking], onError: setError },
  );

  return {
    legalName,
    setLegalName,
    birthDate,
    pickBirthDate: datePicking.submit,
    country,
    // Drops everything but letters: "f1r" becomes "FR".
    typeCountry: (typed: string) => setCountry(typed.replace(/[^a-z]/gi, '').toUpperCase()),
    documentPhoto,
    pickPhoto: photoPicking.submit,
    error,
    canSend: application !== undefined,
    sending,
  };
}
