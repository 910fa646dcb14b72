/*
 * Runs the invitation and permission screens against a sandbox server, and checks both what the
 * seller sees and what was sent. The first tests cover inviting, the others changing rights while
 * requests fail, get lost, arrive late or cross a colleague's change. They mostly press chips,
 * wait for the traffic to settle, and then compare the chips, the toasts and the recorded
 * requests.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { SubAccounts } from '@/core/api/SubAccounts';
import { createEmitter } from '@/lib/createEmitter';
import { readList } from '@/lib/read';
import { RecordNews } from '@/lib/recordNews';
import { losesWork } from '@/lib/useTyped';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AddStaff } from './AddStaff';
import { EditPermissions } from './EditPermissions';
import { readStaffMember, readStaffMemberDetails } from './staffRecords';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'sofia'));

/**
 * Labels such as View occur in several tasks, so a chip is found by its name and its place among
 * those of that name.
 */
const chip = (name: string, at = 0) => screen.getAllByRole('button', { name })[at]!;

it('invites whoever was typed, with exactly the rights that are marked', async () => {
  await render(<AddStaff />, { wrapper: onScreen });
  // The tasks start folded, so both are opened before their chips can be found.
  await fireEvent.press(await screen.findByText('Orders'));
  await fireEvent.press(screen.getByText('Customers'));
  await fireEvent.changeText(screen.getByPlaceholderText('Email'), 'nobody@example.com');
  await fireEvent.changeText(screen.getByPlaceholderText('Username'), 'hana');
  // Both fields share one invitee, so typing the username has emptied this one.
  expect(screen.getByPlaceholderText('Email')).toHaveDisplayValue('');

  // Both tasks have a right of this name.
  await fireEvent.press(chip('View'));
  await fireEvent.press(chip('Cancel'));
  await fireEvent.press(chip('View', 1));
  // The second press takes the first View back. The list goes from ['11'] to ['11', '13'], then
  // ['11', '13', '31'], and ends as ['13', '31'].
  await fireEvent.press(chip('View'));
  expect(chip('View')).not.toBeSelected();
  expect(chip('View', 1)).toBeSelected();

  // So Back asks.
  expect(losesWork(['staff invitation'])).toBe(true);
  await fireEvent.press(screen.getByText('Invite'));
  await waitFor(() => expect(device.toasts).toEqual(['Email sent Succsessfully']));
  // Once the invitation is sent, leaving loses nothing.
  expect(losesWork(['staff invitation'])).toBe(false);
  expect(await sandbox.requests('POST subaccounts/verify/send-email')).toMatchObject([
    {
      body: {
        email: 'hana',
        deletepermissionIds: [],
        updatepermissionIds: ['13', '31'],
        storeIds: ['all'],
      },
    },
  ]);
  // An invitation alone adds nobody to the staff.
  expect(readList(await SubAccounts.getSubAccounts(), readStaffMember)).toHaveLength(2);
});

it('asks before it sends a second mail to whom the first one may have reached', async () => {
  await render(<AddStaff />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByPlaceholderText('Username'), 'hana');
  // The request is recorded but its answer never comes, so the screen can't know whether the mail
  // went out.
  await sandbox.lose('POST subaccounts/verify/send-email');
  await fireEvent.press(screen.getByText('Invite'));
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^No answer came/)]));
  await fireEvent.press(screen.getByText('Invite'));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Cancel'));
  // Still one request: the second press only opened the question, and Cancel sent nothing.
  expect(await sandbox.requests('POST subaccounts/verify/send-email')).toHaveLength(1);
});

it('shows the rights that hold after a change has failed, and sends changes in their order', async () => {
  await render(<EditPermissions />, { wrapper: onScreenWith({ data: '16' }) });
  await screen.findByText('zoe');
  // Only the first change is refused, so the second shows that a failure doesn't hold up what
  // follows it.
  await sandbox.fail('PUT subaccounts', { status: 403 });
  await fireEvent.press(chip('Fulfil'));
  await fireEvent.press(chip('Edit'));
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));

  await waitFor(() => expect(chip('Fulfil')).toBeSelected());
  expect(chip('Edit')).toBeSelected();
  // The order matters here: the refused removal of 12 comes first, then the granting of 23.
  expect(await sandbox.requests('PUT subaccounts')).toMatchObject([
    { body: { deletepermissionIds: ['13', '12'], updatepermissionIds: [], storeIds: ['7'] } },
    { body: { deletepermissionIds: [], updatepermissionIds: ['23'], storeIds: ['7'] } },
  ]);
  const held = readStaffMemberDetails(await SubAccounts.getStaffDetails('16')).permissions;
  const heldIds = Object.values(held)
    .flat()
    .filter(({ selected }) => selected);
  // 12 is still held because its removal was refused, and 23 has been added.
  expect(heldIds.map(({ id }) => id)).toEqual(['11', '12', '23', '31']);
});

