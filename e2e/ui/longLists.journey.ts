/*
 * Checks where a long list stands after its rows have changed. The tests give the sandbox a
 * numbered set of rows, open the list, swap in a longer set, and come back by way of another
 * screen or pull the list down. At the top the newest row has to show; further down, the row being
 * read has to keep its exact place. Rows count downwards, so a higher number is a newer row.
 */
import { toast } from '../support/controls.ts';
import { pullDown } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * Number, name and time hang on the row and not on its position, so sender40 is the same row among
 * 60 as among 65. Hours past 23 run on into later days: hour 60 is noon two days on.
 */
const movements = (newest: number) => ({
  data: {
    histories: Array.from({ length: newest }, (_, index) => ({
      id: newest - index,
      type: 'PAY_IN',
      userInfo: { username: `sender${newest - index}` },
      amount: 1,
      txAt: new Date(Date.UTC(2026, 0, 1, newest - index)).toISOString(),
      tokenSymbol: 'rAVUD',
    })),
  },
});

test('whoever comes back to a long list finds the row that they were at, also after news, and a search shows its first match', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.answer('user/balances/*', movements(60), { times: Infinity });
  await app.start();
  await app.open('History');
  const row = page.getByText('sender40');
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 500);
  // Scrolls 300 pixels at a time until the row is in view. The short timeout lets the next turn
  // come soon when it isn't there yet.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(row).toBeInViewport({ timeout: 300 });
  }).toPass();
  // The place is measured only once the list has come to rest; a box taken while it still moves
  // could not be found again.
  await app.idle();
  const place = await row.boundingBox();

  await sandbox.restore();
  await sandbox.answer('user/balances/*', movements(65), { times: Infinity });
  await app.open('Survey');
  await app.back();
  await app.idle();
  // Five rows have come in above, so the same scroll offset would show another row here. The box
  // has to match in position and size.
  await expect.poll(() => row.boundingBox()).toEqual(place);

  // Eleven of them, which is more than fits.
  await page.getByRole('searchbox').fill('sender1');
  // The newest match comes first, so sender19 heads the matches and sender1 ends them.
  await expect(page.getByText('sender19')).toBeInViewport();
});

test('whoever comes back to a list sees what they have just made at its top', async ({
  app,
  page,
  sandbox,
}) => {
  // Each video has a day of its own, by which the test finds it. Noon in UTC keeps that day the
  // same in time zones less than twelve hours away.
  const videos = (newest: number) => ({
    data: {
      items: Array.from({ length: newest }, (_, index) => ({
        jobId: String(newest - index),
        mode: 'text',
        status: 'failed',
        createdAt: new Date(Date.UTC(2026, 0, newest - index, 12)).toISOString(),
      })),
    },
  });
  await sandbox.answer('GET ai-video/jobs', videos(20), { times: Infinity });
  await app.start();
  await app.open('AiVideoList');
  await expect(page.getByText(/^20 Jan/)).toBeInViewport();

  await sandbox.restore();
  await sandbox.answer('GET ai-video/jobs', videos(22), { times: Infinity });
  await app.open('Survey');
  await app.back();
  await app.idle();
  // The member never scrolled, so the list has to follow its top, not hold on to the video that
  // was first before.
  await expect(page.getByText(/^22 Jan/)).toBeInViewport();
});

