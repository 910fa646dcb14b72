/*
 * Sends requests through the configured client to a sandbox server and looks at what a 401 or a
 * 403 leaves behind: the tokens, the stored member, the route and the toasts. Before each test a
 * member is signed in and a navigator of blank screens is mounted on `navigationRef`, so that code
 * outside React can change the route. `Date.now` runs on an offset that outlives a test, as does
 * what the server clock has learnt, so a test that shifts the time far has to bring it back at its
 * end.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { postEvents } from '@/config/analytics/analyticsApi';
import { Auth } from '@/core/api/Auth';
import { bumpAccountEpoch } from '@/core/session/accountEpoch';
import { setEvictionFallback } from '@/core/session/evict';
import { handleAuthFailure } from '@/core/session/handleAuthFailure';
import { tokenUserId } from '@/core/session/jwt';
import { setTokenKeeper } from '@/core/session/renewTokens';
import {
  clearSessionToken,
  getUserToken,
  peekAuthToken,
  setSessionToken,
} from '@/core/session/sessionTokens';
import { withRenewal } from '@/core/session/silentRefresh';
import { quietStorage } from '@/core/storage/quietStorage';
import { getUser } from '@/core/storage/storedUser';
import { store } from '@/core/store/store';
import { watchAccount } from '@/lib/accountChange';
import { DAY_MS } from '@/lib/durations';
import { setTyped, typedTexts } from '@/lib/typedTexts';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { configureHttpClient } from './configureHttpClient';
import { httpClient } from './httpClient';
import { readFailure } from './readFailure';
import { noteServerTime } from './serverClock';

const REFRESH = 'auth/access-refresh-token';
const MINUTE_MS = 60_000;

const sandbox = setUpSandbox();
/**
 * Reaches the same sandbox by another host name, so the answers are alike and only the check for
 * our own hosts can tell them apart.
 */
const foreignUrl = `${sandbox.url.replace('127.0.0.1', 'localhost')}/api/user/me`;
const Stack = createNativeStackNavigator();
const Blank = () => null;

/**
 * Called once per stack at module level: a component made anew in each render would be remounted
 * and lose its route.
 */
const stackOf = (names: string[]) => () => (
  <Stack.Navigator>
    {names.map((name) => (
      <Stack.Screen key={name} name={name} component={Blank} />
    ))}
  </Stack.Navigator>
);
const SignedIn = stackOf(['Home', 'EditProfile']);
const SignedOut = stackOf(['Login', 'Signup', 'SessionExpired', 'AccountSuspended']);

/**
 * Resolves to the status of a success and of a failure alike, so a refused request can be compared
 * instead of caught.
 */
const statusOf = (url = 'user/me') =>
  httpClient.get(url).then(
    ({ status }) => status,
    (error: unknown) => readFailure(error).status,
  );
const request = (url?: string) => act(() => statusOf(url));
const routeName = () => navigationRef.getCurrentRoute()?.name;
/**
 * Skips HTTP to get at the boolean that `handleAuthFailure` resolves to, which `reactToRefusal`
 * drops. The default token is read at the call, so a test that has signed out must pass the old
 * one.
 */
const reportStaleSession = (token = peekAuthToken()) =>
  handleAuthFailure({ plane: 'platform', endpoint: 'user/me', code: 'stale_session', status: 401, token });

/**
 * The route is waited for, since `reactToRefusal` does not await the handling and the request may
 * settle first.
 */
async function expectSignedOutAt(name: string) {
  await waitFor(() => expect(routeName()).toBe(name));
  expect([await getUserToken(), await getUser(), store.getState().appReducer.user ?? null]).toEqual([
    null,
    null,
    null,
  ]);
}

/**
 * Not set back between tests; each one starts a minute later than the last, which is longer than
 * the ten seconds in which the profile notice is not repeated.
 */
let clockOffsetMs = 0;
const realNow = Date.now;
jest.spyOn(Date, 'now').mockImplementation(() => realNow() + clockOffsetMs);

/**
 * Tells the time twice, because `noteServerTime` only doubts its lead at the first contradiction
 * and replaces it at a second that agrees. With the phone a day behind, the first call sets
 * `doubted` to about a day, and the second makes that the known lead.
 */
function hearTime(date: number) {
  for (const now of [Date.now(), Date.now()]) noteServerTime(date, now, now);
}

