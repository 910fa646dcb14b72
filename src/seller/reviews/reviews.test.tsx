/*
 * Runs the seller's review list against a sandboxed server and checks that a reply or report goes
 * out once, whatever happens to its answer. The screen tests sign in, render, and wait for the
 * rows' buttons, which exist only after the list has loaded. They then make the sandbox drop, lose
 * or hold a request, and judge the outcome by the requests it recorded and by the toasts and
 * alerts on the device. The last two tests call the query and star functions directly, without a
 * screen.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Review } from '@/core/api/Review';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { readList } from '@/lib/read';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { bucketReviews } from './reviewBuckets';
import { NO_SORTS, reviewQuery } from './reviewRules';
import { Reviews } from './Reviews';
import { readSellerReviewRow } from './SellerReviewRow';

const sandbox = setUpSandbox();

/**
 * Values come back as text, so a limit of 10 reads '10' and a flag that is set reads 'true'.
 */
const queries = async () => (await sandbox.requests('GET review')).map(({ query }) => query);
/**
 * Rows repeat their buttons, so this takes the topmost one. With no match getAllByRole throws,
 * which is why the index needs no check.
 */
const press = (name: string) => fireEvent.press(screen.getAllByRole('button', { name })[0]!);

it('keeps an answer that could not be sent, and publishes it once', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await settle(sandbox);
  await fireEvent.press(screen.getByRole('tab', { name: 'New' }));
  // The tab at place 1 adds isNew. toContainEqual accepts no further keys, so the query must carry
  // no sort either.
  await waitFor(async () =>
    expect(await queries()).toContainEqual({ page: '1', limit: '10', isNew: 'true' }),
  );
  await screen.findAllByRole('button', { name: 'Reply' });

  await press('Reply');
  await fireEvent.changeText(screen.getByLabelText('Your answer'), 'Thank you!');
  // Set up after the typing and right before the press, so that it meets this submit.
  await sandbox.drop('POST review/reply');
  await press('Submit');
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
  // The sheet has to stay open with its text, because the next press sends that same draft again.
  expect(screen.getByLabelText('Your answer')).toHaveDisplayValue('Thank you!');

  await press('Submit');
  await screen.findByRole('button', { name: 'Show the reply' });
  await fireEvent.press(screen.getByRole('tab', { name: 'Answered' }));
  await settle(sandbox);
  expect(screen.getAllByText('Show the reply').length).toBeGreaterThan(1);
});

it('publishes no second reply after a lost answer, though a letter was changed, and says so', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Reply' });
  await press('Reply');
  await fireEvent.changeText(screen.getByLabelText('Your answer'), 'So kind!');
  await loseForGood(sandbox, 'POST review/reply', 'GET review', () => press('Submit'));
  // The first try must have ended before the text is edited, since a reply under way takes no
  // typing.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await fireEvent.changeText(screen.getByLabelText('Your answer'), 'So kind');
  await press('Submit');
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^Your first try went through/));
  await settle(sandbox);
  // The second press found the first reply on the server even though 'So kind!' had become 'So
  // kind', so nothing more was posted.
  expect(await sandbox.requests('POST review/reply')).toHaveLength(1);
});

it('shows what a colleague has answered meanwhile before it publishes a second reply', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Reply' });
  await press('Reply');
  await fireEvent.changeText(screen.getByLabelText('Your answer'), 'Sorry!');
  // Asks for the list as the screen first shows it, unsorted and ten long, so that row 0 is the
  // review whose sheet is open.
  const rows = await Review.getreview(reviewQuery(10, { tab: 0, isSorted: false }, NO_SORTS));
  const productReviewId = Number(readList(rows, readSellerReviewRow)[0]?.id);
  const reply = { productReviewId, replyDescription: 'We send a new one.' };
  // Goes past the screen, which still counts the replies it loaded. When the reply is prepared,
  // the fetched list is longer than the known count, say 1 against 0, and AnsweredError stops it.
  await sandbox.actAs('sofia', 'POST', '/market/review/reply', reply);
  await press('Submit');
  expect(await screen.findByText(/We send a new one\./)).toBeOnTheScreen();
  // The one request is the colleague's; the seller's own was held back before sending.
  expect(await sandbox.requests('POST review/reply')).toHaveLength(1);
  expect(screen.getByLabelText('Your answer')).toHaveDisplayValue('Sorry!');
  // Having seen the other reply, the seller may still publish, so this press goes through.
  await press('Submit');
  await waitFor(() => expect(device.toasts).toContain('Your answer was published'));
  await settle(sandbox);
});

it('asks before a report whose answer was lost goes out again', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Report' });
  await press('Report');
  await fireEvent.changeText(screen.getByLabelText('What is wrong with it?'), 'Spam');
  await sandbox.lose('POST review/report');
  await press('Submit');
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
  await press('Submit');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // While the alert waits for a decision, the count has to stay at the first, lost report.
  expect(await sandbox.requests('POST review/report')).toHaveLength(1);
});

