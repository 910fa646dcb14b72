/*
 * Supplies sample parameters for opening the editor's screens: with a draft, with nothing, and as
 * an answer to a chain.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';
import type { StoryDraftData } from '@/social/stories/drafts/StoryDraft';

/**
 * With `x` and `y` at 0 the photo stays centred, and the zoom of 1.5 enlarges it by half.
 */
const data: StoryDraftData = {
  media: { path: '/files/seed/photos/balloon-valley.jpg', type: 'image/jpeg', mediaType: 'image' },
  layers: [
    {
      id: 's1',
      kind: 'poll',
      question: 'Would you fly?',
      options: ['Yes', 'No'],
      x: 0.5,
      y: 0.2,
      scale: 1,
      rotation: 0,
    },
  ],
  strokes: [],
  music: null,
  caption: 'Up at dawn',
  background: '#1D3F8F',
  tagUserIds: [],
  base: { x: 0, y: 0, zoom: 1.5, rotation: 0 },
};

/**
 * An entry without `params` opens the screen as new.
 */
export const samples: RouteSamples = {
  CreateStory: [
    { params: { draft: { id: 'sample', createdAt: 0, updatedAt: 0, data } } },
    { way: 'a new one' },
    {
      way: 'to join a chain',
      params: { addYours: { storyId: '701', stickerId: 's1', prompt: 'Your view right now' } },
    },
  ],
  cameraPage: {},
};
