import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureDetector, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { readChatMessage } from '@/chat/core/ChatMessage';
import { withStore } from '@/testing/withStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text, View } from '@/ui/primitives';

import { useMessageTouch } from './useMessageTouch';

it.each([
  { what: 'the answers of a poll', mediaType: 'POLL' },
  { what: 'the speed of a voice note', mediaType: 'Audio' },
])('takes a double tap for a heart, but not quick taps on $what', async ({ mediaType }) => {
  const message = readChatMessage({ id: 1, conversationId: 501, mediaType })!;
  const onDoubleTap = jest.fn();
  function Room() {
    const { gesture, touch } = useMessageTouch({ onLongPress: jest.fn(), onReply: jest.fn(), onDoubleTap });
    return (
      <GestureDetector gesture={gesture}>
        <View testID="bubble" onLayout={() => touch.touched.set(message)}>
          <Touchable onPress={jest.fn()}>
            <Text>Yes</Text>
          </Touchable>
        </View>
      </GestureDetector>
    );
  }
  await render(<Room />, { wrapper: withStore });
  await fireEvent(screen.getByTestId('bubble'), 'layout');
  const tapTwice = () =>
    act(async () =>
      fireGestureHandler(getByGestureTestId('heart'), [
        { state: State.BEGAN },
        { state: State.ACTIVE },
        { state: State.END },
      ]),
    );
  await tapTwice();
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
  await fireEvent.press(screen.getByText('Yes'), { nativeEvent: { pageX: 90, pageY: 500, timestamp: 1000 } });
  await tapTwice();
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
});
