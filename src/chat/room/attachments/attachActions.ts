/*
 * Maps each choice of the attachment menu to what it starts. Gallery and camera put their media in
 * the tray, where a photo can still go through `openEditor`; documents and view-once media go
 * straight to the send queue. The remaining actions only set the room's panel, which opens the
 * matching picker.
 */
import { DOCUMENT_TYPES } from '@/chat/core/documentKinds';
import type { Room } from '@/chat/room/createRoom';
import { outgoing } from '@/chat/room/queue/outgoing';
import { MAX_FILE_BYTES } from '@/chat/room/queue/uploadAttachment';
import { roomStrings } from '@/chat/room/roomStrings';
import { getPack } from '@/i18n/usePack';
import { capturePhotoOrVideo } from '@/media/camera/capturePhotoOrVideo';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import type { PendingMedia } from './createTray';

const MAX_PICKED = 10;
const QUALITY = 0.9;

/**
 * A missing or empty name is replaced by the current time in milliseconds and an ending, such as
 * "1700000000000.jpg" for a photo.
 */
function toPending({ uri, mimeType, name, kind, width, height }: PickedAsset): PendingMedia {
  const isVideo = kind === 'video';
  return {
    path: uri,
    type: mimeType,
    fileName: name || `${Date.now()}.${isVideo ? 'mp4' : 'jpg'}`,
    isVideo,
    width,
    height,
  };
}

/** A media picker that fails counts as cancelled: the system has shown why. */
async function pickMedia(limit: number) {
  // Cancelling and failing both end as an empty list, so callers need no error handling.
  return (
    (await pickers.pickFromLibrary({ kind: 'mixed', quality: QUALITY, limit }).catch(() => null))?.map(
      toPending,
    ) ?? []
  );
}

export const attachActions = {
  gallery: async ({ tray }: Room) => tray.addPending(await pickMedia(MAX_PICKED)),

  async camera({ tray }: Room) {
    const asset = await capturePhotoOrVideo({ quality: QUALITY }).catch(() => null);
    // The empty name makes `toPending` generate one.
    if (asset) tray.addPending([toPending({ ...asset, name: '' })]);
  },

  async document({ queue }: Room) {
    const strings = getPack(roomStrings);
    // A failure shows its toast here and leaves no file, so the method then ends at the check
    // below.
    const picked = await pickers
      .pickDocuments({ mimeTypes: DOCUMENT_TYPES, maxBytes: MAX_FILE_BYTES })
      .catch(() => toast.show(strings.uploadFailed));
    const file = picked?.[0];
    if (!file) return;
    // The size is checked here as well as by the picker. A file of unknown size counts as 0 and is
    // queued.
    if ((file.size ?? 0) > MAX_FILE_BYTES) toast.show(strings.maxSizeFile);
    else queue.enqueue(outgoing.document(file));
  },

  async viewOnce({ queue }: Room) {
    const [item] = await pickMedia(1);
    if (item) queue.enqueue(outgoing.viewOnce(item));
  },

  sticker: ({ panel }: Room) => panel.set({ kind: 'stickers' }),
  location: ({ panel }: Room) => panel.set({ kind: 'place' }),
  store: ({ panel }: Room) => panel.set({ kind: 'store' }),
  poll: ({ panel }: Room) => panel.set({ kind: 'poll' }),
};

export type AttachAction = keyof typeof attachActions;

/** Opens the filter editor on a photo of the tray. */
export function openEditor({ tray }: Room, item: PendingMedia) {
  // `isVideo` is left out, since the editor is told the type through `mediaType`.
  const { isVideo: _, ...photo } = item;
  navigate(screens.mediaFilterEditor, {
    media: { ...photo, originalPath: item.path, mediaType: 'photo' },
    withoutMusic: true,
    // Path, type and file name fall back to the tray item's when the editor returns none; width
    // and height do not. The old path is passed first, to tell the tray which item was edited.
    onDone: ({ path = item.path, type = item.type, width, height, fileName = item.fileName }) =>
      tray.putEdited(item.path, { path, type, width, height, fileName, isVideo: false }),
  });
}
