/*
 * Checks how `usePayment` behaves when answers are late, lost or refused, together with the real
 * request ids, unsettled terms and `useOnPayment`. `setUp` gives a `send` whose promises stay
 * open, so a test pays, moves the member about (leaving, coming back, switching accounts) and only
 * then settles a call by its index. What the form was told gathers in `told`, what reached the
 * member elsewhere in `device.toasts`, and the request ids in `ids()`. A restart is played by
 * loading `requestIds` afresh, and the passing of hours by mocking `Date.now`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { notifyAccountChange } from '@/lib/accountChange';
import { HOUR_MS } from '@/lib/durations';
import { lateAnswers } from '@/lib/lateAnswers';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { renderCoverable } from '@/testing/renderCoverable';

import { useUnsettledTerms } from './unsettledTerms';
import { useOnPayment } from './useOnPayment';
import { usePayment, type Payment } from './usePayment';

const REFUSED = { response: { status: 400 } };
/**
 * This settles only the attempt that it answers. An earlier one that was lost stays open, as the
 * test of the quote shows.
 */
const TOO_MANY_REQUESTS = { response: { status: 429 } };
/**
 * The end stays unknown with this one: the payment may have been made although the answer is an
 * error.
 */
const GATEWAY_TIMEOUT = { response: { status: 504 } };

type Fields = Partial<Payment<string>>;
type Call = ReturnType<typeof deferredCalls<string, [string]>>['calls'][number];

/** Each test pays for something else, because what is unsettled outlives it. */
function setUp(fields: Fields) {
  const { fn: send, calls } = deferredCalls<string, [string]>();
  const told: string[] = [];
  // Each call mounts a form of its own, while `calls` and `told` are shared by all forms of one
  // `setUp`. A rerender replaces the earlier `changes` as a whole, and whatever it leaves out
  // falls back to `fields`.
  const visit = () =>
    renderHook(
      (changes: Fields) =>
        usePayment({
          what: ['order'],
          send,
          onDone: (receipt) => told.push(`done ${receipt}`),
          onRefused: () => told.push('refused'),
          onUnknown: () => told.push('unknown'),
          ...fields,
          ...changes,
        }),
      { initialProps: {} },
    );
  // The request id is the first argument of `send`, so these are the ids in the order of sending.
  return { visit, calls, told, ids: () => calls.map(({ args: [id] }) => id) };
}

it('sends one payment at a time, also for a member who left and came back', async () => {
  const { visit, calls, told } = setUp({ what: ['a car'] });
  const first = await visit();
  // Both taps fall into one `act`, so the second comes before a render could have shown the form
  // as busy.
  await act(async () => [first.result.current.pay(), first.result.current.pay()]);
  await first.unmount();

  const second = await visit();
  expect(second.result.current.busy).toBe(true);
  await act(async () => second.result.current.pay());
  expect(calls).toHaveLength(1);

  await act(async () => calls[0]?.resolve('late'));
  expect(second.result.current.busy).toBe(false);
  // The second form is mounted, yet its callbacks stay silent. The member hears of the end by
  // toast instead.
  expect(told).toEqual([]);
  expect(device.toasts.at(-1)).toBe('Your payment has gone through.');
});

it('pays once for a member who left while the price was checked, came back and was asked again', async () => {
  const { fn: confirm, calls: checks } = deferredCalls<boolean>();
  const { visit, calls } = setUp({ what: ['a van'], confirm });
  for (const _ of [1, 2]) {
    const { result, unmount } = await visit();
    await act(async () => result.current.pay());
    await unmount();
  }
  await act(async () => checks[0]?.resolve(true));
  await act(async () => calls[0]?.resolve('paid'));
  // This yes comes when the first payment has already ended, so looking only for one that is still
  // under way would not stop a second sending.
  await act(async () => checks[1]?.resolve(true));
  expect(calls).toHaveLength(1);
});

it.each([
  ['goes on in the same payment that was opened again', 5, ['done late'], []],
  ['tells nobody that the other amount, typed since, was paid', 20, [], ['Your payment has gone through.']],
])('%s', async (_, amount, toldThere, toasts) => {
  const shown = { isInView: () => true, tellFailure: noop, tellSuccess: noop, settle: noop };
  // The amount in `what` keeps the two rows apart. The payment goes out with the terms 5 in both,
  // and the second form then holds 5, which matches, or 20, which does not.
  const { visit, calls, told } = setUp({ what: ['Bob', amount], terms: 5 });
  const first = await visit();
  const leave = first.result.current.form.show(shown);
  await act(async () => first.result.current.pay());
  // Takes the form out of view before the unmount, so that the answer finds only the second form
  // there.
  leave();
  await first.unmount();

  const second = await visit();
  await second.rerender({ terms: amount });
  second.result.current.form.show(shown);
  await act(async () => calls[0]?.resolve('late'));
  expect(told).toEqual(toldThere);
  expect(device.toasts).toEqual(toasts);
});

