/*
 * Picks the expiry dates that matter for an application's type: the driving licence and insurance
 * for every type, with the criminal record and local permit added for PRIVATE, and LICENSE_AUTH
 * and CAP_KB for the others.
 */
import type { CorvXApplication } from './CorvXApplication';
import type { DocKind } from './documents';

interface ExpiryEntry {
  kind: DocKind;
  /**
   * May be undefined even where the entry is not optional; the entry is returned all the same.
   */
  date?: string;
  /** Without a date it isn't shown. */
  optional: boolean;
}

/** The dates that a driver has to keep in view. */
export function applicationExpiries(application: CorvXApplication): ExpiryEntry[] {
  const { drivingLicenseExpiry, insuranceExpiry, documents, requiredDocs } = application;
  const licence: ExpiryEntry = { kind: 'DRIVING_LICENSE', date: drivingLicenseExpiry, optional: false };
  const insurance: ExpiryEntry = { kind: 'INSURANCE', date: insuranceExpiry, optional: false };
  // Takes the first document of the kind. The permit uses this date only when the application has
  // none of its own.
  const onFile = (wanted: DocKind) => documents.find(({ kind }) => kind === wanted)?.expiresAt;

  if (application.type === 'PRIVATE')
    return [
      licence,
      insurance,
      { kind: 'CRIMINAL_RECORD', date: onFile('CRIMINAL_RECORD'), optional: false },
      {
        kind: 'LOCAL_PERMIT',
        date: application.localPermitExpiry ?? onFile('LOCAL_PERMIT'),
        optional: !requiredDocs.includes('LOCAL_PERMIT'),
      },
    ];
  // LICENSE_AUTH is optional because the form accepts an application without licenseExpiry.
  return [
    { kind: 'LICENSE_AUTH', date: application.licenseExpiry, optional: true },
    { kind: 'CAP_KB', date: application.kbExpiry, optional: false },
    licence,
    insurance,
  ];
}
