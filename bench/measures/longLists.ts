import { medianBy } from 'es-toolkit';

import type { RouteName } from '@/navigation/RouteParams';

import { sampleParams } from '../../e2e/support/routeSamples.ts';
import { inflate } from '../inflate.ts';
import { openLab, type Phone, RUNS } from '../lab.ts';
import { ratioRow, type Row } from '../Row.ts';

interface List {
  title: string;
  route: RouteName;
  path: RegExp;
}

const LISTS: List[] = [
  { title: 'Feed', route: 'Fennik', path: /^\/api\/post\/?$/ },
  { title: 'Chat room', route: 'ChatMessages', path: /^\/api\/conversation\/\d+\/message\/?$/ },
  { title: 'Product grid', route: 'FilteredProducts', path: /^\/market\/products\/?$/ },
  { title: 'Comments', route: 'Comments', path: /^\/api\/post\/\d+\/comment\/?$/ },
  { title: 'Notifications', route: 'notificationScreens', path: /^\/api\/notification\/?$/ },
];
const SHORT = 100;
const LONG = 5000;
const LIMIT = 1.2;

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

/** Runs in the page: scrolls by 4,000 points, and tells the most rows that were mounted. */
async function scrollThrough(list: HTMLElement): Promise<number> {
  const step = list.scrollTop > list.scrollHeight / 2 ? -100 : 100;
  const countRows = () =>
    Math.max(...[...list.querySelectorAll('div')].map((parent) => parent.childElementCount));
  let mostRows = 0;
  for (let frame = 0; frame < 40; frame += 1) {
    list.scrollTop += step;
    await new Promise((resolve) => setTimeout(resolve, 50));
    if (frame % 10 === 9) mostRows = Math.max(mostRows, countRows());
  }
  return mostRows;
}

async function scroll({ app, page, devTools, scriptTimeMs }: Phone, { route, path }: List, count: number) {
  await app.start();
  await app.idle();
  await inflate(page, path, count);
  await app.open(route, sampleParams(route));
  const list = await page.waitForFunction(findLongList);
  await app.idle();
  // What loading left behind would be collected at a random moment of the scroll.
  await devTools.send('HeapProfiler.collectGarbage');

  const before = await scriptTimeMs();
  const rows = (await list.asElement()?.evaluate(scrollThrough)) ?? NaN;
  return { rows, timeMs: (await scriptTimeMs()) - before };
}

type Scroll = Awaited<ReturnType<typeof scroll>>;

export async function measureLongLists(): Promise<Row[]> {
  await using lab = await openLab();
  const rows = [];
  for (const list of LISTS) {
    const short: Scroll[] = [];
    const long: Scroll[] = [];
    // In turns, so that a busy spell of the machine falls on both.
    for (let run = 0; run < RUNS; run += 1) {
      short.push(await lab.onPhone((phone) => scroll(phone, list, SHORT)));
      long.push(await lab.onPhone((phone) => scroll(phone, list, LONG)));
    }
    const middle = (runs: Scroll[], key: keyof Scroll) => medianBy(runs, (run) => run[key]);
    rows.push(
      ratioRow(
        `${list.title}, ${LONG} items against ${SHORT}: mounted rows`,
        middle(long, 'rows'),
        middle(short, 'rows'),
        LIMIT,
      ),
      ratioRow(
        `${list.title}: script time of one scroll`,
        middle(long, 'timeMs'),
        middle(short, 'timeMs'),
        LIMIT,
        ' ms',
      ),
    );
  }
  return rows;
}
