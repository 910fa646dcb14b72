/*
 * Drives the relations screens and API functions against a sandbox, mainly where an answer is
 * lost, a reload fails or another device has acted in between. Signing in as somebody else halfway
 * lets one test play both sides of a request, and direct API calls play the member's other phone
 * while a screen is open. Outcomes are read from the toasts, the screen, the recorded requests and
 * the relations loaded afterwards. `settle` is awaited where a step could leave calls under way.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { EditRelationsScreen } from './EditRelationsScreen';
import { RelationRequestsScreen } from './RelationRequestsScreen';
import {
  acceptRelation,
  cancelRelationRequest,
  declineRelation,
  getMyRelations,
  getUserRelations,
  proposeFamily,
  removePartner,
  setRelationshipStatus,
} from './relationsApi';

const sandbox = setUpSandbox();
const NOAH = '5';

const button = (name: string | RegExp) => screen.findByRole('button', { name });
/**
 * Each name is looked up only when its turn comes, since a button may exist only because of the
 * press before it.
 */
const pressAll = async (...names: (string | RegExp)[]) => {
  for (const name of names) await userEvent.press(await button(name));
};
/**
 * The two search fields share a label, so position tells them apart: 0 is the partner's and 1 the
 * new relative's, as long as the chosen status takes a partner.
 */
const pick = async (field: number, text: string, name: RegExp) => {
  await userEvent.type((await screen.findAllByLabelText('Search a person'))[field]!, text);
  await pressAll(name);
};

it('names a partner on both profiles once they have agreed, and on neither after a removal', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  // The removal is held open while the status form is filled in, to prove that finishing it does
  // not wipe what was typed meanwhile. "Save" stays disabled until then, hence the wait before it
  // is pressed.
  const release = await sandbox.hold('DELETE relations/family/:id');
  await pressAll('Remove: Liam Carter', 'Engaged');
  await pick(0, 'noah', /^Noah Lindqvist/);
  await act(release);
  await waitFor(async () => expect(await button('Save')).toBeEnabled());
  await pressAll('Save');
  expect(await screen.findByText('Waiting for confirmation: Noah Lindqvist')).toBeOnTheScreen();
  expect(screen.getAllByLabelText('Search a person')).toHaveLength(2);
  // One save gives both toasts: the first because an id came back for a request, the second for
  // the save as such.
  expect(device.toasts).toEqual(['Request sent', 'Saved']);

  await signInAs(sandbox, 'noah');
  const [request] = (await getMyRelations()).incoming;
  // Being asked changes nothing on the receiver's own profile until they accept.
  expect((await getMyRelations()).status).toBeUndefined();
  await acceptRelation(request!.id, 'public');
  await signInAs(sandbox, 'ava');
  // Only the visibility changes after the partner has agreed, so another 'Saved' must follow
  // without a second 'Request sent'.
  await userEvent.press(screen.getAllByRole('button', { name: 'Public' })[0]!);
  await pressAll('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Request sent', 'Saved', 'Saved']));

  await signInAs(sandbox, 'sofia');
  const engaged = { status: 'engaged', partner: { name: 'Ava Moretti' } };
  expect((await getUserRelations(NOAH)).status).toMatchObject(engaged);
  await signInAs(sandbox, 'ava');
  // The removal takes place but its answer is lost. `removePartner` has to resolve all the same,
  // and the other profile must no longer name a partner.
  await sandbox.lose('DELETE relations/partner');
  await removePartner();
  expect((await getUserRelations(NOAH)).status?.partner).toBeUndefined();
});

it('parts nobody from a partner whom another phone has named since', async () => {
  await signInAs(sandbox, 'maya');
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await button(/^Remove: Omar/);
  // From here to the second sign-in as Maya, the API calls replace the partner while the open
  // screen still offers to remove Omar.
  await removePartner();
  const married = { status: 'married', since: null, visibility: 'public' } as const;
  await setRelationshipStatus({ ...married, partnerUserId: NOAH });
  await signInAs(sandbox, 'noah');
  await acceptRelation((await getMyRelations()).incoming[0]!.id, 'public');
  await signInAs(sandbox, 'maya');
  await pressAll(/^Remove: Omar/);
  expect(await button(/^Remove: Noah/)).toBeOnTheScreen();
  // The single DELETE is the direct call made above. Pressing the outdated button must not add
  // one, for it would have parted Maya from Noah.
  expect(await sandbox.requests('DELETE relations/partner')).toHaveLength(1);
});

