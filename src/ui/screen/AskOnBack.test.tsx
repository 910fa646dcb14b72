/*
 * Checks when a form asks before it throws work away, and what an answer does. A small advert form
 * and a review sheet are opened above a `Cover` screen, changed, and then left by Back, a close
 * button, a push or a sign-out. The tests read the open alerts, the current route and `inUse`,
 * which lists the forms that would lose something. Typed values are stored under `WHAT` outside
 * the components, so one form can find what another left.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { notifyAccountChange } from '@/lib/accountChange';
import { useAtStake } from '@/lib/useAtStake';
import { useSubmit } from '@/lib/useSubmit';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { inUse, mayGo } from '@/navigation/inUse';
import { navigationRef } from '@/navigation/navigationRef';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';

import { BrandScreen } from './BrandScreen';
import { Form } from './Form';

const WHAT = ['advert'];
const STORY = 'A round table of oak, with room for six and a scratch that nobody sees.';
const SAVED = { title: 'Table', story: STORY };

/**
 * Leaves each send pending until a test resolves or rejects it through `calls`, in the order of
 * sending.
 */
const { fn: send, calls } = deferredCalls<unknown>();

/**
 * Holds work of several kinds: texts and photos in `useTyped`, and papers in plain state, which
 * count because `useAtStake` is told of them.
 */
function Advert() {
  const [typed, setTyped] = useTyped<Partial<typeof SAVED>>(WHAT, {}, 'texts', SAVED);
  const [, setPhotos] = useTyped<readonly string[]>(WHAT, [], 'photos');
  const [isNew, setNew] = useTyped(WHAT, false, 'is new');
  const [papers, setPapers] = useState<Record<string, string>>({});
  useAtStake(WHAT, papers);
  const save = useSubmit(send, { what: WHAT, onDone: () => navigationRef.goBack() });
  // Names no `what`, so sending it does not cover the texts and photos.
  const switchHours = useSubmit(async () => {});
  // Typed texts lie over the saved ones: once `title` is typed, `story` still shows what `SAVED`
  // holds.
  const fieldOf = (name: keyof typeof SAVED) => ({
    label: name,
    value: { ...SAVED, ...typed }[name],
    onChangeText: (text: string) => setTyped((now) => ({ ...now, [name]: text })),
  });
  return (
    <BrandScreen title="Advert" sending={[save, switchHours]}>
      <BrandField {...fieldOf('title')} />
      <BrandField {...fieldOf('story')} />
      <Chip label="Photo" onPress={() => setPhotos((now) => [...now, 'a.jpg'])} />
      <Chip
        label="Template"
        onPress={() => {
          // Changes three values in one tap, which the table below expects to pass without a
          // question, unlike two texts typed one by one.
          setTyped({ title: 'Desk', story: `${STORY} ${STORY}` });
          setNew(true);
        }}
      />
      <Chip label="Passport" onPress={() => setPapers({ ...papers, passport: 'b.jpg' })} />
      <Chip label="Permit" onPress={() => setPapers({ ...papers, permit: 'c.jpg' })} />
      <Chip label="New" selected={isNew} onPress={() => setNew(!isNew)} />
      <BrandButton title="Save" loading={save.busy} onPress={save.submit} />
      <BrandButton title="Save the hours" onPress={switchHours.submit} />
    </BrandScreen>
  );
}

/**
 * The same form, but what is typed in it outlives it, so leaving loses nothing.
 */
function KeptAdvert() {
  useKeepTyped(WHAT);
  return <Advert />;
}

/**
 * Ends with `Cover` beneath and the form on top, so that Back has a screen to lead to and
 * `shown()` tells whether the form was left.
 */
async function open(component = Advert) {
  const view = await renderCoverable(component);
  await act(async () => navigationRef.dispatch(StackActions.replace('Cover')));
  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  return view;
}

const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);
const back = () => act(async () => device.app.pressBack());
const answer = (button: string) => act(async () => device.alerts.press(button));
const shown = () => navigationRef.getCurrentRoute()?.name;

