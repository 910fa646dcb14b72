import { availableParallelism } from 'node:os';

import type { RouteName } from '@/navigation/RouteParams';

import { topButton } from '../../e2e/support/controls.ts';
import { sampledRoutes } from '../../e2e/support/routeSamples.ts';
import { floorPage } from '../builds.ts';
import { inflate } from '../inflate.ts';
import { openLab, type Phone, type Work } from '../lab.ts';
import { ratioRow, type Row, workRow } from '../Row.ts';

interface List {
  title: string;
  route: RouteName;
  path: RegExp;
  /** A part of the query. Other requests on the path get what there is. */
  query?: string;
  /** The buttons that lead from the route to its list. */
  taps?: string[];
}

const LISTS: List[] = [
  // A moment after it opens, the feed asks for the 15 newest posts, which must not bring thousands amid the scroll.
  { title: 'Feed', route: 'Fennik', path: /^\/api\/post\/?$/, query: 'limit=30' },
  { title: 'Chat room', route: 'ChatMessages', path: /^\/api\/conversation\/\d+\/message\/?$/ },
  { title: 'Product grid', route: 'FilteredProducts', path: /^\/market\/products\/?$/ },
  { title: 'Comments', route: 'Comments', path: /^\/api\/post\/\d+\/comment\/?$/ },
  { title: 'Notifications', route: 'notificationScreens', path: /^\/api\/notification\/?$/ },
  { title: "Buyer's orders", route: 'MyOrder', path: /^\/market\/order\/my-orders$/ },
  { title: "Seller's orders", route: 'Orders', path: /^\/market\/order\/seller$/ },
  { title: "Seller's products", route: 'Product', path: /^\/market\/products\/seller\/filter$/ },
  {
    title: 'Bank transactions',
    route: 'CorvantaBank',
    path: /^\/api\/bank\/account$/,
    taps: ['Operations', 'Activity'],
  },
  { title: 'Jobs', route: 'corvinJobs', path: /^\/api\/corvin\/jobs$/ },
  { title: 'News', route: 'CorvNewsTab', path: /^\/api\/corvnews\/feed$/ },
  { title: 'Restaurants', route: 'CorvEatHome', path: /^\/market\/corveat\/restaurants$/, taps: ['Rome'] },
];
/** What a screen still asks for once it is drawn, such as the reactions to all its posts, is not work of the scroll. */
const SETTLE_MS = 3000;
const ROUNDS = 2;
const SHORT = 100;
const LONG = 5000;
const AGAINST_BARE_LIST = 1.4;
const AGAINST_SHORT = 1.2;
/** Every item has to be looked at, and the rows found are drawn anew. */
const SEARCH_AGAINST_SHORT = 3;
const LETTERS = 'ame';

/** Runs in the page: the list on screen, once it is long enough to scroll through. */
function findLongList(): HTMLElement | undefined {
  return [...document.querySelectorAll('div')].find(
    (element) =>
      element.scrollHeight > 2 * element.clientHeight &&
      element.clientHeight > 300 &&
      element.dataset.testid !== 'video-pager' &&
      element.checkVisibility() &&
      !element.closest('[aria-hidden="true"]') &&
      /auto|scroll/.test(getComputedStyle(element).overflowY),
  );
}

/** Runs in the page: scrolls by 6,000 points in 240 frames, and tells the most rows that were mounted. */
async function scrollThrough(list: HTMLElement): Promise<number> {
  const step = list.scrollTop > list.scrollHeight / 2 ? -25 : 25;
  const countRows = () =>
    Math.max(...[...list.querySelectorAll('div')].map((parent) => parent.childElementCount));
  let mostRows = 0;
  for (let frame = 1; frame <= 240; frame += 1) {
    list.scrollTop += step;
    await new Promise(requestAnimationFrame);
    if (frame % 60 === 0) mostRows = Math.max(mostRows, countRows());
  }
  return mostRows;
}

