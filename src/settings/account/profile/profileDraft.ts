/*
 * Holds the pure rules of the profile form: making a draft from a user, trimming it, comparing it
 * and checking it.
 */
import { isEqual, mapValues } from 'es-toolkit';

import { isValidUsername } from '@/accounts/profile/complete/profileForm';
import type { ProfileChanges } from '@/accounts/session/profileActions';
import type { User } from '@/core/user/User';
import type { StringsOf } from '@/i18n/definePack';
import { isValidEmail } from '@/settings/account/isValidEmail';

import { editProfileStrings } from './editProfileStrings';

export type ProfileDraft = Required<ProfileChanges>;
export type ProfileField = keyof ProfileDraft;

type TextKey = keyof StringsOf<typeof editProfileStrings>;
/**
 * Values are keys of the string pack, not texts, so a message can be looked up in the current
 * language.
 */
export type ProfileErrors = Partial<Record<ProfileField, TextKey>>;

/**
 * Picks just these seven fields, with an empty string for each absent one; a null user gives an
 * entirely empty draft.
 */
export function draftOf(user: User | null): ProfileDraft {
  const {
    email = '',
    brief = '',
    lastName = '',
    username = '',
    firstName = '',
    contactEmail = '',
    website = '',
  }: ProfileChanges = user ?? {};
  return { email, brief, lastName, username, firstName, contactEmail, website };
}

export const trimDraft = (draft: ProfileDraft): ProfileDraft => mapValues(draft, (text) => text.trim());

/**
 * Both sides are trimmed, so "Avery " against a stored "Avery" is no change.
 */
export const hasChanges = (draft: ProfileDraft, user: User | null) =>
  !isEqual(trimDraft(draft), trimDraft(draftOf(user)));

/** Takes a trimmed draft, and answers in the order of the form. */
export function checkProfile({
  firstName,
  lastName,
  username,
  email,
  contactEmail,
}: ProfileDraft): ProfileErrors {
  // Errors are added in form order, which object keys keep, so the first key belongs to the
  // topmost faulty field.
  const errors: ProfileErrors = {};
  if (!firstName) errors.firstName = 'epFirstNameRequired';
  if (!lastName) errors.lastName = 'epLastNameRequired';
  if (!isValidUsername(username)) errors.username = username ? 'epUsernameInvalid' : 'epUsernameRequired';
  // The contact address is optional: empty passes, while the account's email must be present and
  // valid.
  if (contactEmail && !isValidEmail(contactEmail)) errors.contactEmail = 'epContactEmailInvalid';
  if (!isValidEmail(email)) errors.email = email ? 'epEmailInvalid' : 'epEmailRequired';
  return errors;
}
