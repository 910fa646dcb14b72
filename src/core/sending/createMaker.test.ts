/*
 * Checks that a maker from createMaker turns a form that is sent again and again into one record,
 * whatever becomes of the answers. Most cases run it against a small service in memory, whose
 * calls take their outcomes from a planned queue, or against hand-written list and create
 * functions. A case lets a send fail, changes the text, the clock, the account or the list, then
 * sends again and counts what exists. The order of planned outcomes matters, since looking,
 * creating and editing all draw from the same queue. What is stored on the device carries over
 * from one maker to the next, which is how a restart is played.
 */
import { CanceledError } from 'axios';
import fc from 'fast-check';

import { CodedError } from '@/core/http/CodedError';
import { noteServerTime } from '@/core/http/serverClock';
import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';

import { AlreadyMadeError } from './AlreadyMadeError';
import { createMaker } from './createMaker';

interface Note {
  id: string;
  text: string;
  place?: string;
}

/** How the next calls go: "lost" works, but its answer does not come. */
type Luck = 'fine' | 'lost' | 'never sent' | 'refused';

/**
 * One shared object, so that toBe can check that the very same error reaches the caller.
 */
const NO_ANSWER = new CodedError('offline', { kind: 'offline' });

function createService() {
  const notes: Note[] = [{ id: '1', text: 'a0' }];
  const requestIds: string[] = [];
  let luck: Luck[] = [];

  // "never sent" and "lost" throw the same error, one before the work and one after it. The maker
  // cannot tell them apart by the error and has to look at the list.
  async function serve<Answer>(work: () => Answer): Promise<Answer> {
    const next = luck.shift() ?? 'fine';
    if (next === 'refused') throw new CodedError('NO', { status: 400 });
    if (next === 'never sent') throw NO_ANSWER;
    const answer = work();
    if (next === 'lost') throw NO_ANSWER;
    return answer;
  }

  const add = (text: string) => {
    const note = { id: String(notes.length + 1), text };
    // In front, because the maker is told newestFirst. Nothing is ever removed, so the length
    // gives a fresh id.
    notes.unshift(note);
    return note;
  };
  const start = (canEdit = true) =>
    createMaker({
      kind: 'note',
      newestFirst: true,
      // Copies, so that a later edit in the service does not reach into a list the maker has
      // already been given.
      list: () => serve(() => notes.map((note) => ({ ...note }))),
      create: ({ text }: { text: string }, requestId) => {
        // Noted before the outcome is drawn, so a request that never arrives still leaves its id
        // here.
        requestIds.push(requestId);
        return serve(() => add(text));
      },
      edit: canEdit
        ? ({ id }, { text }) =>
            serve(() => Object.assign(notes.find((note) => note.id === id) ?? {}, { text }) as Note)
        : undefined,
      // Only the first letter counts: "b" and "b, changed" pass for the same note, "b" and "c" do
      // not. The texts in the cases below are chosen by that.
      isIt: (note, sent) => note.text[0] === sent.text[0],
    });

  // Replaces what is left of the earlier plan. Once the queue is empty, calls go fine.
  return { notes, requestIds, add, start, plan: (...next: Luck[]) => void (luck = next) };
}

// Drafts and unanswered sends outlive a maker in this storage, and would otherwise leak into the
// next case.
beforeEach(() => device.storage.values.clear());

const texts = (notes: readonly Note[]) => notes.map(({ text }) => text).sort();

