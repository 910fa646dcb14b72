/*
 * Runs the gallery page with its real hook and replaces only the phone's gallery, the system
 * picker and the composer. Both tests cover the page with another screen and uncover it again, to
 * check what waits and what survives meanwhile.
 */
import { act, screen } from '@testing-library/react-native';

import * as composer from '@/media/camera/openComposer';
import { gallery, type GalleryItem } from '@/platform/gallery';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { deferredCalls } from '@/testing/deferred';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';

import { CreatePostGalleryPage } from './CreatePostGalleryPage';

it('opens the composer only while the gallery is in front', async () => {
  const openComposer = jest.spyOn(composer, 'openComposer').mockReturnValue();
  // Keeps the pick open, so that the test can settle it while the page is covered.
  const picks = deferredCalls<PickedAsset[]>();
  jest.spyOn(pickers, 'pickFromLibrary').mockImplementation(picks.fn);
  const { cover, uncover } = await renderCoverable(CreatePostGalleryPage);

  await press(/Recents/);
  await cover();
  await act(async () => picks.calls[0]?.resolve([]));
  // The pick has ended by now, but its result must wait until the page is back in front.
  expect(openComposer).not.toHaveBeenCalled();
  await uncover();
  expect(openComposer).toHaveBeenCalledTimes(1);
});

it('shows a photo that was taken meanwhile, and keeps what was chosen before', async () => {
  const photo = (id: string) => ({ id, kind: 'photo', uri: `file:///${id}.jpg`, name: id }) as GalleryItem;
  const list = jest.spyOn(gallery, 'list').mockImplementation(async () => ({ items: [photo('pier')] }));
  const { cover, uncover } = await renderCoverable(CreatePostGalleryPage);
  await press(/select/i);
  await screen.findByRole('button', { name: 'Photo 1' });
  await press('Photo 1');
  expect(await screen.findByText('Next (1)')).toBeOnTheScreen();

  // The new photo comes first, which moves the chosen one from “Photo 1” to “Photo 2”.
  list.mockImplementation(async () => ({ items: [photo('quay'), photo('pier')] }));
  await cover();
  await uncover();
  await screen.findByRole('button', { name: 'Photo 2' });
  // This tap takes the earlier choice back, so the count falls from 1 to 0 and the label loses its
  // number. Had the selection been lost, the tap would have given “Next (1)”.
  await press('Photo 2');
  expect(await screen.findByText('Next')).toBeOnTheScreen();
});
