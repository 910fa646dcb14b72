import { splitUrl } from '@/lib/splitUrl';

const SCHEME_AND_WWW = /^(https?:\/\/)?(www\.)?/i;

/** The first address of a chat message: any case, and without the punctuation that follows it. */
export function firstUrl(text: string | null | undefined): string | undefined {
  return /https?:\/\/[^\s<>"']+/i.exec(text ?? '')?.[0].replace(/[),.;:!?»”]+$/, '');
}

export const withoutScheme = (url: string) => url.replace(SCHEME_AND_WWW, '');

export const prettyUrl = (url: string) => withoutScheme(url).split('/')[0] || url;

export const domainOf = (url: string) => splitUrl(url)?.host.replace(/^www\./, '') || url;

const comparable = (url: string) => withoutScheme(url.replace(/\/+$/, ''));

export const sameLink = (a: string, b: string) => a !== '' && comparable(a) === comparable(b);