async function scroll({ app, page, devTools, work }: Phone) {
  // A screen that has just been left may hold a long page too.
  await app.idle();
  const list = await page.waitForFunction(findLongList);
  await page.waitForTimeout(SETTLE_MS);
  await app.idle();
  // What loading left behind would be collected at a random moment of the scroll.
  await devTools.send('HeapProfiler.collectGarbage');

  const before = await work();
  const rows = (await list.asElement()?.evaluate(scrollThrough)) ?? NaN;
  const after = await work();
  return { rows, taskMs: after.taskMs - before.taskMs, scriptMs: after.scriptMs - before.scriptMs };
}

/** Types into the search above the list, where there is one. */
async function search({ app, page, work }: Phone) {
  await page.evaluate(() => {
    for (const element of document.querySelectorAll('div')) if (element.scrollTop > 0) element.scrollTop = 0;
  });
  const field = page.getByRole('searchbox').filter({ visible: true }).last();
  if (!(await field.count())) return undefined;
  await field.click();
  await app.idle();
  const before = await work();
  await field.pressSequentially(LETTERS, { delay: 100 });
  await app.idle();
  const after = await work();
  return { taskMs: after.taskMs - before.taskMs, scriptMs: after.scriptMs - before.scriptMs };
}

const scrollList = ({ route, path, query, taps = [] }: List, count: number) =>
  async function scrollOnPhone(phone: Phone) {
    const { app, page } = phone;
    const { member, params } = sampledRoutes.find(({ name }) => name === route) ?? {};
    await app.start({ member });
    await app.idle();
    await inflate(page, path, count, query);
    await app.open(route, params);
    for (const name of taps) await topButton(page, name).click();
    return { ...(await scroll(phone)), search: await search(phone) };
  };

async function measureList(lab: Awaited<ReturnType<typeof openLab>>, list: List): Promise<Row[]> {
  type Scroll = Awaited<ReturnType<typeof scroll>> & { search?: Work };
  const bare: Scroll[] = [];
  const short: Scroll[] = [];
  const long: Scroll[] = [];
  // In turns, so that a busy spell of the machine falls on all of them.
  for (let round = 0; round < ROUNDS; round += 1) {
    bare.push(
      await lab.onPhone(async (phone) => {
        await phone.page.goto(`${lab.url}/${floorPage('list')}`);
        return scroll(phone);
      }),
    );
    short.push(await lab.onPhone(scrollList(list, SHORT)));
    long.push(await lab.onPhone(scrollList(list, LONG)));
  }
  const searches = (scrolls: Scroll[]) => scrolls.flatMap((each) => each.search ?? []);
  const mostRows = (scrolls: Scroll[]) => Math.max(...scrolls.map(({ rows }) => rows));
  return [
    workRow(`${list.title}: work of one scroll, against a bare list`, short, bare, AGAINST_BARE_LIST),
    workRow(`${list.title}: the same with ${LONG} items against ${SHORT}`, long, short, AGAINST_SHORT),
    ...(searches(long).length > 0
      ? [
          workRow(
            `${list.title}: three letters typed into its search, likewise`,
            searches(long),
            searches(short),
            SEARCH_AGAINST_SHORT,
          ),
        ]
      : []),
    ratioRow(
      `${list.title}: mounted rows with ${LONG} items against ${SHORT}`,
      mostRows(long),
      mostRows(short),
      AGAINST_SHORT,
    ),
  ];
}

export async function measureLongLists(): Promise<Row[]> {
  await using lab = await openLab();
  const rows: Row[][] = [];
  const waiting = [...LISTS.entries()];
  const lanes = Array.from({ length: Math.max(1, availableParallelism() / 2) }, async () => {
    for (let next = waiting.shift(); next; next = waiting.shift())
      rows[next[0]] = await measureList(lab, next[1]);
  });
  await Promise.all(lanes);
  return rows.flat();
}
