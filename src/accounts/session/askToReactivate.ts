import { hydrateUserMe } from '@/accounts/magicLink/hydrateUserMe';
import { rawFetch } from '@/accounts/saved/rawFetch';
import { EndPoints } from '@/core/api/EndPoints';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { store } from '@/core/store/store';
import { getStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { requestWithLoader } from './requestWithLoader';
import type { SignInData } from './SignInData';

export interface ReactivationQuestion {
  /** The route whose loader covers the work. */
  screen: string;
  confirm: () => Promise<boolean>;
}

function confirmByAlert() {
  const { entryReactivateTitle: title, entryReactivateBody: message } = getStrings();
  return confirmAlert({ title, message, confirmText: 'YES', cancelText: 'NO' });
}

/** Also true when an earlier try has brought the account back, and its answer got lost. */
async function reactivate(token = ''): Promise<boolean> {
  const answer = await rawFetch(FennikBaseUrl + EndPoints.reactiveAccount, { method: 'POST', token });
  if (answer?.ok) return true;
  const user = await hydrateUserMe(token);
  return user !== undefined && user.status !== 'removed';
}

/**
 * A deactivated account comes back before its session is put in force, so that a no leaves the phone as it was. Nothing
 * then.
 */
export async function askToReactivate(
  data: SignInData,
  question: ReactivationQuestion = { screen: screens.login, confirm: confirmByAlert },
): Promise<SignInData | undefined> {
  const { token, user } = data;
  if (user?.status !== 'removed') return data;
  if (!(await question.confirm())) return undefined;

  const { body: answer } = await store.dispatch(
    requestWithLoader(question.screen, async () => ({ isBack: await reactivate(token) })),
  );
  if (answer?.isBack) return { ...data, user: { ...user, status: undefined } };
  // What vouched for the member is used up, so the question comes again.
  toast.show(getStrings().somethingWentWrong);
  return askToReactivate(data, question);
}
