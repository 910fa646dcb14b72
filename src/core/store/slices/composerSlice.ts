/*
 * Holds the media and the upload state of a post while it is being published. Media are added at
 * the end and then changed or removed by their index, so an index is valid only until an earlier
 * item is removed. clearState puts everything back, the refresh callback included.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { fieldSetter } from '@/core/store/fieldSetter';

interface ComposerState {
  /** The media of the post being published, in order. A composer keeps its own until then. */
  selctedImages: PickedMedia[];
  /** The post is being uploaded. */
  isLoading: boolean;
  /** Refreshes the feed after publishing. */
  onRefreshPost: () => void;
}

/**
 * The callback starts as a function that does nothing, so it can be called before a screen has
 * stored its own.
 */
const initialState: ComposerState = { selctedImages: [], isLoading: false, onRefreshPost: () => {} };

export const storeImages = createAction<PickedMedia | PickedMedia[]>('STORE_UPLOADEDIMAGES');
export const removeImage = createAction<number>('REMOVE_IMAGE_BY_INDEX');
export const updateMediaByIndex = createAction<Partial<PickedMedia> & { index: number }>(
  'UPDATE_MEDIA_BY_INDEX',
);
export const uploadImageLoader = createAction<boolean>('FENNIK_IMAGEUPLOAD_LOADER');
export const saveActionRefreshPost = createAction<() => void>('REFRESH_POST');
export const clearState = createAction('CLEAR_STATE');

const set = fieldSetter<ComposerState>();

export const fennikReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(storeImages, (state, { payload }) => {
      // concat takes a single item as well as an array, so both forms of the payload end up as
      // separate entries.
      state.selctedImages = state.selctedImages.concat(payload);
    })
    .addCase(removeImage, (state, { payload: index }) => {
      // The check matters for -1, with which splice would remove the last item.
      if (state.selctedImages[index]) state.selctedImages.splice(index, 1);
    })
    .addCase(updateMediaByIndex, (state, { payload: { index, ...changes } }) => {
      // The index is split off from the changes so that it is not written into the media item. An
      // index without an item is ignored.
      const media = state.selctedImages[index];
      if (media) Object.assign(media, changes);
    })
    .addCase(uploadImageLoader, set('isLoading'))
    .addCase(saveActionRefreshPost, set('onRefreshPost'))
    .addCase(clearState, () => initialState);
});
