/*
 * Sends vCVQ or rAVUD from one member to another within a limit for each transfer and one for the
 * day. The amounts sent are summed in `sentToday` by member and token, and a control route can set
 * that sum to try out the limits.
 */
import { once } from '../../kit/once.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { balanceOf, roundAmount, sendMoney } from '../../world/ledger.ts';
import { findMember, getMember } from '../../world/members.ts';

const LIMITS = {
  vCVQ: { dailyMax: 10_000, singleTxMax: 1000 },
  rAVUD: { dailyMax: 5000, singleTxMax: 500 },
};

const TOKENS = ['vCVQ', 'rAVUD'] as const;

const sentToday = createMemberState(() => ({ vCVQ: 0, rAVUD: 0 }));

// Without a `requestId` the key is random, so a repeated request counts as a new transfer.
api.post('user/me/transfer-internal', ({ me, body }) =>
  once(['transfer-internal', me.id, body.optional.text('requestId') ?? crypto.randomUUID()], () => {
    const token = body.oneOf('token', TOKENS);
    const amount = body.number('amount');
    const recipient = found(findMember(body.number('toUserId')), 'RECIPIENT_NOT_FOUND');
    const { dailyMax, singleTxMax } = LIMITS[token];
    const usedToday = sentToday(me.id)[token];
    const balance = balanceOf(me.id, token);
    const figures = { data: { token, singleTxMax, dailyMax, usedToday, remaining: dailyMax - usedToday } };

    // Written as a negation so that NaN is refused too, which `amount <= 0` would let through.
    if (!(amount > 0)) refuse(400, 'AMOUNT_INVALID');
    if (recipient.id === me.id) refuse(400, 'CANNOT_TRANSFER_TO_SELF');
    if (amount > singleTxMax) refuse(400, 'AMOUNT_EXCEEDS_SINGLE_TX_LIMIT', figures);
    // Reaching the limit exactly is allowed: with 9990 vCVQ used, 10 more pass and 11 are refused.
    if (usedToday + amount > dailyMax) refuse(400, 'DAILY_LIMIT_EXCEEDED', figures);
    if (amount > balance) refuse(400, 'INSUFFICIENT_BALANCE', figures);

    sendMoney(me, recipient, { kind: 'transfer', token, amount, note: body.optional.text('note') });
    const usedTodayAfter = roundAmount(usedToday + amount);
    // Counted only after `sendMoney`, so a transfer that throws uses up none of the limit.
    sentToday(me.id)[token] = usedTodayAfter;
    return {
      data: { amount, token, dailyMax, usedTodayAfter, remaining: roundAmount(dailyMax - usedTodayAfter) },
    };
  }),
);

// For example { token: 'vCVQ', amount: 9990 }.
control.post('transfers/sent-today', ({ body }) => {
  // Replaces the sum instead of adding to it.
  sentToday(getMember(body.optional.text('username') ?? 'ava').id)[body.oneOf('token', TOKENS)] =
    body.number('amount');
});
