/*
 * Finds the sign-in token in a link, first through readAuthLink and then, when that gives no link
 * or the token cannot be decoded, with patterns over the raw text. Blank or overlong tokens come
 * out as null.
 */
import { readAuthLink } from '@/accounts/session/readAuthLink';
import { percentDecode } from '@/lib/splitUrl';

const MAX_TOKEN_LENGTH = 4096;
const TOKEN_IN_QUERY = /\/auth\/magic-link[^?]*\?(?:[^#]*&)?token=([^&#]+)/;
const TOKEN_IN_PATH = /\/auth\/magic-link\/([\w.~%+-]+)(?:[?#]|$)/;

const decode = (text: string | undefined) => percentDecode(text ?? '');

const searchRawText = (text: string) => decode((TOKEN_IN_QUERY.exec(text) ?? TOKEN_IN_PATH.exec(text))?.[1]);

function findToken(url: string): string | undefined {
  const link = readAuthLink(url);
  if (!link) return searchRawText(url);

  const [kind, pathToken] = link.segments;
  if (kind !== 'magic-link') return undefined;
  // The query wins over the path; || rather than ?? lets an empty token= fall through to the path
  // segment.
  return decode(link.query('token') || pathToken) ?? searchRawText(url);
}

export function parseMagicLinkTokenFromUrl(url: string): string | null {
  const token = findToken(url)?.trim();
  return token && token.length <= MAX_TOKEN_LENGTH ? token : null;
}
