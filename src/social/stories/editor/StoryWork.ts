/*
 * Holds the rules for a story's content as pure functions, apart from any view. A work starts from
 * picked media, a draft or a chain, is changed by returning new objects, and is turned back into
 * draft data when it has to be kept. Returning new objects matters, since the editor detects
 * changes by comparing identity.
 */
import { clamp, isUndefined, omit, omitBy, round } from 'es-toolkit';

import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import type { EditResult } from '@/media/editor/filter/MediaEdit';
import type { StoryDraftData } from '@/social/stories/drafts/StoryDraft';
import { C } from '@/social/stories/layers/canvas';
import { besideOthers, createLayer, mentionedUserIds } from '@/social/stories/layers/layerRules';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import type { AddYoursChain } from '@/social/stories/stickers/overlay/stickerTargets';

import type { BaseTransform } from './BaseTransform';

/** Everything that the member has made of a story so far. */
export type StoryWork = Omit<StoryDraftData, 'tagUserIds'>;

export const MAX_CAPTION_LENGTH = 220;
export const MIN_ZOOM = 0.5;
export const MAX_ZOOM = 4;
/**
 * One object shared by new works, so a change must copy it, as the editor does when it sets a
 * zoom.
 */
export const CENTRED: BaseTransform = { x: 0, y: 0, zoom: 1, rotation: 0 };

const ZOOM_STEP = 0.25;

const chainLayer = ({ prompt, storyId, stickerId }: AddYoursChain) =>
  createLayer({ kind: 'addYours', prompt, chainStoryId: storyId, chainStickerId: stickerId });

/**
 * A draft's layers win even when empty; the chain's sticker is added only without them. A null in
 * the draft's music falls through to the media's, which is why saved media carries none.
 */
export function startWork(media: PickedMedia, draft?: StoryDraftData, chain?: AddYoursChain): StoryWork {
  return {
    media,
    layers: draft?.layers ?? (chain ? [chainLayer(chain)] : []),
    strokes: draft?.strokes ?? [],
    music: draft?.music ?? media.music ?? null,
    caption: draft?.caption ?? '',
    background: draft?.background ?? C.ink,
    base: draft?.base ?? CENTRED,
  };
}

/** The music is kept beside the media, so that a sound which was removed does not come back with the draft. */
export const collectDraftData = (work: StoryWork): StoryDraftData => ({
  ...work,
  media: omit(work.media, ['music', 'isOnlyHere']),
  tagUserIds: mentionedUserIds(work.layers),
});

export const isVideoWork = ({ media }: StoryWork) => media.mediaType === 'video';

export const hasDecorations = ({ layers, strokes }: StoryWork) => layers.length > 0 || strokes.length > 0;

/**
 * Rounding keeps fractions short before the limits apply. From 1 a step up gives 1.25; from 4 it
 * stays at 4, and from 0.5 a step down stays at 0.5.
 */
export const stepZoom = (zoom: number, direction: 1 | -1) =>
  clamp(round(zoom + direction * ZOOM_STEP, 2), MIN_ZOOM, MAX_ZOOM);

/**
 * An explicit volume outranks the flag: 0.4 is heard even when keepOriginal is false. Without a
 * volume, the flag counts as 1 or 0. With no music, nothing is muted.
 */
export const mutesOriginal = (music: PostMusic | null) =>
  music !== null && (music.originalVolume ?? (music.keepOriginal ? 1 : 0)) <= 0;

/**
 * Sets both fields, so that they cannot disagree. A volume of 0.4 goes to 0, and the next toggle
 * gives 1, not 0.4.
 */
export function toggleOriginalSound(music: PostMusic): PostMusic {
  const keepOriginal = mutesOriginal(music);
  return { ...music, keepOriginal, originalVolume: keepOriginal ? 1 : 0 };
}

/**
 * An id that is not in the list changes nothing; order is kept, and with it what is drawn on top.
 */
export const replaceLayer = (layers: StoryLayer[], changed: StoryLayer) =>
  layers.map((layer) => (layer.id === changed.id ? changed : layer));

/** A story has one sound, and one sticker that shows it. */
export function withMusic(work: StoryWork, music: PostMusic | null): StoryWork {
  if (!music) return { ...work, music, layers: work.layers.filter(({ kind }) => kind !== 'music') };
  const shown = { trackId: music.trackId, title: music.title, artist: music.artist };
  const sticker = work.layers.find((layer) => layer.kind === 'music');
  // An existing sticker keeps its id, place and style and gets only the new track. Otherwise one
  // is made and placed with regard to the other layers.
  const layers = sticker
    ? replaceLayer(work.layers, { ...sticker, music: shown })
    : [
        ...work.layers,
        besideOthers(createLayer({ kind: 'music', music: shown, style: 'disc' }), work.layers),
      ];
  return { ...work, music, layers };
}

/** The filter editor clears a member by answering it as `undefined`. */
export function withFilterResult(media: PickedMedia, result: EditResult): PickedMedia {
  // Spreading lets an undefined in the result overwrite the old value, and omitBy then drops the
  // key; a key absent from the result keeps its old value. Music is dropped because the work holds
  // it. A video keeps its own type whatever the result says.
  return {
    ...omitBy({ ...media, ...result, music: undefined }, isUndefined),
    path: result.path ?? media.path,
    mediaType: media.mediaType,
    type: media.mediaType === 'video' ? media.type : (result.type ?? media.type),
  };
}
