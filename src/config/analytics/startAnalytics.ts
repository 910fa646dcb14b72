/*
 * Ties analytics to the rest of the app: app state, HTTP answers, token and account changes, a
 * filling queue and a timer lead to tracking, flushing, renewing or closing. The listeners are in
 * place before the stored choice is read, so early events wait in the queue and go out once the
 * choice proves to be on.
 */
import { once } from 'es-toolkit';

import { httpClient } from '@/core/http/httpClient';
import { nameDifferentUsers } from '@/core/session/jwt';
import { onSessionTokenChange } from '@/core/session/sessionTokens';
import { onAccountChange } from '@/lib/accountChange';
import { appState, whenDrawn } from '@/platform/appState';

import { closeAnalyticsSession, flush, renewSession, resetAnalyticsSession } from './analyticsSession';
import { loadAnalyticsChoice } from './analyticsSwitch';
import { eventOfRequest } from './eventOfRequest';
import { onQueueFilled } from './eventQueue';
import { track } from './track';

const FLUSH_PERIOD_MS = 20_000;
const SESSION_TIMEOUT_MS = 30 * 60_000;

let flushTimer: ReturnType<typeof setInterval> | undefined;

function followAppState() {
  let leftAt: number | undefined;
  appState.subscribe((status) => {
    if (status !== 'active') {
      // Keeps the first moment of leaving, as the app can pass through more than one inactive
      // state before it returns.
      leftAt ??= Date.now();
      void flush();
      return;
    }
    // After 31 minutes away a new session begins; after 10 the old one goes on.
    if (leftAt !== undefined && Date.now() - leftAt > SESSION_TIMEOUT_MS) void renewSession();
    leftAt = undefined;
  });
}

function trackOwnRequests() {
  httpClient.interceptors.response.use((answer) => {
    const event = eventOfRequest(answer.config);
    if (event) track(event);
    return answer;
  });
}

/**
 * Running once keeps a second call from registering every listener again, which would record each
 * request twice.
 */
export const startAnalytics = once(async () => {
  followAppState();
  trackOwnRequests();
  // The token changes before the rest of the account does.
  onSessionTokenChange(({ token, previousToken }) => {
    // The previous token is handed on because the queued events belong to its member. A new token
    // for the same user leaves the session open.
    if (!token || nameDifferentUsers(token, previousToken)) closeAnalyticsSession(previousToken);
  });
  onAccountChange(resetAnalyticsSession);
  onQueueFilled(() => void flush());
  flushTimer = setInterval(() => void flush(), FLUSH_PERIOD_MS);
  await whenDrawn();
  await loadAnalyticsChoice();
});

export function __stopAnalytics() {
  clearInterval(flushTimer);
}
