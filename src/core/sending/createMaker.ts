import { difference, noop, partition, takeWhile, union } from 'es-toolkit';

import { findWhenDone } from '@/core/http/findWhenDone';
import { isRefusal, mayStillRun, readFailure } from '@/core/http/readFailure';
import { requireList } from '@/core/http/requireRecord';
import { undoubtedNow } from '@/core/http/serverClock';
import { withRenewal } from '@/core/session/silentRefresh';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { readId, readList, readRecord, unwrapData, type UnknownRecord } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { textHash } from '@/lib/textHash';
import { randomUuid } from '@/platform/random';

import { AlreadyMadeError } from './AlreadyMadeError';
import { keepLooking, timeIfCutOff, timeOfTimeout } from './keepLooking';
import { notSent } from './notSent';
import { createUnanswered, type Unanswered } from './unanswered';

/** How what a try has made is found again. */
interface Look<Item, Body> {
  /**
   * What there is of it. `read` is `requireList` once a try got no answer: give it to what costs money, so that a list that
   * could not be read does not pass for an empty one. It stays `readList` where the list was missing before that try too.
   */
  list: (body: Body, read: typeof readList) => Promise<readonly Item[]>;
  /**
   * Whether a new item came of what was sent, and not of a colleague or another phone, whose item would be edited, or taken
   * for what was never made. `mayHold` compares what the member wrote. A draft that is sent after a restart is compared as
   * it is by now, so rather compare what the member leaves alone, or `trace`. `isAsSent` is false for such a draft.
   */
  isIt: (item: Item, sent: Body, trace: UnknownRecord, isAsSent: boolean) => boolean;
  /** When an item was made, where it holds too little of what was written: what is made later than a try is another's. */
  madeAt?: (item: Item) => string | undefined;
}

/** Only where there is no list, and `create` looks by itself for what its request id has made. */
type NoLook = { [Name in keyof Look<never, never>]?: undefined };

interface Making<Item, Body, Made, Prepared> {
  /** Names what is made, such as "offered-service". The phone keeps it. */
  kind: string;
  /** `list` is only a first page, which begins with the newest. */
  newestFirst?: boolean;
  /** What takes its time before the body can go, such as an upload. It runs beside the first `list`. */
  prepare?: (body: Body) => Promise<Prepared>;
  /** A refusal that comes as a success must be thrown. `requestId` stays the same for the same body. */
  create: (body: Body, requestId: string, prepared: Prepared) => Promise<Made>;
  /** The service does what comes again with its `requestId` once. So the same again need not wait for a slow server. */
  knowsIds?: true;
  /** Brings what an earlier try has made in line with the form. Leave it out where the service cannot. */
  edit?: (made: Item, body: Body, prepared: Prepared) => Promise<Item | Made>;
  /** Where it cannot, and the form shows what exists in place of an `AlreadyMadeError`: what it gets of an earlier try. */
  asEarlier?: (made: Item) => Item | Made;
  /** Removes what no edit can bring in line, and answers whether it did. A new one is made then. */
  replace?: (made: Item, body: Body) => Promise<boolean>;
  /** Makes a request id, where the service has a form of its own. */
  makeId?: () => string;
  /** What tells one body from another, where it holds paths or other things that differ with each try. */
  textOf?: (body: Body) => unknown;
  /**
   * What the phone keeps of each try, for a form that outlives the app: what `isIt` needs, and what is to follow. Nothing
   * that the member wrote.
   */
  traceOf?: (body: Body, prepared?: Prepared) => UnknownRecord;
  /** What came of a try and has ended since, such as a cancelled order. The same again is then a new one. */
  hasEnded?: (item: Item) => boolean;
}

type Kind<Item, Body, Made, Prepared> = Making<Item, Body, Made, Prepared> & (Look<Item, Body> | NoLook);

/**
 * Makes what the form holds, or finds what it has made. Leave what differs with each try, such as a time, to `create`.
 * `known` spares the first look: what the screen has of the list.
 */
export type Make<Item, Body, Made> = (body: Body, known?: readonly { id: Id }[]) => Promise<Item | Made>;

/** How long the same from another form counts as a repeat. */
const REPEAT_MS = HOUR_MS;

/** How long after a failure the server may still make what it was sent. It hears nothing of a line that breaks. */
const STILL_MADE_MS = 2 * MINUTE_MS;

