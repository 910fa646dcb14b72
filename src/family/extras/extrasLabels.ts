/*
 * Lists the codes of statuses, relatives and service categories, and words them from a language
 * pack. A code the pack does not know is shown as it came, so it still gives a text. Failed calls
 * are worded apart: a known code in the server's answer picks a sentence from the ui strings, and
 * a general one serves otherwise.
 */
import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { lookUp } from '@/i18n/lookUp';
import { readText } from '@/lib/read';

import type { ExtrasPack } from './packFor';

/**
 * The satisfies check stops the build when a code here has no text in the pack. It does not report
 * the reverse, a text in the pack whose code is absent here.
 */
export const STATUSES = [
  'single',
  'in_relationship',
  'engaged',
  'married',
  'civil_union',
  'cohabiting',
  'complicated',
  'separated',
  'divorced',
  'widowed',
  'prefer_not_say',
] as const satisfies (keyof ExtrasPack['status'])[];

/** The statuses that name a partner. */
export const PARTNER_STATUSES: readonly string[] = [
  'in_relationship',
  'engaged',
  'married',
  'civil_union',
  'cohabiting',
  'complicated',
];

export const FAMILY = [
  'parent',
  'child',
  'sibling',
  'grandparent',
  'grandchild',
  'great_grandparent',
  'great_grandchild',
  'uncle_aunt',
  'nephew_niece',
  'cousin',
  'parent_in_law',
  'child_in_law',
  'sibling_in_law',
  'step_parent',
  'step_child',
  'step_sibling',
  'half_sibling',
  'godparent',
  'godchild',
] as const satisfies (keyof ExtrasPack['family'])[];

/**
 * The code "other" is special: categoryLabel prefers the member's own label for it, and ignores
 * such a label for the rest.
 */
export const CATEGORIES = [
  'construction',
  'plumbing',
  'electrician',
  'painter',
  'gardening',
  'cleaning',
  'moving',
  'printing',
  'graphic_design',
  'photo_video',
  'it_repair',
  'web_development',
  'consulting',
  'accounting_tax',
  'legal',
  'education',
  'wellness_beauty',
  'catering',
  'events',
  'personal_care',
  'auto_moto',
  'other',
] as const satisfies (keyof ExtrasPack['cat'])[];

export const statusLabel = (pack: ExtrasPack, status: string) => lookUp(pack.status, status) ?? status;

/** The member's own words for an "other" service. */
export const categoryLabel = (pack: ExtrasPack, category: string, customLabel?: string) =>
  (category === 'other' && customLabel) || (lookUp(pack.cat, category) ?? category);

/** What a relative is called, by their gender when it is known. */
export function familyLabel(pack: ExtrasPack, role: string, gender?: string): string {
  // A text can hold three forms divided by bars. One such as "Parent|Father|Mother" gives "Father"
  // for male, "Mother" for female and "Parent" for anything else. A text without bars is the
  // neutral form for everybody.
  const [neutral = '', male, female] = (lookUp(pack.family, role) ?? role).split('|');
  // A missing or empty gendered form also falls back to the neutral one.
  return (gender === 'male' && male) || (gender === 'female' && female) || neutral;
}

const TEXT_BY_CODE = {
  RELATION_NOT_ALLOWED: 'notAllowed',
  RELATION_TOO_MANY_REQUESTS: 'tooMany',
  RELATION_UNDERAGE_STATUS: 'underage',
  RELATION_MINOR_ADULT: 'minorAdult',
  RELATION_MINOR_FAMILY_ONLY_PARENTS: 'minorParents',
  RELATION_ALREADY_LINKED: 'already',
  SERVICE_FORBIDDEN: 'forbidden',
} as const;

/** A validation failure lists its complaints. */
const joined = (said: unknown) => (Array.isArray(said) ? said.join() : (readText(said) ?? ''));

/** Words a failed call. The server may put more around its codes. */
export function errorText({ ui }: ExtrasPack, error: unknown): string {
  // The body's message is preferred to its error, and both to the failure's own message. A list of
  // complaints such as ["a", "b"] becomes "a,b" before codes are looked for in it.
  const { body, message } = readFailure(error);
  return codeText(joined(body.message ?? body.error ?? message), ui, TEXT_BY_CODE, 'within') ?? ui.error;
}
