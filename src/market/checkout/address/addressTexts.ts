/** English in every language. */
export const addressTexts = {
  filled: 'Address filled from your location. Check the house number.',
  areaOnly: 'We found your area: add street and number.',
  locationOff: 'Location permission is off.',
  locationFailed: "Couldn't read your location. Type the address instead.",
  saveFailed: "Couldn't save the address. Please try again.",
  // With the pack's addressFillError as the reason it gives "Some items can't be shipped to this
  // address."
  someItems: (reason: string) => `Some items ${reason}`,
};
