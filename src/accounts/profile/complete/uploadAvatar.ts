/*
 * Uploads a picked photo as the member's avatar and merges the server's answer into the stored
 * user. The form is built once and may be sent several times, since the send is wrapped in token
 * renewal and in answerOrRepeat under the shared PHOTO_CHOICE key. The answer is then narrowed to
 * the picture fields, merged, and passed on to the store. A failed upload throws, whereas an
 * answer without a usable user gives undefined.
 */
import { usernameKind } from '@/accounts/profile/isProfileComplete';
import { leaveProfileBreadcrumb } from '@/accounts/profile/leaveProfileBreadcrumb';
import { rawFetch } from '@/accounts/saved/rawFetch';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { CodedError } from '@/core/http/CodedError';
import { refusePage } from '@/core/http/requireRecord';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { isUsableToken, tokenUserId } from '@/core/session/jwt';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { getLivingToken, withRenewal } from '@/core/session/silentRefresh';
import { updateFennikProfilePicture } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { readUser } from '@/core/user/User';
import { isRecord, readRecord, unwrapData } from '@/lib/read';
import type { PickedFile } from '@/platform/pickers';
import { transfer } from '@/platform/transfer';

const NO_TIME_LIMIT = 0;

/** Of several photos that are on their way, from whichever screen, the newest becomes the member's. */
export const PHOTO_CHOICE = ['profile photo'];

/** Answers the picture's new address, unless the server did not tell it. */
export async function uploadAvatar({ uri, mimeType, name }: PickedFile): Promise<string | undefined> {
  const token = await getLivingToken();
  if (!isUsableToken(token)) throw new Error('avatar upload: not signed in');

  const body = await transfer.createForm({
    avatar: { uri, type: mimeType, name: sanitizeUploadFilename(name || 'avatar.jpg') },
  });
  async function send(signal: AbortSignal) {
    // The token is read anew for each send, so that one repeated after a renewal goes out with the
    // current token and not with the one checked above.
    const request = {
      method: 'PUT',
      token: peekAuthToken(),
      body,
      signal,
      timeoutMs: NO_TIME_LIMIT,
    } as const;
    const answer = await rawFetch(`${FennikBaseUrl}user/avatar`, request);
    if (!answer) throw new Error('Avatar upload failed: no answer');
    const { ok, status } = answer;
    if (!ok) throw new CodedError(`Avatar upload failed: HTTP ${status}`, { status });
    return refusePage(answer.body);
  }

  // Set up before the upload starts and applied to its answer afterwards, the same order as in
  // useOwnNews.
  const keepNewer = keepNewerFields(['avatarUrl', 'avatarThumbnailUrl', 'avatarFileKey']);
  // Each is renewed in its turn, or an older photo would be sent again as the newest.
  const save = (signal: AbortSignal) => withRenewal(() => send(signal));
  const { user: sent } = readRecord(unwrapData(await answerOrRepeat(PHOTO_CHOICE, save)));
  // The id from the token only fills a gap: it comes before the spread, so an id in the answer
  // overrides it.
  const saved = isRecord(sent) ? readUser({ id: tokenUserId(token), ...sent }) : undefined;
  const user = saved && (await mergeIntoUser(saved.id, keepNewer(saved)));
  if (!user) return undefined;

  if (user.avatarUrl) store.dispatch(updateFennikProfilePicture({ id: user.id, avatarUrl: user.avatarUrl }));
  leaveProfileBreadcrumb('CompleteYourProfile avatar uploaded', {
    hasAvatarFileKey: Boolean(user.avatarFileKey),
    hasAvatarUrl: Boolean(user.avatarUrl),
    keptFirstName: Boolean(user.firstName),
    keptUsername: usernameKind(user),
  });
  // Taken from the answer and not from the merged user, which may still carry the former picture;
  // useAvatarUpload would then drop the picked photo in favour of the old one.
  return saved.avatarUrl;
}
