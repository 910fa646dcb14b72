/** What reads as one character: a letter with its accents and signs, a flag, a family. Hermes has no `Intl.Segmenter`. */
const CHARACTER =
  /(?:[\u{1F1E6}-\u{1F1FF}]{2}|[^])(?:[\p{M}\u{1F3FB}-\u{1F3FF}\u{E0020}-\u{E007F}]|\u200D\p{Extended_Pictographic}?)*/gu;

/** The start of the text, at most `max` code units long. No emoji is cut in half. */
export function cutText(text: string, max: number): string {
  if (text.length <= max) return text;
  let end = 0;
  for (const [character] of text.matchAll(CHARACTER)) {
    if (end + character.length > max) break;
    end += character.length;
  }
  // One that is longer than that by itself is no emoji.
  return text.slice(0, end || max);
}
