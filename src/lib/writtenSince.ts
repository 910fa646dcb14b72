const ENDS_IN_WORD = /[\p{L}\p{M}\p{N}]$/u;
/** Also "What's", "No-one" and "20:30". Between Chinese or Japanese words there is no space. */
const GOES_ON = /^['’.,:-]?(?![\u3040-\u30ff\u3400-\u9fff])[\p{L}\p{N}]/u;

/** What was added in a field after `sent` went out of it. Another text that only begins with the same letters stays whole. */
export function writtenSince(sent: string, now: string): string {
  const added = now.slice(sent.length);
  const isAnother = !now.startsWith(sent) || (ENDS_IN_WORD.test(sent) && GOES_ON.test(added));
  return isAnother ? now : added.trimStart();
}