// The fallback and the keeper are set here since some tests replace them. A fallback that answers
// false means that no other account takes over, so an eviction ends on a signed-out screen.
beforeEach(async () => {
  appLock.send({ type: 'unlocked' });
  clockOffsetMs += MINUTE_MS;
  configureHttpClient();
  setEvictionFallback(async () => false);
  setTokenKeeper(async () => undefined);
  await signInAs(sandbox);
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="App" component={SignedIn} />
        <Stack.Screen name="Auth" component={SignedOut} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

describe('a 401', () => {
  test('renews the session once, and ends it the second time', async () => {
    const firstToken = peekAuthToken();
    const isSameMember = watchAccount();
    await sandbox.expireTokens();
    // Holding the refresh makes all three 401s arrive while one renewal is under way. They have to
    // share it, which the single refresh counted at the end proves.
    const release = await sandbox.hold(REFRESH);

    expect(await Promise.all([statusOf(), statusOf(), statusOf()])).toEqual([401, 401, 401]);
    await release();
    await waitFor(() => expect(peekAuthToken()).not.toBe(firstToken));
    expect(await request()).toBe(200);
    expect(isSameMember()).toBe(true);

    // The renewed token is refused almost at once, so another renewal would not help: the session
    // ends without a second refresh.
    await sandbox.expireTokens();
    await request();
    await expectSignedOutAt('SessionExpired');
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ email: 'ava@example.com' });
    expect(isSameMember()).toBe(false);
    expect(await sandbox.requests(REFRESH)).toHaveLength(1);
    expect(await sandbox.calls('crashReporter', 'captureMessage')).toHaveLength(1);
  });

  test('of one service alone ends no session that the main API takes', async () => {
    const firstToken = peekAuthToken();
    await sandbox.fail('chat/*', { status: 401, times: Infinity });
    expect(await request('chat/rooms')).toBe(401);
    await waitFor(() => expect(peekAuthToken()).not.toBe(firstToken));
    expect(await request('chat/rooms')).toBe(401);
    // The test itself has not asked for `user/me` yet, so this one request is the app's own check
    // whether the main API still takes the token.
    await waitFor(async () => expect(await sandbox.requests('user/me')).toMatchObject([{ status: 200 }]));
    expect([await request(), routeName()]).toEqual([200, 'Home']);
  });

  test('renews it again once the new token has run out in its time', async () => {
    // Goes back before the first renewal and forward after it, so ninety days lie between the two
    // and the offset ends where it began.
    clockOffsetMs -= 90 * DAY_MS;
    await sandbox.expireTokens();
    await request();
    await waitFor(async () => expect(await request()).toBe(200));
    clockOffsetMs += 90 * DAY_MS;
    await sandbox.expireTokens();
    await request();
    await waitFor(async () => expect(await request()).toBe(200));
  });

  test('renews it again also where the clock was put right since it was renewed', async () => {
    clockOffsetMs += DAY_MS;
    expect(await reportStaleSession()).toBe(true);
    clockOffsetMs += 89 * DAY_MS;
    // The server now agrees with the phone, so the 89 days count as time that has really passed
    // since the renewal.
    hearTime(Date.now());
    expect(await reportStaleSession()).toBe(true);
    clockOffsetMs -= 90 * DAY_MS;
    hearTime(realNow());
  });

  // The number is how many answers come between the jump and the expiry. One that contradicts the
  // known time only raises a doubt and a second moves it, so three are enough to settle the new
  // lead, while with none the old lead still stands.
  test.each([
    ['is far ahead', 3],
    ['was put ahead a moment ago', 0],
  ])('renews it on a phone whose clock %s', async (_name, answersSince) => {
    expect(await request()).toBe(200);
    clockOffsetMs += 100 * DAY_MS;
    for (let n = 0; n < answersSince; n += 1) await request();
    await sandbox.expireTokens();
    await request();
    await waitFor(async () => expect(await request()).toBe(200));
    clockOffsetMs -= 100 * DAY_MS;
    hearTime(realNow());
  });

  test('renews it also after a server saw no need to, when only the phone’s clock had been put ahead', async () => {
    expect(await request()).toBe(200);
    clockOffsetMs += 100 * DAY_MS;
    // The server hands back the token in use, as it sees no need for another. Here that must not
    // end the session, nor count as a renewal that would bar the one after the real expiry; after
    // a 401 the same answer does end it.
    await sandbox.answer(REFRESH, { accessToken: peekAuthToken() });
    expect(await request()).toBe(200);
    expect(await sandbox.requests(REFRESH)).toHaveLength(1);
    await sandbox.expireTokens();
    await request();
    await waitFor(async () => expect(await request()).toBe(200));
    clockOffsetMs -= 100 * DAY_MS;
    hearTime(realNow());
  });

  test('leaves a session that works to the next start, should the app end as soon as it is renewed', async () => {
    const { refreshToken } = (await getUserToken()) ?? {};
    // A keeper that never settles stands for an app that ends midway. The handling would hang with
    // it, so it is not awaited; the new tokens must be in the secure store regardless.
    setTokenKeeper(() => new Promise(noop));
    void reportStaleSession();
    const stored = () => device.secureStore.entries.get('userToken')?.password;
    await waitFor(() => expect(stored()).not.toContain(refreshToken));
  });

  test('does not reach a caller who can send again', async () => {
    await sandbox.expireTokens();
    expect(await act(() => withRenewal(() => httpClient.get('user/me')))).toMatchObject({ status: 200 });
  });

  test('does not come for a token that has run out by its own date, also by a clock that is a day behind', async () => {
    clockOffsetMs -= DAY_MS;
    hearTime(realNow());
    // `exp` counts seconds, so this token ran out a minute ago by the real clock. The phone, about
    // a day behind, would by itself take it for good for most of a day; only the server's time
    // shows that it has ended.
    const claims = { exp: realNow() / 1000 - 60, data: { id: tokenUserId(peekAuthToken()) } };
    await setSessionToken(`e30.${btoa(JSON.stringify(claims))}.sign`);
    expect(await request()).toBe(200);
    clockOffsetMs += DAY_MS;
    hearTime(realNow());
  });

  // The spoilers are functions because the token to repeat exists only after `beforeEach` has
  // signed in.
  test.each([
    ['is refused', () => sandbox.revokeTokens()],
    ['is not JSON', () => sandbox.garble(REFRESH)],
    ['brings the same token', () => sandbox.answer(REFRESH, { accessToken: peekAuthToken() })],
  ])('ends the session when the refresh %s', async (_name, spoilRefresh) => {
    await spoilRefresh();

    expect(await act(() => reportStaleSession())).toBe(false);
    await expectSignedOutAt('SessionExpired');
  });

  test.each([
    ['ava', [{ isUnsent: false, fields: { note: 'For the rent' } }]],
    ['liam', []],
  ])('keeps what ava has typed for her: %s finds %j', async (next, found) => {
    setTyped(['transfer'], 'note', 'For the rent');
    await sandbox.revokeTokens();
    await request();
    await expectSignedOutAt('SessionExpired');
    expect(typedTexts.get()).toEqual({});
    await signInAs(sandbox, next);
    expect(Object.values(typedTexts.get())).toEqual(found);
  });

  test.each([
    ['gets no line', () => sandbox.drop(REFRESH)],
    ['finds the back end down', () => sandbox.fail(REFRESH, { status: 503 })],
  ])('keeps the session when the refresh %s, and tries again', async (_name, spoilRefresh) => {
    await spoilRefresh();
    // False means only that nothing was renewed. The session is kept here, whereas a refusal of
    // the refresh gives the same false and ends it.
    expect(await reportStaleSession()).toBe(false);
    expect([routeName(), await getUser()]).toEqual(['Home', expect.objectContaining({ username: 'ava' })]);
    await sandbox.restore();
    expect(await reportStaleSession()).toBe(true);
  });

  test('leaves the screen to a saved account that takes over, and keeps for ava what she typed until then', async () => {
    await sandbox.revokeTokens();
    // Types while the eviction is already under way, so the text must be filed for ava as late as
    // the change of account. Answering true keeps the signed-out screen away.
    setEvictionFallback(async () => {
      setTyped(['transfer'], 'note', 'For the rent');
      return Boolean(await signInAs(sandbox, 'liam'));
    });

    await reportStaleSession();
    expect([routeName(), await request(), typedTexts.get()]).toEqual(['Home', 200, {}]);
    await signInAs(sandbox, 'ava');
    expect(Object.values(typedTexts.get())).toMatchObject([{ fields: { note: 'For the rent' } }]);
  });

  test('whose refresh lands after a switch stores nothing and evicts nobody', async () => {
    const release = await sandbox.hold(REFRESH);
    const handling = reportStaleSession();
    // The switch must come after the refresh has been sent; otherwise there would be no late
    // answer to discard.
    await waitFor(async () => expect(await sandbox.requests(REFRESH)).toHaveLength(1));

    bumpAccountEpoch();
    const { accessToken, refreshToken } = await signInAs(sandbox, 'liam');
    await release();

    expect(await handling).toBe(false);
    expect(await getUserToken()).toEqual({ token: accessToken, refreshToken });
    expect(routeName()).toBe('Home');
  });

  test('changes nothing for somebody who has signed out', async () => {
    const oldToken = peekAuthToken();
    await clearSessionToken('test');

    await reportStaleSession(oldToken);
    expect([await request(), routeName()]).toEqual([401, 'Home']);
  });

  // The refusals are held until somebody has signed in, so requests sent without a token are
  // answered while one exists. Both rules cover three requests, which lets the fourth through to
  // show that the new session works.
  test.each([['missing_token'], ['stale_session']])(
    'of %s to requests without a token says nothing of a member who has signed in since',
    async (code) => {
      await clearSessionToken('test');
      await sandbox.fail('user/me', { status: 401, code, times: 3 });
      const release = await sandbox.hold('user/me', { times: 3 });
      const earlier = Promise.all([statusOf(), statusOf(), statusOf()]);
      await waitFor(async () => expect(await sandbox.requests('user/me')).toHaveLength(3));

      const { accessToken } = await signInAs(sandbox);
      await act(release);
      expect(await earlier).toEqual([401, 401, 401]);
      expect([await request(), peekAuthToken(), routeName()]).toEqual([200, accessToken, 'Home']);
    },
  );

  test('to somebody who signs in at that moment signs nobody out', async () => {
    await clearSessionToken('test');
    // Makes the next read of stored JSON sign a member in before it answers, so the sign-in lands
    // in the middle of the handling. It applies once, which leaves later reads as they are.
    jest.spyOn(quietStorage, 'getJson').mockImplementationOnce(() => signInAs(sandbox).then(getUser));
    await request();
    await waitFor(() => expect(peekAuthToken()).not.toBeNull());
    expect([await request(), routeName()]).toEqual([200, 'Home']);
  });

  test('for a missing token sends a known member to sign in', async () => {
    await sandbox.fail('user/me', { status: 401, code: 'missing_token' });

    await request();
    await expectSignedOutAt('Login');
  });
});

