/*
 * Tests the sheet that ticks people and asks them together, above all what it tells the member
 * when a request gets no answer. Each test brings its own `load` and `submit`, and `load` serves
 * both the list and the later look at who was asked. Toasts and calls of `onClose` are the main
 * outcomes.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { useEffect, useEffectEvent } from 'react';

import { FailedLoads } from '@/lib/failedLoads';
import { device } from '@/testing/device';
import { useSheet } from '@/ui/overlays/useSheet';

import { type AddPeopleLabels, AddPeopleSheet } from './AddPeopleSheet';

/**
 * Each label reads as its own key, so the button is found as 'actionN' and a toast says 'sentOne'.
 * `fill` leaves these texts as they are.
 */
const labels = new Proxy({}, { get: (_target, name) => String(name) }) as AddPeopleLabels;
const SHEET = { reloadKey: '1', max: 7, labels, errorText: String };
const LIAM = { id: '2', username: 'liam', fullName: 'Liam Carter', invited: false };
const MAYA = { id: '4', username: 'maya', fullName: 'Maya Lind', invited: false };

it('stays open when the answer to an earlier opening comes late', async () => {
  const answer = Promise.withResolvers<number>();
  const onClose = jest.fn();
  const sheet = (visible: boolean) => (
    <AddPeopleSheet
      visible={visible}
      {...SHEET}
      load={async () => [LIAM]}
      submit={() => answer.promise}
      onClose={onClose}
      onHidden={() => {}}
    />
  );
  const view = await render(sheet(true));
  await fireEvent.press(await screen.findByText('Liam Carter'));
  await fireEvent.press(screen.getByText('actionN'));

  // Closing and opening again gives the content a new key. The one that still waits for its answer
  // is unmounted, and must not close its successor.
  await view.rerender(sheet(false));
  await view.rerender(sheet(true));
  await act(async () => answer.resolve(1));
  expect(onClose).not.toHaveBeenCalled();
});

it.each([
  ['takes people for asked who are marked so after a lost answer', false, 'sentOne'],
  ['takes nobody for asked again who was marked so before', true, 'Error: No answer'],
])('%s', async (_, wasInvited, toast) => {
  // Liam is ticked with this mark. With false he is fresh and counts once he is marked; with true
  // nobody is fresh, the count is 0 and the error is shown.
  let invited = wasInvited;
  await render(
    <AddPeopleSheet
      visible
      {...SHEET}
      load={async () => [{ ...LIAM, invited }]}
      submit={async () => {
        // Set before the throw: the service has done its work and only the answer is lost.
        invited = true;
        throw new Error('No answer');
      }}
      onClose={() => {}}
      onHidden={() => {}}
    />,
  );
  await fireEvent.press(await screen.findByText('Liam Carter'));
  await fireEvent.press(screen.getByText('actionN'));
  await waitFor(() => expect(device.toasts).toEqual([toast]));
});

it('takes nobody for asked by the second try who was asked by the first', async () => {
  const onClose = jest.fn();
  const asked: string[] = [];
  const load = jest.fn(async () => [LIAM, MAYA].map((one) => ({ ...one, invited: asked.includes(one.id) })));
  const submit = jest.fn().mockRejectedValue(new Error('No answer'));
  await render(
    <AddPeopleSheet visible {...SHEET} load={load} submit={submit} onClose={onClose} onHidden={() => {}} />,
  );
  await fireEvent.press(await screen.findByText('Liam Carter'));
  // The next `load` is the look at who was asked. Its failure counts as 0, which leaves the sheet
  // unsure from here on.
  load.mockRejectedValueOnce(new Error('No answer'));
  await fireEvent.press(screen.getByText('actionN'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  asked.push(LIAM.id);

  // Both are fresh in the second try, but only Liam is marked. That 1 of 2 may stem from the first
  // try, so the error stands. Once Maya is marked too, 2 of 2 settles it in the third.
  await fireEvent.press(screen.getByText('Maya Lind'));
  await fireEvent.press(screen.getByText('actionN'));
  await waitFor(() => expect(device.toasts).toEqual(Array(2).fill('Error: No answer')));
  asked.push(MAYA.id);
  await fireEvent.press(screen.getByText('actionN'));
  await waitFor(() => expect(device.toasts.at(-1)).toBe('sent'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

it.each([
  ['those whom the first has asked', [LIAM, MAYA], 'sent'],
  ['the one whom the first has asked', [LIAM], 'sentOne'],
  ['nobody where the first asked nobody either', [], 'none'],
])('a second try that finds nobody left to ask tells of %s', async (_, asked, toast) => {
  let isAsked = false;
  const load = jest.fn(async () =>
    [LIAM, MAYA].map((one) => ({ ...one, invited: isAsked && asked.includes(one) })),
  );
  // The second try answers 0, which has the unsure sheet count the marks again: 2 give 'sent', 1
  // gives 'sentOne' and 0 gives 'none'.
  const submit = jest.fn(async () => 0).mockRejectedValueOnce(new Error('No answer'));
  await render(
    <AddPeopleSheet visible {...SHEET} load={load} submit={submit} onClose={() => {}} onHidden={() => {}} />,
  );
  for (const { fullName } of [LIAM, MAYA]) await fireEvent.press(await screen.findByText(fullName));
  load.mockRejectedValueOnce(new Error('No answer'));
  await fireEvent.press(screen.getByText('actionN'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  isAsked = true;
  await fireEvent.press(screen.getByText('actionN'));
  await waitFor(() => expect(device.toasts).toEqual(['Error: No answer', toast]));
});

it('shares the link once the sheet has left the screen', async () => {
  const onShare = jest.fn();
  function Opener() {
    const sheet = useSheet();
    // As an effect event it can be left out of the effect's dependencies, so the sheet opens once,
    // on mount.
    const show = useEffectEvent(sheet.open);
    useEffect(() => show(), []);
    return (
      <AddPeopleSheet
        {...sheet.props}
        {...SHEET}
        load={async () => [LIAM]}
        submit={async () => 1}
        onShareLink={() => sheet.closeThen(onShare)}
      />
    );
  }
  await render(<Opener />);
  await fireEvent.press(await screen.findByText('shareLink'));
  await waitFor(() => expect(onShare).toHaveBeenCalledTimes(1));
});

it('has people who could not be read asked for again soon, as nothing there does so', async () => {
  const onFailure = jest.fn((..._failure: unknown[]) => noop);
  const load = async () => Promise.reject(new Error('No answer'));
  await render(
    <FailedLoads value={onFailure}>
      <AddPeopleSheet visible {...SHEET} load={load} submit={jest.fn()} onClose={noop} onHidden={noop} />
    </FailedLoads>,
  );
  await screen.findByText('Error: No answer');
  // Only the last call counts here, and it has to carry the error, a function and false.
  expect(onFailure).toHaveBeenLastCalledWith(expect.any(Error), expect.any(Function), false);
});
