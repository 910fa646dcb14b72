/** A letter or figure of a language that parts its words by spaces, which Chinese, Japanese and Thai do not. */
const SPACED =
  /(?![\p{scx=Han}\p{scx=Hira}\p{scx=Kana}\p{scx=Thai}\p{scx=Laoo}\p{scx=Khmr}\p{scx=Mymr}])[\p{L}\p{N}]/u
    .source;
const ENDS_IN_WORD = new RegExp(String.raw`${SPACED}\p{M}*$`, 'u');
/** Also "What's", "No-one" and "20:30", but not a sentence whose blank was left out: "No,thanks". */
const GOES_ON = new RegExp(String.raw`^(['’-]?${SPACED}|[.,:]\p{N})`, 'u');
/** The last letter became another one, as "है" does in "हैं". */
const CHANGES_LETTER = /^\p{M}/u;

/** What was added in a field after `sent` went out of it. Another text that only begins with the same letters stays whole. */
export function writtenSince(sent: string, now: string): string {
  const added = now.slice(sent.length);
  const isAnother =
    !now.startsWith(sent) || CHANGES_LETTER.test(added) || (ENDS_IN_WORD.test(sent) && GOES_ON.test(added));
  return isAnother ? now : added.trimStart();
}