it('gives back no right and no store that somebody else has taken away meanwhile', async () => {
  await render(<EditPermissions />, { wrapper: onScreenWith({ data: '16' }) });
  await screen.findByText('zoe');
  const { email } = readStaffMemberDetails(await SubAccounts.getStaffDetails('16'));
  const theirs = { email, deletepermissionIds: ['12'], updatepermissionIds: [], storeIds: ['1'] };
  // The colleague's change goes past the screen, which still shows 12 as selected.
  await sandbox.actAs('sofia', 'PUT', '/market/subaccounts', theirs);
  await fireEvent.press(chip('Cancel'));
  await settle(sandbox);
  // From what it shows, the screen would send ['11', '12', '13']. The request has neither 12 nor
  // the former store, so it was built on the rights and stores that hold now.
  expect(await sandbox.requests('PUT subaccounts')).toContainEqual(
    expect.objectContaining({
      body: { email, deletepermissionIds: [], updatepermissionIds: ['11', '13'], storeIds: ['1'] },
    }),
  );
  expect(chip('Cancel')).toBeSelected();
  expect(chip('Fulfil')).not.toBeSelected();
});

it('leaves no mark that may be wrong when the line is gone', async () => {
  await render(<EditPermissions />, { wrapper: onScreenWith({ data: '16' }) });
  await screen.findByText('zoe');
  // Several reads in a row fail, enough for the screen to offer another try instead of showing
  // chips.
  await sandbox.drop('GET subaccounts/:userId', { times: 3 });
  await fireEvent.press(chip('Fulfil'));
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('zoe');
  // The chip follows the details that were read again, not the press.
  expect(chip('Fulfil')).toBeSelected();
});

it('shows no right again that is being taken away when a push renews the screen', async () => {
  const news = createEmitter();
  await render(
    <RecordNews value={news.subscribe}>
      <EditPermissions />
    </RecordNews>,
    { wrapper: onScreenWith({ data: '16' }) },
  );
  await screen.findByText('zoe');
  // The delay keeps the removal under way while the push makes the screen read again.
  await sandbox.delay('PUT subaccounts', 1000);
  await fireEvent.press(chip('Fulfil'));
  await act(async () => news.emit());
  await waitFor(async () => expect(await sandbox.requests('GET subaccounts/:userId')).toHaveLength(2));
  await settle(sandbox);
  expect(chip('Fulfil')).not.toBeSelected();
});

it('shows what holds to a seller who leaves during a change, and comes back', async () => {
  const first = await render(<EditPermissions />, { wrapper: onScreenWith({ data: '16' }) });
  await screen.findByText('zoe');
  // Holds the change back until release is called, so that leaving and coming back both happen
  // before it is answered.
  const release = await sandbox.hold('PUT subaccounts');
  await fireEvent.press(chip('Fulfil'));
  // Without this wait the screen could be gone before the change was sent at all.
  await waitFor(async () => expect(await sandbox.requests('PUT subaccounts')).toHaveLength(1));
  await first.unmount();
  await render(<EditPermissions />, { wrapper: onScreenWith({ data: '16' }) });
  await release();
  await screen.findByText('zoe');
  expect(chip('Fulfil')).not.toBeSelected();
});

it('takes a right away without calling it a failure when only the answer got lost', async () => {
  await render(<EditPermissions />, { wrapper: onScreenWith({ data: '16' }) });
  await screen.findByText('zoe');
  // The server carries the change out and only the answer is lost, so the right is gone and there
  // is nothing to complain about.
  await sandbox.lose('PUT subaccounts');
  await fireEvent.press(chip('Fulfil'));
  await settle(sandbox);
  expect(chip('Fulfil')).not.toBeSelected();
  expect(device.toasts).toEqual([]);
});
