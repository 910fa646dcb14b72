/** A name as it is compared: capitals, spacing and closing punctuation don't matter. */
export const normName = (name: string): string =>
  name
    .toLowerCase()
    .replace(/[\s.,;:]+$/, '')
    .replace(/\s+/g, ' ')
    .trim();
