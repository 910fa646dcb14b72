/*
 * Tests the navigation shell from the start of the app to its links, lock, tabs and analytics,
 * with the real App rendered against a sandbox server and a simulated device. Before each test a
 * member is signed in and the one-time questions of a first start are settled. A test then
 * prepares storage or switches, calls startApp, moves with open or a pending link, and reads the
 * result from navigationRef. What a start depends on has to be set before startApp, because the
 * boot routine reads it there.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { unlockApp } from '@/accounts/lock/pages/lockPageExits';
import { requestMagicLink } from '@/accounts/magicLink/requestMagicLink';
import { openAccountSwitcher } from '@/accounts/saved/accountUi';
import { markNeedsReauth } from '@/accounts/saved/markNeedsReauth';
import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { App } from '@/app/App';
import { hasBooted } from '@/app/boot/bootState';
import { handleUrl } from '@/app/links/handleUrl';
import { completeSignIn } from '@/app/links/signInLinks';
import { setAdConsent } from '@/config/ads/adConsent';
import type { AnalyticsEvent } from '@/config/analytics/AnalyticsEvent';
import { flush } from '@/config/analytics/analyticsSession';
import { overrideBuildSwitches } from '@/config/buildSwitches';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { storedSession } from '@/core/session/storedSession';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { getSecurityPin, setSecurityPin } from '@/core/storage/appLock';
import { constants } from '@/core/storage/constants';
import { setTutorialDisabled } from '@/core/storage/preferences';
import { removeUser, setUser } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { setUnseenChat, updateUser } from '@/core/store/slices/appActions';
import { SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { openPayHome } from '@/money/keys/openPayHome';
import { myWallet } from '@/money/keys/record/phoneWallet';
import { extraScreens } from '@/navigation/extraScreens';
import { canGoBack, goBack, navigate, navigateByName } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screenLink, setPendingLink } from '@/navigation/pendingLinks';
import { resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';
import { biometrics } from '@/platform/biometrics';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { toast } from '@/ui/toast';

// The shell alone is under test: every route shows the same plain screen.
jest.mock('@/app/routes/featureRoutes', () => ({
  featureRoutes: { ...require('@/testing/plainRoutes').plainRoutes, ...require('@/news/routes').routes },
  topicOf: () => undefined,
}));

const sandbox = setUpSandbox();

const currentRoute = () => navigationRef.getCurrentRoute()?.name;
/**
 * The first root route holds the nested stack. The result is undefined while that route has no
 * navigator state of its own.
 */
const appStack = () => navigationRef.getRootState()?.routes[0]?.state?.routes.map(({ name }) => name);
/**
 * The act lets the renders that follow a move finish before the next expectation reads the state.
 */
const open = (name: string, params?: object) => act(async () => navigateByName(name, params));

async function startApp() {
  // The flag lives outside the component tree and stays true after an earlier start. Without the
  // reset, the wait below would pass at once in a test that starts the app twice.
  hasBooted.set(false);
  await render(<App />);
  await waitFor(() => expect(hasBooted.get()).toBe(true));
}

beforeEach(async () => {
  await signInAs(sandbox);
  // Without this mark the start signs the member out, as the first test shows by removing it.
  await storage.setItem(constants.b200ReauthMigrationDone, '1');
  await setTutorialDisabled();
  // Else its question comes a while after the first start, before or after the alerts of a test.
  await setAdConsent(false);
});

afterEach(() => {
  // Some tests turn the offline wallet off, and the override would otherwise reach the tests after
  // them.
  overrideBuildSwitches({ isOfflineWalletEnabled: true });
  SocketUtil.disconnect();
  jest.restoreAllMocks();
});

test('a session from before the migration is signed out', async () => {
  await storage.removeItem(constants.b200ReauthMigrationDone);
  await setSecurityPin('1234');
  await startApp();
  // The member lands outside, but the PIN is still stored, unlike after the unfinished sign-out in
  // the next test.
  expect([currentRoute(), await getSecurityPin()]).toEqual([screens.landing, '1234']);
});

