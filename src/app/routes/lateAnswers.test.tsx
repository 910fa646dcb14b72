/*
 * Checks that a change whose answer comes late still reaches a member who has left the screen and
 * come back. Each visit in the table fills a form and sends it while the sandbox holds the answer.
 * The screen is then unmounted and rendered again, reads the state without a final answer to the
 * change, and must show the result once the answer is released. A last test covers the opposite
 * case, where another phone has changed the data under a screen that is still open.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import type { ReactElement } from 'react';

import { ScreenNews } from '@/app/push/ScreenNews';
import { MeetRoomsSheet } from '@/calls/meetings/rooms/MeetRoomsSheet';
import { ChannelScreen } from '@/chat/channels/ChannelScreen';
import { EditServicesScreen } from '@/family/services/EditServicesScreen';
import { FamilyChildScreen } from '@/family/supervision/FamilyChildScreen';
import { CorvInJobScreen } from '@/jobs/board/CorvInJobScreen';
import { CorvInCompanyScreen } from '@/jobs/company/CorvInCompanyScreen';
import { CorvInProfileScreen } from '@/jobs/profile/CorvInProfileScreen';
import { CardsTab } from '@/money/bank/cards/CardsTab';
import { extraScreens } from '@/navigation/extraScreens';
import { screens } from '@/navigation/screens';
import { ShippingRates } from '@/seller/shipping/ShippingRates';
import { Creator } from '@/social/fans/creator/Creator';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

/**
 * Presses one after another, as a press may bring up the control that the next name refers to.
 * Promise.all would look for them all at once.
 */
const pressAll = async (...names: string[]) => {
  for (const name of names) await press(name);
};
const write = async (field: string, text: string) =>
  fireEvent.changeText(await screen.findByPlaceholderText(field), text);

/**
 * One row of the table. `open` runs on both visits, but `fill` on the first alone, so whatever
 * `find` meets on the second visit cannot come from what was typed there.
 */
interface Visit {
  what: string;
  member: string;
  /** Where it stands, if that hears of late answers. */
  route?: string;
  view: ReactElement;
  params?: object;
  /** Leads to what is to show, on each visit. */
  open?: () => Promise<void>;
  fill?: () => Promise<unknown>;
  call: string;
  button: string;
  find: () => Promise<unknown>;
}

