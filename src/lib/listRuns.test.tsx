/*
 * Runs random sequences of steps against a list hook and a simulated service, and compares what is
 * shown with what the service holds. `Phone` plays both sides: its `items` are the service's
 * truth, and each call waits in `requests` until a step answers or loses it, so answers can come
 * late and out of order. `open` mounts the hook and must come first, `act` does one step and
 * checks what has to hold at that moment, and `finish` settles everything and compares the whole
 * list.
 */
import { act, renderHook } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import fc from 'fast-check';
import type { PropsWithChildren } from 'react';

import { notifyAccountChange } from './accountChange';
import { createEmitter } from './createEmitter';
import type { Page, PageRequest } from './createPager';
import { createRecordChanges } from './createRecordChanges';
import { FailedLoads } from './failedLoads';
import { RecordNews } from './recordNews';
import { useLoad } from './useLoad';
import { type PagedSource, usePagedList } from './usePagedList';

/**
 * `text` starts empty and changes only by edits, so a row with an old text shows that an edit was
 * lost.
 */
interface Item {
  id: string;
  text: string;
}

/** How a service cuts a list into pages, unless it answers all at once. */
const WAYS = ['page', 'offset', 'cursor', 'whole', 'all'] as const;
type Way = (typeof WAYS)[number];

/**
 * The 14 items at the start make five pages, of 3, 3, 3, 3 and 2.
 */
const PAGE_SIZE = 3;

/**
 * What the steps need of a list, so that `usePagedList` and the `useLoad` variant can be driven
 * alike.
 */
interface List extends Pick<PagedSource<Item>, 'items' | 'status' | 'hasMore' | 'loadingMore'> {
  refresh: () => unknown;
  catchUp: () => unknown;
  recheck: () => unknown;
  loadMore: () => unknown;
}

interface Request {
  /** Gives the answer, or throws. */
  work: () => unknown;
  resolve: (answer: unknown) => void;
  reject: (error: unknown) => void;
}

/**
 * Runs the work now and keeps its outcome, value or error, to be handed over later.
 */
function done(work: () => unknown): () => unknown {
  try {
    const answer = work();
    return () => answer;
  } catch (error) {
    return () => {
      throw error;
    };
  }
}

class Phone {
  private readonly way: Way;
  /** What the service holds, newest first. */
  private items: Item[] = [];
  /**
   * In the order of sending, so place 0 has waited longest.
   */
  private readonly requests: Request[] = [];
  /** Whether the service works at once, so that only its answers are late. */
  private isQuick = true;
  private count = 100;

  private readonly changes = createRecordChanges<Item>();
  private readonly news = createEmitter();
  /**
   * The ways to repeat look-ups that failed; `finish` calls them until none is left.
   */
  private readonly failed = new Set<() => unknown>();
  private list!: { current: List };
  private close!: () => unknown;

  /** What has no answer yet, by item. */
  private readonly busy = new Set<string>();
  /**
   * Ids of this phone's additions whose answer has arrived. Before that, the list need not show
   * them.
   */
  private readonly made = new Set<string>();
  private readonly ofOthers = new Set<string>();
  /** The list may differ from the service until the member pulls. */
  private mayDiffer = false;

  /**
   * Makes the ids 101 to 114, with 114 first. All have three digits, so comparing them as strings
   * in `read` agrees with their age.
   */
  constructor(way: Way) {
    this.way = way;
    for (let place = 0; place < 14; place += 1) this.make();
  }

  /**
   * Returns a copy, because a later edit changes the stored item and must not reach into an answer
   * already given.
   */
  private make() {
    const item = { id: String((this.count += 1)), text: '' };
    this.items.unshift(item);
    return { ...item };
  }

  /**
   * Throws for what another phone has removed meanwhile, so that an edit or a removal of it is
   * refused as a service would.
   */
  private find(id: string) {
    const item = this.items.find((one) => one.id === id);
    if (!item) throw new Error('gone');
    return item;
  }

  private drop(id: string) {
    this.items = this.items.filter((item) => item !== this.find(id));
  }

  /**
   * A quick service does the work at the call, and only the answer waits. A slow one does it when
   * answered, and so sees all that happened in between.
   */
  private serve<Answer>(work: () => Answer): Promise<Answer> {
    const { promise, resolve, reject } = Promise.withResolvers<Answer>();
    const answer = this.isQuick ? done(work) : work;
    this.requests.push({ work: answer, resolve: resolve as Request['resolve'], reject });
    return promise;
  }