it('does not have the screens load again for whoever was there, though the payment has closed its sheet', async () => {
  const shown = { isInView: () => true, tellFailure: noop, tellSuccess: noop, settle: noop };
  // `show` gives the real function only after the hook has rendered, but `onDone` must be handed
  // over before. Hence the variable that is filled in later.
  let close = noop;
  const { visit, calls } = setUp({ what: ['a pack'], onDone: () => close() });
  const { result } = await visit();
  close = result.current.form.show(shown);
  const onLate = jest.fn();
  const stopListening = lateAnswers.subscribe(onLate);
  await act(async () => result.current.pay());
  await act(async () => calls[0]?.resolve('paid'));
  stopListening();
  // `onDone` has closed the sheet by now. Whether somebody was there must not be judged by the
  // state after that callback.
  expect(onLate).not.toHaveBeenCalled();
});

it('lets the member pay again only when the balance has been read', async () => {
  const reading = deferredCalls<void>();
  // There is no navigator around this hook, so `isFocused() === false` cannot hold, and the
  // listener hands on the promise of its reload to be waited for.
  await renderHook(() => useOnPayment(reading.fn));
  const { visit, calls, told } = setUp({ what: ['a gift'] });
  const { result } = await visit();

  await act(async () => result.current.pay());
  await act(async () => calls[0]?.reject(GATEWAY_TIMEOUT));
  expect(told).toEqual(['unknown']);
  expect(result.current.busy).toBe(true);

  await act(async () => reading.calls[0]?.resolve());
  expect(result.current.busy).toBe(false);
});

it('does not wait for the balance on a screen beneath', async () => {
  const reading = deferredCalls<void>();
  const { cover } = await renderCoverable(() => {
    useOnPayment(reading.fn);
    return null;
  });
  await cover();
  const { visit, calls } = setUp({ what: ['a ride to cancel'] });
  const { result } = await visit();
  await act(async () => result.current.pay());
  await act(async () => calls[0]?.reject(REFUSED));
  // The reload did start, but its promise never ends here. The payment is free again because a
  // listener on an unfocused screen gives back `undefined` in its place.
  expect([reading.calls.length, result.current.busy]).toEqual([1, false]);
});

it('sends nothing without the consent, and reports what went wrong while asking', async () => {
  const { visit, calls, told } = setUp({ what: ['a house'] });
  const { result, rerender } = await visit();
  for (const confirm of [async () => false, () => Promise.reject(GATEWAY_TIMEOUT)]) {
    await rerender({ confirm });
    await act(async () => result.current.pay());
  }
  expect(calls).toEqual([]);
  // The plain no adds nothing. The timeout counts as refused, not as unknown, because it struck
  // while asking, before anything was sent.
  expect(told).toEqual(['refused']);
});

it('tells whoever has left that the price could not be checked, unless they may have paid since', async () => {
  const { fn: confirm, calls: checks } = deferredCalls<boolean>();
  const { visit, calls, told } = setUp({ what: ['a tent'], confirm });
  for (const _ of [1, 2, 3]) {
    const { result, unmount } = await visit();
    await act(async () => result.current.pay());
    await unmount();
  }
  await act(async () => checks[0]?.reject(GATEWAY_TIMEOUT));
  expect([told, device.toasts]).toEqual([[], ["Your payment didn't go through."]]);
  await act(async () => checks[1]?.resolve(true));
  await act(async () => calls[0]?.reject(GATEWAY_TIMEOUT));
  // The second visit has sent a payment whose end is unknown. A toast for the third, saying that
  // it didn't go through, could be wrong about that one, so the count stays at one.
  await act(async () => checks[2]?.reject(GATEWAY_TIMEOUT));
  expect(device.toasts).toHaveLength(1);
  device.alerts.press('OK');
});

it('sends nothing for a member who signed in while another was asked', async () => {
  const asked = Promise.withResolvers<boolean>();
  const { visit, calls } = setUp({ what: ['a castle'], confirm: () => asked.promise });
  const { result } = await visit();
  await act(async () => result.current.pay());
  // The yes that follows was asked of the member before, and must not pay from the account of the
  // next.
  await act(async () => notifyAccountChange());
  await act(async () => asked.resolve(true));
  expect(calls).toEqual([]);
});

