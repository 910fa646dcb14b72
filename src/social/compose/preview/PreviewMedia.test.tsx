/*
 * Checks what is drawn over and in place of a film in the preview, by searching the rendered tree
 * for file names and counting the video players. A last test checks the overlay in the form's own
 * view of a film.
 */
import { render, screen } from '@testing-library/react-native';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { DEFAULT_FILTER } from '@/media/editor/looks/FilterParams';
import { VideoPreview } from '@/social/compose/media/VideoPreview';
import { device } from '@/testing/device';
import { renderCoverable } from '@/testing/renderCoverable';

import { PreviewMedia } from './PreviewMedia';

/**
 * Has a thumbnail but no overlay and no filter; each case adds just what it is about.
 */
const FILM: PickedMedia = {
  type: 'video/mp4',
  path: 'film.mp4',
  mediaType: 'video',
  thumbnailUrl: 'still.jpg',
};
/**
 * Must not be part of another name in the tree, since its occurrences are counted.
 */
const OVER = 'text.png';

it.each<[string, Partial<PickedMedia>, { overlays: number; films: number }]>([
  ['a new text over the film', { overlayPath: OVER }, { overlays: 1, films: 1 }],
  ['that of a stored film', { overlayUrl: OVER }, { overlays: 1, films: 1 }],
  [
    'a text once, where the film has it already',
    { overlayUrl: OVER, branded: true },
    { overlays: 0, films: 1 },
  ],
  ['the picture that has the new look', { filterParams: DEFAULT_FILTER }, { overlays: 0, films: 0 }],
])('shows %s', async (_, changes, { overlays, films }) => {
  await render(<PreviewMedia media={[{ ...FILM, ...changes }]} />);
  const drawn = JSON.stringify(screen.toJSON());
  // Splitting gives one piece more than there are occurrences: one overlay makes two pieces, none
  // makes one.
  expect(drawn.split(OVER)).toHaveLength(overlays + 1);
  expect(drawn).toContain('still.jpg');
  expect(device.players.video).toHaveLength(films);
});

// The form draws films with `VideoPreview`, not with `PreviewMedia`, so the cases above say
// nothing about it.
it('shows a new text over the film in the form, too', async () => {
  await renderCoverable(() => (
    <VideoPreview
      item={{ ...FILM, compressed: true, overlayPath: OVER }}
      isCurrent
      countText="1/1"
      size={{ width: 320, height: 400 }}
      onEdit={jest.fn()}
      onDelete={jest.fn()}
      onUpdateMedia={jest.fn()}
    />
  ));
  expect(JSON.stringify(screen.toJSON())).toContain(OVER);
});
