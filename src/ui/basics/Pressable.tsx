import { type ComponentProps, useId } from 'react';
import { type GestureResponderEvent, Pressable as NativePressable } from 'react-native';

import { wordsIn } from './Announcement';
import { DIMMED, useClosing } from './Closing';
import { isStrayTap } from './isStrayTap';
import { spokenActions } from './spokenActions';
import { themed } from './themed';
import { useTakenBack } from './useTakenBack';
import { useTurns } from './useTurns';

const ThemedPressable = themed('ThemedPressable', NativePressable, () => ({
  accessibilityRole: 'button' as const,
}));

interface Props extends Omit<ComponentProps<typeof NativePressable>, 'accessibilityValue'> {
  /** Said after the label, which stands for every text inside: a count, a price, a second line. Nothing for 0. */
  spoken?: string | number;
  /** A way out, such as "Cancel", that works also while the form around it is being sent. */
  staysOpen?: boolean;
  /** Quick taps are all meant, whatever they bring up in its place: they step through stories, or play a video on. */
  tapsGoOn?: boolean;
}

const textIn = (children: Props['children']) => (typeof children === 'function' ? '' : wordsIn(children));

/** Anything that is pressed. Closed while the form around it is being sent. */
export function Pressable({ staysOpen, spoken, tapsGoOn, ...rest }: Props) {
  const { isClosed, isDimmed, unlessClosed } = useClosing();
  const told = useTakenBack(spoken ? String(spoken) : undefined, '');
  const label = useTakenBack(rest['aria-label'] ?? rest.accessibilityLabel, '');
  const id = useId();
  const isBusy = rest['aria-busy'];
  const { turns, notePress } = useTurns(isBusy, Boolean(isBusy || rest.disabled));
  const isOn = rest.accessibilityState?.selected ?? rest['aria-checked'];
  const { onPress } = rest;
  const given = {
    ...rest,
    onPress:
      onPress &&
      ((event: GestureResponderEvent) => {
        // Under another name, such as the next step's, it is another button. So is a heart once it is filled or counted,
        // a vote once it is given, and "Pay" once it has done what the first tap asked for, however fast.
        const name = label ?? textIn(rest.children);
        const button = tapsGoOn ? '' : `${id} ${name} ${told} ${isOn} ${turns}`;
        if (isStrayTap(event, button)) return;
        notePress(button);
        onPress(event);
      }),
    accessibilityLabel: label,
    accessibilityValue: told === undefined ? undefined : { text: told },
  };
  if (staysOpen) return <ThemedPressable {...spokenActions(given)} {...given} />;

  const props = {
    ...given,
    disabled: isClosed || given.disabled,
    onPress: unlessClosed(given.onPress),
    onLongPress: unlessClosed(given.onLongPress),
  };
  const { style } = given;
  // The button that sends it says by its spinner what goes on.
  const isFaded = isDimmed && !given.disabled && !given['aria-busy'];
  return (
    <ThemedPressable
      {...spokenActions(props)}
      {...props}
      style={isFaded ? (state) => [typeof style === 'function' ? style(state) : style, DIMMED] : style}
    />
  );
}
