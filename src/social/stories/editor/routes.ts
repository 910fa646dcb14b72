/*
 * Registers the story editor and the camera as screens. Each page is imported when its route
 * loads, not at start.
 */
import type { PickedMedia } from '@/core/media/PickedMedia';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';
import type { StoryDraft } from '@/social/stories/drafts/StoryDraft';
import type { AddYoursChain } from '@/social/stories/stickers/overlay/stickerTargets';

export interface CreateStoryParams {
  onRefreshMyStory?: () => unknown;
  /** The chain that the new story joins. */
  addYours?: AddYoursChain;
  /** Opens straight in the editor. */
  draft?: StoryDraft;
  onRefreshDrafts?: () => unknown;
}

/**
 * Merges into the navigation's own interface, so these parameters are typed for whoever navigates.
 * `undefined` allows opening without any.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CreateStory: CreateStoryParams | undefined;
    /**
     * Unlike its namesake above, this callback receives the media.
     */
    cameraPage: { onRefreshMyStory?: (media: PickedMedia) => void } | undefined;
  }
}

export const routes: Routes = {
  [screens.createStory]: { load: async () => (await import('./create/CreateStoryPage')).CreateStoryPage },
  [screens.cameraPage]: { load: async () => (await import('./camera/CameraPage')).CameraPage },
};
