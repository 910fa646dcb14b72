import { AxiosHeaders, isAxiosError, type AxiosResponse } from 'axios';
import { clamp } from 'es-toolkit';

import { isCorvantaOwnedUrl } from './isCorvantaOwnedUrl';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** By the phone's clock. */
    __sentAt?: number;
  }
}

/** By how much the server's clock is ahead of the phone's, at least and at most. */
interface Lead {
  least: number;
  most: number;
}

/** A header tells the time in whole seconds. */
const SECOND_MS = 1000;
/** Our hosts differ a little among themselves. */
const TOLERANCE_MS = 500;

const UNKNOWN: Lead = { least: -Infinity, most: Infinity };
let known = UNKNOWN;
/** What contradicts it. One such answer may come from a cache; two mean that the phone's clock was changed. */
let doubted = UNKNOWN;

function both(a: Lead, b: Lead): Lead | undefined {
  const lead = { least: Math.max(a.least, b.least), most: Math.min(a.most, b.most) };
  return lead.least <= lead.most ? lead : undefined;
}

/** Learns from an answer that was written at `date`, at some time between the other two. */
export function noteServerTime(date: number, sentAt: number, receivedAt: number) {
  const told = {
    least: date - receivedAt - TOLERANCE_MS,
    most: date + SECOND_MS - sentAt + TOLERANCE_MS,
  };
  const narrowed = both(known, told);
  const changed = narrowed ? undefined : doubted !== UNKNOWN && both(doubted, told);
  doubted = narrowed || changed ? UNKNOWN : told;
  known = narrowed ?? (changed || known);
}

/** Takes the time from an answer of our own hosts, or from a failure that holds one. */
export function hearServerTime(source: unknown) {
  const answer = isAxiosError(source) ? source.response : (source as AxiosResponse | undefined);
  const { __sentAt: sentAt, url } = answer?.config ?? {};
  if (!answer || !sentAt || !isCorvantaOwnedUrl(url)) return;
  const date = Date.parse(String(AxiosHeaders.from(answer.headers as AxiosHeaders).get('date')));
  if (date) noteServerTime(date, sentAt, Date.now());
}

/**
 * The time as the server has it, in milliseconds. Take it for whatever a server's time is compared with, since the
 * phone's clock may be wrong: `useNow(1000, serverNow)` for a countdown. The phone's own is kept while it can be right.
 */
export const serverNow = (phoneNow = Date.now()) => phoneNow + clamp(0, known.least, known.most);

/** The same, but before the server has told its time, one at which nothing has ended. */
export const surelyNow = () => (known === UNKNOWN ? 0 : serverNow());

/** For what would be made or paid twice if it were thought to have ended: nothing has while an answer contradicts the time. */
export const undoubtedNow = () => (doubted === UNKNOWN ? surelyNow() : 0);
