import { act } from '@testing-library/react-native';

import * as composer from '@/media/camera/openComposer';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { deferredCalls } from '@/testing/deferred';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';

import { CreatePostGalleryPage } from './CreatePostGalleryPage';

it('opens the composer only while the gallery is in front', async () => {
  const openComposer = jest.spyOn(composer, 'openComposer').mockReturnValue();
  const picks = deferredCalls<PickedAsset[]>();
  jest.spyOn(pickers, 'pickFromLibrary').mockImplementation(picks.fn);
  const { cover, uncover } = await renderCoverable(CreatePostGalleryPage);

  await press(/Recents/);
  await cover();
  await act(async () => picks.calls[0]?.resolve([]));
  expect(openComposer).not.toHaveBeenCalled();
  await uncover();
  expect(openComposer).toHaveBeenCalledTimes(1);
});
