const FNV_OFFSET = 0x811c9dc5;
const FNV_PRIME = 0x01000193;
const MIXER = 0x4bf19f61;
const LENGTH = 16;

/** Sixteen digits in groups of four, always the same for one seed. For display only: no card has this number. */
export function cardNumber(seed: string): string {
  let hash = FNV_OFFSET;
  for (const character of seed) hash = Math.imul(hash ^ character.charCodeAt(0), FNV_PRIME) >>> 0;

  let digits = '8';
  while (digits.length < LENGTH) {
    hash = Math.imul(hash ^ (hash >>> 13), MIXER) >>> 0;
    digits += hash % 10;
  }
  return digits.replace(/\d{4}(?=\d)/g, '$& ');
}