it('publishes one reply for a seller who leaves while it is sent, and comes back', async () => {
  await signInAs(sandbox, 'sofia');
  // Held before the screen is rendered, so the first reply stays unanswered through the unmount
  // and the second visit, until release is called.
  const release = await sandbox.hold('POST review/reply');
  async function reply(text: string) {
    await screen.findAllByRole('button', { name: 'Reply' });
    await press('Reply');
    await fireEvent.changeText(screen.getByLabelText('Your answer'), text);
    await press('Submit');
  }
  const { unmount } = await render(<Reviews />, { wrapper: onScreen });
  await reply('Thanks');
  // Leaving earlier could unmount the screen before the request was out, and the test would then
  // prove nothing about a reply under way.
  await waitFor(async () => expect(await sandbox.requests('POST review/reply')).toHaveLength(1));
  await unmount();
  await render(<Reviews />, { wrapper: onScreen });
  // Other words for the same review: the reply in flight still has to keep this one from being
  // sent.
  await reply('Thanks a lot');
  await release();
  await settle(sandbox);
  expect(await sandbox.requests('POST review/reply')).toHaveLength(1);
});

it('takes no more text for a reply that is on its way', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Reply' });
  await press('Reply');
  await fireEvent.changeText(screen.getByLabelText('Your answer'), 'Thanks');
  const release = await sandbox.hold('POST review/reply');
  await press('Submit');
  await fireEvent.changeText(screen.getByLabelText('Your answer'), 'Thanks, it is mended');
  // The field must keep showing what was really sent, not the later edit.
  expect(screen.getByLabelText('Your answer')).toHaveDisplayValue('Thanks');
  await release();
  await settle(sandbox);
});

it('lets the seller answer the next review while a reply is on its way', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Reply' });
  const release = await sandbox.hold('POST review/reply');
  // The index picks the row: 'Thanks' goes to the first Reply button and 'Sorry' to the second.
  // Cancel closes each sheet while its request is still held.
  for (const [at, text] of ['Thanks', 'Sorry'].entries()) {
    await fireEvent.press(screen.getAllByRole('button', { name: 'Reply' })[at]!);
    await fireEvent.changeText(screen.getByLabelText('Your answer'), text);
    await press('Submit');
    await press('Cancel');
  }
  await release();
  await settle(sandbox);
  const sent = await sandbox.requests('POST review/reply');
  // Matching against an array also checks its length and order, so exactly these two replies went
  // out.
  expect(sent).toMatchObject([
    { body: { replyDescription: 'Thanks' } },
    { body: { replyDescription: 'Sorry' } },
  ]);
});

it.each([
  ['while the list is open', () => act(() => emitForegroundPush({ type: '5' }))],
  [
    'that came while the app was away',
    async () => {
      // Each change has its own act, so React has handled the leaving before the return begins.
      await act(async () => device.app.setState('background'));
      await act(async () => device.app.setState('active'));
    },
  ],
])('shows a new review %s', async (_when, arrive) => {
  await signInAs(sandbox, 'sofia');
  await render(<Reviews />, { wrapper: onScreen });
  await settle(sandbox);
  // Counted once the first load has settled, so that only what the arrival causes is added.
  const count = (await queries()).length;
  await arrive();
  await settle(sandbox);
  // Exactly one more: neither a push nor a return may load the list twice.
  expect(await queries()).toHaveLength(count + 1);
});

it('sorts every tab but an unsaved "All"', () => {
  const sorts = { ...NO_SORTS, review: 'increasing' };
  // The same choice of sorts goes into each call, so the differences below come from the tab and
  // isSorted alone.
  const sent = (tab: number, isSorted: boolean) => reviewQuery(10, { tab, isSorted }, sorts);
  expect(sent(2, true)).toMatchObject({ review: 'increasing', isAnswered: true });
  expect(sent(0, true)).toMatchObject({ review: 'increasing' });
  expect(sent(0, false)).toMatchObject({ review: '' });
});

// For 5, 5, 4 the average is 14 / 3 = 4.67, shown as 4.7 and as 5 full stars, with shares of 67
// and 33. An average of 3.5 rounds up to 4 stars. In the last case 4.5 is no whole star and '5' is
// text, so the total is 0 and the resulting NaN becomes 0.
it.each([
  { ratings: [5, 5, 4], average: 4.7, fullStars: 5, shares: [67, 33, 0, 0, 0] },
  { ratings: [4, 3], average: 3.5, fullStars: 4, shares: [0, 50, 50, 0, 0] },
  { ratings: [4.5, '5'], average: 0, fullStars: 0, shares: [0, 0, 0, 0, 0] },
])('spreads the ratings $ratings over the stars', ({ ratings, average, fullStars, shares }) => {
  const spread = bucketReviews(ratings.map((rating) => ({ rating })));
  expect(spread).toMatchObject({ average, fullStars });
  // The shares run from five stars down to one.
  expect(spread.buckets.map(({ progress }) => progress)).toEqual(shares);
});
