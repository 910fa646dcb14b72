/*
 * Lets a member link an outside account, prove that it is theirs and copy posts from it. Linking
 * hands out a code, verifying looks for that code in a bio or checks the author of a post,
 * previewing prepares a post under an import id, and publishing turns the prepared post into a
 * stored one. Links, prepared posts and imported addresses are kept per member, while the rules
 * and bios are shared and set through the control routes. Nothing is fetched: platform, author and
 * time are read from the address.
 */
import type { SocialPlatform } from '@/social/import/platforms';
import type { SocialLink } from '@/social/import/SocialImportMe';

import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createIds, createMemberState, createState } from '../../kit/state.ts';
import { fromNow } from '../../kit/time.ts';
import { clip, photo } from '../../world/media.ts';
import { getMember } from '../../world/members.ts';
import { addPost } from '../../world/posts.ts';

const PLATFORMS = ['instagram', 'x', 'tiktok'] as const;
/** Every address of this form is an outside post: https://tiktok.example/@ava/1 */
const POST_ADDRESS = /^https:\/\/(\w+)\.example\/@([\w.]+)\/\w+/;
/** The number at the end of its address tells the minute. */
const originalTimeOf = (url: string) =>
  new Date(Date.UTC(2024, 2, 5, 12, Number(/\d{0,2}$/.exec(url)?.[0]))).toISOString();

const nextCode = createIds(48_213);
const nextImportId = createIds(1);
const rules = createState(() => ({ enabled: true, dailyLimit: 5, rightsRequired: false }));
/** Outside bios by username; null cannot be read. One that was never set holds the code, so that a newcomer gets through. */
const bios = createState(() => new Map<string, string | null>());

const accountOf = createMemberState((memberId) => {
  const links = new Map<string, SocialLink>();
  if (getMember(memberId).username === 'amara')
    links.set('instagram', {
      platform: 'instagram',
      username: 'amara.bakes',
      status: 'verified',
      verified: true,
    });
  return { links, prepared: new Map<number, ReturnType<typeof outsidePost>>(), imported: new Set<string>() };
});

function outsidePost(url: string) {
  const [, host, author = ''] = POST_ADDRESS.exec(url) ?? [];
  const platform: SocialPlatform =
    PLATFORMS.find((known) => known === host) ?? refuse(400, 'SOCIAL_BAD_LINK');
  const files = platform === 'tiktok' ? [clip('coast-sunset')] : [photo('canal-houses'), photo('latte')];
  const originalAt = originalTimeOf(url);
  return { url, platform, author, files, originalAt, caption: 'One from last spring. #travel' };
}

function checkBio({ platform, username, code = '' }: SocialLink) {
  const bio = bios().get(username);
  // For x the bio is not consulted, so such a link can be verified with a post address alone.
  if (platform === 'x') refuse(400, 'SOCIAL_NEED_POST_LINK');
  if (bio === null) refuse(400, 'SOCIAL_NEED_POST_LINK', { args: { platform, reason: 'bio_blocked' } });
  if (bio !== undefined && !bio.includes(code))
    refuse(400, 'SOCIAL_CODE_NOT_FOUND', { args: { platform, code } });
}

function checkPost({ platform, username }: SocialLink, url: string) {
  const post = outsidePost(url);
  if (post.platform !== platform) refuse(400, 'SOCIAL_WRONG_PLATFORM', { args: { platform } });
  if (post.author !== username)
    refuse(403, 'SOCIAL_NOT_OWNER', { args: { author: post.author, expected: username } });
}

api.get('social-import/me', ({ me }) => {
  const { links, imported } = accountOf(me.id);
  return { data: { ...rules(), platforms: PLATFORMS, links: [...links.values()], usedToday: imported.size } };
});

