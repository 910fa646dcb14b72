const HIDDEN = '[hidden]';
const MAX_DEPTH = 6;

const SECRET_FIELD =
  /password|passcode|secret|mnemonic|phrase|private_?key|authorization|cookie|(access|refresh|user|auth|id|fcm|google|member|invite)_?token|^x-cv-member$|^(token|otp|seed)$|^(security|new|old)?_?pin$/i;

const SECRET_TEXTS: readonly (readonly [pattern: RegExp, replacement: string])[] = [
  [/\beyJ[\w-]+\.[\w-]+\.[\w-]*/g, HIDDEN],
  // An invitation to a hidden group holds the group's key.
  [/\bCVRQ1\.[\w-]+/g, HIDDEN],
  // Whoever has the code of a shared gift card can claim it.
  [/(giftcards\/shares\/)[^/?#\s]+/g, `$1${HIDDEN}`],
  [/\bBearer\s+\S+/g, `Bearer ${HIDDEN}`],
  [/([?&#](?:\w*token|code|key|password|secret|[\w-]*signature)=)[^&#\s]+/gi, `$1${HIDDEN}`],
  // A transaction hash looks just like a private key, so both go.
  [/\b(?:0x)?[0-9a-f]{64}\b/gi, HIDDEN],
  // Twelve or more short lower-case words in a row may be a recovery phrase.
  [/\b(?:[a-z]{3,8} ){11,}[a-z]{3,8}\b/g, HIDDEN],
];

function stripText(text: string): string {
  return SECRET_TEXTS.reduce((result, [pattern, replacement]) => result.replace(pattern, replacement), text);
}

/** Keeps the name, message and stack only: an HTTP error also carries its request's headers and body. */
function stripError({ name, message, stack }: Error): Error {
  return Object.assign(new Error(stripText(message)), { name, stack: stack && stripText(stack) });
}

function strip(value: unknown, depth: number): unknown {
  if (typeof value === 'string') return stripText(value);
  if (typeof value === 'bigint') return String(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (value instanceof Error) return stripError(value);
  if (depth === MAX_DEPTH || ArrayBuffer.isView(value)) return HIDDEN;
  if (Array.isArray(value)) return value.map((item) => strip(item, depth + 1));

  return Object.fromEntries(
    Object.entries(value).map(([field, item]) => [
      field,
      SECRET_FIELD.test(field) && typeof item !== 'boolean' ? HIDDEN : strip(item, depth + 1),
    ]),
  );
}

/** A copy of the same shape in which whatever looks like a secret is hidden. */
export function stripSecrets<T>(value: T): T {
  return strip(value, 0) as T;
}