  /**
   * For page 2, 'page' cuts places 3 to 5, while 'whole' answers with places 0 to 5 again. With
   * 'cursor', the page begins at the first id below the last one read, so additions at the top do
   * not shift it.
   */
  private read(page: number, { offset, cursor = 'none' }: PageRequest): Page<Item> {
    const { way, items } = this;
    // Digits sort before letters, so every id is below 'none', and a request without a cursor
    // begins at the top. With nothing older, `begin` becomes Infinity and the page is empty.
    const older = items.findIndex(({ id }) => id < cursor);
    const begins = { page: (page - 1) * PAGE_SIZE, offset, cursor: older < 0 ? Infinity : older };
    const begin = way === 'whole' || way === 'all' ? 0 : begins[way];
    const end = way === 'whole' ? page * PAGE_SIZE : begin + PAGE_SIZE;
    const answer = items.slice(begin, end).map((item) => ({ ...item }));
    return {
      items: answer,
      hasMore: end < items.length,
      cursor: answer.at(-1)?.id,
      isWhole: way === 'whole',
    };
  }

  /**
   * Mounts the hook that suits the way: 'all' reads everything through `useLoad`, the others go
   * through `usePagedList`. The wrapper hands it the news and collects its failed look-ups.
   */
  async open() {
    const hear = (_: unknown, repeat: () => unknown) => {
      this.failed.add(repeat);
      return () => void this.failed.delete(repeat);
    };
    const wrapper = ({ children }: PropsWithChildren) => (
      <RecordNews value={this.news.subscribe}>
        <FailedLoads value={hear}>{children}</FailedLoads>
      </RecordNews>
    );
    const changes = { ...this.changes, takes: () => true };
    const fetchPage = (page: number, request: PageRequest) => this.serve(() => this.read(page, request));
    const fetchAll = () => this.serve(() => this.items.map((item) => ({ ...item })));
    const usePages = () => usePagedList(['items'], fetchPage, changes);
    function useAll() {
      const { data: items = [], status, refresh, reload } = useLoad(['items'], fetchAll, changes);
      return {
        items,
        status,
        refresh,
        catchUp: reload,
        recheck: reload,
        loadMore: noop,
        hasMore: false,
        loadingMore: false,
      };
    }
    const { result, unmount } = await renderHook<List, unknown>(this.way === 'all' ? useAll : usePages, {
      wrapper,
    });
    this.list = result;
    this.close = unmount;
  }

  /** As `PagedList` draws them. */
  private shown = () =>
    this.list.current.items.map(this.changes.latest).map(({ id, text }): Item => ({ id, text }));

  /**
   * A failure leaves open whether the service has done the work, so the strict checks stop from
   * here on, and the news is sent out.
   */
  private async write(id: string, work: () => Promise<unknown>) {
    this.busy.add(id);
    await work().catch(() => {
      this.mayDiffer = true;
      this.news.emit();
    });
    this.busy.delete(id);
  }

  /**
   * The new id is busy from the moment the service has it: a page read before the answer may
   * already hold the item.
   */
  private async add() {
    const { id, text } = await this.serve(() => {
      const item = this.make();
      this.busy.add(item.id);
      return item;
    });
    this.busy.delete(id);
    this.made.add(id);
    this.changes.add({ id, text });
  }

  /** Does something with one that is shown, and not on its way already. */
  private change(place: number, fields: object, work: (id: string) => unknown) {
    const { id } = this.shown()[place] ?? {};
    if (!id || this.busy.has(id)) return;
    void this.write(id, () => this.changes.attempt(id, fields, () => this.serve(() => work(id))));
  }

  /**
   * A place beyond the end takes the last request, and without requests nothing happens.
   */
  private answer(place: number, isLost = false) {
    const [request] = this.requests.splice(Math.min(place, this.requests.length - 1), 1);
    if (!request) return;
    // The work is done even when the answer is then lost: an edit may stand at the service
    // although the phone hears of a failure.
    const answer = done(request.work);
    try {
      if (isLost) throw new Error('offline');
      request.resolve(answer());
    } catch (error) {
      request.reject(error);
    }
  }

  /**
   * Changes the service behind the phone's back. `place` counts the service's items here, not the
   * rows shown.
   */
  private leaveToOthers(place: number, work: (id: string) => unknown) {
    const { id } = this.items[place] ?? {};
    if (!id) return;
    work(id);
    this.ofOthers.add(id);
    this.mayDiffer = true;
  }