// Each letter stands for one id, and the space sets off the payment after a success. With
// "answer", the timeout keeps A, the refusal brings B and the success C. With "newTerms" even the
// success keeps A, since the terms are still the same.
it.each([
  [undefined, 'AAA B'],
  ['answer', 'AAB C'],
  ['leaving', 'AAA B'],
  ['newTerms', 'AAA A'],
] as const)('renews the request id after "%s"', async (newIdAfter, expected) => {
  // `newIdAfter` is part of `what` so that no row finds the unsettled id of another.
  const { visit, calls, ids } = setUp({ what: ['a tip', newIdAfter], newIdAfter });
  const { result } = await visit();
  const ends = [
    () => calls[0]?.reject(GATEWAY_TIMEOUT),
    () => calls[1]?.reject(REFUSED),
    () => calls[2]?.resolve('paid'),
    () => calls[3]?.resolve('paid'),
  ];
  for (const end of ends) {
    await act(async () => result.current.pay());
    await act(async () => end());
  }
  // A set keeps the order of first appearance, so the first id becomes A and the next new one B.
  const distinct = [...new Set(ids())];
  const letters = ids().map((id) => 'ABC'[distinct.indexOf(id)]);
  expect(`${letters.slice(0, 3).join('')} ${letters[3]}`).toBe(expected);
});

it('keeps the id of an unsettled payment for its own terms, beyond the screen and a change of account', async () => {
  const { visit, calls, ids } = setUp({ what: ['maya'], terms: 100 });
  async function payAndLose(changes: Fields) {
    const { result, rerender, unmount } = await visit();
    await rerender(changes);
    await act(async () => result.current.pay());
    await act(async () => calls.at(-1)?.reject(GATEWAY_TIMEOUT));
    await unmount();
  }
  await payAndLose({});
  await payAndLose({ terms: 20 });
  await act(async () => notifyAccountChange());
  await payAndLose({});
  await payAndLose({ newIdAfter: 'leaving' });
  await payAndLose({ newIdAfter: 'leaving' });

  const [first, changed, again, ...visits] = ids();
  expect(again).toBe(first);
  // The five payments go by the ids A, B, A, C, D: terms 100, terms 20, 100 again, then two visits
  // that each end with an id of their own. That makes four.
  expect(new Set([first, changed, ...visits]).size).toBe(4);
});

it('pays once for a member whom a change of account kept from hearing how it ended, and anew once they have heard', async () => {
  const { visit, calls, ids } = setUp({ what: ['a kayak'], newIdAfter: 'leaving' });
  async function payAnew() {
    const { result } = await visit();
    await act(async () => result.current.pay());
  }
  await payAnew();
  await act(async () => notifyAccountChange());
  // The new form finds the id through the stored record, whose hash is shared by all forms. The
  // success below removes that record, so the third form makes a new id.
  await payAnew();
  await act(async () => calls[1]?.resolve('paid'));
  await payAnew();
  await act(async () => calls[2]?.resolve('paid'));

  const [first, again, next] = ids();
  expect(again).toBe(first);
  expect(next).not.toBe(first);
});

const holdInNewRun = (payment: readonly unknown[], endsWithVisit = false) => {
  let run = {} as typeof import('./requestIds');
  // The fresh module starts with an empty `ids` map, so it can know an earlier id only from the
  // storage, as after a restart. The callback runs at once, which is why `run` is set on the next
  // line.
  jest.isolateModules(() => (run = require('./requestIds')));
  return run.holdRequestId(payment, { visit: 'new', isKept: true, endsWithVisit });
};

it.each([
  ['got no answer', (call?: Call) => call?.reject(GATEWAY_TIMEOUT)],
  ['was paid', (call?: Call) => call?.resolve('paid')],
])('repeats one that %s behind another app under its id, should the app end there too', async (how, end) => {
  const what = ['a kite', how];
  const { visit, calls, ids } = setUp({ what, newIdAfter: 'leaving' });
  const { result } = await visit();
  await act(async () => result.current.pay());
  await act(async () => device.app.setState('background'));
  await act(async () => end(calls[0]));
  // The record is still there, because forgetting it waits for the app to be active. Once it is,
  // the same look-up has to make a new id.
  const unheard = await holdInNewRun([what, undefined], true);
  await act(async () => device.app.setState('active'));
  const heard = await holdInNewRun([what, undefined], true);

  expect(unheard.id).toBe(ids()[0]);
  expect(heard.id).not.toBe(ids()[0]);
});

