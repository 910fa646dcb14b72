import { escape } from 'es-toolkit/string';

import { sandboxUrl } from '../../kit/address.ts';
import { htmlPage } from '../../kit/htmlPage.ts';
import { openLinkOnDevices } from '../../kit/push.ts';
import { api, ext } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { getMember, idOf } from '../../world/members.ts';

const PLATFORMS = ['instagram', 'x', 'facebook', 'tiktok', 'telegram', 'youtube', 'whatsapp'];
/**
 * Only these can be posted to; the other platforms can still be connected.
 */
const POSTING = new Set(['x', 'facebook', 'telegram']);

/** The member's accounts elsewhere, by platform. */
const handles = createMemberState(
  (memberId) => new Map(memberId === idOf('ava') ? [['telegram', '@ava_moretti']] : []),
);

const social = ext('social');

api.get('social/platforms', ({ me }) => ({
  data: PLATFORMS.map((platform) => ({
    platform,
    connected: handles(me.id).has(platform),
    handle: handles(me.id).get(platform),
    canPostProgrammatically: POSTING.has(platform),
    configured: POSTING.has(platform),
  })),
}));

api.post('social/connect-platform', ({ me, body }) => {
  const request = new URLSearchParams({ platform: body.text('platform'), member: String(me.id) });
  return { data: { authUrl: sandboxUrl(`/ext/social/authorize?${request.toString()}`) } };
});

api.delete('social/connect-platform/:platform', ({ me, params }) => {
  handles(me.id).delete(params.platform);
  return { data: { ok: true } };
});

social.get('authorize', ({ query }) => {
  const request = { platform: query.text('platform'), member: query.text('member') };
  const choice = (status: string, title: string) => {
    // A relative address, so from /ext/social/authorize it leads to /ext/social/answer.
    const target = `answer?${new URLSearchParams({ ...request, status }).toString()}`;
    // The query joins its parts with "&", which has to be escaped inside an HTML attribute.
    return `<a class="choice" href="${escape(target)}">${title}</a>`;
  };
  const question = `<p>Let Corvanta post to your ${escape(request.platform)} account?</p>`;
  return htmlPage('Connect', question + choice('success', 'Allow') + choice('denied', 'Refuse'));
});

// A phone hands the callback to the app. Here it travels as a link to the connected devices.
social.get('answer', ({ query }) => {
  const platform = query.text('platform');
  const status = query.text('status');
  const member = getMember(query.text('member'));
  // The handle is made from the member's own username and replaces an earlier one for that
  // platform. A refusal leaves an existing connection as it was.
  if (status === 'success') handles(member.id).set(platform, `@${member.username}`);
  // Sent for both outcomes, so the app learns of a refusal too.
  openLinkOnDevices(`corvanta://social-callback?${new URLSearchParams({ platform, status }).toString()}`);
  return htmlPage('Done', '<p>You can close this tab and go back to Corvanta.</p>');
});
