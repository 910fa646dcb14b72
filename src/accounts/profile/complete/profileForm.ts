/**
 * The body of the profile update, built by toProfileUpdate from the form's raw text;
 * isValidUsername decides beforehand whether the form may be sent, and submitFailureText words a
 * failure afterwards.
 */
export interface ProfileUpdate {
  firstName: string;
  lastName: string;
  username: string;
  email: string;
  socialNetworks: [];
}

/** Runs of letters and digits, joined by single separators. Split, not matched whole, to stay linear. */
export const isValidUsername = (username: string) =>
  username
    .trim()
    .split(/[_.@]/)
    .every((run) => /^[a-z0-9]+$/i.test(run));

/**
 * The first word becomes the first name and the rest the last name: 'Anna Maria Rossi' gives
 * 'Anna' and 'Maria Rossi', while 'Anna' alone gives ''.
 */
export function toProfileUpdate(fullName: string, username: string, email: string): ProfileUpdate {
  const [firstName = '', ...rest] = fullName.trim().split(' ');
  return { firstName, lastName: rest.join(' ').trim(), username: username.trim(), email, socialNetworks: [] };
}

/**
 * The first match wins, so 409, 403 and 429 must stand before the general HTTP_4, which is left
 * with codes such as 422.
 */
const FAILURE_TEXTS = [
  [/HTTP_409/, 'Username non disponibile. Prova un altro.'],
  [/HTTP_403|HTTP_429/, 'Quasi pronto — riprova tra qualche secondo.'],
  [/HTTP_4/, 'Dati non validi. Controlla nome e username.'],
  [/HTTP_5/, 'Errore del server. Riprova tra qualche secondo.'],
  [/abort|timeout/i, 'Connessione lenta. Riprova.'],
] as const;

export const submitFailureText = (message: string) =>
  FAILURE_TEXTS.find(([pattern]) => pattern.test(message))?.[1] ??
  'Invio fallito. Controlla la connessione e riprova.';
