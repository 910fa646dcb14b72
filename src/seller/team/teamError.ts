import { codeText } from '@/core/http/codeText';

import { teamTexts } from './teamTexts';

/** The sentence for a failure of `StoreTeam`, or for its code. The first fragment that the code contains decides. */
export function teamError(failure: unknown): string {
  const texts = teamTexts.in('en');
  const keys = {
    USER_NOT_FOUND: 'userNotFound',
    ALREADY_MEMBER: 'alreadyMember',
    SELF: 'self',
    NOT_ALLOWED: 'notAllowed',
  } as const;
  return codeText(failure, texts, keys, 'within') ?? texts.failed;
}
