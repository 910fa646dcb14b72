/*
 * Keeps the story being edited in a single state value and hands it out together with the
 * functions that change it. Layer edits pass through `changeLayers`, which replaces the list and
 * leaves the other fields as they are.
 */
import { useState } from 'react';

import type { PostMusic } from '@/core/media/PostMusic';
import { besideOthers, createLayer } from '@/social/stories/layers/layerRules';
import type { LayerContent, Placement, StoryLayer } from '@/social/stories/layers/StoryLayer';

import { replaceLayer, type StoryWork, withMusic } from './StoryWork';

/** The work in the editor, and the ways to change it. Changes may arrive late, so each builds on the latest state. */
export function useStoryWork(start: () => StoryWork) {
  const [work, setWork] = useState(start);
  const changeLayers = (change: (layers: StoryLayer[]) => StoryLayer[]) =>
    setWork((now) => ({ ...now, layers: change(now.layers) }));

  const edit = {
    // The merge is shallow: a change that holds `layers` replaces the whole list.
    set: (change: Partial<StoryWork>) => setWork((now) => ({ ...now, ...change })),
    setMusic: (music: PostMusic | null) => setWork((now) => withMusic(now, music)),
    addLayer(content: LayerContent, placement?: Placement) {
      // Created outside the state updater, so that an updater React runs twice still adds the same
      // layer.
      const layer = createLayer(content, placement);
      changeLayers((layers) => [...layers, placement ? layer : besideOthers(layer, layers)]);
    },
    replaceLayer: (layer: StoryLayer) => changeLayers((layers) => replaceLayer(layers, layer)),
    removeLayer: (id: string) => changeLayers((layers) => layers.filter((layer) => layer.id !== id)),
  };

  return { work, edit };
}

export type WorkEdits = ReturnType<typeof useStoryWork>['edit'];