it('repeats a payment that the app did not live to see answered under its id, but not hours later', async () => {
  const payInNewRun = () => holdInNewRun([['a boat'], 5]);
  const lost = await payInNewRun();
  const again = await payInNewRun();
  await again.drop();
  const next = await payInNewRun();
  // The argument is worked out before the mock takes hold, so the clock stands still two hours
  // ahead. The record of `next` is then older than `REPEAT_MS` and no longer counts.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR_MS);
  const later = await payInNewRun();
  jest.restoreAllMocks();

  expect(again.id).toBe(lost.id);
  expect(new Set([lost.id, next.id, later.id]).size).toBe(3);
});

it('takes the same from another form for a new payment hours later, and from its own for a repeat', async () => {
  const { visit, calls, ids } = setUp({ what: ['a pizza'] });
  async function lose({ result }: Awaited<ReturnType<typeof visit>>) {
    await act(async () => result.current.pay());
    await act(async () => calls.at(-1)?.reject(GATEWAY_TIMEOUT));
  }
  const first = await visit();
  await lose(first);
  await lose(await visit());
  // Sending from the first form again makes it the `visit` on record. Without this, the payment
  // two hours later would be taken for one from another form and get a new id.
  await lose(first);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR_MS);
  await lose(first);
  // `Date.now()` is already mocked here, so this adds up to four hours. It has to, because the
  // payment just before renewed the time on record.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR_MS);
  await lose(await visit());
  jest.restoreAllMocks();

  const [id, ...others] = ids();
  expect(others.map((other) => other === id)).toEqual([true, true, true, false]);
});

it('keeps the id of a lost payment over a restart although a repeat was refused', async () => {
  const what = ['a meal'];
  const { visit, calls, ids } = setUp({ what });
  const { result } = await visit();
  for (const reason of [GATEWAY_TIMEOUT, REFUSED]) {
    await act(async () => result.current.pay());
    await act(async () => calls.at(-1)?.reject(reason));
  }
  // The refusal speaks only for the repeat. The first payment may still have been made, so its id
  // must survive.
  const { id } = await holdInNewRun([what, undefined]);
  expect(id).toBe(ids()[0]);
});

it('keeps the quote of a payment until there is an answer, also for a member who switched accounts meanwhile', async () => {
  const what = ['a ride'];
  const { visit, calls } = setUp({ what, terms: 'quote 1', newIdAfter: 'newTerms' });
  const { result } = await visit();
  const unsettled = await renderHook(() => useUnsettledTerms(what));
  const seen: unknown[] = [];
  const steps = [
    () => result.current.pay(),
    () => calls.at(-1)?.reject(TOO_MANY_REQUESTS),
    () => result.current.pay(),
    () => calls.at(-1)?.reject(GATEWAY_TIMEOUT),
    () => result.current.pay(),
    () => calls.at(-1)?.reject(TOO_MANY_REQUESTS),
    () => result.current.pay(),
    () => calls.at(-1)?.resolve('paid'),
    () => result.current.pay(),
    () => notifyAccountChange(),
    () => result.current.pay(),
    () => calls.at(-1)?.reject(GATEWAY_TIMEOUT),
  ];
  for (const step of steps) {
    await act(async () => step());
    seen.push(unsettled.result.current);
  }
  const [none, quote] = [undefined, 'quote 1'];
  // A first 429 leaves nothing to repeat, but after the 504 the quote stays through another 429
  // until the success. A payment under way shows none, unless an earlier one with equal terms was
  // lost. The change of account drops the one under way, which brings the quote back.
  expect(seen).toEqual([none, none, none, quote, quote, quote, quote, none, none, quote, none, quote]);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR_MS);
  const later = await renderHook(() => useUnsettledTerms(what));
  // The age is measured from when a form opened, so the old form still offers the quote while the
  // one opened two hours later does not.
  expect([unsettled, later].map(({ result: { current } }) => current)).toEqual(['quote 1', undefined]);
  // The new terms differ from the lost ones, so this payment does not inherit their unanswered
  // mark and is not offered while it is under way.
  const anew = await setUp({ what, terms: 'quote 2', newIdAfter: 'newTerms' }).visit();
  await act(async () => anew.result.current.pay());
  jest.restoreAllMocks();
  expect(later.result.current).toBeUndefined();
});