/** Some services leave out an empty list. Whoever has nothing yet must be able to try again there. */
const readerAfter = ({ hadNoList }: Unanswered) => (hadNoList ? readList : requireList);

/** What came of one form is nothing that another one may have made. */
const withOther = (all: readonly Unanswered[], id: Id) =>
  all.map((one) => ({ ...one, ofOthers: [...one.ofOthers, String(id)] }));

/** What may still come of `tries`, which nobody waits for any more. Only a form that outlives the app is looked after. */
const outdone = (tries?: Unanswered): Unanswered[] =>
  tries?.traces.length ? [{ ...tries, formId: randomUuid(), madeId: undefined, isOutdone: true }] : [];

/** One of the tries has made it, and nobody knows which. */
const besidesMade = (tries?: Unanswered) => (tries && tries.traces.length > 1 ? tries : undefined);

/**
 * Makes things of one kind once each, however often an answer gets lost. One for each kind, in the topic's client:
 *
 *     export const services = createMaker({ kind: 'offered-service', list, create, edit, isIt });
 *     const [make] = useState(services.begin); // in the form; it lives as long as what was typed
 *     await make(body);
 *
 * After a lost answer it is looked for among what there is, at once and before the next try. What the member has
 * changed since is then edited into it, or they are told that it exists (`AlreadyMadeError`).
 */
