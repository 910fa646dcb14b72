import { deleteAction } from '@/accounts/session/signOutActions';
import { Auth } from '@/core/api/Auth';
import { CodedError } from '@/core/http/CodedError';
import { codeOf, isRefusal } from '@/core/http/readFailure';
import { isTokenExpired } from '@/core/session/jwt';
import { getUserToken } from '@/core/session/sessionTokens';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { toast } from '@/ui/toast';

import { type AccountArchive, findAccount, withAccountChanged } from './AccountArchive';
import { loadArchive, peekArchive, updateArchive } from './archiveStore';
import { deletionStrings } from './deletionStrings';
import { wasDeleted } from './SavedAccount';
import { syncActiveAccount } from './syncActiveAccount';
import { verifyAccount } from './verifyAccount';

/** Whether the deletion still waits for its answer. */
const isUnderWay = createAccountStore(() => false);

/** Until the answer, or until another member is here. */
const untilAnswered = () =>
  new Promise<void>((done) => {
    if (!isUnderWay.get()) return done();
    const stop = isUnderWay.subscribe(() => {
      stop();
      done();
    });
  });

const accountInUse = (archive: AccountArchive | undefined) =>
  archive && findAccount(archive, archive.activeUserId);

/** Kept with the account, for the app may be closed, or another account be in use, before the outcome is known. */
const noteSent = (deletionSent: boolean) =>
  updateArchive((archive) =>
    archive.activeUserId ? withAccountChanged(archive, archive.activeUserId, { deletionSent }) : archive,
  );

/** Asked after a deletion that got no answer. Nothing when there is none to this either, or none that tells. */
async function isAccountGone() {
  const tokens = await getUserToken();
  // Its refusal must not count as a session that has expired, or the account would be offered to sign in again.
  const session = tokens && (await verifyAccount(tokens));
  if (!session) return undefined;
  if (!session.ok) return isTokenExpired(tokens.refreshToken ?? tokens.token) ? undefined : true;
  return session.user ? session.user.status === 'removed' : undefined;
}

async function takeOff(isSameMember: () => boolean) {
  toast.show(getPack(deletionStrings).accountDeleted);
  // Another account may have taken over already, and stays signed in.
  if (isSameMember()) await store.dispatch(deleteAction(true));
}

async function sendDeletion(isSameMember: () => boolean) {
  // An earlier try may have got through by now.
  const isRepeat = accountInUse(await syncActiveAccount())?.deletionSent;
  if (isRepeat && (await isAccountGone())) return takeOff(isSameMember);

  await noteSent(true);
  await Auth.deleteAccount().catch(async (error: unknown) => {
    const isGone = !isRefusal(error) && (await isAccountGone());
    if (isGone === undefined) throw error;
    if (isGone) return;
    await noteSent(false);
    throw new CodedError(codeOf(error));
  });
  return takeOff(isSameMember);
}

/** Deletes the account in use, and takes it off the phone. */
export async function deleteOwnAccount() {
  const isSameMember = watchAccount();
  isUnderWay.set(true);
  try {
    await sendDeletion(isSameMember);
  } finally {
    if (isSameMember()) isUnderWay.set(false);
  }
}

/**
 * When the server refuses the session in use: true if that is because the account was deleted, which is then taken off
 * the phone.
 */
export async function endDeleted(): Promise<boolean> {
  const isSameMember = watchAccount();
  await untilAnswered();
  if (!isSameMember()) return true;
  const account = accountInUse(await loadArchive());
  if (!account || !wasDeleted(account)) return false;
  await takeOff(isSameMember);
  return true;
}

/** With a line again: an account that is still there stays on the phone when its session ends for another reason. */
export async function checkDeletion() {
  if (!accountInUse(peekArchive())?.deletionSent || isUnderWay.get()) return;
  if ((await isAccountGone()) === false && !isUnderWay.get()) await noteSent(false);
}