it.each<Visit>([
  {
    what: 'a contact of a child',
    member: 'ava',
    route: screens.familyChild,
    view: <FamilyChildScreen />,
    params: { childId: '16', linkId: '1', username: 'zoe' },
    open: () => pressAll('Contacts'),
    fill: async () => fireEvent.changeText(await screen.findByLabelText('Approve a contact'), '@noah'),
    call: 'POST family/children/:id/contacts',
    button: 'Approve',
    // Anchored at the start, so the name may go on after the handle but may not merely contain it.
    find: () => screen.findByRole('button', { name: /^@noah/ }),
  },
  {
    what: 'a service',
    member: 'ava',
    route: screens.editServices,
    view: <EditServicesScreen />,
    fill: () => pressAll('Add a service', 'Category', 'Plumbing'),
    call: 'POST profile-services',
    button: 'Save',
    find: () => screen.findByText('Plumbing'),
  },
  {
    what: 'a professional contact',
    member: 'ava',
    route: screens.corvinProfile,
    view: <CorvInProfileScreen />,
    params: { userId: '7' },
    call: 'POST corvin/connections/:userId',
    button: 'Connect',
    find: () => screen.findByRole('button', { name: 'Pending' }),
  },
  {
    what: 'an application',
    member: 'ava',
    route: screens.corvinJob,
    view: <CorvInJobScreen />,
    params: { jobId: '5' },
    fill: () => pressAll('Apply'),
    call: 'POST corvin/jobs/:id/apply',
    button: 'Send application',
    find: () => screen.findByText('Applied'),
  },
  {
    what: 'the facts of a company',
    member: 'ava',
    route: screens.corvinCompany,
    view: <CorvInCompanyScreen />,
    params: { companyId: '6' },
    async fill() {
      await press('Edit company');
      await fireEvent.changeText(await screen.findByLabelText('Industry'), 'Lighthouses');
    },
    call: 'PUT corvin/companies/:id',
    button: 'Save',
    find: () => screen.findByText('Lighthouses'),
  },
  {
    what: 'a meeting room',
    member: 'ava',
    view: <MeetRoomsSheet visible onClose={noop} />,
    fill: () => write('Room name (optional)', 'Pottery'),
    call: 'POST meeting/room',
    button: 'Create room',
    find: () => screen.findByText('Pottery'),
  },
  {
    what: 'a channel’s update',
    member: 'maya',
    view: <ChannelScreen />,
    params: { channelId: '1' },
    fill: () => write('Share an update…', 'Snow at last'),
    call: 'POST channels/:id/messages',
    button: 'Send',
    find: () => screen.findByText('Snow at last'),
  },
  {
    what: 'a country to deliver to',
    member: 'sofia',
    route: screens.shippingRates,
    view: <ShippingRates />,
    params: readSampledRoutes(require).find(({ name }) => name === 'ShippingRates')?.params,
    async fill() {
      await press('+ Add countries');
      await fireEvent.press(await screen.findByRole('checkbox', { name: 'Japan' }));
    },
    call: 'POST shipment/zones',
    button: 'Create',
    find: () => screen.findByText('Delivers to · 7 countries'),
  },
  {
    what: 'a creator’s welcome',
    member: 'kenji',
    view: <Creator />,
    fill: async () => fireEvent.changeText(await screen.findByPlaceholderText(/welcome/i), 'Hello!'),
    call: 'PUT fans/me/creator',
    button: 'Save',
    find: () => screen.findByDisplayValue('Hello!'),
  },
  {
    what: 'the limits of a card',
    member: 'ava',
    route: extraScreens.corvantaBank,
    view: <CardsTab holder="Ava" sandbox={false} />,
    async fill() {
      await press('Spending limits');
      // Takes the first field whose whole value is digits, whatever limit it stands for. Should
      // none appear, findAll rejects and the test fails here.
      const [limit] = await screen.findAllByDisplayValue(/^\d+$/);
      if (limit) await fireEvent.changeText(limit, '321');
    },
    call: 'PUT bank/cards/:id/limits',
    button: 'Save limits',
    // The limits are behind a button again after the second render, so they have to be opened
    // before the new value can be looked for.
    async find() {
      await press('Spending limits');
      await screen.findByDisplayValue('321');
    },
  },
])('shows $what to the member who came back before the answer', async (visit) => {
  // A visit without a route gets an empty name, so it has to show the late answer without news for
  // a named screen.
  const { member, route = '', params, open, fill, call, button, find } = visit;
  // The same element serves both renders. After the unmount React builds it afresh, so no
  // component state carries over from the first visit.
  const view = <ScreenNews name={route}>{visit.view}</ScreenNews>;
  await signInAs(sandbox, member);
  const { unmount } = await render(view, { wrapper: onScreenWith(params) });
  await open?.();
  await settle(sandbox);
  await fill?.();
  // The hold has to be in place before the button is pressed, or the answer could come while the
  // first visit is still on screen.
  const release = await sandbox.hold(call);
  await press(button);
  // Leaving before the request has reached the sandbox would test a change that was perhaps never
  // sent. Exactly one is expected, so a double send fails here too.
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
  await unmount();

  // Counted after the first visit is gone. With 12 requests so far, slice(12) below leaves just
  // those that the second visit makes.
  const before = (await sandbox.requests()).length;
  await render(view, { wrapper: onScreenWith(params) });
  await open?.();
  await waitFor(async () => {
    const reads = (await sandbox.requests()).slice(before);
    // The length is checked as well, because `every` is true for an empty list and the wait would
    // end before the second visit has asked for anything. Once its reads are answered, they cannot
    // bring the change in by themselves after the release.
    expect(reads.length > 0 && reads.every(({ isInWork }) => !isInWork)).toBe(true);
  });
  // Lets the held answer through. It runs in act because the answer may update the mounted second
  // visit, and settling afterwards lets any reads that follow from it finish.
  await act(() => release());
  await settle(sandbox);
  // Each `find` rejects when its element does not turn up, so awaiting it is the assertion.
  await find();
});

it('shows what another phone has done to the member who is refused for it', async () => {
  await signInAs(sandbox);
  const view = (
    <ScreenNews name={extraScreens.corvantaBank}>
      <CardsTab holder="Ava" sandbox={false} />
    </ScreenNews>
  );
  await render(view, { wrapper: onScreenWith() });
  const freeze = await screen.findByRole('switch', { name: 'Freeze card' });
  // Deletes the card through the sandbox instead of the screen, after the switch was found. The
  // press below therefore acts on a card that the screen still shows but the server no longer has.
  await sandbox.actAs('ava', 'DELETE', '/api/bank/cards/1');
  await fireEvent.press(freeze);
  // The refusal must lead the screen to the present state, in which there is no card and one can
  // be activated.
  await screen.findByRole('button', { name: 'Activate the digital card' });
  await settle(sandbox);
});
