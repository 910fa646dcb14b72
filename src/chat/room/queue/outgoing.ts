/*
 * Turns what a member attaches into an Outgoing for the send queue. Its `body` holds the message's
 * fields, `upload` names a file on the phone together with its type, and `local` holds fields kept
 * apart from `body`. Stickers, locations, stores and polls have no `upload`, as there is no file
 * to bring along. sendComposed spreads the result of `media` into a queue entry and adds the batch
 * id itself.
 */
import { round } from 'es-toolkit';

import type { ChatPoll } from '@/chat/core/ChatPoll';
import { documentKindOf } from '@/chat/core/documentKinds';
import type { MessageLocation, MessageMeta } from '@/chat/core/MessageMeta';
import type { PendingMedia } from '@/chat/room/attachments/createTray';
import type { VoiceNote } from '@/chat/room/composer/voice/createVoiceRecorder';
import type { PickedFile } from '@/platform/pickers';

import type { Outgoing } from './createSendQueue';

const COORDINATE_DECIMALS = 6;

type Point = {
  lat: number;
  lng: number;
  id?: string;
  name?: string;
  address?: string;
  accuracyM?: number | null;
};

/**
 * The caller's fields are spread first, so `mediaType` is settled here whatever they hold. The
 * body names the kind in mixed case, the upload in capitals.
 */
function media(
  { path, type, fileName, isVideo }: PendingMedia,
  fields: Partial<Outgoing['body']>,
  compresses = true,
): Outgoing {
  return {
    body: { ...fields, mediaType: isVideo ? 'Video' : 'Image' },
    upload: {
      path,
      type,
      fileName,
      ...(isVideo ? { mediaType: 'VIDEO', video: compresses } : { mediaType: 'IMAGE', thumb: true }),
    },
  };
}

/** What goes into the queue for each kind of attachment. The server expects the kinds in this mixed case. */
export const outgoing = {
  media,

  // The false leaves `video` off, so a view-once video is not marked for compressing. A view-once
  // photo still asks for `thumb`.
  viewOnce: (item: PendingMedia) => media(item, { meta: { viewOnce: true } }, false),

  // The fallbacks use ||, so an empty type or name is replaced as well as a missing one.
  document({ uri, name, mimeType }: PickedFile): Outgoing {
    const mediaType = documentKindOf({ mimeType, name });
    return {
      body: { mediaType },
      upload: {
        path: uri,
        type: mimeType || 'application/octet-stream',
        fileName: name || `document-${Date.now()}`,
        mediaType,
      },
    };
  },

  sticker: ({ url, preview }: { url: string; preview?: string }, tab: 'stickers' | 'gifs'): Outgoing => ({
    body: { mediaType: tab === 'stickers' ? 'Sticker' : 'Gif', file: url, fileThumb: preview ?? url },
  }),

  voice: ({ uri, ...meta }: VoiceNote): Outgoing => ({
    body: { mediaType: 'Audio', meta },
    upload: { path: uri, type: 'audio/mp4', fileName: `voice-${Date.now()}.m4a`, mediaType: 'AUDIO' },
  }),

  location({ lat, lng, id, name, address, accuracyM }: Point): Outgoing {
    const location: MessageLocation = {
      lat: round(lat, COORDINATE_DECIMALS),
      lng: round(lng, COORDINATE_DECIMALS),
      placeId: id ?? null,
      name: name ?? null,
      address: address ?? null,
      accuracyM: accuracyM ?? null,
    };
    // A point without an id counts as the member's current place, but that mark goes into `local`
    // and not into `body`. A latitude of 45.46412345 leaves as 45.464123 in both.
    return {
      body: { mediaType: 'Location', meta: { location } },
      local: { meta: { location: { ...location, current: !id } } },
    };
  },

  store: (store: MessageMeta['store']): Outgoing => ({ body: { mediaType: 'STORE', meta: { store } } }),

  poll: (poll: ChatPoll): Outgoing => ({
    body: { content: poll.question, mediaType: 'POLL', meta: { poll } },
    local: { meta: { poll: { ...poll, closed: false } } },
  }),
};
