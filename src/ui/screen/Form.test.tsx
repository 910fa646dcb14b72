/*
 * Runs forms through the real `useSubmit` and `useTyped`, with requests that stay open until a
 * test resolves or rejects them. Most tests use `Editor`, a sheet that serves several records; the
 * last two build a form of their own. What is typed and what is being sent belong to the record,
 * not to the mounted component, so tests can close, unmount or switch the form between the tap and
 * the answer. They then check the calls made, the toasts and alerts shown, and what the form still
 * holds.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CodedError } from '@/core/http/CodedError';
import { notifyAccountChange } from '@/lib/accountChange';
import { useSubmit, type SubmitOptions } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';

import { Form } from './Form';
import { mayRepeat } from './mayRepeat';

const NO_INSETS = { top: 0, bottom: 0, left: 0, right: 0 };
/**
 * An answer that says no, unlike the timeouts further down, which leave open whether the request
 * arrived.
 */
const REFUSED = { response: { status: 400 } };

interface Props extends SubmitOptions<unknown> {
  id?: string;
  send: (note: string, colour: string) => Promise<unknown>;
}

/** Of a record in a list, whose sheet serves them all. */
function Editor({ id = '7', send, ...options }: Props) {
  // Names the record for both the typed text and the send. A new `id` on the same mounted `Editor`
  // therefore switches to another record's text and requests.
  const what = ['note', id];
  // One flag for all records: an `onDone` that ran for record 7 would also close the sheet of
  // record 8.
  const [isOpen, setOpen] = useState(true);
  const [note, setNote] = useTyped(what, '', 'note');
  const [colour, setColour] = useTyped(what, 'red', 'colour');
  // The options are spread last, so a test can add `mayRepeat` or replace `what` and `onDone`.
  const save = useSubmit(() => send(note, colour), { what, onDone: () => setOpen(false), ...options });

  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <BrandButton title="Open" onPress={() => setOpen(true)} />
      <Sheet visible={isOpen} title="Edit note" sending={save} onClose={() => setOpen(false)}>
        <BrandField label="Note" value={note} onChangeText={setNote} />
        <Chip label="Blue" selected={colour === 'blue'} onPress={() => setColour('blue')} />
        <BrandButton title="Save" loading={save.busy} onPress={save.submit} />
      </Sheet>
    </SafeAreaInsetsContext>
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Note'), text);
const noteShown = () => screen.getByLabelText('Note').props.value;

/**
 * A `send` among the props replaces the deferred one, and the returned `calls` then stay empty. A
 * test that passes its own must watch its own calls.
 */
async function setUp(props: Partial<Props> = {}) {
  const { fn: send, calls } = deferredCalls<unknown, [string, string]>();
  const view = await render(<Editor send={send} {...props} />);
  return { calls, send, ...view };
}

/**
 * The timers are fake, so the sheet finishes its slide only when the clock is moved on.
 */
const slideAway = () => act(() => jest.advanceTimersByTime(1000));

/**
 * Kept outside the hook so that the clock starts a minute later for each test; a fixed start would
 * set it back.
 */
let now = Date.now();
// What one test told the member is long past in the next.
beforeEach(() => jest.useFakeTimers({ now: (now += 60_000) }));
// Most tests use the key `['note', '7']`, and text kept under it survives an unmount. The account
// change drops it before the next test.
afterEach(async () => {
  await act(() => notifyAccountChange());
  jest.useRealTimers();
});

it('is closed from the very tap that sends it until the answer is there', async () => {
  const { fn, calls } = deferredCalls<unknown, [string, string]>();
  // Runs from inside `send`, before React has drawn the chip as disabled, so the form must turn
  // the tap down by what it knows at that moment. Had it got through, the chip would be pressed
  // after the failure.
  const tapInTheSameFrame = () => chip.props.onClick({});
  await setUp({
    send(...typed) {
      tapInTheSameFrame();
      return fn(...typed);
    },
  });
  const chip = screen.getByRole('button', { name: 'Blue' });
  await type('Milk');
  await press('Save');
  await type('Too late');
  expect(chip).toBeDisabled();
  expect(noteShown()).toBe('Milk');

  await act(async () => calls[0]?.reject(REFUSED));
  // The form is in view, so the failure needs no toast.
  expect(device.toasts).toEqual([]);
  expect(chip).toHaveProp('aria-pressed', false);
  await press('Blue');
  await press('Save');
  expect(calls.map(({ args }) => args)).toEqual([
    ['Milk', 'red'],
    ['Milk', 'blue'],
  ]);
  await act(async () => calls[1]?.resolve('saved'));
  await slideAway();
  expect(screen.queryByLabelText('Note')).toBeNull();
});

it('tells a member who has left it of a failure, and has their text when they come back', async () => {
  const { calls, rerender, send } = await setUp();
  await type('Milk');
  await press('Save');
  await press('Close');
  await slideAway();
  await act(async () => calls[0]?.reject(REFUSED));
  expect(device.toasts).toEqual(["Edit note: This didn't go through. What you typed is still there."]);

  // The same `Editor` now shows record 8, which must not inherit the text of record 7.
  await rerender(<Editor id="8" send={send} />);
  await press('Open');
  expect(noteShown()).toBe('');
  await rerender(<Editor id="7" send={send} />);
  expect(noteShown()).toBe('Milk');
});

/**
 * Leaves record 7 on its way with "Milk", as `calls[0]`, and the sheet open for record 8.
 */
async function sendAndOpenNext() {
  const view = await setUp();
  await type('Milk');
  await press('Save');
  await press('Close');
  await slideAway();
  await view.rerender(<Editor id="8" send={view.send} />);
  await press('Open');
  return view;
}

it('does not close the sheet that was opened since for another record', async () => {
  const { calls } = await sendAndOpenNext();
  await act(async () => calls[0]?.resolve('saved'));
  await slideAway();
  expect(screen.getByLabelText('Note')).toBeTruthy();
  expect(device.toasts).toEqual(['Edit note: This has gone through.']);
});

it('takes and sends the next record while one is on its way, each of them once', async () => {
  const { calls, rerender, send } = await sendAndOpenNext();
  await type('Eggs');
  await press('Save');
  await press('Close');
  await slideAway();
  await rerender(<Editor id="7" send={send} />);
  await press('Open');
  // This is record 7 again, still on its way, so the tap adds no third call.
  await press('Save');
  expect(calls.map(({ args: [note] }) => note)).toEqual(['Milk', 'Eggs']);
  // The failure belongs to record 8. Record 7 stays closed until its own answer comes.
  await act(async () => calls[1]?.reject(REFUSED));
  expect(screen.getByLabelText('Note')).toBeDisabled();
  await act(async () => calls[0]?.resolve('saved'));
  await slideAway();
  expect(screen.queryByLabelText('Note')).toBeNull();
});

it('finds the text of a form that was unmounted while it was sent, but no other account does', async () => {
  const { calls, unmount, send } = await setUp();
  await type('Milk');
  await press('Save');
  await unmount();
  await act(async () => calls[0]?.reject(REFUSED));
  expect(device.toasts).toHaveLength(1);

  const again = await render(<Editor send={send} />);
  expect(noteShown()).toBe('Milk');
  // Taken before the unmount, to play an event that arrives after the account has changed. Its
  // text must not turn up for the next account.
  const typeLate = screen.getByLabelText('Note').props.onChangeText;
  await again.unmount();
  await act(() => notifyAccountChange());
  await act(() => typeLate('Eggs'));
  await render(<Editor send={send} />);
  expect(noteShown()).toBe('');
});

// The answer finds the new form by its record: it closes that sheet, and no toast is needed.
it('goes on in the same form that was opened again meanwhile', async () => {
  const { calls, unmount, send } = await setUp();
  await press('Save');
  await unmount();
  await render(<Editor send={send} />);
  await act(async () => calls[0]?.resolve('saved'));
  await slideAway();
  expect(screen.queryByLabelText('Note')).toBeNull();
  expect(device.toasts).toEqual([]);
});

it('asks before it sends again what may have arrived and cannot be looked for', async () => {
  const { calls } = await setUp({ mayRepeat });
  await press('Save');
  await act(async () => calls[0]?.reject(new CodedError('', { kind: 'timeout' })));
  // The count is checked before each choice, so the second round also proves that "Cancel" sent
  // nothing and that the question is asked again.
  for (const choice of ['Cancel', 'Send again']) {
    await press('Save');
    expect(calls).toHaveLength(1);
    await act(async () => device.alerts.press(choice));
  }
  expect(calls).toHaveLength(2);
});

it('asks that of what got no answer, and not of the next record', async () => {
  const { calls, rerender, send } = await setUp({ mayRepeat });
  await press('Save');
  await act(async () => calls[0]?.reject(new CodedError('', { kind: 'timeout' })));
  await rerender(<Editor id="8" send={send} mayRepeat={mayRepeat} />);
  await press('Save');
  expect(calls).toHaveLength(2);
});

// The doubt about the first request outlives the form that sent it, and the newly mounted one has
// to ask.
it('asks that also when the form was left meanwhile', async () => {
  const { calls, unmount, send } = await setUp({ mayRepeat });
  await press('Save');
  await unmount();
  await act(async () => calls[0]?.reject(new CodedError('', { kind: 'timeout' })));
  await render(<Editor send={send} mayRepeat={mayRepeat} />);
  await press('Save');
  expect(calls).toHaveLength(1);
  await act(async () => device.alerts.press('Send again'));
  expect(calls).toHaveLength(2);
});

it('sends a photo that is still being prepared, once it is there', async () => {
  const photo = deferredCalls<string>();
  const sent: string[] = [];
  function Listing() {
    const [picture, setPicture] = useState('none');
    const pick = useSubmit(async () => setPicture(await photo.fn()));
    // At the tap `picture` is still "none". The save has to wait for `pick` and then run with the
    // state that `pick` has set.
    const save = useSubmit(() => sent.push(picture), { after: [pick] });
    return (
      <Form sending={save}>
        <BrandButton title="Photo" onPress={pick.submit} />
        <BrandButton title="Save" loading={save.busy} onPress={save.submit} />
      </Form>
    );
  }
  await render(<Listing />);
  await press('Photo');
  await press('Save');
  expect(screen.getByRole('button', { name: 'Save' })).toBeBusy();
  // A failed photo also calls off the save waiting for it; otherwise `sent` would begin with
  // "none".
  await act(async () => photo.calls[0]?.reject(REFUSED));
  await press('Photo');
  await press('Save');
  await act(async () => photo.calls[1]?.resolve('cat.jpg'));
  expect(sent).toEqual(['cat.jpg']);
});

it('moves on only when the member comes back from another screen', async () => {
  const { fn: send, calls } = deferredCalls<string>();
  const Stack = createNativeStackNavigator();
  const container = createNavigationContainerRef();
  const onDone = jest.fn();
  function Editing() {
    const save = useSubmit(send, { onDone });
    return (
      <Form sending={save} title="Profile">
        <BrandButton title="Save" onPress={save.submit} />
      </Form>
    );
  }
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Editing" component={Editing} />
        <Stack.Screen name="Chat">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await press('Save');
  // "Editing" stays mounted under "Chat" but loses focus, so the success is told by toast and
  // `onDone` waits for the focus to return.
  await act(async () => container.dispatch(StackActions.push('Chat')));
  await act(async () => calls[0]?.resolve('saved'));
  expect(device.toasts).toEqual(['Profile: This has gone through.']);
  expect(onDone).not.toHaveBeenCalled();
  await act(async () => container.goBack());
  expect(onDone).toHaveBeenCalledWith('saved');
});
