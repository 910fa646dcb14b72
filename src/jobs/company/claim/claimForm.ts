/*
 * Holds the claim form as plain text and turns it into the request. emptyClaim gives the starting
 * values, claimProblems tells what stops the form from being sent, and claimBody builds the
 * cleaned body. The last two both ask isManual, so the fields about the organisation are demanded
 * and sent under the same condition.
 */
import { pickBy } from 'es-toolkit';

import type { ClaimForm } from '@/jobs/client/companyCalls';
import type { EmailKind } from '@/jobs/client/CompanyClaim';

import { isManual } from './claimStep';

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
const COUNTRY = /^[a-z]{2}$/i;

export interface TypedClaim {
  role: string;
  workEmail: string;
  message: string;
  emailKind: EmailKind;
  legalName: string;
  taxId: string;
  taxCountry: string;
  phone: string;
  /** One address on each line. */
  sources: string;
}

/** `country` is what the page says, by its code or by its name. */
export const emptyClaim = (country = ''): TypedClaim => ({
  role: '',
  workEmail: '',
  message: '',
  emailKind: 'domain',
  legalName: '',
  taxId: '',
  taxCountry: COUNTRY.test(country) ? country : '',
  phone: '',
  sources: '',
});

/**
 * Trims before filtering, so lines made of blanks go too: 'a\n \n b ' gives ['a', 'b'].
 */
const sourceList = (text: string) =>
  text
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

/** The codes of what is missing or wrong, by field, in the order of the form. */
export function claimProblems(typed: TypedClaim): Partial<Record<keyof TypedClaim, string>> {
  // Each entry is either a code or false, and pickBy drops the false ones, so an empty object
  // means that the form may be sent. For an address at the domain the spread adds nothing.
  return pickBy(
    {
      role: !typed.role.trim() && 'CIN_CLAIM_ROLE_REQUIRED',
      workEmail: !EMAIL.test(typed.workEmail.trim()) && 'CIN_CLAIM_EMAIL_INVALID',
      ...(isManual(typed) && {
        legalName: typed.legalName.trim().length < 2 && 'CIN_CLAIM_LEGAL_NAME_REQUIRED',
        taxId: !typed.taxId.trim() && 'CIN_CLAIM_TAXID_REQUIRED',
        taxCountry: !COUNTRY.test(typed.taxCountry.trim()) && 'CIN_CLAIM_COUNTRY_REQUIRED',
        phone: !typed.phone.trim() && 'CIN_CLAIM_PHONE_REQUIRED',
        sources: sourceList(typed.sources).length === 0 && 'CIN_CLAIM_SOURCES_REQUIRED',
      }),
    },
    (code) => code !== false,
  ) as Partial<Record<keyof TypedClaim, string>>;
}

/**
 * Checks nothing itself, so claimProblems has to come out empty beforehand. A blank message
 * becomes undefined, and organisation fields that were typed before switching back to 'domain'
 * stay out of the body.
 */
export function claimBody(typed: TypedClaim): ClaimForm {
  return {
    role: typed.role.trim(),
    workEmail: typed.workEmail.trim().toLowerCase(),
    message: typed.message.trim() || undefined,
    emailKind: typed.emailKind,
    ...(isManual(typed) && {
      legalName: typed.legalName.trim(),
      taxId: typed.taxId.trim(),
      taxCountry: typed.taxCountry.trim().toUpperCase(),
      phone: typed.phone.trim(),
      sourceUrls: sourceList(typed.sources),
    }),
  };
}