test('a sign-out that was cut short is finished, with no lock left for whoever comes next', async () => {
  await signInAs(sandbox, 'liam');
  await syncActiveAccount();
  await markNeedsReauth('2');
  await signInAs(sandbox);
  await setSecurityPin('1234');
  // The session and the stored user go while the PIN stays, which is the state that an interrupted
  // sign-out leaves. The start has to remove the PIN as well.
  await Promise.all([storedSession.remove(), removeUser()]);
  await startApp();
  expect([currentRoute(), getCurrentUser(), await getSecurityPin()]).toEqual([screens.landing, null, null]);
});

test('a member whose record cannot be read at once comes to their lock, and one whose record never can stays signed in', async () => {
  await setSecurityPin('1234');
  // One read fails and later ones work, so the start can still get at the record and come to the
  // lock.
  device.storage.failNext('read', constants.userInfo);
  await startApp();
  expect(currentRoute()).toBe(screens.SecurityFlow);

  jest.spyOn(console, 'warn').mockImplementation();
  const getItem = storage.getItem;
  // Now each read of the user record throws, however often it is tried. Other keys go to the
  // function kept above, so the session and the PIN stay readable.
  jest.spyOn(storage, 'getItem').mockImplementation((key) => {
    if (key === constants.userInfo) throw new Error('The storage is broken');
    return getItem(key);
  });
  await startApp();
  // The landing page shows, yet the token and the PIN are still there: an unreadable record must
  // not count as a sign-out.
  expect([currentRoute(), peekAuthToken(), await getSecurityPin()]).toEqual([
    screens.landing,
    expect.any(String),
    '1234',
  ]);
});

test('from the code of a forgotten PIN, back leads to the form that asked for it', async () => {
  await setSecurityPin('1234');
  await startApp();
  await open(screens.RecoverySecurityPin);
  await open(screens.otpVerification, { email: 'ava@example.com' });
  await act(async () => goBack());
  expect(currentRoute()).toBe(screens.RecoverySecurityPin);
});

test('a lock that cannot be read keeps the app shut, and links wait behind it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // The failed read is of the biometry setting. No PIN is set here, so it is the failure alone
  // that brings up the lock.
  device.storage.failNext('read', constants.enabledBiometry);
  await startApp();

  setPendingLink(screenLink(screens.connectSocials));
  await open(screens.PostDetail, { postId: '1' });
  await open(screens.fennik);
  // A pending link and two direct moves have been tried, and none of them got in front of the
  // lock. The link is kept and opens after unlockApp.
  expect(currentRoute()).toBe(screens.SecurityFlow);
  expect(canGoBack()).toBe(false);

  await act(async () => unlockApp());
  await waitFor(() => expect(currentRoute()).toBe(screens.connectSocials));
});

test('the wallet onboarding does not come before the lock', async () => {
  overrideBuildSwitches({ isOfflineWalletEnabled: false });
  // This record has no wallet address, which together with the switch above would call for the
  // onboarding. The PIN set next has to win over it.
  await setUser({ id: '1', username: 'ava' });
  await setSecurityPin('1234');
  await startApp();
  expect(currentRoute()).toBe(screens.SecurityFlow);
});

test('a wallet set-up that was all there is ends with the app below it', async () => {
  overrideBuildSwitches({ isOfflineWalletEnabled: false });
  await setUser({ id: '1', username: 'ava' });
  await startApp();
  // The onboarding is the sole screen at this point, so there is nothing to go back to.
  expect([currentRoute(), canGoBack()]).toEqual([screens.walletOnboardingWelcome, false]);

  // The address is 0x and 40 hex digits, '12' twenty times over. With it in the store the member
  // counts as having a wallet, and openPayHome can put the pay home above the app, which makes
  // going back possible.
  await act(async () => store.dispatch(updateUser({ smartAccountAddress: `0x${'12'.repeat(20)}` })));
  await act(async () => openPayHome());
  await waitFor(() => expect([currentRoute(), canGoBack()]).toEqual([screens.corvantaPayHome, true]));
});