// A token is in use while the login is refused, so `isOfAddedAccount` stops the reaction before
// the code is looked at. The same codes from `user/me` do end the session.
test.each([
  [403, 'USER_DISABLED'],
  [403, 'USER_DEACTIVATED'],
  [401, 'missing_token'],
])('a %s %s to an account that is being added says nothing of the one in use', async (status, code) => {
  await sandbox.fail('auth/login-with-google', { status, code });
  await act(() => expect(Auth.googlelogin({ googleToken: '' })).rejects.toThrow());
  expect([routeName(), await request()]).toEqual(['Home', 200]);
});

describe('a 403', () => {
  async function refuse(error: string, { url, args }: { url?: string; args?: object } = {}) {
    // `readFailure` takes the code from the body's `error` first, and `args` carries the end of a
    // block.
    await sandbox.fail('user/me', { status: 403, body: { error, args } });
    expect(await request(url)).toBe(403);
  }

  test.each([
    ['USER_DISABLED', 'AccountSuspended'],
    ['USER_DEACTIVATED', 'Signup'],
  ])('%s ends the session at %s', async (code, route) => {
    await refuse(code);
    await expectSignedOutAt(route);
  });

  // The request carries the token of the member who left, and `reactToRefusal` compares its user
  // id with that of the present token. Without that check the late refusal would close the next
  // member's account.
  test.each([
    ['of the next one', () => signInAs(sandbox, 'liam')],
    ['to whoever is about to sign in', () => clearSessionToken('test')],
  ])('to a member who has left says nothing %s', async (_, leave) => {
    const earlier = peekAuthToken();
    await leave();
    const token = peekAuthToken();
    await sandbox.fail('analytics/events', { status: 403, code: 'USER_DEACTIVATED' });
    await act(() => expect(postEvents('1', [], earlier)).rejects.toThrow());
    expect([routeName(), peekAuthToken()]).toEqual(['Home', token]);
  });

  test('asks for a complete profile once in ten seconds', async () => {
    await refuse('PROFILE_INCOMPLETE');
    await refuse('PROFILE_INCOMPLETE');
    expect(device.toasts).toEqual(['Add a profile photo and a cover to use Corvanta']);
    expect(routeName()).toBe('EditProfile');

    clockOffsetMs += 11_000;
    await refuse('PROFILE_INCOMPLETE');
    expect(device.toasts).toHaveLength(2);
  });

  // Only an end that can be read and is near is told as a time; a far one and an unreadable one
  // get the general words.
  test.each([
    [
      new Date(realNow() + 30 * MINUTE_MS).toISOString(),
      /^Access temporarily blocked\. Try again after \d\d:\d\d.* or contact support@/,
    ],
    ['2999-01-01T00:00:00Z', /^Access blocked for security reasons/],
    ['soon', /^Access blocked for security reasons/],
  ])('tells of a block that ends %s', async (expiresAt, notice) => {
    await refuse('IP_BLOCKED', { args: { expiresAt } });
    expect(device.toasts).toEqual([expect.stringMatching(notice)]);
  });

  test('from a foreign host can only tell of a block', async () => {
    // The block is handled before the check of the host, the other three codes after it, hence a
    // single toast.
    for (const code of ['PROFILE_INCOMPLETE', 'USER_DISABLED', 'USER_DEACTIVATED', 'IP_BLOCKED'])
      await refuse(code, { url: foreignUrl });

    expect(device.toasts).toEqual([expect.stringMatching(/^Access blocked/)]);
    expect([routeName(), await request()]).toEqual(['Home', 200]);
  });
});
