import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { openComposer } from '@/media/camera/openComposer';
import { device } from '@/testing/device';
import { withStore } from '@/testing/withStore';

import { FennikReelCapturePage } from './FennikReelCapturePage';
import type { Viewfinder } from './Viewfinder';

type Camera = ComponentProps<typeof Viewfinder>;

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with “mock”.
 */
const mockCamera: Partial<Camera> = {};
jest.mock('./Viewfinder', () => ({
  Viewfinder(props: Camera) {
    // Each render overwrites the props, so a test calls the latest callbacks and not those of an
    // earlier render.
    Object.assign(mockCamera, props);
    return null;
  },
}));
jest.mock('@/media/camera/openComposer', () => ({ openComposer: jest.fn() }));

const Stack = createNativeStackNavigator<{ Camera: undefined; Call: undefined }>();
const Call = () => null;

// The mock is shared by the tests, so calls counted in one would otherwise show up in the next.
beforeEach(() => jest.mocked(openComposer).mockClear());

it('opens the clip that a call has cut short once the member is back, not over the call', async () => {
  const navigation = createNavigationContainerRef<{ Camera: undefined; Call: undefined }>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Camera" component={FennikReelCapturePage} />
        <Stack.Screen name="Call" component={Call} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await waitFor(() => expect(mockCamera.isInView).toBe(true));
  await act(async () => navigation.navigate('Call'));
  // The clip arrives while the call is in front, so the page has to keep it.
  await act(async () => mockCamera.onCaptured?.({ uri: 'file:///clip.mp4' }, {}));
  expect(openComposer).not.toHaveBeenCalled();
  await act(async () => navigation.goBack());
  expect(openComposer).toHaveBeenCalledTimes(1);
});

it('throws a running recording away only once the member has agreed', async () => {
  const navigation = createNavigationContainerRef<{ Camera: undefined; Call: undefined }>();
  // Starts with the camera on top of another screen, so that there is something to go back to.
  await render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'Call' }, { name: 'Camera' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Camera" component={FennikReelCapturePage} />
        <Stack.Screen name="Call" component={Call} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await waitFor(() => expect(mockCamera.isInView).toBe(true));
  // Only a video brings up the question on leaving; a photo would not.
  await act(async () => mockCamera.onChange?.({ mode: 'video' }));
  await act(async () => mockCamera.onBusy?.(true));
  await act(async () => navigation.goBack());
  await act(async () => device.alerts.press('Stay'));
  expect(navigation.getCurrentRoute()?.name).toBe('Camera');
  // After “Stay” the recording goes on, so a second attempt to leave must ask again.
  await act(async () => navigation.goBack());
  // It reaches its length beneath the question.
  await act(async () => mockCamera.onCaptured?.({ uri: 'file:///clip.mp4' }, {}));
  await act(async () => mockCamera.onBusy?.(false));
  await act(async () => device.alerts.press('Leave'));
  expect(navigation.getCurrentRoute()?.name).toBe('Call');
  // The clip was finished before the member agreed, and still it must go with the page.
  expect(openComposer).not.toHaveBeenCalled();
});
