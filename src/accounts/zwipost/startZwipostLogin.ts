import { links } from '@/platform/links';

import { issueState } from './pendingState';
import { getZwipostConfig } from './zwipostConfig';

/** Opens the mail service's authorisation page. Its answer comes back as an incoming link. */
export async function startZwipostLogin() {
  const { authorizeUrl, clientId, redirectUri, scope } = getZwipostConfig();
  if (!authorizeUrl || !clientId) throw new Error('zwipost_not_configured');

  const query = new URLSearchParams({
    response_type: 'code',
    client_id: clientId,
    redirect_uri: redirectUri,
    scope,
    state: await issueState(),
  });
  await links.open(`${authorizeUrl}${authorizeUrl.includes('?') ? '&' : '?'}${query.toString()}`);
}
