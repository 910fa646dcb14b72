/**
 * Remembers addresses without query or fragment, so leaving out `/a?x=1` covers `/a#y` too.
 */
const addresses = new Set<string>();

const withoutQuery = (url: string) => url.replace(/[?#].*$/s, '');

export function leaveOut(url: string): void {
  addresses.add(withoutQuery(url));
}

export const isLeftOut = (url: unknown) => typeof url === 'string' && addresses.has(withoutQuery(url));
