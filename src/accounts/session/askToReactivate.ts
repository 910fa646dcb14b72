import { rawFetch } from '@/accounts/saved/rawFetch';
import { EndPoints } from '@/core/api/EndPoints';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import type { SignInData } from './SignInData';

/**
 * A deactivated account comes back before its session is put in force, so that a no leaves the phone as it was. Nothing
 * then.
 */
export async function askToReactivate(data: SignInData): Promise<SignInData | undefined> {
  const { token, user } = data;
  if (user?.status !== 'removed') return data;
  const strings = getStrings();
  const isWanted = await confirmAlert({
    title: strings.entryReactivateTitle,
    message: strings.entryReactivateBody,
    confirmText: 'YES',
    cancelText: 'NO',
  });
  if (!isWanted) return undefined;

  const answer = await rawFetch(FennikBaseUrl + EndPoints.reactiveAccount, { method: 'POST', token });
  if (answer?.ok) return { ...data, user: { ...user, status: undefined } };
  // The link is used up, so the question comes again.
  toast.show(strings.somethingWentWrong);
  return askToReactivate(data);
}
