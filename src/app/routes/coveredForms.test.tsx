/*
 * Checks that a form which was sent leaves the stack even if another screen covers it when the
 * answer comes. Each case mounts a real navigator with the form on top of Below, fills in what is
 * needed and sends it while the call is held. Above is then pushed, the answer let go, and Above
 * taken away again. What shows up beneath has to be Below, or the screen that the case names as
 * its next.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { Stores } from '@/core/api/Stores';
import { readStores } from '@/market/store/StoreRecord';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import type { RouteName } from '@/navigation/RouteParams';
import { DriverApi } from '@/services/driver/courier/DriverApi';
import { DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { StaysApi } from '@/services/stays/StaysApi';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { screenOf } from './screenOf';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
/**
 * Renders nothing: of Below, Above and the next screen, only the route name counts.
 */
const Blank = () => null;

interface Form {
  route: RouteName;
  member?: string;
  /**
   * A function, because the table is built before any test runs. The loads in it need the member
   * who is signed in later.
   */
  params?: () => object | Promise<object>;
  /**
   * Left out where the form can be sent as it opens.
   */
  fill?: () => Promise<unknown>;
  send: string;
  call: string;
  /** Where it leads. Without one it closes. */
  next?: RouteName;
}

const tick = (name: RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }));

it.each<Form>([
  {
    route: 'AddStaff',
    member: 'sofia',
    fill: () => fireEvent.changeText(screen.getByPlaceholderText('Username'), 'hana'),
    send: 'Invite',
    call: 'POST subaccounts/verify/send-email',
  },
  {
    route: 'Addstore',
    member: 'sofia',
    params: async () => ({ data: readStores(await Stores.list())[0] }),
    fill: () => fireEvent.changeText(screen.getByLabelText('Store name'), 'Clay for all'),
    send: 'Save',
    call: 'PUT stores/:id',
  },
  {
    route: 'StaysPropertyForm',
    member: 'sofia',
    params: async () => {
      const app = await StaysApi.application();
      return { app, property: app.host?.properties[0] };
    },
    send: 'Send for review',
    call: 'PUT stays/host/properties/:id',
  },
  {
    route: 'DriverApply',
    member: 'kenji',
    params: async () => ({ driver: await DriverApi.me() }),
    fill: () => tick(/^I work as an independent driver/),
    send: 'Send again',
    call: 'POST driver/apply',
  },
  {
    route: 'DriverCorvXApply',
    member: 'marco',
    params: async () => ({ application: await DriverRidesApi.application() }),
    // The tick waits until the place found by the first tap is on the page.
    fill: async () => {
      await press(/Use my location/);
      await screen.findByText('Milan (IT)');
      await tick(/^My details are true/);
    },
    send: 'Send again',
    call: 'POST driver/corvx/apply',
  },
  {
    route: 'AiVideoStudio',
    fill: async () => {
      await fireEvent.press(screen.getByText('From text'));
      await fireEvent.changeText(screen.getByLabelText('What should the video show?'), 'Dunes');
    },
    send: 'Generate',
    call: 'POST ai-video/jobs',
    next: 'AiVideoResult',
  },
])(
  'leaves $route once it was sent beneath another screen',
  async ({ route, member, params, fill, send, call, next = 'Below' }) => {
    // Comes before the render, as `params` may ask the back end for this member's own data.
    await signInAs(sandbox, member);
    await loadAppConfig();
    appLock.send({ type: 'unlocked' });
    // `params` is awaited while the element is being built, so the form mounts with its data at
    // hand. Below lies under it from the start, which gives the form somewhere to close to.
    await render(
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: [{ name: 'Below' }, { name: route, params: await params?.() }] }}
      >
        <Stack.Navigator>
          <Stack.Screen name="Below" component={Blank} />
          {next !== 'Below' && <Stack.Screen name={next} component={Blank} />}
          <Stack.Screen name="Above" component={Blank} />
          <Stack.Screen name={route} component={screenOf(route)} />
        </Stack.Navigator>
      </NavigationContainer>,
      { wrapper: withStore },
    );
    // A screen is loaded at its first use.
    await screen.findByRole('button', { name: send });
    await settle(sandbox);
    // Runs only on a settled page: the getBy queries in it throw at once if a field isn't there
    // yet.
    await fill?.();
    // Held before the press, so that no answer can come before the form is covered.
    const release = await sandbox.hold(call);
    await press(send);
    await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
    // Falls between the logged request and its release. Pushed earlier, it could cover a form that
    // has sent nothing; later, the answer would find the form still on top.
    await act(async () => navigationRef.dispatch(StackActions.push('Above')));
    await release();
    await settle(sandbox);
    // Uncovers what is left. Had the form stayed, the current route would be 'AddStaff', say, and
    // not 'Below'; 'AiVideoStudio' has to have made room for 'AiVideoResult'.
    await act(async () => navigationRef.goBack());
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(next));
  },
);
