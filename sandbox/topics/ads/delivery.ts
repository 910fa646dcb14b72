/*
 * Hands out ads for a placement and counts what happens to them. Each ad served gets a token that
 * remembers its ad and placement, so a later event needs to name only the token, its type and the
 * install. A landing page for ads to open is served as well.
 */
import { api, ext } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';
import { adsFor, countAdEvent } from '../../world/ads.ts';

interface Serving {
  adId: string;
  placement: string;
  /** Each kind of event counts once. */
  counted: Set<string>;
}

const servings = createState(() => new Map<string, Serving>());
const nextToken = createIds(1);

api.open.get('ads/fill', ({ query }) => {
  const placement = query.text('placement');
  const ads = adsFor(placement)
    .slice(0, query.number('count'))
    .map((ad) => {
      const token = `serving-${nextToken()}`;
      // Every fill creates new servings, so an ad that is served twice can count an impression for
      // each.
      servings().set(token, { adId: ad.id, placement, counted: new Set() });
      return { ...ad, token };
    });
  return { data: { ads } };
});

api.open.post('ads/events', ({ body }) => {
  const type = body.oneOf('type', ['impression', 'click', 'hide', 'report']);
  const serving = servings().get(body.text('token'));
  // Unknown tokens and repeated events are ignored but still answered as a success, so a client
  // may safely send an event again.
  if (serving && !serving.counted.has(type)) {
    serving.counted.add(type);
    // Hiding and reporting are noted on the serving but never reach the ad's figures.
    if (type === 'impression' || type === 'click')
      countAdEvent(serving.adId, serving.placement, body.text('installId'), type);
  }
  return { data: true };
});

const page = (title: string) => `<!doctype html><html lang="en"><title>${title}</title>
<meta name="viewport" content="width=device-width">
<body style="margin:0;font:17px/1.6 Georgia,serif;color:#2b2622;background:#f7f1e6">
<main style="max-width:34em;margin:auto;padding:32px 20px"><h1>${title}</h1>
<p>This page belongs to somebody else's web site. The app shows it over itself, under the site's own name.</p></main>`;

ext('landing').get('sketchbook', () => {
  return new Response(page('Draw a summer'), { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
});
