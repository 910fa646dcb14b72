import axios, { isAxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { getAccountEpoch, isAccountSwitching } from '@/core/session/accountEpoch';
import { tokenUserId } from '@/core/session/jwt';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { getLivingToken } from '@/core/session/silentRefresh';
import { line } from '@/lib/line';

import { FennikBaseUrl } from './baseUrls';
import { bearerHeader, readBearerToken } from './bearerHeader';
import { send } from './findWhenDone';
import { hostOf, isCorvantaOwnedUrl } from './isCorvantaOwnedUrl';
import { languageHeaders } from './languageHeaders';
import { readFailure } from './readFailure';
import { sendAwake } from './sendAwake';
import { hearServerTime } from './serverClock';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The account epoch in which the request was made. */
    __acctEpoch?: number;
    /** The member whose session token it carries. */
    __senderId?: string;
  }
}

const DEFAULT_TIMEOUT_MS = 15_000;

/** A switch or a sign-out resets the screens that were waiting, so their requests neither succeed nor fail. */
const abandon = () => new Promise<never>(() => {});

function isOfEarlierAccount(request: InternalAxiosRequestConfig | undefined) {
  return request?.__acctEpoch !== undefined && request.__acctEpoch !== getAccountEpoch();
}

function hasSenderLeft(request: InternalAxiosRequestConfig | undefined) {
  return request?.__senderId !== undefined && request.__senderId !== tokenUserId(peekAuthToken());
}

function receiveAnswer(answer: AxiosResponse) {
  hearServerTime(answer);
  line.noteHeard(hostOf(answer.config.url ?? ''));
  return isOfEarlierAccount(answer.config) || hasSenderLeft(answer.config) ? abandon() : answer;
}

function receiveFailure(error: unknown) {
  hearServerTime(error);
  const request = isAxiosError(error) ? error.config : undefined;
  const { kind } = readFailure(error);
  const host = hostOf(request?.url ?? '');
  if (kind === 'refused') line.noteHeard(host);
  if (kind === 'timeout') line.noteTimeout(host);
  if (kind === 'offline') line.noteLost(host);
  // Until somebody else signs in a failure goes through: an eviction fails every request under way, the boot's too.
  const isStale = isOfEarlierAccount(request) || (hasSenderLeft(request) && peekAuthToken() !== null);
  return isStale ? abandon() : Promise.reject(error);
}

async function prepareRequest(request: InternalAxiosRequestConfig) {
  const prepared = await withSession(request);
  prepared.__sentAt = Date.now();
  // Files take their time.
  if (prepared.data instanceof FormData) prepared.adapter = sendAwake;
  return prepared;
}

async function withSession(request: InternalAxiosRequestConfig) {
  request.__acctEpoch = getAccountEpoch();
  const { headers } = request;
  const isOwn = isCorvantaOwnedUrl(request.url);
  if (isOwn) headers.set(await languageHeaders(), false);

  const givenToken = readBearerToken(headers.get('Authorization'));
  if (givenToken) {
    const senderId = tokenUserId(givenToken);
    // One in the name of another saved account ends with its own answer.
    if (senderId === tokenUserId(peekAuthToken())) request.__senderId = senderId;
    return request;
  }
  headers.delete('Authorization');
  if (!isOwn) return request;

  const token = await getLivingToken();
  // After a switch that ran during the waits, this would go out in the next member's name.
  if (isAccountSwitching() || isOfEarlierAccount(request)) return abandon();
  headers.set(bearerHeader(token));
  request.__senderId = tokenUserId(token);
  return request;
}

/** The client behind `mainApi` and `marketApi`. Call it directly only for another host or for the whole answer. */
export const httpClient = axios.create({
  baseURL: FennikBaseUrl,
  timeout: DEFAULT_TIMEOUT_MS,
  adapter: send,
  // Sessions are no cookies. In a browser each request would first wait for one to be looked up.
  withXSRFToken: false,
});

httpClient.interceptors.request.use(prepareRequest);
httpClient.interceptors.response.use(receiveAnswer, receiveFailure);