test('a member whose account has no wallet is led to the one that this phone made', async () => {
  overrideBuildSwitches({ isOfflineWalletEnabled: false });
  await setUser({ id: '1', username: 'ava' });
  // This mark is the one difference from the test before, where the same member came to the
  // onboarding.
  await (await myWallet()).markEverCreated();
  await startApp();
  await waitFor(() => expect(currentRoute()).toBe(screens.corvantaPayHome));
});

test('after five minutes away, the lock lies over the app, which is there again after the PIN', async () => {
  // A cancelled prompt leaves the PIN as the way in, which the digits below then use.
  const prompt = jest.spyOn(biometrics, 'prompt').mockResolvedValue('cancelled');
  await setSecurityPin('1234');
  await startApp();
  await act(async () => unlockApp());

  async function stayAway(durationMs: number) {
    // The clock is frozen at the present moment, so the time spent inside the test does not count.
    // The later Date.now() returns that frozen value, which makes the absence exactly durationMs
    // long.
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
    await act(async () => device.app.setState('background'));
    now.mockReturnValue(Date.now() + durationMs);
    await act(async () => device.app.setState('active'));
    now.mockRestore();
  }

  // Five minutes are 300,000 ms. This absence is one millisecond short and leaves the app open,
  // while the later one meets the limit exactly and locks it.
  await stayAway(299_999);
  expect(prompt).not.toHaveBeenCalled();
  await open(screens.walletReceive);
  await act(async () => openAccountSwitcher());
  expect(await screen.findByText('Add account')).toBeOnTheScreen();
  await stayAway(300_000);

  expect(await screen.findByText('Enter your PIN')).toBeOnTheScreen();
  // The sheet is out of reach beneath the lock but not closed: it is found again after the PIN.
  expect(screen.queryByRole('button', { name: 'Add account' })).toBeNull();
  // Both are raised while the lock is up. Neither may show on it, and neither may be lost: they
  // appear after the PIN, the toast behind the welcome.
  await act(async () => {
    toast.show('Liam accepted');
    showAlert({ title: 'Maya declined' });
  });
  expect([device.toasts, device.alerts.open]).toEqual([[], []]);

  for (const digit of ['1', '2', '3', '4', 'Confirm']) await fireEvent.press(screen.getByText(digit));
  await waitFor(() => expect(screen.queryByText('Enter your PIN')).toBeNull());
  // The same two screens as before the absence, so the lock has not replaced the stack.
  expect(appStack()).toEqual(['BottomTab', 'WalletReceive']);
  expect(screen.getByText('Add account')).toBeOnTheScreen();
  await waitFor(() => expect(device.toasts).toEqual(['Welcome!', 'Liam accepted']));
  expect(device.alerts.open).toMatchObject([{ title: 'Maya declined' }]);
});

test('one navigate reaches stack screens and tabs, and never mounts a second app', async () => {
  await startApp();

  await open(screens.walletReceive);
  await open(screens.profileHubView, { userId: '2' });
  // The same member again adds no screen, while user '3' gets one of its own. Three moves
  // therefore leave two profile pages.
  await open(screens.profileHubView, { userId: '2' });
  await open(screens.profileHubView, { userId: '3' });
  expect(appStack()).toEqual(['BottomTab', 'WalletReceive', 'ProfileHubView', 'ProfileHubView']);

  await open(screens.menu, { screen: screens.profileHub });
  // A target inside the tabs takes away the screens that lay above them.
  expect([currentRoute(), appStack()]).toEqual([screens.profileHub, ['BottomTab']]);

  await open(screens.bottomTab, { screen: screens.fennik, params: { storyId: '9' } });
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: screens.fennik, params: { storyId: '9' } });

  await open(screens.walletReceive);
  await open(extraScreens.buyerHome);
  expect(currentRoute()).toBe(screens.home);

  await open(screens.fennik);
  // A name without a route ends on the home, although the tab before it was another one.
  await open('NoSuchRoute');
  expect(currentRoute()).toBe(screens.home);
  // One root route means that no second app was pushed beside the first.
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
});

