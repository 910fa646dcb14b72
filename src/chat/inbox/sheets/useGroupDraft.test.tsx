import { act, render, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { useEffect } from 'react';

import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { Form } from '@/ui/screen/Form';

import { type GroupHandlers, useGroupDraft } from './useGroupDraft';

const sandbox = setUpSandbox();

let draft: ReturnType<typeof useGroupDraft>;

function Probe(handlers: GroupHandlers) {
  const now = useGroupDraft(handlers);
  useEffect(() => void (draft = now));
  return <Form sending={now.creation}>{null}</Form>;
}

test('a group that is made after its maker has left the form is listed, and does not open', async () => {
  await signInAs(sandbox, 'ava');
  const handlers = { onCreated: jest.fn(), onDone: jest.fn() };
  const view = await render(<Probe {...handlers} />, { wrapper: onScreen });
  await act(async () =>
    draft.change({ name: 'Climbers', description: 'Tuesdays', members: [{ id: '2' }, { id: '3' }] }),
  );
  await sandbox.hold('POST conversation/group');
  await act(async () => draft.creation.submit());
  await view.unmount();
  await sandbox.restore();

  await waitFor(() => expect(handlers.onCreated).toHaveBeenCalledTimes(1));
  await waitFor(() => expect(device.toasts).toContain('Group created'));
  expect(handlers.onDone).not.toHaveBeenCalled();
});

test('a group whose answer got lost is opened when it is changed and sent again, and no second one is made', async () => {
  await signInAs(sandbox, 'ava');
  const handlers = { onCreated: jest.fn(), onDone: jest.fn() };
  await render(<Probe {...handlers} />, { wrapper: onScreen });
  await act(async () =>
    draft.change({ name: 'Climbers', description: 'Tuesdays', members: [{ id: '2' }, { id: '3' }] }),
  );
  await loseForGood(sandbox, 'POST conversation/group', 'GET conversation', () =>
    act(async () => draft.creation.submit()),
  );
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/may have gone through/)]));
  await act(async () => draft.change({ description: 'Wednesdays' }));
  await act(async () => draft.creation.submit());
  await waitFor(() => expect(handlers.onDone).toHaveBeenCalledTimes(1));
  expect(handlers.onCreated).toHaveBeenCalledTimes(1);
  expect(device.toasts.at(-1)).toMatch(/^Your first try went through/);
  expect(await sandbox.requests('POST conversation/group')).toHaveLength(1);
});

test('whoever cannot be in a group is taken out again, with the reason', async () => {
  await signInAs(sandbox, 'ava');
  await render(<Probe onCreated={noop} onDone={noop} />, { wrapper: onScreen });
  await act(async () => draft.addMember({ id: '' }));
  expect(draft.draft.members).toEqual([]);
  expect(device.toasts).toEqual(['This user is not active']);
});
