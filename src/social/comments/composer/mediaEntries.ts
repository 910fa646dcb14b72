/*
 * Turns a GIF, a photo or a voice recording into the `CommentFile` that a comment is posted with.
 * A GIF already has a web address and is converted at once, while photos and recordings are
 * uploaded first and take the address the upload returns. A failed upload rejects, and the caller
 * has to handle it.
 */
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import type { CommentFile } from '@/social/comments/CommentFile';
import { uploadImage, uploadVoice, VOICE_TYPE } from '@/social/comments/commentsApi';
import type { GifItem } from '@/social/comments/gif/gifApi';
import type { VoiceRecording } from '@/social/comments/voice/startVoice';

import type { CommentPhoto } from './pickCommentPhoto';

/**
 * Sizes may be fractions, and the entry carries whole numbers: 199.6 by 150.2 becomes 200 by 150.
 */
const wholeSize = ({ width, height }: Pick<GifItem, 'width' | 'height'>) => ({
  width: Math.round(width),
  height: Math.round(height),
});

export const gifEntry = (gif: GifItem): CommentFile => ({
  kind: 'gif',
  url: gif.url,
  mimetype: 'image/gif',
  filename: `giphy-${gif.id}.gif`,
  ...wholeSize(gif),
});

/** One from the camera is nowhere else, so a dropped line must not lose it. */
export const uploadPhotoEntry = async (photo: CommentPhoto): Promise<CommentFile> => ({
  kind: 'image',
  url: await answerOrRepeat(['comment photo', photo.uri], () => uploadImage(photo.uri)),
  mimetype: 'image/jpeg',
  filename: 'photo.jpg',
  ...wholeSize(photo),
});

/**
 * Unlike a photo, a recording is uploaded directly, without `answerOrRepeat`.
 */
export const uploadVoiceEntry = async ({
  uri,
  durationMs,
  waveform,
}: VoiceRecording): Promise<CommentFile> => ({
  kind: 'voice',
  url: await uploadVoice(uri),
  mimetype: VOICE_TYPE,
  filename: 'voice.m4a',
  durationMs: Math.round(durationMs),
  waveform,
});
