import { usernameKind } from '@/accounts/profile/isProfileComplete';
import { leaveProfileBreadcrumb } from '@/accounts/profile/leaveProfileBreadcrumb';
import { rawFetch } from '@/accounts/saved/rawFetch';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { isUsableToken, tokenUserId } from '@/core/session/jwt';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { updateFennikProfilePicture } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { readUser } from '@/core/user/User';
import { isRecord, readRecord } from '@/lib/read';
import type { PickedFile } from '@/platform/pickers';
import { transfer } from '@/platform/transfer';

const NO_TIME_LIMIT = 0;

/** Answers the picture's new address, unless the server did not tell it. */
export async function uploadAvatar({ uri, mimeType, name }: PickedFile): Promise<string | undefined> {
  const token = await getAuthTokenAsync();
  if (!isUsableToken(token)) throw new Error('avatar upload: not signed in');

  const body = await transfer.createForm({
    avatar: { uri, type: mimeType, name: sanitizeUploadFilename(name || 'avatar.jpg') },
  });
  const send = () =>
    rawFetch(`${FennikBaseUrl}user/avatar`, { method: 'PUT', token, body, timeoutMs: NO_TIME_LIMIT });
  // The same photo set twice is the same, so a lost answer is asked for once more.
  const answer = (await send()) ?? (await send());
  if (!answer?.ok) throw new Error(`Avatar upload failed: ${answer ? `HTTP ${answer.status}` : 'no answer'}`);

  const { user: sent } = readRecord(readRecord(answer.body).data);
  const saved = isRecord(sent) ? readUser({ id: tokenUserId(token), ...sent }) : undefined;
  const user = saved && (await mergeIntoUser(saved.id, saved));
  if (!user) return undefined;

  if (user.avatarUrl) store.dispatch(updateFennikProfilePicture({ id: user.id, avatarUrl: user.avatarUrl }));
  leaveProfileBreadcrumb('CompleteYourProfile avatar uploaded', {
    hasAvatarFileKey: Boolean(user.avatarFileKey),
    hasAvatarUrl: Boolean(user.avatarUrl),
    keptFirstName: Boolean(user.firstName),
    keptUsername: usernameKind(user),
  });
  return saved.avatarUrl;
}
