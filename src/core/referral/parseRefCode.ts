import { percentDecode, splitUrl, type UrlParts } from '@/lib/splitUrl';

export const MAX_REF_CODE_LENGTH = 64;

const INVITE_WORDS = ['r', 'join'];

function encodedCodeOf({ host, path, query }: UrlParts): string | undefined {
  const [first = '', second] = path.split('/').filter(Boolean);
  return (
    query('ref') ||
    (INVITE_WORDS.includes(first) && second) ||
    (INVITE_WORDS.includes(host) && first) ||
    undefined
  );
}

function searchRawText(text: string): string | null {
  return (/[?&]ref=([\w-]{1,64})/.exec(text) ?? /\/(?:r|join)\/([\w-]{1,64})/.exec(text))?.[1] ?? null;
}

export function parseRefCodeFromUrl(url: string | null | undefined): string | null {
  if (!url) return null;
  const link = splitUrl(url);
  if (!link) return searchRawText(url);

  const encoded = encodedCodeOf(link);
  if (!encoded) return null;
  return percentDecode(encoded)?.slice(0, MAX_REF_CODE_LENGTH) ?? searchRawText(url);
}

/** The code in what a member typed or pasted: a bare code, a username with its "@", or a text with an invite link. */
export function parseInviteCodeFromText(typed: string | null | undefined): string | null {
  const text = typed?.trim() ?? '';
  if (!/[/:?]/.test(text)) return /^@*([\w.-]{2,64})$/.exec(text)?.[1] ?? null;

  return (
    parseRefCodeFromUrl(text.split(/\s/)[0]) ??
    /(?:[?&]ref=|\/r\/|\/join\/)([\w.-]{2,64})/.exec(text)?.[1] ??
    null
  );
}

/** The code in the query text that the store hands over at install. */
export function parseInstallReferrer(referrer: string): string | null {
  const code = /(?:^|[&?])(?:cq_)?ref=([\w.@-]{2,64})/
    .exec(percentDecode(referrer) ?? referrer)?.[1]
    ?.replace(/^@+/, '');
  return code && code !== 'google-play' && !code.startsWith('utm_') ? code : null;
}
