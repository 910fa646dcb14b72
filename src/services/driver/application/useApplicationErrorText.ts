/*
 * Turns the codes of the form's own check, and the failures of a sending, into text that can be
 * shown under a field or as an error. Both ways share two helpers: one looks a key up in the pack
 * and fills in its values, the other names missing documents by their labels. A key without a text
 * leaves a gap that a more general message closes, so both returned functions end in a string.
 */
import { readFailure } from '@/core/http/readFailure';
import { fill, type PlaceholderValues } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { UnknownRecord } from '@/lib/read';
import { UNDER_REVIEW } from '@/services/driver/DriverRidesApi';
import { driverRideStrings } from '@/services/driver/rides/driverRideStrings';
import { useRideErrorText } from '@/services/rides/rideErrors';
import type { RideType } from '@/services/rides/rideTypes';

import { applyServerError } from './applyServerError';
import { useDocLabel } from './DocumentRows';
import type { DocKind } from './documents';
import { DEFAULT_RECORD_AGE_MONTHS, type DriverTypeInfo, missingDocs, rulesFor } from './DriverTypeInfo';
import { rideApplicationStrings } from './rideApplicationStrings';

interface Context {
  type: RideType;
  rules: DriverTypeInfo | undefined;
  /** On file or picked now. */
  kinds: readonly DocKind[];
}

/** Words what the form's own check or the server has to say about an application. */
export function useApplicationErrorText({ type, rules, kinds }: Context) {
  const strings = usePack(rideApplicationStrings);
  const { drActionError } = usePack(driverRideStrings);
  const rideErrorText = useRideErrorText();
  const labelOf = useDocLabel({ rules });

  const textOf = (key: string, values?: PlaceholderValues) => {
    const text = lookUp(strings, key);
    return text && fill(text, values);
  };
  // An empty list has no names to fill in, so the general sentence is used instead of one that
  // ends in nothing.
  const missingText = (missing: readonly DocKind[]) =>
    missing.length > 0
      ? fill(strings.err_MISSING_DOCUMENTS, { docs: missing.map(labelOf).join(', ') })
      : strings.err_DOCS_MISSING;

  function serverText(code: string | undefined, data: UnknownRecord) {
    const known = applyServerError(code, data);
    if (!known) return undefined;
    const { key, values, doc, missing } = known;
    // Missing documents win over the key. The label of `doc` is spread last, so it replaces a
    // `doc` that `values` may carry.
    return missing ? missingText(missing) : textOf(key, { ...values, ...(doc && { doc: labelOf(doc) }) });
  }

  return {
    /** For a code of the form's own check. */
    checkText(code: string): string {
      const { minVehicleYear, criminalRecordMaxAgeMonths } = rulesFor(rules, type);
      if (code === 'DOCS_MISSING') return missingText(missingDocs(rules, type, kinds));
      // Without a rule for the year a dash is shown.
      const values = {
        year: minVehicleYear ?? '—',
        n: criminalRecordMaxAgeMonths ?? DEFAULT_RECORD_AGE_MONTHS,
      };
      // `AREA_REQUIRED`, for example, is looked up as `err_AREA_REQUIRED`.
      return textOf(`err_${code}`, values) ?? drActionError;
    },
    failureText(error: unknown): string {
      const { code, body } = readFailure(error);
      if (code === UNDER_REVIEW) return strings.dxPending;
      return serverText(code, body) ?? rideErrorText(error, drActionError);
    },
  };
}