test('a deleted post closes its screen', async () => {
  await startApp();
  // The event is sent once, so the socket has to be connected before it goes out.
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  await open(screens.PostDetail, { postId: '7' });

  // The event carries the number 7 and the route the text '7'. The two have to match all the same.
  void sandbox.emit('post:deleted', { data: { postId: 7 } });
  await waitFor(() => expect(currentRoute()).toBe(screens.home));
});

test("a chat link opens the room with that member, unless it is one's own, or says that it failed", async () => {
  await startApp();
  // Two kinds of failure follow one another: first no answer at all, then an answer without a
  // room. Each adds one toast.
  await sandbox.drop('POST conversation/private');
  setPendingLink({ type: 'chat', userId: '3' });
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  await sandbox.answer('POST conversation/private', { data: {} });
  setPendingLink({ type: 'chat', userId: '3' });
  await waitFor(() => expect(device.toasts).toHaveLength(2));

  // The signed-in member has the id '1', so this link returns before any request is made.
  setPendingLink({ type: 'chat', userId: '1' });
  setPendingLink({ type: 'chat', userId: '2' });

  await waitFor(() => expect(currentRoute()).toBe(screens.chatMessages));
  // The three requests are the dropped one, the one without a room and the one for user '2'.
  expect(await sandbox.requests('POST conversation/private')).toHaveLength(3);
});

test("a copied profile link opens that member's page", async () => {
  await startApp();
  // The sandbox's own line may not stand yet this early.
  device.links.receive('https://share.corvanta.example/u/Maya');
  // The link names the member, and the page that opens carries the id '4' in its place.
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ userId: '4' }));
});

test('a sign-in link waits for the boot routine, and does not get past the lock', async () => {
  // The returned object records whether the boot was over at the moment of the call, so the order
  // can be checked afterwards.
  const signIn = jest.fn((done: (succeeded: boolean) => void) => {
    done(true);
    return { afterBoot: hasBooted.get() };
  });
  await setSecurityPin('1234');
  // Has to be false before completeSignIn runs, or there would be no boot for it to wait for.
  hasBooted.set(false);

  const completed = completeSignIn(signIn);
  await render(<App />);

  await waitFor(() => expect(signIn).toHaveBeenCalled());
  expect(signIn).toHaveReturnedWith({ afterBoot: true });
  await act(() => completed);
  expect(currentRoute()).toBe(screens.SecurityFlow);
});

test('a second tap on a sign-in link leaves a new member at their profile', async () => {
  await startApp();
  await act(async () => resetToAuth(screens.completeProfile));
  // The refusal takes the failure branch of completeSignIn. A token is still stored, so that
  // branch does not navigate to the login.
  await act(() => completeSignIn((done) => done(false)));
  expect(currentRoute()).toBe(screens.completeProfile);
});

test('a sign-in link that is tapped again on a slow line is sent once, and not called expired', async () => {
  await startApp();
  await requestMagicLink({ email: 'liam@example.com' });
  const [mail] = await sandbox.mailbox('liam@example.com');
  // Holds the server's reply until answer is called, which stands for the slow line.
  const answer = await sandbox.holdAnswer('auth/magic-link/verify');
  const taps = [1, 2].map(() => handleUrl(mail?.link ?? ''));
  await waitFor(async () => expect(await sandbox.requests('auth/magic-link/verify')).not.toEqual([]));
  await act(async () => {
    // The second tap has to finish while the reply to the first is still held. If it waited for
    // that reply, the test would hang here.
    await taps[1];
    await answer();
    await taps[0];
  });
  expect(device.toasts).toEqual(['You’re signed in']);
});