export function createMaker<Item extends { id: Id }, Body, Made, Prepared = undefined>({
  kind,
  list,
  newestFirst,
  prepare,
  create,
  knowsIds,
  edit,
  asEarlier,
  replace,
  isIt = () => true,
  madeAt,
  traceOf,
  hasEnded,
  makeId = randomUuid,
  textOf = (body) => body,
}: Kind<Item, Body, Made, Prepared>) {
  type Result = Item | Made;
  const unanswered = createUnanswered();
  const underWay = createAccountStore(() => new Map<string, Promise<Result>>());
  /** What was sent without an answer, by its request id. After a restart only the ids are left. */
  const sent = new Map<string | undefined, Body>();
  /** Ids that belong to some form by now. */
  const settled = createAccountStore(() => new Set<string>());
  const keyOf = () => `${getCurrentUser()?.id}/${kind}`;
  const preparedOf = async (body: Body) => (await prepare?.(body)) as Prepared;

  const isLater = (item: Item, until = Infinity) => Date.parse(madeAt?.(item) ?? '') > until;

  function findAmong(
    items: readonly Item[],
    { before, ofOthers, sent: hashes, traces, madeId, until }: Unanswered,
    body: Body,
  ) {
    if (madeId) return items.find(({ id }) => String(id) === madeId);
    const isNew = ({ id }: Item) => !before.includes(String(id));
    const added = newestFirst ? takeWhile([...items], isNew) : items.filter(isNew);
    const bodiesSent = Object.values(hashes).map((requestId) => sent.get(requestId));
    const isOneOf = (item: Item) =>
      traces.length > 0
        ? traces.some((trace) => isIt(item, body, trace, false))
        : bodiesSent.some((tried) =>
            isIt(item, tried ?? body, traceOf?.(tried ?? body) ?? {}, Boolean(tried)),
          );
    return added.find(
      (item) =>
        !settled.get().has(String(item.id)) &&
        !ofOthers.includes(String(item.id)) &&
        !isLater(item, until) &&
        isOneOf(item),
    );
  }

  /** What was there before, or came of another form, says nothing about the one without an answer. */
  const noteSeen = (ids: readonly Id[], isOf = (_formId: string) => true) =>
    unanswered.update(keyOf(), (all) =>
      all.filter(
        ({ formId, before, ofOthers }) =>
          !isOf(formId) || difference(ids.map(String), [...before, ...ofOthers]).length === 0,
      ),
    );

  function begin(formId = randomUuid()): Make<Item, Body, Made> {
    /** What this form sent, or another that held the same: the app may have been closed since. */
    async function findEarlier(hash: string) {
      const all = await unanswered.read(keyOf());
      const own = all.find((one) => one.formId === formId);
      if (own && (own.sent[hash] || traceOf)) return own;
      const same = all.find((one) => one.sent[hash] && !one.isOutdone && Date.now() - one.at < REPEAT_MS);
      // The member has gone back to what they sent on an earlier visit. What this form sent besides may be repeated, too.
      if (own && same)
        await unanswered.update(keyOf(), (now) =>
          now.map((one) => (one.formId === formId ? { ...one, formId: randomUuid() } : one)),
        );
      return same ?? own;
    }

    async function run(body: Body, hash: string, known?: readonly { id: Id }[]): Promise<Result> {
      const key = keyOf();
      const isSameMember = watchAccount();
      const lost = await findEarlier(hash);
      const requestId = lost?.sent[hash] ?? makeId();
      const resumed = lost && { ...lost, isCancelled: false, sent: { ...lost.sent, [hash]: requestId } };
      sent.set(requestId, body);
      const others = (all: readonly Unanswered[]) =>
        all.filter((one) => one.formId !== formId && one.formId !== lost?.formId);
      const keep = (next: Omit<Unanswered, 'formId'>) =>
        unanswered.update(key, (all) => [...others(all), { ...next, formId }]);
      /** A slow server may still do one of the earlier `tries`. */
      function finish(id?: Id, tries?: Unanswered) {
        for (const tried of [requestId, ...Object.values(lost?.sent ?? {})]) sent.delete(tried);
        if (id) settled.get().add(String(id));
        return unanswered.update(key, (all) =>
          id ? withOther([...others(all), ...outdone(tries)], id) : others(all),
        );
      }
      // From now on it is this form's, whatever becomes of the text.
      if (resumed) await keep(resumed);

      const isAsSent = (tries: Unanswered) =>
        !tries.madeId && Object.keys(tries.sent).every((other) => other === hash);

      /** Nothing was there before the last try, so what is there now came of it where it can. */
      const isOfLast = (made: Item, { last, traces }: Unanswered) =>
        last === hash && isIt(made, body, traces.at(-1) ?? {}, true);

      async function settle(made: Item, earlierTries: Unanswered): Promise<Result> {
        // An earlier try may only have been slow. An edit makes sure.
        const isSame = isAsSent(earlierTries) || (!edit && isOfLast(made, earlierTries));
        // If the edit gets no answer, nobody knows what it looks like.
        if (!isSame && traceOf) await keep({ ...earlierTries, madeId: String(made.id) });
        const change = edit ?? asEarlier;
        const result = isSame || !change ? made : await change(made, body, await preparedOf(body));
        await finish(made.id, besidesMade(earlierTries));
        if (!isSame && !change) throw new AlreadyMadeError();
        return result;
      }

      let there: readonly Item[] = [];
      const isMadeOnce = knowsIds && resumed && isAsSent(resumed);
      async function look() {
        if (!lost || !list) return undefined;
        there = await list(body, readerAfter(lost));
        return findAmong(there, lost, body);
      }
      const found =
        list &&
        lost &&
        (await findWhenDone(() => keepLooking(look, isMadeOnce ? undefined : lost.timedOutAt)));
      if (found && hasEnded?.(found)) {
        await finish(found.id);
        return run(body, hash, known);
      }
      if (found && resumed && (isAsSent(resumed) || !(await replace?.(found, body))))
        return settle(found, resumed);
      // What it had made is gone, so this is a new one.
      const earlier = found || resumed?.madeId ? undefined : resumed;

      let hadNoList = earlier?.hadNoList;
      const readBefore: typeof readList = (value, readItem) => {
        hadNoList = !Array.isArray(value);
        return readList(value, readItem);
      };
      const before = earlier?.before ?? known ?? (list ? list(body, readBefore) : []);
      const [items, prepared] = await Promise.all([before, preparedOf(body)]).catch(notSent);
      const trace = traceOf?.(body, prepared);
      /** It came too late for the tries before, or looks like this one, which has not gone out yet. */
      const isOfOther = (item: Item) => isLater(item, earlier?.until) || isIt(item, body, trace ?? {}, true);
      const trying: Unanswered = {
        formId,
        before: items.map((item) => String(typeof item === 'string' ? item : item.id)),
        ofOthers: union(
          earlier?.ofOthers ?? [],
          there.filter(isOfOther).map(({ id }) => String(id)),
        ),
        hadNoList,
        sent: { ...earlier?.sent, [hash]: requestId },
        last: hash,
        traces: [...(earlier?.traces ?? []), ...(trace ? [trace] : [])],
        at: Date.now(),
      };
      await keep({ ...trying, timedOutAt: timeIfCutOff() });
      try {
        const made = await create(body, requestId, prepared);
        await finish(readId(readRecord(unwrapData(made)).id), earlier && trying);
        return made;
      } catch (error) {
        if (readFailure(error).kind === 'canceled') {
          // Whoever cancelled it sees to what has arrived. A switch of the account cancels it too, and it is still wanted.
          if (isSameMember()) await keep({ ...trying, isCancelled: true });
          throw error;
        }
        const timedOutAt = timeOfTimeout(error);
        // A refusal may be due to what an earlier try has made.
        const mayExist = isSameMember() && (earlier || !isRefusal(error));
        const late =
          mayExist && list && findAmong(await list(body, readerAfter(trying)).catch(() => []), trying, body);
        if (late) return settle(late, (isRefusal(error) && earlier) || trying);
        if (isRefusal(error)) await (earlier ? keep({ ...earlier, ofOthers: trying.ofOthers }) : finish());
        else {
          const now = madeAt && undoubtedNow();
          const until = now ? Math.max(now + STILL_MADE_MS, earlier?.until ?? 0) : undefined;
          await unanswered.update(key, (all) =>
            all.map((one) => (one.formId === formId ? { ...one, until, timedOutAt } : one)),
          );
        }
        // Whoever is there by then has nothing to do with it. The member finds it when they send the same again.
        if (!isSameMember()) return new Promise<never>(noop);
        throw error;
      }
    }

    return (body, known) => {
      const hash = textHash(JSON.stringify(textOf(body)));
      // The same from a form that was left and opened again.
      const same = underWay.get().get(hash);
      if (same) return same;
      const making = withRenewal(() => run(body, hash, known));
      const all = underWay.get().set(hash, making);
      const end = () => void all.delete(hash);
      making.then(end, end);
      return making;
    };
  }

  /** What came of a form that the app was closed on, if anything did. Nothing if it is sent again meanwhile. */
  async function findSent(formId: string, body: Body): Promise<Item | undefined> {
    const key = keyOf();
    const read = async () => (await unanswered.read(key)).find((one) => one.formId === formId);
    const lost = await read();
    const made = lost && list && findAmong(await list(body, readerAfter(lost)), lost, body);
    if ((await read())?.sent !== lost?.sent) return undefined;
    // What is not there by now never arrived, and nobody looks for it again.
    if (lost && !made && Date.now() - lost.at > REPEAT_MS)
      await unanswered.update(key, (all) => all.filter(({ sent: hashes }) => hashes !== lost.sent));
    return made;
  }

  return {
    /**
     * One for each form as the member sees it: what it sends is the same thing, until it is made. Give a draft's id
     * where the form outlives the app.
     */
    begin,
    /**
     * The member has come across these. If one of them got no answer, the same again is a new one. Say which forms they can
     * have come of, where that is known: another may have got no answer either, and shows in another list.
     */
    noteSeen,
    /** The forms that outlive the app, and of which nobody knows yet that what came of them is as they are by now. */
    listSent: async () =>
      (await unanswered.read(keyOf())).filter(({ traces, madeId }) => traces.length > 0 || madeId),
    findSent,
    /**
     * Whether it may be there although the form got an `error`. Whoever read that it failed would give it up, and leave
     * it there.
     */
    async mayBeMade(formId: string, body: Body, error: unknown): Promise<boolean> {
      if (isRefusal(error)) return false;
      return mayStillRun(error) || findSent(formId, body).then(Boolean, () => true);
    },
    /**
     * A form that outlives the app is opened again, and still holds what was sent. This says what that was where the phone
     * has not kept it: an earlier version did not, and an answer (`madeId`) ended it before all that was to follow was done.
     */
    async recall(formId: string, body: Body, madeId?: string) {
      await unanswered.update(keyOf(), (all) => {
        const [[own], others] = partition(all, (one) => one.formId === formId);
        const isKnown = own ? own.traces.length > 0 || own.madeId : !madeId;
        if (isKnown || !traceOf) return all;
        const nothing = { before: [], ofOthers: [], sent: {}, at: Date.now() };
        return [...others, { ...nothing, ...own, formId, madeId, traces: [traceOf(body)] }];
      });
    },
    /** This is what the form has made, and no other one has. Unless it `isDone`, it edits that when it is sent again. */
    async noteMade(formId: string, id: Id, { isDone }: { isDone: boolean }) {
      const madeId = String(id);
      settled.get().add(madeId);
      await unanswered.update(keyOf(), (all) => {
        const [[own], others] = partition(all, (one) => one.formId === formId);
        const rest = withOther([...others, ...outdone(besidesMade(own))], id);
        return own && !isDone ? [...rest, { ...own, madeId, traces: [], isCancelled: false }] : rest;
      });
    },
  };
}
