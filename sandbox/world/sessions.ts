/*
 * Issues access and refresh tokens and finds the member behind a request. A token has the shape of
 * a JWT, but its contents are not read back here: it works for as long as it stays in the shared
 * maps, and taking it out ends it. requireMember and signInAnswer both pass through
 * requireGoodStanding, which keeps out a disabled or deactivated member.
 */
import { randomUUID } from 'node:crypto';

import { refuse } from '../kit/refuse.ts';
import { createState } from '../kit/state.ts';
import { findMember, type Member } from './members.ts';
import { ownRecord } from './ownRecord.ts';

const TOKEN_LIFE_S = 90 * 24 * 60 * 60;

/** The member id behind each token that still works. */
const tokens = createState(() => ({ access: new Map<string, number>(), refresh: new Map<string, number>() }));

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

function issue(kind: 'access' | 'refresh', id: number): string {
  const iat = Math.floor(Date.now() / 1000);
  // The random last part keeps two tokens apart that one member gets within the same second.
  const token = [
    encode({ alg: 'HS256', typ: 'JWT' }),
    encode({ iat, exp: iat + TOKEN_LIFE_S, data: { id } }),
    randomUUID(),
  ].join('.');
  tokens()[kind].set(token, id);
  return token;
}

function forget(kind: 'access' | 'refresh', memberId: number): void {
  for (const [token, id] of tokens()[kind]) if (id === memberId) tokens()[kind].delete(token);
}

export const issueTokens = ({ id }: Member) => ({
  accessToken: issue('access', id),
  refreshToken: issue('refresh', id),
});

/**
 * The refresh token stays in its map, so the session itself lives on; revokeTokens ends both.
 */
export const expireTokens = (memberId: number) => forget('access', memberId);

export function revokeTokens(memberId: number): void {
  forget('access', memberId);
  forget('refresh', memberId);
}

export const retireRefreshToken = (token: string) => tokens().refresh.delete(token);

export const memberOfToken = (token: string, kind: 'access' | 'refresh' = 'access') =>
  findMember(tokens()[kind].get(token));

/**
 * Goes by refresh token, so a member whose access token was expired still appears, and the set
 * lists one with several sessions once.
 */
export const signedInMembers = () =>
  [...new Set(tokens().refresh.values())].flatMap((id) => findMember(id) ?? []);

const bearerOf = (request: Request) =>
  /^Bearer (\S+)$/i.exec(request.headers.get('Authorization') ?? '')?.[1];

export const viewerOf = (request: Request) => memberOfToken(bearerOf(request) ?? '');

/** Refuses a member whom the platform has suspended or deactivated. */
export function requireGoodStanding(member: Member): Member {
  if (member.status === 'disabled') refuse(403, 'USER_DISABLED');
  if (member.status === 'deactivated') refuse(403, 'USER_DEACTIVATED');
  return member;
}

export function requireMember(request: Request): Member {
  if (!bearerOf(request)) refuse(401, 'missing_token');
  // A token that is sent but leads to no member is told apart from none at all.
  return requireGoodStanding(viewerOf(request) ?? refuse(401, 'stale_session'));
}

/** Opens a session, and gives the body that every way of signing in answers with. */
export function signInAnswer(member: Member) {
  const { accessToken, refreshToken } = issueTokens(requireGoodStanding(member));
  return { data: { token: accessToken, refreshToken, user: ownRecord(member) } };
}
