/*
 * Finds a web address in text and cuts addresses down for display or comparison, with no state
 * kept between calls.
 */
import { WEB_ADDRESS } from '@/core/links/getURLFromString';
import { splitUrl } from '@/lib/splitUrl';

const SCHEME_AND_WWW = /^(https?:\/\/)?(www\.)?/i;

/**
 * With `i` as its sole flag it keeps no `lastIndex`, so each `exec` starts at the head of the
 * text.
 */
const IN_ANY_CASE = new RegExp(WEB_ADDRESS, 'i');

/** The first address of a chat message, in any case. */
export function firstUrl(text: string | null | undefined): string | undefined {
  return IN_ANY_CASE.exec(text ?? '')?.[0];
}

export const withoutScheme = (url: string) => url.replace(SCHEME_AND_WWW, '');

export const prettyUrl = (url: string) => withoutScheme(url).split('/')[0] || url;

export const domainOf = (url: string) => splitUrl(url)?.host.replace(/^www\./, '') || url;

const comparable = (url: string) => withoutScheme(url.replace(/\/+$/, ''));

export const sameLink = (a: string, b: string) => a !== '' && comparable(a) === comparable(b);
