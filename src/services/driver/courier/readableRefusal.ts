const DOCUMENTS: Partial<Record<string, string>> = {
  ID_FRONT: 'ID front',
  ID_BACK: 'ID back',
  LICENSE: 'driving licence',
  SELFIE: 'selfie',
};

// These stay English, as the reviewers' own words do.
const REFUSALS = new Map([
  ['INVALID_VEHICLE', 'Choose how you deliver.'],
  ['NAME_REQUIRED', 'Enter your full name.'],
  ['PHONE_REQUIRED', 'Enter your phone number.'],
  ['CITY_REQUIRED', 'Set your city with the location button.'],
  ['LOCATION_REQUIRED', 'Set your area with the location button.'],
  ['MUST_BE_ADULT', 'You must be 18 or older.'],
  ['TERMS_REQUIRED', 'Accept the driver terms.'],
  ['LICENSE_REQUIRED', 'Enter your driving licence number.'],
  ['PLATE_REQUIRED', 'Enter your vehicle plate.'],
  ['INSURANCE_REQUIRED', 'Confirm your vehicle is insured.'],
  ['ALREADY_APPROVED', "You're already an approved driver."],
  ['DRIVER_SUSPENDED', 'Your driver account is suspended.'],
  ['DRIVER_NOT_APPROVED', 'You can go online once your application is approved.'],
  ['NOT_A_DRIVER', 'Apply to become a driver first.'],
]);

const MISSING = 'MISSING_DOCUMENTS:';

/** What a courier reads for the server's code, or for its own words. */
export function readableRefusal(said: string): string {
  if (said.startsWith(MISSING)) {
    const kinds = said.slice(MISSING.length).split(',');
    return `Add: ${kinds.map((kind) => DOCUMENTS[kind] ?? kind).join(', ')}.`;
  }
  if (said.startsWith('FILE_TOO_LARGE')) return 'A photo is too large. Take it again.';
  if (said.startsWith('INVALID_FILE')) return 'Use a photo (JPG or PNG).';
  return REFUSALS.get(said) ?? said;
}