it('does not ask a partner anew who has parted since, when only who sees the status was changed', async () => {
  await signInAs(sandbox, 'ava');
  const engaged = { status: 'engaged', since: null, visibility: 'public', partnerUserId: NOAH } as const;
  await setRelationshipStatus(engaged);
  await signInAs(sandbox, 'noah');
  await acceptRelation((await getMyRelations()).incoming[0]!.id, 'public');
  await signInAs(sandbox, 'ava');
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await button('Remove: Noah Lindqvist');

  // Noah parts while Ava stays signed in, so her open form still holds him as the partner.
  await sandbox.actAs('noah', 'DELETE', '/api/relations/partner');
  await userEvent.press(screen.getAllByRole('button', { name: 'Only me' })[0]!);
  await pressAll('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Saved']));
  // Sending the form as it stood would have proposed to Noah again, and that request would show up
  // here.
  expect((await getMyRelations()).outgoing).toEqual([]);
});

it('leaves the status that another phone has set, when only who sees it was changed here', async () => {
  await signInAs(sandbox, 'ava');
  const married = {
    status: 'married',
    since: '2020-06-15',
    visibility: 'public',
    partnerUserId: null,
  } as const;
  await setRelationshipStatus(married);
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await screen.findByDisplayValue('2020-06-15');
  // The form was opened with 'married' and a date, and the stored status changes behind it. The
  // save must then carry over 'single' and alter the visibility alone.
  await setRelationshipStatus({ ...married, status: 'single', since: null });
  await userEvent.press(screen.getAllByRole('button', { name: 'Only me' })[0]!);
  await pressAll('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Saved']));
  expect((await getMyRelations()).status).toMatchObject({ status: 'single', visibility: 'only_me' });
  await settle(sandbox);
});

// In the first run the status is merely picked; in the second a save has already been tried and
// never arrived. Either way the acceptance gives Ava a partner and a date that her form has never
// held, and her later save must not erase them.
it.each([
  ['is being chosen', false],
  ['got no answer', true],
])(
  'keeps the partner who was agreed to on another phone, while a first status %s here',
  async (_, isUnheard) => {
    await signInAs(sandbox, 'liam');
    const married = { status: 'married', since: '2020-06-15', visibility: 'public' } as const;
    await setRelationshipStatus({ ...married, partnerUserId: '1' });
    await signInAs(sandbox, 'ava');
    await render(<EditRelationsScreen />, { wrapper: onScreen });
    await pressAll('Married');
    if (isUnheard) {
      await sandbox.drop('PUT relations/status');
      await pressAll('Save');
      await waitFor(() => expect(device.toasts).toHaveLength(1));
      await settle(sandbox);
    }
    const proposal = (await getMyRelations()).incoming.find(({ kind }) => kind === 'partner');
    await acceptRelation(proposal!.id, 'public');
    await pressAll('Save');
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Saved'));
    expect((await getMyRelations()).status).toMatchObject({
      partner: { name: 'Liam Carter' },
      since: '2020-06-15',
    });
  },
);

