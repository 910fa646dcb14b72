/** Matches a queued message with its saved form. It is never parsed, and guards nothing. */
export function newClientId(): string {
  return `c${Date.now().toString(36)}${Math.random().toString(36).slice(2, 10)}`;
}