// The first link is used once as it is and once with an ending that spoils its token, so its late
// reply is a success in one case and a refusal in the other.
test.each(['', '-used-up'])(
  'of two sign-in links the later one counts, however slow the first one (its token%s) is',
  async (ending) => {
    await startApp();
    const linkOf = async (email: string) => {
      await requestMagicLink({ email });
      return (await sandbox.mailbox(email))[0]?.link ?? '';
    };
    // The awaits run from left to right, so the link for liam is requested before the one for
    // maya.
    const [first, later] = [await linkOf('liam@example.com'), await linkOf('maya@example.com')];
    const answer = await sandbox.holdAnswer('auth/magic-link/verify');
    const slow = handleUrl(first + ending);
    // The first link's request must be under way and held before the later link is handled.
    // Otherwise the order of the two would be open.
    await waitFor(async () => expect(await sandbox.requests('auth/magic-link/verify')).toHaveLength(1));
    await act(() => handleUrl(later));
    await act(async () => {
      await answer();
      await slow;
    });
    // A single toast and maya as the user: the late reply neither signs liam in nor reports a
    // failure.
    expect([device.toasts, getCurrentUser()?.username]).toEqual([['You’re signed in'], 'maya']);
  },
);

test('each mode has its tabs, and the ads tab opens a screen without taking the focus', async () => {
  const tabLabels = () => screen.getAllByRole('tab').map((tab) => tab.props.accessibilityLabel);
  // The flag is set before the start and keeps that tab out of the labels expected below.
  await sandbox.setFlags({ zibboTab: false });
  await startApp();

  // Ten unseen chats are one more than the badge counts, so it reads '9+'.
  await act(async () => store.dispatch(setUnseenChat(10)));
  expect(tabLabels()).toEqual(['Home', 'Fennik', 'Chats', 'News', 'Profile']);
  expect(screen.getByText('9+')).toBeOnTheScreen();

  await act(async () => {
    store.dispatch(switchMode(SELLER_MODE));
    navigate(screens.Orders);
  });
  expect(tabLabels()).toEqual(['Seller home', 'Orders', 'Products', 'Chats', 'Ads']);

  await fireEvent.press(screen.getByRole('tab', { name: 'Ads' }));
  expect(currentRoute()).toBe(screens.adsManager);
  // Had the press moved the focus to the Ads tab, going back would not simply uncover Orders
  // again.
  await act(async () => goBack());
  expect(currentRoute()).toBe(screens.Orders);
});

test('a target on a tab that the bar lacks opens in buyer mode, and one that is switched off ends on the home', async () => {
  await sandbox.setFlags({ zibboTab: false });
  await startApp();
  await act(async () => store.dispatch(switchMode(SELLER_MODE)));
  await open(screens.walletReceive);
  await open(extraScreens.buyerHome);
  // In seller mode the same target that led to the buyer's home above lands on the seller's.
  expect(currentRoute()).toBe(screens.sellerHomepage);

  await open(screens.bottomTab, { screen: screens.fennik, params: { storyId: '9' } });
  // The seller bar has no such tab, so the move finishes after the change of mode, and the params
  // have to survive that change.
  await waitFor(() => expect(currentRoute()).toBe(screens.fennik));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ storyId: '9' });

  await open(screens.zibbo, { screen: screens.zibboHome });
  expect(currentRoute()).toBe(screens.home);
});

test('analytics hears nothing of where an article is written, and of hidden groups', async () => {
  await startApp();
  await open(screens.corvNewsArticle, { id: '1' });
  await open(screens.corvNewsSafety, { next: 'composer' });
  await open(screens.corvNewsComposer);
  await open(screens.corvNewsGroups);
  await open(screens.corvNewsGroupChat, { groupPublicId: 'pier' });
  await open(screens.PostDetail, { postId: '1' });
  // Events are collected before they are sent, so they are pushed out here before the sandbox is
  // read.
  await act(flush);

  const events = (await sandbox.read<{ events: AnalyticsEvent[] }[]>('analytics')).flatMap(
    (sent) => sent.events,
  );
  // Four screens were opened between these two. None of them has an event, and the later event
  // names the article as its previous screen, so they do not show there either.
  expect(events.slice(-2)).toMatchObject([
    { screen: screens.corvNewsArticle },
    { screen: screens.PostDetail, prevScreen: screens.corvNewsArticle },
  ]);
});