it('names the partner again in a status that is taken back after a try without an answer', async () => {
  await signInAs(sandbox, 'maya');
  const { status } = await getMyRelations();
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await pressAll('Single');
  // The save gets no answer, nor does the read that could settle its fate, so the app cannot know
  // whether 'single' was stored.
  await loseForGood(sandbox, 'PUT relations/status', 'GET relations/me', () => pressAll('Save'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  await pressAll('Married', 'Save');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Saved'));
  // The form is back to what it was opened with, so a comparison with that state alone would find
  // nothing to send. The new request shows that partner and date were named again.
  expect((await getMyRelations()).outgoing).toMatchObject([{ to: status!.partner, since: status!.since }]);
});

it('says that nobody else sees the status only once that is so', async () => {
  await signInAs(sandbox, 'ava');
  await setRelationshipStatus({ status: 'single', since: null, visibility: 'public', partnerUserId: null });
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await button('Save');
  await userEvent.press(screen.getAllByRole('button', { name: 'Only me' })[0]!);
  // A dropped call never takes effect, so 'Saved' would be untrue. With `lose`, further down, the
  // change does take effect and only its answer is missing, so there the toast is due.
  await sandbox.drop('PUT relations/status');
  await pressAll('Save');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  expect(device.toasts).not.toContain('Saved');
  await settle(sandbox);
  await sandbox.lose('PUT relations/status');
  await pressAll('Save');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Saved'));
  expect((await getMyRelations()).status).toMatchObject({ visibility: 'only_me' });
  await settle(sandbox);
});

it('takes no earlier request to somebody for one that never arrived', async () => {
  await signInAs(sandbox, 'ava');
  // Two older requests to Noah are already waiting, one as 'sibling' and one as 'engaged' without
  // a date. The attempts below differ only in the role and in the date, and neither arrives. A
  // check that compared just the person would take the old requests for the new ones and report
  // success.
  await proposeFamily(NOAH, 'sibling', 'public');
  await setRelationshipStatus({
    status: 'engaged',
    since: null,
    visibility: 'public',
    partnerUserId: NOAH,
  });
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await button('Save');
  await pick(1, 'noah', /^Noah Lindqvist/);
  await sandbox.drop('POST relations/family');
  await pressAll('Cousin', 'Add a family member');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  await pick(0, 'noah', /^Noah Lindqvist/);
  await userEvent.type(screen.getByLabelText('Since (YYYY-MM-DD)'), '2020-06-15');
  await sandbox.drop('PUT relations/status');
  await pressAll('Save');
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  await settle(sandbox);
  expect(device.toasts).toEqual(Array(2).fill('Something went wrong'));
});

it('keeps what is typed about the status while a relative is added, and sends no date without a partner', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await pressAll('Married');
  await userEvent.type(screen.getByLabelText('Since (YYYY-MM-DD)'), '2020-06-15');
  // Liam is a relative already, so the proposal is refused, and the role must still be selected
  // afterwards.
  await pick(1, 'liam', /^Liam Carter/);
  await pressAll('Sibling', 'Add a family member');
  await waitFor(() => expect(device.toasts).toEqual(['Already linked']));
  expect(await button('Sibling')).toBeSelected();

  await pressAll('Remove: Liam Carter');
  expect(await screen.findByText('Nothing added yet')).toBeOnTheScreen();
  expect(screen.getByLabelText('Since (YYYY-MM-DD)')).toHaveDisplayValue('2020-06-15');

  // Typed but not picked: the save stops at the toast before anything is sent. The list of PUT
  // requests at the end, with its single entry, relies on that.
  await userEvent.type(screen.getAllByLabelText('Search a person')[0]!, 'noah');
  await pressAll('Save');
  expect(device.toasts).toEqual(['Already linked', 'Choose a person from the list.']);
  // 'Single' takes no partner, so the leftover search text no longer blocks the save, and the date
  // typed earlier goes out as null.
  await pressAll('Single', 'Save');
  await waitFor(async () =>
    expect(await sandbox.requests('PUT relations/status')).toMatchObject([
      { body: { status: 'single', partnerUserId: null, since: null } },
    ]),
  );
});

it('says nothing of a failure when only the list after a change cannot be read', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await pressAll('Single');
  const save = await sandbox.hold('PUT relations/status');
  await pressAll('Save');
  // `save` reads the relations before it sends the PUT. Breaking that read before the PUT is under
  // way would make the save itself fail.
  await waitFor(async () => expect(await sandbox.requests('PUT relations/status')).toHaveLength(1));
  const release = await sandbox.hold('GET relations/me');
  await sandbox.fail('GET relations/me');
  await act(save);
  // The third read is the one that follows the change; opening the screen and `save` account for
  // the two before it.
  await waitFor(async () => expect(await sandbox.requests('GET relations/me')).toHaveLength(3));
  // On a bad line it fails long after "Saved".
  await new Promise((pass) => setTimeout(pass, 600));
  await act(release);
  await waitFor(async () => expect(await button('Save')).toBeEnabled());
  expect(device.toasts).toEqual(['Saved']);
});

it('shows what was saved about a relative, also when the list cannot be read again', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await button('Remove: Liam Carter');
  // With reading out of action for both changes below, the new visibility and the missing row can
  // only come from the row's own update of the loaded data.
  await sandbox.fail('GET relations/me', { times: 9 });
  // The first is the status's.
  const onlyMe = () => screen.getAllByRole('button', { name: 'Only me' })[1]!;
  await userEvent.press(onlyMe());
  await waitFor(() => expect(onlyMe()).toBeSelected());
  await settle(sandbox);
  await pressAll('Remove: Liam Carter');
  expect(await screen.findByText('Nothing added yet')).toBeOnTheScreen();
  await settle(sandbox);
});

it('shows no partner who was removed and no request that was withdrawn, also when the list cannot be read again', async () => {
  await signInAs(sandbox, 'maya');
  await proposeFamily('2', 'cousin', 'public');
  const engaged = { status: 'engaged', since: null, visibility: 'public' } as const;
  // Two partner proposals and the family one are now open together, which gives three requests to
  // withdraw before the partner is removed.
  for (const partnerUserId of ['3', NOAH]) await setRelationshipStatus({ ...engaged, partnerUserId });
  await render(<EditRelationsScreen />, { wrapper: onScreen });
  await userEvent.type(await screen.findByLabelText('Since (YYYY-MM-DD)'), '1');
  await sandbox.fail('GET relations/me', { times: 9 });
  // Reading fails throughout this loop, so each button can vanish only through the local update
  // that follows its call.
  for (const name of [/^Cancel: Liam/, /^Cancel: Sofia/, /^Cancel: Noah/, /^Remove: Omar/]) {
    await pressAll(name);
    await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
    await settle(sandbox);
  }
  await sandbox.restore();
  await pressAll('Save');
  // Index 2, because the two proposals made at the start were requests 0 and 1. The null proves
  // that the removed partner has left the form, too, and is not asked anew.
  await waitFor(async () =>
    expect((await sandbox.requests('PUT relations/status'))[2]).toMatchObject({
      body: { partnerUserId: null },
    }),
  );
  await settle(sandbox);
});

