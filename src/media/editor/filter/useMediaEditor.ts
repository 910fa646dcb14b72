/*
 * Holds one edit from its opening until it is saved, handed to the studio or dropped. The edit
 * starts from what the item already carries, and the source derived from it decides which pictures
 * are loaded. Saving captures the overlay from the mounted layer, renders through `applyEdit`,
 * hands the result to the store or to the caller, and then goes back.
 */
import { isEqual } from 'es-toolkit';
import { useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';

import { updateMediaByIndex } from '@/core/store/slices/composerSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { editorStrings } from '@/media/editor/editorStrings';
import type { OverlayItem } from '@/media/editor/overlays/OverlayItem';
import { captureOverlay } from '@/media/editor/render/captureOverlay';
import { decodePreview, sizeOfPicture } from '@/media/editor/render/pictures';
import { extraScreens } from '@/navigation/extraScreens';
import { goBack, navigate } from '@/navigation/navigate';
import type { ParamsOf } from '@/navigation/RouteParams';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { useWayOut } from '@/ui/inUse/useWayOut';
import { toast } from '@/ui/toast';

import { applyEdit } from './applyEdit';
import {
  type EditableMedia,
  type MediaEdit,
  hasOverlay,
  isVideoMedia,
  sourceOf,
  startEdit,
} from './MediaEdit';

const PREVIEW_SIDE_PX = 1440;
const THUMB_SIDE_PX = 192;
/** The shape of the stage for a video that has no thumbnail. */
const BLANK_SIZE = { width: 720, height: 1280 };

export function useMediaEditor(media: EditableMedia, params: ParamsOf<'MediaFilterEditor'>) {
  const strings = usePack(editorStrings);
  const dispatch = useAppDispatch();
  const layerRef = useRef<ViewInstance>(null);
  // Taken once and never replaced, as the measure of whether something has changed.
  const [opened] = useState(() => startEdit(media));
  const [edit, setEdit] = useState(opened);
  const source = sourceOf(media, edit);

  // The source is part of the key, so a crop loads new pictures while a moved slider does not.
  const pictures = useLoad(['editor-pictures', source], async () => {
    if (!source) return { size: BLANK_SIZE };
    const [preview, thumb] = await Promise.all([
      decodePreview(source, PREVIEW_SIDE_PX),
      decodePreview(source, THUMB_SIDE_PX),
    ]);
    return { preview, thumb, size: sizeOfPicture(preview) };
  });

  const done = useSubmit(
    async () => {
      // The layer has to be still mounted here. The capture is made for the picture's size and not
      // for the size on screen.
      const overlay = hasOverlay(edit)
        ? await captureOverlay(layerRef.current, pictures.data?.size ?? BLANK_SIZE)
        : undefined;
      return applyEdit(media, edit, 'index' in params ? 'filtered' : 'edited', overlay);
    },
    {
      isStep: true,
      onError: () => toast.show(strings.filterError),
      onDone(result) {
        // An item of the store is updated by its index. Otherwise the caller is given a video
        // whole, but of a photo only the members that the edit writes.
        if ('index' in params) dispatch(updateMediaByIndex({ index: params.index, ...result }));
        else params.onDone?.(isVideoMedia(media) ? { ...media, ...result } : result);
        goBack();
      },
    },
  );

  async function animate() {
    const {
      path = source,
      type = media.mime ?? 'image/jpeg',
      fileName = media.filename,
      width,
      height,
    } = media;
    if (!path) return;
    // The studio takes the photo as it came, and of the edit only the music.
    const isDropped = !isEqual({ ...edit, music: opened.music }, opened);
    // Compared by value and without the music, so a slider that was moved and put back does not
    // raise the question.
    if (isDropped && !(await askToLeave('form'))) return;
    goBack();
    navigate(extraScreens.aiVideoStudio, {
      mode: 'animate',
      photo: { path, type, fileName, width, height },
      music: edit.music ?? null,
    });
  }

  // Builds on the latest edit, so that changes made in quick succession do not undo each other. A
  // member given as `undefined` is cleared.
  const change = (part: Partial<MediaEdit>) => setEdit((now) => ({ ...now, ...part }));

  // A known id is replaced at its place in the list, which keeps the order of the items; a new one
  // goes to the end.
  const putItem = (item: OverlayItem) =>
    setEdit((now) => ({
      ...now,
      items: now.items.some(({ id }) => id === item.id)
        ? now.items.map((old) => (old.id === item.id ? item : old))
        : [...now.items, item],
    }));

  const removeItem = (id: string) =>
    setEdit((now) => ({ ...now, items: now.items.filter((item) => item.id !== id) }));

  // Compared by identity: `opened` is the very object the state began with, and every change makes
  // a new one.
  const close = useWayOut({ isChanged: edit !== opened, isUnderWay: done.busy });

  return { layerRef, editor: { edit, source, pictures, done, change, putItem, removeItem, animate, close } };
}

export type MediaEditor = ReturnType<typeof useMediaEditor>['editor'];
