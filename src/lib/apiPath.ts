export class UnsafePathError extends Error {
  override name = 'UnsafePathError';
}

// Encoding leaves these as they are, and each would move the request to another path.
const STEERING_SEGMENTS = new Set(['', '.', '..']);

function encodeSegment(value: string | number): string {
  const text = String(value);
  if (STEERING_SEGMENTS.has(text)) throw new UnsafePathError(`"${text}" cannot be part of a path`);
  try {
    return encodeURIComponent(text);
  } catch (cause) {
    throw new UnsafePathError('A malformed text cannot be part of a path', { cause });
  }
}

/** ``apiPath`post/${id}/like` `` keeps every value inside its own segment. Pass a query as request params. */
export function apiPath(literals: TemplateStringsArray, ...values: (string | number)[]): string {
  return String.raw({ raw: literals }, ...values.map(encodeSegment));
}
