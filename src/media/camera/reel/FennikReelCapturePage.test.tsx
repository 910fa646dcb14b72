import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';

import { openComposer } from '@/media/camera/openComposer';
import { withStore } from '@/testing/withStore';

import { FennikReelCapturePage } from './FennikReelCapturePage';
import type { Surroundings } from './useShutter';

const mockCamera: Partial<Surroundings> = {};
jest.mock('./Viewfinder', () => ({
  Viewfinder(props: Surroundings) {
    Object.assign(mockCamera, props);
    return null;
  },
}));
jest.mock('@/media/camera/openComposer', () => ({ openComposer: jest.fn() }));

const Stack = createNativeStackNavigator<{ Camera: undefined; Call: undefined }>();
const Call = () => null;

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
  await act(async () => mockCamera.onCaptured?.({ uri: 'file:///clip.mp4' }, {}));
  expect(openComposer).not.toHaveBeenCalled();
  await act(async () => navigation.goBack());
  expect(openComposer).toHaveBeenCalledTimes(1);
});
