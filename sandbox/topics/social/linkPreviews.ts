/*
 * Turns a link into the data for its preview card and draws the site icon that the card points to.
 * The app's own links are tried first, then songs, then a fixed table of hosts. A link that none
 * of them knows is answered with undefined data and not with an error.
 */
import type { LinkPreview } from '@/social/post/LinkPreview';

import { sandboxUrl } from '../../kit/address.ts';
import { api, ext } from '../../kit/routes.ts';
import { scatter } from '../../kit/seeding.ts';
import { gif, photo } from '../../world/media.ts';
import { findMember } from '../../world/members.ts';
import { canSeePost, findPost } from '../../world/posts.ts';
import { songPreview } from '../media/music.ts';

type Preview = Omit<LinkPreview, 'url'>;

const OWN_LINK = /^https:\/\/share\.corvanta\.example\/(getPost=|chat\/|join\/)([\w-]+)/;

/** By host. Any other host has no preview. */
const sites = (): Partial<Record<string, Preview>> => ({
  'slowkitchen.example': {
    kind: 'article',
    siteName: 'Slow Kitchen',
    title: 'The 48-hour pizza dough, step by step',
    description: 'Four ingredients, a cold fridge and a little patience.',
    image: photo('pizza').url,
  },
  'fieldnotes.example': {
    kind: 'article',
    siteName: 'Field Notes',
    title: 'Seven lake walks you can reach by train',
    description: 'No car, no crowds, and a swim at the end of every one.',
    image: photo('alpine-lake').url,
  },
  'clips.example': {
    kind: 'video',
    provider: 'vimeo',
    siteName: 'Clips',
    title: 'A winter under the northern lights',
    description: 'Ninety nights in four minutes.',
    image: photo('aurora').url,
  },
  'newswire.example': {
    kind: 'article',
    siteName: 'Newswire',
    title: 'Crews hold back a forest fire overnight',
    description: 'Pictures from the front line.',
    image: photo('campfire').url,
    sensitive: true,
  },
  'stickers.example': {
    kind: 'article',
    siteName: 'Sticker Club',
    title: 'This month’s free sticker pack',
    description: 'Eight hand-drawn reactions.',
    image: gif('yay').url,
  },
});

/**
 * A missing post or a missing author gives no preview at all.
 */
function ownPost(viewerId: number, id: string): Preview | undefined {
  const post = findPost(id);
  const author = post && findMember(post.createByUserId);
  if (!post || !author) return undefined;
  const byline = {
    kind: 'corvanta_post',
    title: author.fullName,
    author: author.username,
    authorAvatar: author.avatarUrl,
  };
  // A post the viewer may not see shows only its author. A fan lock has the same effect for
  // everyone, the author and paying fans included, since access is not looked up here.
  if (!canSeePost(viewerId, post) || post.fanLock) return byline;
  const [file] = post.files;
  // Only the first file counts. A post without files leaves image and sensitive undefined.
  return { ...byline, description: post.content, image: file?.thumbnailUrl, sensitive: file?.sensitive };
}

function ownPreview(viewerId: number, path: string, id: string): Preview | undefined {
  if (path === 'getPost=') return ownPost(viewerId, id);
  // Every group link gets this same card, whatever its id.
  if (path === 'join/') return { kind: 'corvanta_group', title: 'Weekend hikers', description: '12' };
  // Only `chat/` is left by now. Its id is a member id, so text such as `abc` becomes NaN.
  const member = findMember(Number(id));
  return member && { kind: 'corvanta_chat', title: member.fullName, authorAvatar: member.avatarUrl };
}

api.get('link-preview', ({ me, query }) => {
  const url = query.text('url');
  const domain = URL.parse(url)?.hostname.replace(/^www\./, '') ?? '';
  // exec gives null when nothing matches, and the empty array lets the destructuring go on.
  const [, path, internalId] = OWN_LINK.exec(url) ?? [];
  if (path && internalId) {
    const own = ownPreview(me.id, path, internalId);
    // An own link that leads nowhere ends here with undefined data; it does not fall through to
    // the host table.
    return { data: own && { url, domain, internalId, provider: 'corvanta', siteName: 'Corvanta', ...own } };
  }
  const site = songPreview(url) ?? sites()[domain];
  return {
    data: site && { url, domain, favicon: sandboxUrl(`/ext/favicons/s2/favicons?domain=${domain}`), ...site },
  };
});

ext('favicons').get('s2/favicons', ({ query }) => {
  const domain = query.text('domain');
  // Takes the first letter or digit, so `slowkitchen.example` shows S, and a domain with neither
  // shows a question mark.
  const letter = /[a-z\d]/i.exec(domain)?.[0].toUpperCase() ?? '?';
  // The hue is derived from the domain, within 0 to 359 degrees.
  const icon = `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 32 32">
    <rect width="32" height="32" fill="hsl(${scatter(domain, 0, 359)}, 55%, 42%)"/>
    <text x="16" y="23" font-family="sans-serif" font-size="20" font-weight="700" text-anchor="middle" fill="#fff">${letter}</text>
  </svg>`;
  return new Response(icon, { headers: { 'Content-Type': 'image/svg+xml' } });
});
