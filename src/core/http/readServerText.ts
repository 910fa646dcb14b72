import { readText } from '@/lib/read';

/** A refusal's words: a text, or a list of complaints. */
export const readServerText = (value: unknown) => readText(Array.isArray(value) ? value.join(', ') : value);

/** Some refusals carry their code as the message, such as "BID_TOO_LOW" or "stale_session". */
export const readCodeInMessage = (message: unknown) =>
  typeof message === 'string' && /^([A-Z_][A-Z_\d]*|[a-z][a-z\d]*(_[a-z\d]+)+)$/.test(message)
    ? message
    : undefined;