test('on any line each form makes one thing, as it was last sent, and touches nobody else’s', async () => {
  const luck = fc.array(fc.constantFrom<Luck>('fine', 'lost', 'never sent', 'refused'), { maxLength: 4 });
  const tap = fc.record({
    form: fc.constantFrom('a', 'b'),
    luck,
    isChanged: fc.boolean(),
    colleague: fc.boolean(),
    restart: fc.boolean(),
  });

  await fc.assert(
    fc.asyncProperty(fc.array(tap, { maxLength: 8 }), async (taps) => {
      device.storage.values.clear();
      const service = createService();
      const others = ['a0'];
      const made: string[] = [];
      // Form "a" starts with the very text of the note that is already there, so a match by isIt
      // alone would take a stranger's note for its own.
      const forms = new Map(['a', 'b'].map((name) => [name, { text: `${name}0`, isOpen: false }]));
      /** "b" is a draft, which outlives the app. What was typed into "a" is gone, and typed again as it was. */
      const start = () => {
        const maker = service.start();
        return new Map([
          ['a', maker.begin()],
          ['b', maker.begin('draft')],
        ]);
      };
      let makes = start();
      // After a restart with "a" still open, its text must be sent once unchanged before it may
      // change again.
      let isRetyped = false;

      async function send(name: string, line: Luck[]) {
        const form = forms.get(name)!;
        service.plan(...line);
        form.isOpen = true;
        const result = await makes.get(name)!({ text: form.text }).catch(() => undefined);
        if (!result) return;
        expect(result.text).toBe(form.text);
        made.push(form.text);
        // The next thing differs in text but keeps its first letter: "a0" is followed by "a0+",
        // which isIt still matches with the note just made.
        forms.set(name, { text: `${form.text}+`, isOpen: false });
      }

      for (const { form, luck: line, isChanged, colleague, restart } of taps) {
        if (colleague) others.push(service.add(`other ${others.length}`).text);
        if (restart) makes = start();
        isRetyped ||= restart && forms.get('a')!.isOpen;
        if (isChanged && !(form === 'a' && isRetyped)) forms.get(form)!.text += '!';
        await send(form, line);
        if (form === 'a') isRetyped = false;
      }
      // Forms left open are sent once more on a good line. After that the service must hold the
      // others' notes and one for each success, with no doubles and no leftovers.
      for (const [name, { isOpen }] of forms) if (isOpen) await send(name, []);
      expect(texts(service.notes)).toEqual([...others, ...made].sort());
    }),
    { numRuns: 300 },
  );
});

test('tells the member what exists where the service cannot edit, and makes the next one anew', async () => {
  const service = createService();
  const make = service.start(false).begin();
  // The look goes fine, "b" is made but its answer is lost, and the look after it fails too. So
  // the member gets the plain error, and only the next try finds "b".
  service.plan('fine', 'lost', 'never sent');
  await expect(make({ text: 'b' })).rejects.toBe(NO_ANSWER);
  await expect(make({ text: 'c' })).rejects.toBeInstanceOf(AlreadyMadeError);
  expect(texts(service.notes)).toEqual(['a0', 'b']);
  await make({ text: 'c' });
  expect(texts(service.notes)).toEqual(['a0', 'b', 'c']);
});

test('what was changed after a try that made nothing is told as sent, also when it is found later', async () => {
  const service = createService();
  for (const text of ['b', 'c']) {
    const make = service.start(false).begin();
    service.plan('fine', 'never sent');
    await expect(make({ text })).rejects.toBe(NO_ANSWER);
    // The third outcome is for the look after the lost answer. For "b" it finds the note within
    // the same try; for "c" it fails, and the second call finds it.
    service.plan('fine', 'lost', text === 'b' ? 'fine' : 'never sent');
    const changed = { text: `${text}, changed` };
    const sent = await make(changed).catch(() => make(changed));
    expect(sent).toMatchObject(changed);
  }
  expect(texts(service.notes)).toEqual(['a0', 'b, changed', 'c, changed']);
});

test('what an earlier try has made since is no success of one that is refused for it', async () => {
  const stays: { id: string }[] = [];
  const answers = [NO_ANSWER, new CodedError('TAKEN', { status: 409 })];
  const make = createMaker({
    kind: 'stay',
    list: async () => [...stays],
    create({ guests }: { guests: number }) {
      // Plays a slow server: the first request takes effect only while the second is on its way,
      // and the second is then refused because of it.
      if (guests > 1) stays.push({ id: 'of the first try' });
      return Promise.reject(answers.shift()!);
    },
    isIt: () => true,
  }).begin();
  await expect(make({ guests: 1 })).rejects.toBe(NO_ANSWER);
  await expect(make({ guests: 2 })).rejects.toBeInstanceOf(AlreadyMadeError);
});

test('sends nothing while nobody knows what there is, and that is no riddle', async () => {
  const service = createService();
  service.plan('never sent');
  const failure = await service
    .start()
    .begin()({ text: 'b' })
    .catch((error: unknown) => error);
  // The failure counts as refused although the line was dead: the look failed before anything was
  // sent, so the outcome is certain.
  expect(failure).toMatchObject({ failure: { kind: 'refused' } });
  expect(service.requestIds).toEqual([]);
});

