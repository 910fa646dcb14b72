/*
 * Follows ads from the request for a placement, through the components that draw them, to the
 * events that are reported. The sandbox answers the requests and keeps them for comparison. Where
 * time matters, a test either fixes `Date.now`, which decides the age of a fill, or uses fake
 * timers, which drive the full-page ad.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { AdSlot } from '@/ads/embed/AdSlot';
import { FeedAdFull } from '@/ads/embed/FeedAdFull';
import { StoryAdBubble } from '@/ads/embed/StoryAdBubble';
import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fillAds, hideAd } from './adDelivery';
import { type AdItem, readAdItem } from './AdItem';
import { openDestination } from './openDestination';

const sandbox = setUpSandbox();

beforeEach(async () => {
  notifyAccountChange();
  await signInAs(sandbox);
});

/**
 * An id and one medium with an address are what `readAdItem` insists on. The headline is there to
 * be searched for on the screen.
 */
const NEXT = {
  id: 'next',
  token: 'next',
  headline: 'Next one',
  media: [{ url: 'https://example.com/a.jpg' }],
};

/**
 * Gives the types of all events, so an unexpected one makes the comparison fail as well as a
 * missing one.
 */
const eventsSent = async () =>
  (await sandbox.requests('POST ads/events')).map(({ body }) => (body as { type: string }).type);

it('fills all slots of a placement with one request, and moves them up when an ad is reported', async () => {
  await render(
    <>
      <AdSlot placement="chat_list" slot={0} variant="row" />
      <AdSlot placement="chat_list" slot={1} variant="row" />
    </>,
    { wrapper: onScreen },
  );
  expect(await screen.findByText('Your money, in one place')).toBeTruthy();
  expect(screen.getByText('A night outside')).toBeTruthy();

  const [menu] = screen.getAllByRole('button', { name: 'Ad options' });
  if (menu) await fireEvent.press(menu);
  await press('Report ad');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(() => device.alerts.press('Report ad'));

  // The reported ad leaves the filtered list, so the second ad moves to slot 0 and the third,
  // unseen until now, to slot 1.
  expect(await screen.findByText('A gift for anybody')).toBeTruthy();
  expect(screen.queryByText('Your money, in one place')).toBeNull();
  // A report replaces the 'hide' event and does not come on top of it.
  await waitFor(async () => expect(await eventsSent()).toEqual(['report']));
  // Hiding makes `useAds` call `fillAds` again, but the fill is still fresh and its kept answer is
  // used.
  expect(await sandbox.requests('GET ads/fill')).toHaveLength(1);
});

it('asks again only five minutes after a failure', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  await sandbox.fail('GET ads/fill');
  expect(await fillAds('feed')).toEqual([]);
  // The failure was stored as an empty answer at 0. An age of 299,999 is below the limit of
  // 300,000, so that answer is given again; at exactly 300,000 it no longer is, and a new request
  // goes out.
  now.mockReturnValue(299_999);
  expect(await fillAds('feed')).toEqual([]);
  now.mockReturnValue(300_000);
  expect(await fillAds('feed')).not.toEqual([]);
  now.mockRestore();
});

it('does not open the story ad that follows a hidden one', async () => {
  // The first fill is dated 0, which lets the test make it stale later by setting the clock to
  // 300,000.
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  await render(<StoryAdBubble />, { wrapper: onScreen });
  await fireEvent.press(await screen.findByRole('button', { name: /^Sponsored/ }));
  await press('Ad options');
  await press('Hide ad');
  await waitFor(() => expect(screen.queryByText('Come aboard')).toBeNull());

  now.mockReturnValue(300_000);
  await sandbox.answer('GET ads/fill', { data: { ads: [NEXT] } });
  // Time alone does not make a mounted bubble ask again. Hiding an unrelated ad changes the hidden
  // set, which runs the effect in `useAds` and finds the fill too old.
  await act(() => hideAd({ id: 'another' } as AdItem));
  expect(await screen.findByRole('button', { name: /^Sponsored/ })).toBeTruthy();
  // The bubble is back, but its headline would be on the screen only if the new ad had opened by
  // itself.
  expect(screen.queryByText('Next one')).toBeNull();
  now.mockRestore();
});

it('goes on from a full-page ad also after it was touched', async () => {
  const ad = readAdItem(NEXT);
  if (!ad) throw new Error('The ad cannot be read');
  jest.useFakeTimers();
  const onFinished = jest.fn();
  await render(<FeedAdFull active ad={ad} topInset={0} bottomInset={0} onFinished={onFinished} />, {
    wrapper: onScreen,
  });
  // Calls the capture handler of the outermost view, which counts the touch and restarts the timer
  // with the longer time.
  await fireEvent(screen.getByTestId('ad'), 'startShouldSetResponderCapture');
  // 20 seconds are past the 10 of an untouched ad but short of the 30 of a touched one; the next
  // 10 complete them.
  await act(() => jest.advanceTimersByTime(20_000));
  expect(onFinished).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(10_000));
  expect(onFinished).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

// Each row has a type, a value and the pages that must reach `showPage`. An empty list covers an
// address that is refused as well as one that leads into the app. "wallet" differs in case from
// the key "Wallet", and "constructor" is a name that every plain object inherits, so neither finds
// an entry.
it.each([
  ['url', 'https://example.com/a', ['https://example.com/a']],
  ['url', 'http://example.com/a', []],
  ['url', 'https://corvanta.example:8443/wallet', ['https://corvanta.example:8443/wallet']],
  ['url', 'https://www.zibbo.example/survey/', []],
  ['screen', 'wallet', []],
  ['constructor', '1', []],
])('shows the outside page of a destination "%s" %s, or none', async (type, value, shown) => {
  const showPage = jest.fn<void, [string]>();
  const ad = { id: '1', token: 't', destination: { type, value } } as AdItem;
  // The preview goes first and must leave no trace: the single page and the single 'click'
  // expected below belong to the second call.
  openDestination({ ...ad, id: 'preview' }, showPage);
  openDestination(ad, showPage);
  expect(showPage.mock.calls.flat()).toEqual(shown);
  await waitFor(async () => expect(await eventsSent()).toEqual(['click']));
});
