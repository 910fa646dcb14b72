/*
 * Turns a failed family call into a sentence in the language of the app. The code is taken from
 * the failure, looked up in the table, and replaced by a general sentence if nothing fits.
 */
import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { toast } from '@/ui/toast';

import { familyStrings } from './familyStrings';

const TEXT_BY_CODE = {
  FAMILY_BIRTHDATE_INVALID: 'errBirth',
  FAMILY_CHILD_NOT_MINOR: 'errNotMinor',
  FAMILY_DECLARATION_REQUIRED: 'errDeclaration',
  FAMILY_SUPERVISED_CANNOT_BE_PARENT: 'errSupervisedParent',
  FAMILY_TOO_MANY_CODES: 'errTooMany',
  FAMILY_CODE_INVALID: 'errCode',
  FAMILY_SELF_LINK: 'errSelf',
  FAMILY_PARENT_CANNOT_BE_CHILD: 'errParentChild',
  FAMILY_ALREADY_LINKED: 'errAlready',
  FAMILY_MAX_PARENTS: 'errMaxParents',
  FAMILY_NOT_PARENT: 'errNotParent',
  FAMILY_CONTACT_NOT_FOUND: 'errContactNotFound',
  FAMILY_CONTACT_SELF: 'errContactSelf',
} as const;

/** The server's code for a failed call, which has to match as a whole. */
export function errCode(error: unknown): string {
  const { body, message } = readFailure(error);
  // The first that is not null or undefined is taken, so an error of FAMILY_MAX_PARENTS wins over
  // a message of FAMILY_SELF_LINK.
  return readText(body.error ?? body.message ?? message) ?? '';
}

export function familyError(error: unknown): string {
  // Fetched on each call, not once on loading, so the text can follow a change of language.
  const strings = getPack(familyStrings);
  return codeText(errCode(error), strings, TEXT_BY_CODE) ?? strings.errGeneric;
}

export const showFamilyError = (error: unknown) => toast.show(familyError(error));