test('what another form has made since is not taken for what got no answer', async () => {
  for (const isRestarted of [false, true]) {
    device.storage.values.clear();
    const photos: { id: string }[] = [];
    let isLineDead = true;
    const start = () =>
      createMaker({
        kind: `photo ${isRestarted}`,
        list: async () => [...photos],
        async create({ path }: { path: string }) {
          if (isLineDead) throw NO_ANSWER;
          photos.push({ id: path });
          // The id lies one level deeper than in the list. The photo must still be known as that
          // of form "b", or the draft "a" would take it for its own, as isIt accepts anything.
          return { data: { id: path } };
        },
        isIt: () => true,
      });
    const maker = start();
    await expect(maker.begin('draft')({ path: 'a' })).rejects.toBe(NO_ANSWER);
    isLineDead = false;
    await maker.begin()({ path: 'b' });
    await (isRestarted ? start() : maker).begin('draft')({ path: 'a' });
    expect(photos).toEqual([{ id: 'b' }, { id: 'a' }]);
  }
});

test.each([
  ['while a slow server may still be at it', 'offline', 20_000, true],
  ['long after', 'offline', 200_000, false],
  ['long after a request that took too long', 'timeout', 200_000, false],
] as const)('what was made %s passes for its own: %s, %i, %s', async (_, kind, afterMs, isOwn) => {
  noteServerTime(Date.now(), Date.now(), Date.now());
  const videos: { id: string; createdAt: string }[] = [];
  const add = (id: string) => {
    // Goes through Date.now, because a bare new Date() would not follow the mocked clock below.
    const video = { id, createdAt: new Date(Date.now()).toISOString() };
    videos.push(video);
    return video;
  };
  const failures = [new CodedError(kind, { kind })];
  const make = createMaker({
    kind: `video ${afterMs} ${kind}`,
    list: async () => [...videos],
    create: async (_body: { prompt: string }) => {
      // Fails on the first call only, as splice empties the list while handing out its one error.
      for (const failure of failures.splice(0)) throw failure;
      return add('own');
    },
    isIt: () => true,
    madeAt: ({ createdAt }) => createdAt,
  }).begin();
  await expect(make({ prompt: 'A lake' })).rejects.toThrow();
  // The inner Date.now still gives the real time. "late" is thus dated 20 or 200 seconds after the
  // failed try, and only the former passes for its result.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + afterMs);
  add('late');
  expect(await make({ prompt: 'A lake' })).toMatchObject({ id: isOwn ? 'late' : 'own' });
  clock.mockRestore();
});

test.each([
  ['waits for a slow server before it sends the same again', { kind: 'timeout' }, undefined, 1],
  ['waits for one that its gateway has given up, too', { status: 504 }, undefined, 1],
  ['sends it at once where the service knows request ids', { kind: 'timeout' }, true, 2],
] as const)('%s', async (title, failure, knowsIds, tries) => {
  jest.useFakeTimers();
  const rides: { id: string }[] = [];
  const timeout = new CodedError('timeout', failure);
  const create = jest.fn().mockRejectedValueOnce(timeout).mockResolvedValue({ id: 'again' });
  const list = async () => [...rides];
  const make = createMaker({ kind: title, list, create, knowsIds, isIt: () => true }).begin();
  await expect(make({})).rejects.toBe(timeout);
  setTimeout(() => rides.push({ id: 'late' }), 10_000);
  // Not awaited yet: without request ids it waits on the faked timers, which move only in the next
  // step. The ride turns up after 10 of those 15 seconds.
  const making = make({});
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await making).toEqual({ id: tries === 1 ? 'late' : 'again' });
  expect(create).toHaveBeenCalledTimes(tries);
  jest.useRealTimers();
});

test('repeats with the same request id, also after a restart, until the member has seen the first', async () => {
  const service = createService();
  // Three outcomes for each maker: look, create, look again. Only the third create gets through,
  // and its answer is lost, so all three must carry one id.
  service.plan('fine', 'never sent', 'fine', 'fine', 'never sent', 'fine', 'fine', 'lost', 'never sent');
  for (const maker of [service.start(), service.start(), service.start()])
    await maker
      .begin()({ text: 'b' })
      .catch(() => undefined);
  expect(new Set(service.requestIds).size).toBe(1);

  const maker = service.start();
  // Once the first "b" has been seen, the same text means a second note, with a new request id.
  await maker.noteSeen(service.notes.map(({ id }) => id));
  await maker.begin()({ text: 'b' });
  expect(new Set(service.requestIds).size).toBe(2);
  expect(texts(service.notes)).toEqual(['a0', 'b', 'b']);
});

