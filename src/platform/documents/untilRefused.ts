import { delay } from 'es-toolkit';

/** How long a refusal may take. Without a line the database answers a write only once it has found one. */
const REFUSAL_MS = 3000;

/** What is not refused by then is kept on the phone, and counts as done. */
export const untilRefused = (write: Promise<void>): Promise<void> => Promise.race([write, delay(REFUSAL_MS)]);
