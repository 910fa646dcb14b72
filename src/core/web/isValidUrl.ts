// An address is cut into pieces that are tested apart: one large pattern would backtrack on long texts.
const PIECES = /^([^/?#]*)([^?#]*)([^#]*)(.*)$/s;
const PATH = /^[\w/%.~+-]*$/;
const QUERY = /^(\?[\w;&%.~+=-]*)?$/;
const FRAGMENT = /^(#[\w-]*)?$/;
const IPV4 = /^\d{1,3}(\.\d{1,3}){3}$/;
const IPV6 = /^\[?[\da-f]*:[\da-f:]+(\](:\d+)?)?$/i;

const isHostName = (host: string) =>
  /^[a-z\d][a-z\d.-]*$/i.test(host) &&
  !/\.\.|\.-|-\./.test(host) &&
  /^[a-z\d.][a-z]{2}$/i.test(host.slice(-3));

function isAuthority(authority: string): boolean {
  const host = authority.replace(/:\d+$/, '');
  return isHostName(host) || IPV4.test(host) || IPV6.test(authority);
}

/** Whether the whole text has the shape of a web address. The scheme may be left out. */
export function isValidUrl(text: string): boolean {
  const [, authority = '', path = '', query = '', fragment = ''] =
    PIECES.exec(text.replace(/^https?:\/\//i, '')) ?? [];
  return isAuthority(authority) && PATH.test(path) && QUERY.test(query) && FRAGMENT.test(fragment);
}