// Empties the array in place, because `calls` is the very one that `send` fills.
beforeEach(() => calls.splice(0));
// Drops what was typed, as the last test shows, so that no test starts with the texts of another.
afterEach(() => act(() => notifyAccountChange()));

// The last column tells whether Back asks. One photo or one document passes, three photos or two
// documents do not; 80 characters without a space count as little, eleven more words as much.
it.each<[string, () => Promise<unknown>, boolean]>([
  ['nothing', async () => {}, false],
  ['a word', () => type('title', 'Desk'), false],
  ['a word of a long text', () => type('story', STORY.replace('oak', 'pine')), false],
  ['a photo', () => press('Photo'), false],
  ['a text that was changed back', () => type('story', 'x').then(() => type('story', STORY)), false],
  ['one tap that fills in several fields', () => press('Template'), false],
  ['the same tap twice', () => press('Template').then(() => press('Template')), false],
  ['such a tap and a word', () => press('Template').then(() => type('title', 'Shelf')), false],
  ['a code', () => type('title', 'x7Kq'.repeat(20)), false],
  ['a document', () => press('Passport'), false],
  ['two documents', () => press('Passport').then(() => press('Permit')), true],
  [
    'many photos',
    () =>
      press('Photo')
        .then(() => press('Photo'))
        .then(() => press('Photo')),
    true,
  ],
  ['a long text', () => type('story', `${STORY} It comes with four chairs, also of oak, and a bench.`), true],
  ['two texts', () => type('title', 'Desk').then(() => type('story', 'Of pine')), true],
  ['a photo and a choice', () => press('Photo').then(() => press('New')), true],
  ['a word and a photo', () => type('title', 'Desk').then(() => press('Photo')), true],
])('asks before Back throws away what is more than a word or two: %s', async (_work, change, asks) => {
  await open();
  await change();
  await back();
  expect(device.alerts.open).toHaveLength(asks ? 1 : 0);
  expect(shown()).toBe(asks ? 'Tested' : 'Cover');
  // Nor does a link or a push.
  expect(
    inUse
      .get()
      .map(({ kind }) => kind)
      .includes('form'),
  ).toBe(asks);
  if (!asks) return;
  await answer('Stay');
  expect(shown()).toBe('Tested');
  // After "Stay" a second try must ask anew, here through the screen's own button.
  await press('Back');
  await answer('Leave');
  expect(shown()).toBe('Cover');
  expect(device.alerts.open).toEqual([]);
});

/**
 * The smallest mix that asks: by the table above, neither the word nor the photo would do so
 * alone.
 */
async function change() {
  await type('title', 'Desk');
  await press('Photo');
}

// Goes through three stages with one form: left while the send is pending, opened again after it
// failed with the text still there, and closed by `onDone` once the second send succeeds.
it('asks about nothing that is on its way, did not arrive, or was saved', async () => {
  await open();
  await change();
  await press('Save');
  await back();
  expect(shown()).toBe('Cover');
  await act(async () => calls[0]?.reject(new Error('No answer')));

  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  expect(screen.getByLabelText('title')).toHaveDisplayValue('Desk');
  await back();
  expect(shown()).toBe('Cover');

  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  await press('Save');
  await act(async () => calls[1]?.resolve('saved'));
  expect(shown()).toBe('Cover');
  expect(device.alerts.open).toEqual([]);
});

// The form lists both submits in `sending`, yet the one that succeeded did not carry the changes,
// so they are still at stake.
it('asks about what another button of the form has not sent', async () => {
  await open();
  await change();
  await press('Save the hours');
  await back();
  expect(device.alerts.open).toHaveLength(1);
  await answer('Stay');
});

it.each([
  ['Leave', true],
  ['Stay', false],
])('puts one question for Back and for a push that comes over it: %s', async (button, isLeft) => {
  await open();
  await change();
  await back();
  // Asked for while the alert from Back is open. It joins that question, so one answer settles
  // both, and is awaited only after the answer.
  const mayOpen = mayGo(inUse.get());
  await answer(button);
  expect(device.alerts.open).toEqual([]);
  expect(await mayOpen).toBe(isLeft);
  expect(shown()).toBe(isLeft ? 'Cover' : 'Tested');
  if (isLeft) return;
  await back();
  expect(device.alerts.open).toHaveLength(1);
  await answer('Stay');
});

