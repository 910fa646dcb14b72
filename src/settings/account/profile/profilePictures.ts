/*
 * Uploads an avatar or a cover picture and lays what the server answers over the stored user. The
 * avatar travels in one multipart request, while the cover needs two: one for the file, and one
 * that hands its key to the profile. Both go through `answerOrRepeat`, check the answer before
 * anything is stored, and meet in `storePictures`. The chat profile is told about a new avatar,
 * not about a cover.
 */
import { PHOTO_CHOICE } from '@/accounts/profile/complete/uploadAvatar';
import { updateImageUserFirebase } from '@/chat/documents/chatProfiles';
import { mainApi } from '@/core/http/apiClient';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { quietly } from '@/core/storage/quietStorage';
import { updateFennikProfilePicture } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { bumpMediaBust } from '@/core/upload/mediaBust';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { multipartHeaders, uploadMediaApi } from '@/core/upload/uploadMediaApi';
import { startUploadRun } from '@/core/upload/uploadRun';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { readThumbnailUrl, readUser, type User } from '@/core/user/User';
import { readRecord, readText, unwrapData } from '@/lib/read';
import type { PickedFile } from '@/platform/pickers';
import { transfer } from '@/platform/transfer';

/**
 * 300,000 ms, so five minutes, for the avatar request that carries the picture itself.
 */
const UPLOAD_TIMEOUT_MS = 5 * 60_000;

const formFile = ({ uri, mimeType }: PickedFile, name: string) => ({
  uri,
  type: mimeType,
  name: sanitizeUploadFilename(name),
});

/**
 * Still unknown in type. The callers read it with `readRecord` or `readUser` and throw when what
 * they need is absent.
 */
const userIn = (answer: unknown) => readRecord(unwrapData(answer)).user;

async function storePictures(userId: string, changes: Partial<User>) {
  // The address comes from the merged user, not from `changes`, so after a cover upload this is
  // the avatar the member already had. Without one nothing is dispatched.
  const avatarUrl = (await mergeIntoUser(userId, changes))?.avatarUrl;
  if (avatarUrl) store.dispatch(updateFennikProfilePicture({ id: userId, avatarUrl }));
}

/** Makes the photo the member's avatar everywhere. Rejects, with nothing changed, when the upload fails. */
export async function uploadProfilePhoto(userId: string, photo: PickedFile) {
  // Token and form are made once, outside `save`, so a repeated request carries the same ones as
  // the first.
  const headers = multipartHeaders(await startUploadRun().token('avatar upload'));
  const form = await transfer.createForm({ avatar: formFile(photo, photo.name) });
  const save = (signal: AbortSignal) =>
    mainApi.put('user/avatar', form, { headers, signal, timeoutMs: UPLOAD_TIMEOUT_MS });
  const saved = readRecord(userIn(await answerOrRepeat(PHOTO_CHOICE, save)));
  const avatarUrl = readText(saved.avatarUrl);
  if (!avatarUrl) throw new Error('avatar upload: the answer has no address');

  // The profile gate takes the file key as proof of a real photo.
  const avatarFileKey = readText(saved.avatarFileKey);
  // The thumbnail is written even when it is undefined, because the one of the previous photo must
  // go. The file key is added just when there is one, so an answer without it leaves the stored
  // key alone.
  await storePictures(userId, {
    avatarUrl,
    avatarThumbnailUrl: readThumbnailUrl(saved.avatarThumbnailUrl),
    ...(avatarFileKey && { avatarFileKey }),
  });
  bumpMediaBust();
  // Not awaited: without a connection the document database keeps a write waiting.
  void quietly('updating the chat photo', () => updateImageUserFirebase(userId, avatarUrl));
}

async function uploadCoverFile(photo: PickedFile): Promise<string> {
  // A photo without a name gets one from the clock, such as `cover-1234` when the clock reads 1234
  // ms.
  const form = await transfer.createForm({
    media: formFile(photo, photo.name || `cover-${Date.now()}`),
    mediaType: 'cover-photo',
  });
  // The upload answers `filekey`, and the profile takes `fileKey`.
  const fileKey = readText(readRecord(unwrapData(await uploadMediaApi(form))).filekey);
  if (!fileKey) throw new Error('cover upload: the answer has no file key');
  return fileKey;
}

/** Rejects, with nothing changed, when either request fails. */
export async function uploadCoverImage(userId: string, photo: PickedFile) {
  // Taken before the upload starts, so that changes made while it runs can be told from older
  // ones. The answer holds a whole user, and `photoCoverUrl` is the field that this upload is
  // about.
  const keepNewer = keepNewerFields(['photoCoverUrl']);
  // Started once and awaited inside `save`, so a repeat sends the same file key again and does not
  // upload the file twice.
  const file = uploadCoverFile(photo);
  const save = async (signal: AbortSignal) =>
    mainApi.put('user/photo-cover', { fileKey: await file }, { signal });
  const saved = readUser(userIn(await answerOrRepeat(['cover'], save)));
  if (!saved) throw new Error('cover upload: the answer has no user');
  await storePictures(userId, keepNewer(saved));
}