test('a recruiter back at the applicants sees new ones at the top, and further down the one they were reading', async ({
  app,
  page,
  sandbox,
}) => {
  // Swaps in a set of applicants while the screen is open, then leaves and returns, so that the
  // list meets them on the way back.
  async function comeBackTo(newest: number) {
    const applicants = Array.from({ length: newest }, (_, index) => ({
      id: String(newest - index),
      status: 'submitted',
      message: `Letter ${newest - index}`,
    }));
    await sandbox.restore();
    await sandbox.answer('GET corvin/jobs/*/applicants', { data: applicants }, { times: Infinity });
    await app.open('Survey');
    await app.back();
    await app.idle();
  }
  // Without `exact`, a 2 would also match letters 20 to 22.
  const letter = (number: number) => page.getByText(`Letter ${number}`, { exact: true });
  await app.start();
  await app.open('corvinJobApplicants', { jobId: '2' });
  // The screen was opened before any applicants were set here, so this first return brings in the
  // twenty that the next one adds to.
  await comeBackTo(20);
  await expect(letter(20)).toBeInViewport();
  await comeBackTo(22);
  await expect(letter(22)).toBeInViewport();

  await page.mouse.move(150, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(letter(10)).toBeInViewport({ timeout: 300 });
  }).toPass();
  await app.idle();
  const place = await letter(10).boundingBox();
  // Three more letters come in above, and letter 10 may not move by them.
  await comeBackTo(25);
  await expect.poll(() => letter(10).boundingBox()).toEqual(place);
});

test('a pull shows what is new in a list, and one in vain says so and keeps the rows', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.answer('user/balances/*', movements(60), { times: Infinity });
  await app.start();
  await app.open('History');
  await expect(page.getByText('sender60')).toBeInViewport();

  await sandbox.restore();
  await sandbox.answer('user/balances/*', movements(61), { times: Infinity });
  await pullDown(page.getByText('sender60'));
  await expect(page.getByText('sender61')).toBeInViewport();

  await sandbox.restore();
  await sandbox.drop('user/balances/*');
  await pullDown(page.getByText('sender61'));
  const notice = toast(page, 'Couldn’t load this');
  await expect(notice).toBeVisible();
  // A failed pull may not empty the list: the row loaded before still has to be there.
  await expect(page.getByText('sender61')).toBeInViewport();
  // The notice has to go before the next pull, or the last check could not tell an old one from a
  // new one.
  await expect(notice).toBeHidden();

  const lose = await sandbox.stall('user/balances/*');
  await pullDown(page.getByText('sender61'));
  // The member leaves while the request still waits, and it fails only after that. A list that is
  // no longer on screen may not report it.
  await app.open('GiftCards');
  await lose();
  // A hidden notice passes at once, so the app first gets the time in which it could have shown
  // one.
  await app.idle();
  await expect(notice).toBeHidden();
});

test("a seller's sizes stay under the finger when prices come late, and further down when others are added", async ({
  app,
  page,
  sandbox,
}) => {
  async function offer(newest: number) {
    const sizes = Array.from({ length: newest }, (_, index) => ({
      id: newest - index,
      sizeValue: `Size ${newest - index}`,
      price: 12,
      remained: 4,
      status: 'ACTIVE',
    }));
    const answer = { color: [], sizes: [], combinationsData: { getlatestData: sizes } };
    await sandbox.restore('products/variants/*');
    await sandbox.answer('products/variants/*', answer, { times: Infinity });
  }
  const placeOf = (size: number) => page.getByText(`Size ${size}`, { exact: true }).boundingBox();
  await offer(20);
  // Holds back the product, so that the sizes are drawn before the prices are known.
  const release = await sandbox.hold('GET products/:id', { times: Infinity });
  await app.start({ member: 'amara' });
  await app.open('VariantList', { productId: '502', screen: 2 });
  await expect(page.getByText('Size 17')).toBeInViewport();
  const early = await placeOf(17);
  await release();
  await expect(page.getByText('vCVQ').first()).toBeVisible();
  // Measured once, right after the prices show, with no polling that would let a row jump and
  // settle back.
  expect(await placeOf(17)).toEqual(early);

  await page.mouse.move(195, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(page.getByText('Size 5', { exact: true })).toBeInViewport({ timeout: 300 });
  }).toPass();
  await app.idle();
  const place = await placeOf(5);
  // Sizes 21 to 23 come in above, while size 5 has to stay where it was.
  await offer(23);
  await app.open('Survey');
  await app.back();
  await app.idle();
  await expect.poll(() => placeOf(5)).toEqual(place);
});