it('puts one question for two forms that go together, as at a sign-out', async () => {
  await open();
  await change();
  // A second form over the first, with the same `WHAT`.
  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  const mayLeave = mayGo(inUse.get());
  await answer('Leave');
  expect(device.alerts.open).toEqual([]);
  expect(await mayLeave).toBe(true);
});

/**
 * Hands `sending` to the sheet itself, while `ReviewInSteps` leaves that to a `Form` inside its
 * step. Both ways must guard the text.
 */
function Review() {
  const [isOpen, setOpen] = useState(true);
  const [text, setText] = useTyped(WHAT, '', 'review');
  const save = useSubmit(send, { what: WHAT });
  return (
    <Sheet visible={isOpen} title="Review" sending={save} onClose={() => setOpen(false)}>
      <BrandField label="text" value={text} onChangeText={setText} />
    </Sheet>
  );
}

function KeptReview() {
  useKeepTyped(WHAT);
  return <Review />;
}

/** Its form is there for one of its steps only. */
function ReviewInSteps() {
  const [isOpen, setOpen] = useState(true);
  return (
    <Sheet visible={isOpen} title="Review" onClose={() => setOpen(false)}>
      <ReviewStep />
    </Sheet>
  );
}

function ReviewStep() {
  const [text, setText] = useTyped(WHAT, '', 'review');
  const save = useSubmit(send, { what: WHAT });
  return (
    <Form sending={save}>
      <BrandField label="text" value={text} onChangeText={setText} />
    </Form>
  );
}

it.each([
  ['a sheet', Review],
  ['the sheet of a form', ReviewInSteps],
])('asks before %s throws a long text away, however it is closed', async (_, Tested) => {
  await open(Tested);
  // A closing sheet shows this overlay, so its absence means open.
  const isOpen = () => screen.queryByTestId('leaving-overlay') === null;
  await type('text', STORY);
  // The event a native modal sends for the system's Back; the Close button follows below.
  await fireEvent(screen.getByLabelText('Review'), 'requestClose');
  await answer('Stay');
  expect(isOpen()).toBe(true);
  await press('Close');
  await answer('Leave');
  expect(isOpen()).toBe(false);
  expect(shown()).toBe('Tested');
});

it('closes a sheet whose text is kept without a question', async () => {
  await open(KeptReview);
  await type('text', STORY);
  await press('Close');
  expect(device.alerts.open).toEqual([]);
  expect(screen.getByTestId('leaving-overlay')).toBeOnTheScreen();
});

it('asks about nothing that outlives the form', async () => {
  await open(KeptAdvert);
  await change();
  await back();
  expect(shown()).toBe('Cover');
});

it('closes the form alone, should another screen have come over the question', async () => {
  await open();
  await change();
  await back();
  // A second Back while the question is open must not add another.
  await back();
  expect(device.alerts.open).toHaveLength(1);
  // "Leave" must now remove the form from beneath this screen. A plain step back would take the
  // new screen off instead.
  await act(async () => navigationRef.dispatch(StackActions.push('Cover', { isPush: true })));
  await answer('Leave');
  expect(navigationRef.getRootState()?.routes).toMatchObject([
    { name: 'Cover' },
    { name: 'Cover', params: { isPush: true } },
  ]);
  expect(device.alerts.open).toEqual([]);
});

it('asks for nothing more once the form has gone under the question', async () => {
  await open();
  await change();
  await back();
  // The form is gone before the answer, so "Leave" has nothing left to close and must not fail.
  await act(async () => navigationRef.dispatch(StackActions.popToTop()));
  await answer('Leave');
  expect(shown()).toBe('Cover');
});

it('leaves nothing for a member who has signed in over the question', async () => {
  await open();
  await change();
  await back();
  // The question belongs to the account before. Its "Leave" no longer closes the form, which shows
  // the saved title again.
  await act(() => notifyAccountChange());
  await answer('Leave');
  await waitFor(() => expect(screen.getByLabelText('title')).toHaveDisplayValue('Table'));
  expect(shown()).toBe('Tested');
});
