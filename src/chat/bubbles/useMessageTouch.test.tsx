/*
 * Checks when a double tap on a message counts as a heart and when it is two taps with another
 * purpose. Both tests render a small room around useMessageTouch, say which message is under the
 * finger, and fire the double tap straight at the gesture handler. The heart is read from the
 * calls of onDoubleTap, and each test also has a case that does give one, so a gesture that does
 * nothing could not pass.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { GestureDetector, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { type ChatMessage, readChatMessage } from '@/chat/core/ChatMessage';
import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { withStore } from '@/testing/withStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text, View } from '@/ui/primitives';

import { TouchedMessage } from './TouchedMessage';
import { useMessageTouch } from './useMessageTouch';

/**
 * Finds the gesture by the testID that the hook gives it and takes it through the states of a
 * recognised double tap. No button is pressed on the way.
 */
const tapTwice = () =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('heart'), [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { state: State.END },
    ]),
  );

// The hook compares the kind of a message, not its mediaType, so 'Audio' has to be recognised as
// 'AUDIO'.
it.each([
  { what: 'the answers of a poll', mediaType: 'POLL' },
  { what: 'the speed of a voice note', mediaType: 'Audio' },
])('takes a double tap for a heart, but not quick taps on $what', async ({ mediaType }) => {
  const message = readChatMessage({ id: 1, conversationId: 501, mediaType })!;
  const onDoubleTap = jest.fn();
  function Room() {
    const { gesture, touch } = useMessageTouch({ onLongPress: jest.fn(), onReply: jest.fn(), onDoubleTap });
    // The layout event marks the message as touched here, which is otherwise the work of
    // TouchedMessage.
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
  await tapTwice();
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
  // This press is what hasJustTapped has to notice. The double tap that gave a heart above gives
  // none now, so the count stays at 1.
  await fireEvent.press(screen.getByText('Yes'), { nativeEvent: { pageX: 90, pageY: 500, timestamp: 1000 } });
  await tapTwice();
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
});

it('gives no heart to a message that the first of two taps has sent again, but to one that was there', async () => {
  const message = readChatMessage({ id: 1, conversationId: 501 })!;
  const onDoubleTap = jest.fn();
  function Room({ shown }: { shown: ChatMessage }) {
    const { gesture, touch } = useMessageTouch({ onLongPress: jest.fn(), onReply: jest.fn(), onDoubleTap });
    return (
      <GestureDetector gesture={gesture}>
        <View>
          <TouchedMessage mine message={shown} touch={touch} style={undefined}>
            <Text>Hi</Text>
          </TouchedMessage>
        </View>
      </GestureDetector>
    );
  }
  // Asks the bubble about a touch in the capture phase, which comes before the children are asked.
  // That is how TouchedMessage learns of the finger.
  const touch = () => fireEvent(screen.getByTestId('bubble'), 'startShouldSetResponderCapture');
  const { rerender } = await render(<Room shown={{ ...message, localStatus: 'failed' }} />, {
    wrapper: withStore,
  });
  await touch();
  // The message has gone out between the taps. Its localStatus is gone by the second one, so the
  // refusal has to come from what was noted at the touch before.
  await rerender(<Room shown={message} />);
  // A finger may stay for a while at each tap.
  await act(() => delay(DOUBLE_TAP_MS));
  await touch();
  await tapTwice();
  expect(onDoubleTap).not.toHaveBeenCalled();
  // Now the message was already sent at the touch before this one too, so the heart is given.
  await touch();
  await tapTwice();
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
});
