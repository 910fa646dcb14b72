/*
 * Checks that the text of the simple editor keeps its relative place when a crop changes the shape
 * of the picture. Decoding is replaced by promises that the test settles itself, so it decides
 * when each picture arrives. It adds a text, drags it, crops, and compares the animated placement
 * before and after.
 */
import type { SkImage } from '@shopify/react-native-skia';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle } from 'react-native-reanimated';

import * as pictures from '@/media/editor/render/pictures';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';

import { EditImagePage } from './EditImagePage';

/** Its type is that of the web, where it does nothing. */
const styleOf = getAnimatedStyle as (component: unknown) => unknown;

/**
 * Has the two measures and nothing else; any other call on it would throw.
 */
const pictureOf = (width: number, height: number) =>
  ({ width: () => width, height: () => height }) as unknown as SkImage;

it('leaves the text at its place in the picture over a crop', async () => {
  const previews = deferredCalls<SkImage>();
  jest.spyOn(pictures, 'decodePreview').mockImplementation(previews.fn);
  const uri = device.files.add('me.jpg', 'me');
  await render(<EditImagePage />, { wrapper: onScreenWith({ uri }) });
  // Layout events do not come by themselves in a test, and the stage needs its 400 by 400 box to
  // size the picture.
  await fireEvent(screen.getByLabelText('Loading the picture').parent!, 'layout', {
    nativeEvent: { layout: { width: 400, height: 400 } },
  });
  await act(async () => previews.calls[0]?.resolve(pictureOf(800, 800)));
  await press('Text');
  await fireEvent.changeText(screen.getByPlaceholderText('Type something'), 'Hello');
  // The page has a Done button of its own, so the last one is taken, which is the dialog's.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Done' }).at(-1)!);
  // On a 400 by 400 picture this drag is stored as shares: 40 / 400 = 0.1 across and 100 / 400 =
  // 0.25 down.
  await act(async () =>
    fireGestureHandler(getByGestureTestId('picture-text'), [
      { state: State.BEGAN, translationX: 0, translationY: 0 },
      { state: State.ACTIVE, translationX: 0, translationY: 0 },
      { translationX: 40, translationY: 100 },
      { state: State.END, translationX: 40, translationY: 100 },
    ]),
  );
  const place = () => styleOf(screen.getByText('Hello').parent);
  await waitFor(() =>
    expect(place()).toEqual({ transform: [{ translateX: 40 }, { translateY: 100 }, { scale: 1 }] }),
  );

  await press('Crop');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Done' }).at(-1)!);
  // The crop led to a second decoding. An 800 by 400 picture stands 400 by 200 on the stage, so
  // 0.1 across is still 40, while 0.25 down becomes 50. The width is unchanged, hence scale 1.
  await act(async () => previews.calls[1]?.resolve(pictureOf(800, 400)));
  await waitFor(() =>
    expect(place()).toEqual({ transform: [{ translateX: 40 }, { translateY: 50 }, { scale: 1 }] }),
  );
});
