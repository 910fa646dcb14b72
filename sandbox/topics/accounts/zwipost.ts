/*
 * Plays a mailbox provider that signs members in by an authorisation code. The first page offers
 * the active members' addresses; choosing one stores a random code for it and sends the redirect,
 * with code and state, to the connected devices. The app then trades the code for a session and
 * must name the same redirect address.
 */
import { randomUUID } from 'node:crypto';

import { escape } from 'es-toolkit/string';

import { htmlPage } from '../../kit/htmlPage.ts';
import { openLinkOnDevices } from '../../kit/push.ts';
import { refuse } from '../../kit/refuse.ts';
import { api, ext } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { activeMembers, memberAt } from '../../world/members.ts';
import { signInAnswer } from '../../world/sessions.ts';

const zwipost = ext('zwipost');

/** The authorisation codes that have not been exchanged yet. */
const grants = createState(() => new Map<string, { email: string; redirectUri: string }>());

zwipost.get('authorize', ({ query }) => {
  const request = { redirect_uri: query.text('redirect_uri'), state: query.text('state') };
  const choices = activeMembers().map(({ email }) => {
    // The link is relative, so it leads to the approve route beside this one and carries the
    // request along.
    const target = `approve?${new URLSearchParams({ ...request, email }).toString()}`;
    return `<a class="choice" href="${escape(target)}">${escape(email)}</a>`;
  });
  return htmlPage('Zwipost', `<p>Choose a mailbox to continue to Corvanta.</p>${choices.join('')}`);
});

// A phone hands the redirect to the app. Here it travels as a link to the connected devices.
zwipost.get('approve', ({ query }) => {
  const code = randomUUID();
  const redirectUri = query.text('redirect_uri');
  grants().set(code, { email: query.text('email'), redirectUri });
  openLinkOnDevices(`${redirectUri}?${new URLSearchParams({ code, state: query.text('state') }).toString()}`);
  return htmlPage('Approved', '<p>You can close this tab and go back to Corvanta.</p>');
});

api.open.post('auth/login-with-zwipost', ({ body }) => {
  const code = body.text('code');
  const grant = grants().get(code);
  // An unknown code leaves grant undefined and fails this comparison too. A mismatch does not use
  // up the code, which is deleted only on success.
  if (grant?.redirectUri !== body.text('redirectUri')) refuse(400, 'INVALID_GRANT');
  grants().delete(code);
  return signInAnswer(memberAt(grant.email));
});