test('the same from two forms at once is sent once, and an upload does not wait for the look', async () => {
  const order: string[] = [];
  const looking = Promise.withResolvers<Note[]>();
  const maker = createMaker({
    kind: 'photo',
    list: () => looking.promise,
    // push returns the new length, so create gets 1 as its upload. A second upload would show up
    // in the order.
    prepare: async () => order.push('uploaded'),
    create: async (_: { text: string }, __, uploads) => order.push(`sent ${uploads}`),
    isIt: () => true,
  });
  const sends = [maker.begin()({ text: 'b' }), maker.begin()({ text: 'b' })];
  // Lets all pending promise steps run while the list is still unanswered.
  await new Promise(setImmediate);
  expect(order).toEqual(['uploaded']);
  looking.resolve([]);
  await Promise.all(sends);
  expect(order).toEqual(['uploaded', 'sent 1']);
});

test.each(['sent', 'looked for'])(
  'whoever leaves while it is %s is told nothing any more, and finds it when they are back',
  async (step) => {
    const notes: { id: string }[] = [];
    let isLineDead = false;
    // The line is back before the account changes, so that the later send can look and find the
    // note.
    function leave(): never {
      isLineDead = false;
      notifyAccountChange();
      throw NO_ANSWER;
    }
    const maker = createMaker({
      kind: 'left',
      list: async () => (isLineDead ? leave() : [...notes]),
      async create({ id }: { id: string }) {
        notes.push({ id });
        isLineDead = true;
        return step === 'sent' ? leave() : Promise.reject(NO_ANSWER);
      },
      isIt: () => true,
    });
    const told = jest.fn();
    // Either outcome would call told. The promise has to stay pending after the account change.
    maker.begin()({ id: 'b' }).then(told, told);
    await new Promise((done) => setTimeout(done, 50));
    expect(told).not.toHaveBeenCalled();

    expect(await maker.begin()({ id: 'b' })).toEqual({ id: 'b' });
    expect(notes).toHaveLength(1);
  },
);

test('what was cancelled fails as it did', async () => {
  const cancel = new CanceledError();
  const maker = createMaker({ kind: 'cancelled', create: () => Promise.reject(cancel) });
  await expect(maker.begin()({})).rejects.toBe(cancel);
});

test('what another phone has made between two tries passes for neither of them', async () => {
  const videos: { id: string; createdAt: string }[] = [];
  let isLineDead = true;
  const make = createMaker({
    kind: 'video between',
    list: async () => [...videos],
    async create(_: { prompt: string }) {
      if (isLineDead) throw NO_ANSWER;
      return { id: 'own' };
    },
    isIt: () => true,
    madeAt: ({ createdAt }) => createdAt,
  }).begin();
  noteServerTime(Date.now(), Date.now(), Date.now());
  await expect(make({ prompt: 'A lake' })).rejects.toBe(NO_ANSWER);
  // Too late to come from the first try, and there before the second was sent, so neither may
  // claim it.
  videos.push({ id: 'of another phone', createdAt: new Date(Date.now() + 200_000).toISOString() });
  await expect(make({ prompt: 'A lake' })).rejects.toBe(NO_ANSWER);
  isLineDead = false;
  expect(await make({ prompt: 'A lake' })).toEqual({ id: 'own' });
});

test('a member who goes back to what they sent on an earlier visit makes no second one', async () => {
  const service = createService();
  const maker = service.start(false);
  service.plan('fine', 'lost', 'never sent');
  await expect(maker.begin()({ text: 'b' })).rejects.toBe(NO_ANSWER);
  // A new visit to the form, which still has to know of the "b" whose answer was lost on the
  // earlier one.
  const make = maker.begin();
  service.plan('fine', 'never sent');
  await expect(make({ text: 'c' })).rejects.toBe(NO_ANSWER);
  await make({ text: 'b' });
  expect(texts(service.notes)).toEqual(['a0', 'b']);
  await make({ text: 'c' });
  expect(texts(service.notes)).toEqual(['a0', 'b', 'c']);
});

test('a form that is changed to what a colleague has made since, and refused for it, leaves that alone', async () => {
  const service = createService();
  const make = service.start().begin();
  service.plan('fine', 'never sent');
  await expect(make({ text: 'b' })).rejects.toBe(NO_ANSWER);
  // Matches the changed text by its first letter. As this service can edit, a wrong claim would
  // overwrite the colleague's text with "c", and the last check would miss it.
  service.add('c of a colleague');
  service.plan('fine', 'refused');
  await expect(make({ text: 'c' })).rejects.toMatchObject({ failure: { status: 400 } });
  await make({ text: 'c' });
  expect(texts(service.notes)).toEqual(['a0', 'c', 'c of a colleague']);
});
