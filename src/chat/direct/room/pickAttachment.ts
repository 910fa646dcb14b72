/*
 * Lets the member take or choose one file and settles which message type it is sent as. Documents
 * are sorted by MIME type or name, while camera and gallery items go by the kind that the picker
 * reports.
 */
import { MessageType } from '@/chat/core/chatKinds';
import { DOCUMENT_TYPES, documentKindOf } from '@/chat/core/documentKinds';
import { capturePhotoOrVideo } from '@/media/camera/capturePhotoOrVideo';
import { type PickedFile, pickers } from '@/platform/pickers';

export type AttachmentSource = 'camera' | 'gallery' | 'document';

export interface PickedAttachment {
  file: PickedFile;
  type: MessageType;
}

const IMAGE_NAME = /\.(jpe?g|png|gif|webp|heic|heif)$/i;

export function documentTypeOf({ mimeType, name }: Pick<PickedFile, 'mimeType' | 'name'>): MessageType {
  // The name counts only when the MIME type is empty: `a.PNG` without a type is an image, but with
  // `application/pdf` it is not.
  if (mimeType ? mimeType.includes('image/') : IMAGE_NAME.test(name)) return MessageType.Image;
  if (mimeType.includes('video/')) return MessageType.Video;
  return documentKindOf({ mimeType, name });
}

/** Nothing when the member cancels. */
export async function pickAttachment(source: AttachmentSource): Promise<PickedAttachment | undefined> {
  if (source === 'document') {
    const file = (await pickers.pickDocuments({ mimeTypes: DOCUMENT_TYPES }))?.[0];
    return file && { file, type: documentTypeOf(file) };
  }

  const asset =
    source === 'camera'
      ? await capturePhotoOrVideo()
      : (await pickers.pickFromLibrary({ kind: 'mixed' }))?.[0];
  if (!asset?.uri) return undefined;
  const isVideo = asset.kind === 'video';
  // An asset may come without a name, so the time and a fitting extension make one.
  const name = asset.name || `${Date.now()}.${isVideo ? 'mp4' : 'jpg'}`;
  return { file: { ...asset, name }, type: isVideo ? MessageType.Video : MessageType.Image };
}