// In the first run the request still waits, so its button must stay. In the second the member is
// linked already, which speaks against a decline: that counts as failed as well, but the reloaded
// list no longer has the request. Both runs give exactly one toast.
it.each([
  ['Accept', 'never arrives', undefined],
  ['Decline', 'comes after another phone has accepted', 'accept'],
])('calls a partner’s request unanswered where "%s" %s', async (name, _, meanwhile) => {
  await signInAs(sandbox, 'omar');
  const engaged = { status: 'engaged', since: null, visibility: 'public' } as const;
  await setRelationshipStatus({ ...engaged, partnerUserId: '4' });
  await signInAs(sandbox, 'maya');
  const [request] = (await getMyRelations()).incoming;
  await render(<RelationRequestsScreen />, { wrapper: onScreen });
  await button(name);
  if (meanwhile) await acceptRelation(request!.id, 'public');
  await sandbox.drop(`POST relations/requests/:id/${name.toLowerCase()}`);
  await pressAll(name);
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  expect(screen.queryAllByRole('button', { name })).toHaveLength(meanwhile ? 0 : 1);
});

it.each(['Accept', 'Decline'])('"%s" counts as done where another phone has done it first', async (name) => {
  await signInAs(sandbox, 'ava');
  await render(<RelationRequestsScreen />, { wrapper: onScreen });
  await button(name);
  const [request] = (await getMyRelations()).incoming;
  // The other phone gives the same answer as the one pressed next. 'followers' matters here, being
  // what the untouched card sends: a link with another visibility would not count as accepted.
  await (name === 'Accept' ? acceptRelation(request!.id, 'followers') : declineRelation(request!.id));
  await pressAll(name);
  expect(await screen.findByText('No requests')).toBeOnTheScreen();
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

it('answers a request once, and offers another try when the list fails', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET relations/me');
  await render(<RelationRequestsScreen />, { wrapper: onScreen });
  // The first load fails and the retry succeeds. The visibility has to be picked before "Accept",
  // as it travels with that call, and the expectation below allows for one call only.
  await pressAll('Try again', 'Only me', 'Accept');
  expect(await screen.findByText('No requests')).toBeOnTheScreen();
  expect(await sandbox.requests('POST relations/requests/:id/accept')).toMatchObject([
    { body: { visibility: 'only_me' } },
  ]);
});

it('keeps who is to see a relative while the request is scrolled out of sight', async () => {
  await signInAs(sandbox, 'ava');
  // Forty cards are far more than fit into a view 800 high, so the first may be unmounted on the
  // way to 6000. Its choice survives because it is noted outside the card.
  const incoming = Array.from({ length: 40 }, (_, id) => ({
    id: id + 1,
    kind: 'family',
    relation: 'cousin',
  }));
  await sandbox.answer('GET relations/me', { data: { incoming } });
  await render(<RelationRequestsScreen />, { wrapper: onScreen });
  const cards = () => screen.findAllByRole('button', { name: 'Only me' });
  await userEvent.press((await cards())[0]!);
  for (const y of [6000, 0]) {
    const nativeEvent = {
      contentOffset: { x: 0, y },
      contentSize: { width: 400, height: 12_000 },
      layoutMeasurement: { width: 400, height: 800 },
    };
    await fireEvent.scroll((await cards())[0]!, { nativeEvent });
  }
  expect((await cards())[0]).toBeSelected();
});

it('counts a request as withdrawn that another phone has withdrawn first, but none that was agreed to', async () => {
  await signInAs(sandbox, 'ava');
  const ask = async () => {
    await proposeFamily(NOAH, 'brother', 'public');
    return (await getMyRelations()).outgoing[0]!;
  };
  const first = await ask();
  await cancelRelationRequest(first);
  // The request is gone already, which is just what was wanted, so this must resolve and not
  // throw.
  await cancelRelationRequest(first);

  const second = await ask();
  await signInAs(sandbox, 'noah');
  await acceptRelation(second.id, 'public');
  await signInAs(sandbox, 'ava');
  // This request has left the list as well, but by being accepted. A link came of it, so reporting
  // it as withdrawn would be wrong.
  await expect(cancelRelationRequest(second)).rejects.toThrow();
});
