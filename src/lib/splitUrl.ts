export interface UrlParts {
  /** Lower case, without the colon. */
  scheme: string;
  /** Lower case, without user or port. */
  host: string;
  /** Empty when the address names none. */
  port: string;
  /** Still percent-encoded. */
  path: string;
  /** The decoded first value of a query parameter. */
  query: (name: string) => string | undefined;
}

const URL_PATTERN =
  /^([a-z][a-z\d+.-]*):(?:\/\/)?(?:[^/\\?#]*@)?([^/\\?#:]*)(?::(\d*))?([/\\][^?#]*)?(?:\?([^#]*))?(?:#.*)?$/i;

/** `decodeURIComponent`, but undefined for malformed text. */
export function percentDecode(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

/** Splits a link alike on every runtime, which `URL` does not do for an app scheme. "scheme:host" reads as "scheme://host". */
export function splitUrl(url: string | null | undefined): UrlParts | undefined {
  const match = URL_PATTERN.exec(url?.trim() ?? '');
  if (!match) return undefined;
  const [, scheme = '', host = '', port = '', path = '/', search = ''] = match;

  function query(name: string) {
    const pair = search.split('&').find((entry) => entry.startsWith(`${name}=`));
    const value = pair?.slice(name.length + 1).replaceAll('+', ' ');
    return value && (percentDecode(value) ?? value);
  }

  return { scheme: scheme.toLowerCase(), host: host.toLowerCase(), port, path, query };
}