api.post('social-import/links', ({ me, body }) => {
  const platform = body.oneOf('platform', PLATFORMS);
  const username = body.text('username');
  // These are the characters that POST_ADDRESS accepts in an author, so a linked username can be
  // equal to one.
  if (!/^[\w.]+$/.test(username)) refuse(400, 'SOCIAL_BAD_USERNAME');
  const link = {
    platform,
    username,
    status: 'pending',
    verified: false,
    code: `CV-${nextCode()}`,
    codeExpiresAt: fromNow({ hours: 1 }),
  };
  // There is one link per platform. Linking again replaces the earlier one, even if it was
  // verified, and the new one starts as pending.
  accountOf(me.id).links.set(platform, link);
  return { data: link };
});

api.post('social-import/links/:platform/verify', ({ me, params, body }) => {
  const link = found(accountOf(me.id).links.get(params.platform), 'SOCIAL_NOT_LINKED');
  const url = body.optional.text('url');
  if (Date.parse(link.codeExpiresAt ?? '') < Date.now()) refuse(400, 'SOCIAL_CODE_EXPIRED');
  if (url) checkPost(link, url);
  else checkBio(link);
  // Changes the stored link itself, which is how a later preview sees it as verified. The used
  // code is cleared.
  return { data: Object.assign(link, { status: 'verified', verified: true, code: undefined }) };
});

// The answer is false when there was no link for the platform.
api.delete('social-import/links/:platform', ({ me, params }) => ({
  data: { ok: accountOf(me.id).links.delete(params.platform) },
}));

api.post('social-import/preview', ({ me, body }) => {
  const { links, prepared, imported } = accountOf(me.id);
  const post = outsidePost(body.text('url'));
  const { url, platform, author, caption, originalAt, files } = post;
  const link = links.get(platform);
  // When rights are required, the member's confirmation takes the place of the ownership check, so
  // a post by another author can be previewed. Otherwise a verified link is needed whose username
  // is the post's author.
  if (rules().rightsRequired) {
    if (!body.flag('rightsConfirmed')) refuse(400, 'SOCIAL_RIGHTS_REQUIRED');
  } else checkPost(link?.verified ? link : refuse(403, 'SOCIAL_NOT_VERIFIED', { args: { platform } }), url);
  if (imported.has(url)) refuse(409, 'SOCIAL_ALREADY_IMPORTED');
  // Publishing fills this set and previewing does not, so previews use up nothing. With a limit of
  // 5, a preview is refused once five posts were published.
  if (imported.size >= rules().dailyLimit) refuse(429, 'SOCIAL_LIMIT');

  const importId = nextImportId();
  // Keeps the post as it was previewed, so that publishing needs no more than the id.
  prepared.set(importId, post);
  const media = files.map((file) =>
    'durationMs' in file
      ? { ...file, type: 'video', durationSec: Number(file.durationMs) / 1000 }
      : { ...file, type: 'image' },
  );
  // This can be true only when rights were confirmed, because checkPost has refused such a post in
  // the other case.
  const authorMismatch = !link?.verified || link.username !== author;
  return { data: { importId, platform, author, authorMismatch, caption, originalAt, media } };
});

api.post('social-import/publish', ({ me, body }) => {
  const { prepared, imported } = accountOf(me.id);
  const { url, platform, originalAt, files } = found(
    prepared.get(body.number('importId')),
    'SOCIAL_PREVIEW_NOT_FOUND',
  );
  // Checked again because one address can be previewed twice, under two ids, before either is
  // published.
  if (imported.has(url)) refuse(409, 'SOCIAL_ALREADY_IMPORTED');
  imported.add(url);
  const { id } = addPost({
    createByUserId: me.id,
    content: body.optional.text('caption') ?? '',
    files,
    importSource: { platform, url, originalAt },
  });
  return { data: { id } };
});

control.post('social-import/bio', ({ body }) => {
  bios().set(body.text('username'), body.optional.text('bio') ?? null);
  return {};
});

// Merges the sent fields into the shared rules, so a rule that was left out keeps its value.
control.post('social-import/rules', ({ body }) => Object.assign(rules(), body.raw));
