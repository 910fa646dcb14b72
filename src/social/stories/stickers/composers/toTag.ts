/** Variation selectors and the keycap are marks too, but belong to an emoji. */
const EMOJI_MARKS = /\uFE0E|\uFE0F|\u20E3/gu;

/** A mark stays only on a character that stays, as the vowel signs of a Hindi word do. */
const TAG_RUNS = /[\p{L}\p{N}_][\p{L}\p{M}\p{N}_]*/gu;

export const toTag = (typed: string) => typed.replace(EMOJI_MARKS, '').match(TAG_RUNS)?.join('') ?? '';
