let origin = 'http://127.0.0.1';

export function setOrigin(url: string): void {
  origin = url;
}

/** The full address of a path on this sandbox. The port is known only once it listens, so call this in a seed or a handler. */
export const sandboxUrl = (path: string) => `${origin}${path}`;

export const isLoopback = (url: string) =>
  ['localhost', '127.0.0.1', '[::1]'].includes(URL.parse(url)?.hostname ?? '');
