/*
 * Reads and writes a member's settings, from privacy and country to notifications and content
 * defaults. Some live in per-member state made here, others on the member or in world modules. The
 * writing routes change the stored object in place, so whoever else holds it sees the new values
 * at once.
 */
import type { ContentSettings } from '../../../src/social/compose/contentSettingsApi';
import { found } from '../../kit/refuse.ts';
import { api, market } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { COUNTRIES } from '../../world/market/countries.ts';
import { notificationPrefs } from '../../world/notificationPrefs.ts';
import { followRequests, follows } from '../../world/relations.ts';
import { storeOffers } from '../../world/storeOffers.ts';

const NOTIFICATION_KINDS = [
  'postCreate',
  'postComment',
  'postLike',
  'commentReply',
  'postTag',
  'storyTag',
  'postShare',
  'likeComment',
  'follower',
  'postLikeShareCreated',
] as const;

const personalization = createMemberState(() => ({ personalizedSuggestions: true }));

export const contentSettings = createMemberState((): ContentSettings => ({
  defaultPostVisibility: 'public',
  defaultPostCommentsEnabled: true,
  defaultPostShareEnabled: true,
  allowPostDownload: true,
  feedAudience: 'all',
  defaultStoryVisibility: 'public',
  defaultStoryReplyEnabled: true,
  defaultStoryReshareEnabled: true,
}));

api.put('user/me/privacy', ({ me, body }) => {
  me.isPrivate = body.flag('isPrivate');
  // Whoever was waiting may follow a public account.
  for (const requester of me.isPrivate ? [] : followRequests.to(me.id)) {
    followRequests.remove(requester, me.id);
    follows.add(requester, me.id);
  }
  return { data: { isPrivate: me.isPrivate } };
});

api.put('user/me/country', ({ me, body }) => {
  // An unknown country stops here, before the member is touched. The id and the code are then
  // written together so that they cannot disagree.
  const { id, code } = found(COUNTRIES.find((country) => String(country.id) === body.text('country')));
  Object.assign(me, { country: String(id), countryCode: code });
  return { data: { country: me.country } };
});

api.get('user/me/personalization', ({ me }) => ({ data: personalization(me.id) }));
api.put('user/me/personalization', ({ me, body }) => ({
  data: Object.assign(personalization(me.id), {
    personalizedSuggestions: body.flag('personalizedSuggestions'),
  }),
}));

market.get('store-push/consent', ({ me }) => ({ data: storeOffers(me.id) }));
market.put('store-push/consent', ({ me, body }) => ({
  data: Object.assign(storeOffers(me.id), { optIn: body.flag('optIn') }),
}));

api.get('user-setting/notification', ({ me }) => ({ data: { setting: notificationPrefs(me.id) } }));
api.put('user-setting/notification', ({ me, body }) => {
  const setting = notificationPrefs(me.id);
  // Takes the value sent, else the one stored, else true. `??` lets false through: a kind switched
  // off earlier stays off when the body leaves it out.
  for (const kind of NOTIFICATION_KINDS) setting[kind] = body.optional.flag(kind) ?? setting[kind] ?? true;
  return { data: { setting } };
});

api.get('user/me/content-settings', ({ me }) => ({ data: contentSettings(me.id) }));
api.put('user/me/content-settings', ({ me, body }) => {
  const settings = contentSettings(me.id);
  // Walks the stored fields, not the body, so unknown names are ignored. The type of the present
  // value decides whether a flag or a text is read.
  for (const [field, value] of Object.entries(settings)) {
    const sent = typeof value === 'boolean' ? body.optional.flag(field) : body.optional.text(field);
    // Compared with undefined so that a false is stored too. Fields left out keep their value.
    if (sent !== undefined) Object.assign(settings, { [field]: sent });
  }
  // The member carries a copy of this setting, which has to be renewed here or the two would drift
  // apart.
  me.feedAudience = settings.feedAudience;
  return { data: settings };
});
