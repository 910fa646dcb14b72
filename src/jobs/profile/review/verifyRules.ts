import { readFailure } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { lookUp } from '@/i18n/lookUp';
import type { EntryKind, EntryVerification } from '@/jobs/client/CorvInProfile';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { outcomeText } from '@/ui/screen/outcomeText';

import type { verifyStrings } from './verifyStrings';

export type VerifyStrings = StringsOf<typeof verifyStrings>;

/** The entry that a sheet acts on. */
export interface EntryTarget {
  kind: EntryKind;
  id: string;
  /** Names the entry. */
  label?: string;
}

export const verifyStatusOf = ({ verifyStatus, verified }: EntryVerification): string =>
  verifyStatus ?? (verified ? 'verified' : 'declared');

/** Words a failure of a review or of the rules. */
export const verifyErrorText = (corvin: CorvInStrings, strings: VerifyStrings, error: unknown): string =>
  lookUp(strings, readFailure(error).code ?? '') ??
  corvinErrorText(corvin, error, outcomeText(error, corvin.error));
