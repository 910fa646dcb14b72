/*
 * Checks which taps the buttons, rows and touchable texts accept and which they drop as leftovers
 * of an earlier one. Most tests press at a chosen place and time through `nativeEvent`, change
 * what is drawn, and press again. The fixed timestamps rise from test to test, from 1000 up to 43
 * 500, which keeps such taps well apart from those of the tests before.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { showAlert } from '@/platform/alert';
import { device } from '@/testing/device';
import { touchProps } from '@/ui/basics/isStrayTap';
import { CustomButton } from '@/ui/older/CustomButton';
import { solidFill } from '@/ui/older/solidFill';
import { Text, TextInput, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { P } from '@/ui/theme/P';

import { BrandButton } from './BrandButton';
import { BrandPrimaryButton } from './BrandPrimaryButton';
import { DoubleTouchableOpacity } from './DoubleTouchableOpacity';
import { Touchable } from './Touchable';

// Tests that fake the clock leave it faked, so it is put back here, also after a failed assertion.
afterEach(() => jest.useRealTimers());

test('disabled, loading and locked controls ignore taps', async () => {
  const onPress = jest.fn();
  await render(
    <>
      <BrandButton title="Go" loading onPress={onPress} />
      <BrandButton title="Go" disabled onPress={onPress} />
      <BrandPrimaryButton title="Go" loading onPress={onPress} />
      <BrandHeaderAction title="Go" loading onPress={onPress} />
      <BrandRow label="Go" locked onPress={onPress} />
      <CustomButton title="Go" isLinearGradiant2 disabled onPress={onPress} />
    </>,
  );

  // The loading buttons must be found under this name as well, so being busy may not cost them
  // their accessible name. The count keeps the loop from passing over a control that was not
  // found.
  const controls = screen.getAllByRole('button', { name: 'Go' });
  expect(controls).toHaveLength(6);
  for (const control of controls) expect(control).toBeDisabled();
});

test('a busy button keeps the room of its title, so that nothing around it moves', async () => {
  await render(<BrandButton title="Go" loading />);
  // Queries skip what is hidden from accessibility unless told otherwise, so the two lookups
  // together show a title that is hidden but still laid out.
  expect(screen.queryByText('Go')).toBeNull();
  expect(screen.getByText('Go', { includeHiddenElements: true })).toBeOnTheScreen();
});

// In these rows a label of '#000000' on the red fill becomes `P.onRed`, while '#FFFFFF' and the
// word 'black' give no label at all. A background of the button's own gives no paint.
test.each([
  [{ firstColor: '#00EC7A' }, { fill: '#34A853', label: P.onRed }],
  [{ label: '#000000' }, { fill: P.red, label: P.onRed }],
  [{ label: '#FFFFFF' }, { fill: P.red }],
  [{ label: 'black' }, { fill: P.red }],
  [{ background: '#FFFFFF', label: '#000000' }, {}],
])('a gradient button with %j is painted %j', (own, paint) => {
  // `toEqual` takes a key that is undefined for a missing one, so `solidFill` may return either.
  expect(solidFill(own)).toEqual(paint);
});

test('three quick taps are a double tap and then a single one', async () => {
  jest.useFakeTimers();
  const taps: string[] = [];
  await render(
    <DoubleTouchableOpacity onPress={() => taps.push('single')} onDoublePress={() => taps.push('double')} />,
  );

  // Each pause follows its tap, so the taps fall at 0, 300 and 400 ms. The second completes a
  // double tap and uses up the first; the third starts anew and is still waiting at 949 ms.
  for (const pauseMs of [300, 100, 549]) {
    await fireEvent.press(screen.getByRole('button'));
    await act(() => jest.advanceTimersByTime(pauseMs));
  }
  expect(taps).toEqual(['double']);
  // This makes 550 ms since the third tap, when it stops waiting for a partner and counts as a
  // single one.
  await act(() => jest.advanceTimersByTime(1));
  expect(taps).toEqual(['double', 'single']);
});

test('the second tap of a double tap does not press what has come under the finger', async () => {
  const pressed: string[] = [];
  // The keys go by place, so after the rerender the button that said Pay stays mounted and says
  // Confirm.
  const show = (...titles: string[]) =>
    titles.map((title, place) => (
      <BrandButton key={place} title={title} onPress={() => pressed.push(title)} />
    ));
  await render(<>{show('Pay', 'Close')}</>);
  const tap = (name: string, pageX: number, timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX, pageY: 500, timestamp } });

  await tap('Pay', 200, 1000);
  await tap('Pay', 210, 1200);
  await screen.rerender(<>{show('Confirm', 'Close')}</>);
  // This tap and the next land within 20 points of the second Pay and at most 300 ms after it, so
  // both are dropped, on the changed button and on its neighbour alike.
  await tap('Confirm', 190, 1400);
  await tap('Close', 205, 1500);
  // At 260 it is 50 points away from the second Pay, so it counts although only 350 ms have
  // passed.
  await tap('Close', 260, 1550);
  await tap('Confirm', 190, 1600);
  expect(pressed).toEqual(['Pay', 'Pay', 'Close', 'Confirm']);
});

test('a double tap on a name does not press what the next screen has there', async () => {
  // The name and the button share this mock, so a single call means that the tap on the button 200
  // ms later was dropped.
  const onPress = jest.fn();
  const at = (timestamp: number) => ({ nativeEvent: { pageX: 200, pageY: 300, timestamp } });
  await render(<Text onPress={onPress}>maya</Text>);
  await fireEvent.press(screen.getByText('maya'), at(5000));
  await screen.rerender(<BrandButton title="Follow" onPress={onPress} />);
  await fireEvent.press(screen.getByText('Follow'), at(5200));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Each kind shows its state in another way: by `selected`, by `aria-checked`, or by nothing but
// the text inside. The starts lie 3000 ms apart, so no row is disturbed by the taps of the one
// before.
test.each([
  ['heart', 9000, (isOn: boolean) => ({ selected: isOn })],
  ['vote', 12_000, (isOn: boolean) => ({ 'aria-checked': isOn })],
  ['button that only its text names', 15_000, () => ({})],
])('a double tap on a %s does not take it back', async (_name, start, marked) => {
  function Toggle() {
    const [isOn, setOn] = useState(false);
    return (
      <Touchable {...marked(isOn)} onPress={() => setOn(!isOn)}>
        <Text>{isOn ? 'on' : 'off'}</Text>
      </Touchable>
    );
  }
  await render(<Toggle />);
  const tap = (after: number) =>
    fireEvent.press(screen.getByRole('button'), {
      nativeEvent: { pageX: 100, pageY: 100, timestamp: start + after },
    });
  await tap(0);
  // If this tap counted, it would turn the toggle off again. The one at 700 ms is a decision of
  // its own and does so.
  await tap(200);
  expect(screen.getByText('on')).toBeVisible();
  await tap(700);
  expect(screen.getByText('off')).toBeVisible();
});

test('a double tap on the row of a switch flips it once', async () => {
  function Consent() {
    const [isOn, setOn] = useState(true);
    const flip = () => setOn(!isOn);
    return <BrandRow label="Ads" onPress={flip} toggle={{ value: isOn, onValueChange: flip }} />;
  }
  await render(<Consent />);
  // The switch starts on, so one flip leaves it off and a second would bring it back on.
  for (const timestamp of [18_000, 18_200])
    await fireEvent.press(screen.getByRole('button'), {
      nativeEvent: { pageX: 100, pageY: 100, timestamp },
    });
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test('quick taps on a button that works press it once, however soon or late it is done', async () => {
  const onPress = jest.fn();
  const pay = (loading: boolean) => (
    <View testID="page" {...touchProps}>
      <BrandButton title="Pay" loading={loading} onPress={onPress} />
    </View>
  );
  // Sets the clock to the time of the event, so that code reading either of them sees the same
  // moment.
  const at = (timestamp: number) => {
    jest.setSystemTime(timestamp);
    return { nativeEvent: { pageX: 200, pageY: 500, timestamp } };
  };
  // Plays a finger that is lifted somewhere on the page without pressing the button.
  const touch = (timestamp: number) =>
    fireEvent(screen.getByTestId('page'), 'touchEndCapture', at(timestamp));
  jest.useFakeTimers({ now: 20_000 });
  await render(pay(false));
  // The button is free again before each next tap, so its loading state is not what holds the taps
  // back.
  for (const timestamp of [20_000, 20_150, 20_450, 21_150]) {
    await fireEvent.press(screen.getByRole('button'), at(timestamp));
    await screen.rerender(pay(true));
    await touch(timestamp + 290);
    await screen.rerender(pay(false));
  }
  // The tap at 20 000 counts, and so does the one at 21 150, after a pause. Those at 20 150 and 20
  // 450 belong to the first.
  expect(onPress).toHaveBeenCalledTimes(2);

  // One that presses nothing begins nothing.
  await touch(22_000);
  await fireEvent.press(screen.getByRole('button'), at(22_200));
  expect(onPress).toHaveBeenCalledTimes(3);

  // However slowly they tap on, nobody has seen yet that it is done.
  await screen.rerender(pay(true));
  jest.setSystemTime(24_000);
  await screen.rerender(pay(false));
  // More than two seconds after the last press, but only 300 ms after the button came free, so it
  // is dropped. At 24 900 it has been free for 900 ms, and the tap counts.
  await fireEvent.press(screen.getByRole('button'), at(24_300));
  expect(onPress).toHaveBeenCalledTimes(3);
  await fireEvent.press(screen.getByRole('button'), at(24_900));
  expect(onPress).toHaveBeenCalledTimes(4);

  // Nor if the finger slips on a page that scrolls, also when they tap on only later.
  for (const start of [25_000, 28_000]) {
    await fireEvent.press(screen.getByRole('button'), at(start));
    await screen.rerender(pay(true));
    jest.setSystemTime(start + 400);
    await fireEvent(screen.getByTestId('page'), 'touchCancelCapture');
    // Only the first round has another touch while the button is busy; in the second the finger
    // returns after it is done.
    if (start === 25_000) await touch(start + 650);
    jest.setSystemTime(start + 1000);
    await screen.rerender(pay(false));
    await touch(start + 1100);
    await fireEvent.press(screen.getByRole('button'), at(start + 1100));
  }
  // Each round adds one press, its first. The tap that comes 100 ms after the button is free again
  // adds none.
  expect(onPress).toHaveBeenCalledTimes(6);
});

test('what comes up where a press is done with is not pressed unread, but whoever has typed or scrolled meanwhile means it', async () => {
  const onPress = jest.fn();
  // The button is keyed by name, so a new name mounts a new button where the old one was.
  const row = (name: string, disabled = false) => (
    <View testID="page" {...touchProps}>
      <TextInput placeholder="Message" onChangeText={jest.fn()} />
      <BrandButton key={name} title="Accept" disabled={disabled} onPress={() => onPress(name)} />
    </View>
  );
  const pressAt = (timestamp: number) => {
    jest.setSystemTime(timestamp);
    return fireEvent.press(screen.getByRole('button'), {
      nativeEvent: { pageX: 200, pageY: 500, timestamp },
    });
  };
  jest.useFakeTimers({ now: 40_000 });
  await render(row('Ava'));
  await pressAt(40_000);
  await screen.rerender(row('Ava', true));
  jest.setSystemTime(40_900);
  await screen.rerender(row('Liam'));
  // Liam's button has been up for 100 ms, so this tap is dropped. The one at 41 500 comes after
  // 600 ms and counts.
  await pressAt(41_000);
  expect(onPress.mock.calls).toEqual([['Ava']]);
  await pressAt(41_500);
  await screen.rerender(row('Liam', true));
  // Typing shows that the user has moved on, so Maya's button takes a tap after the same 100 ms
  // that were too short for Liam's.
  await fireEvent.changeText(screen.getByPlaceholderText('Message'), 'Hello');
  jest.setSystemTime(42_400);
  await screen.rerender(row('Maya'));
  await pressAt(42_500);
  await screen.rerender(row('Maya', true));
  // A cancelled touch stands for a scroll and does the same for Zoe's button. In the test before
  // this one it does not help, as there the same button comes free again.
  await fireEvent(screen.getByTestId('page'), 'touchCancelCapture');
  jest.setSystemTime(43_400);
  await screen.rerender(row('Zoe'));
  await pressAt(43_500);
  expect(onPress.mock.calls).toEqual([['Ava'], ['Liam'], ['Maya'], ['Zoe']]);
});

test('a long press and what unfolds are there for a switch too', async () => {
  const done: string[] = [];
  await render(
    <Touchable
      aria-expanded={false}
      onPress={() => done.push('open')}
      onLongPress={() => done.push('menu')}
    />,
  );

  const row = screen.getByRole('button');
  // Touchable adds no actions itself, so the list comes from the Pressable below it. They run in
  // the order listed, which is why the menu of the long press is expected first.
  for (const { name } of row.props.accessibilityActions)
    await fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: name } });
  expect(done).toEqual(['menu', 'open']);
});

test('a double tap on an alert does not press what lies beneath it', async () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  // With fake timers `Date.now()` moves along with `advanceTimersByTime`, so the timestamps keep
  // step with the pauses.
  const tap = () =>
    fireEvent.press(screen.getByRole('button'), {
      nativeEvent: { pageX: 200, pageY: 300, timestamp: Date.now() },
    });
  await render(
    <View testID="page" {...touchProps}>
      <BrandButton title="Call back" onPress={onPress} />
    </View>,
  );
  // It comes up by itself, for somebody who is reading.
  await fireEvent(screen.getByTestId('page'), 'touchCancelCapture');
  jest.advanceTimersByTime(900);
  showAlert({ title: 'Delete chat?' });
  device.alerts.press('OK');
  // These taps come 200 and 500 ms after OK, and both are dropped; a full second after OK the
  // button works again.
  for (const pauseMs of [200, 300]) {
    jest.advanceTimersByTime(pauseMs);
    await tap();
  }
  expect(onPress).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(1);
});