  readonly steps = {
    edit: (place: number) => {
      // The counter only grows, so no two edits write the same text, and an outdated one cannot
      // pass for the newest.
      const text = String((this.count += 1));
      this.change(place, { text }, (id) => (this.find(id).text = text));
    },
    remove: (place: number) => this.change(place, { isGone: true }, (id) => this.drop(id)),
    // What comes while a page is being read moves others out of it. One more look at each page would be needed to tell.
    add: () => {
      if (!this.busy.has('new') && !this.list.current.loadingMore) void this.write('new', () => this.add());
    },
    'scroll on': () => {
      if (!this.busy.has('new')) void this.list.current.loadMore();
    },
    pull: () => void this.list.current.refresh(),
    'come back': () => void this.list.current.catchUp(),
    'look at all': () => void this.list.current.recheck(),
    news: () => this.news.emit(),
    'another phone adds': () => {
      this.make();
      this.leaveToOthers(0, () => undefined);
    },
    'another phone edits': (place: number) =>
      this.leaveToOthers(place, (id) => (this.find(id).text = String((this.count += 1)))),
    'another phone removes': (place: number) => this.leaveToOthers(place, (id) => this.drop(id)),
    'slow work': () => void (this.isQuick = false),
    'slow answers': () => void (this.isQuick = true),
    'an answer': (place: number) => this.answer(place),
    'no answer': (place: number) => this.answer(place, true),
  };

  /**
   * No row may ever appear twice. The comparisons after that need a list that is ready and a
   * service that nobody else has changed.
   */
  async act(step: Step, place = 0) {
    await act(async () => this.steps[step](place));
    const shown = this.shown();
    const ids = shown.map(({ id }) => id);
    expect(new Set(ids).size).toBe(ids.length);
    if (this.mayDiffer || this.list.current.status !== 'ready') return;
    // What this phone has done holds at every moment.
    const settled = (item: Item) => !this.busy.has(item.id);
    // Each settled row shown must be at the service with the same text. Rows that the service has
    // and the list lacks are allowed, as further pages may be unread.
    expect(this.items).toEqual(expect.arrayContaining(shown.filter(settled)));
    // Looks only as far down as the list reaches: with 6 rows shown, an own addition among the
    // service's first 6 items must be one of them.
    for (const item of this.items.slice(0, ids.length))
      if (this.made.has(item.id) && settled(item)) expect(ids).toContain(item.id);
  }

  /**
   * An answer can set off further requests, so this goes on until the queue stays empty, oldest
   * first.
   */
  private async untilAnswered() {
    while (this.requests.length > 0) await this.act('an answer');
  }

  /** The line is good again, and the member reads to the end. */
  async finish(lastLook: 'pull' | 'look at all') {
    await this.untilAnswered();
    while (this.failed.size > 0) {
      const repeats = [...this.failed];
      // Emptied before repeating, so that what is in the set afterwards has failed anew.
      this.failed.clear();
      await act(async () => repeats.forEach((repeat) => void repeat()));
      await this.untilAnswered();
    }
    // A new one of one's own stands there until the list begins anew.
    const isOwnGone = [...this.made].some((id) => !this.items.some((item) => item.id === id));
    if (this.mayDiffer) await this.act(isOwnGone ? 'pull' : lastLook);
    await this.untilAnswered();
    // The bound ends the loop even if the list keeps claiming that there is more.
    for (let page = 0; this.list.current.hasMore && page < 9; page += 1) {
      await this.act('scroll on');
      await this.untilAnswered();
    }
    expect(this.shown()).toEqual(this.items);
    await this.close();
    // The next run asks under the same `items` key, so nothing of this one may be left for it.
    notifyAccountChange();
  }
}

type Step = keyof Phone['steps'];

/**
 * Repeated names are drawn more often: 'an answer' is 4 of the 19, so that requests do not merely
 * pile up.
 */
const STEPS: Step[] = [
  'edit',
  'remove',
  'add',
  'scroll on',
  'scroll on',
  'pull',
  'come back',
  'look at all',
  'news',
  'another phone adds',
  'another phone edits',
  'another phone removes',
  'slow work',
  'slow answers',
  'an answer',
  'an answer',
  'an answer',
  'an answer',
  'no answer',
];

test('shows what the service holds, in its order, once all answers are in, and what the member does at every moment', async () => {
  const step = fc.tuple(fc.constantFrom(...STEPS), fc.nat({ max: 12 }));
  const lastLook = fc.constantFrom('pull', 'look at all');
  const steps = fc.array(step, { minLength: 4, maxLength: 20 });
  // The seed is fixed unless `LIST_SEED` is set, so a failing run comes back the same. `LIST_RUNS`
  // sets how many sequences are tried.
  await fc.assert(
    fc.asyncProperty(fc.constantFrom(...WAYS), steps, lastLook, async (way, acts, look) => {
      const phone = new Phone(way);
      await phone.open();
      for (const [name, place] of acts) await phone.act(name, place);
      await phone.finish(look);
    }),
    { numRuns: Number(process.env.LIST_RUNS ?? 150), seed: Number(process.env.LIST_SEED ?? 1) },
  );
});
