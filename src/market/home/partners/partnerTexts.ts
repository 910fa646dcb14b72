/** The same in every language. */
export const partnerTexts = {
  eyebrow: 'Partner shops',
  title: (names: string[]) => `Shop on ${names.join(' · ')}`,
  buyOn: (name: string) => `Buy on ${name} ↗`,
  unavailable: "This product isn't available right now",
};
