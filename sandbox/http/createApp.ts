/*
 * Builds the HTTP app from the registered routes. Hono runs what matches in order of registration,
 * so `watchTraffic` comes before the routes and can delay or replace their answers. What no route
 * takes ends in `notFound`, and what a handler throws in `onError`.
 */
import { extname } from 'node:path';

import type { HttpBindings } from '@hono/node-server';
import { Hono } from 'hono';

import { traffic, watchTraffic } from '../controls/traffic.ts';
import { fieldsOf } from '../kit/fields.ts';
import { Refusal } from '../kit/refuse.ts';
import { type Route, routes } from '../kit/routes.ts';
import { readBody } from './readBody.ts';
import { serveFromDisk } from './serveBytes.ts';

/**
 * "/__sandbox" is not among them, so a test's own control requests are neither logged nor hit by
 * faults.
 */
const BACK_END_BASES = ['/api', '/market', '/rewards', '/ext', '/files', '/chain'];

/**
 * From narrow to wide: 0 for a literal, 1 for a parameter with a pattern, 2 for a plain one, 3 for
 * a wildcard.
 */
const segmentRank = (segment: string) =>
  /\*|\{\.[+*]\}/.test(segment) ? 3 : segment.includes('{') ? 1 : segment.startsWith(':') ? 2 : 0;
/**
 * "user/me" gives "00" and "user/:id" gives "02", so the literal sorts first.
 */
const rankOf = (route: Route) => route.path.split('/').map(segmentRank).join('');

/** Topics load in no useful order, so "user/me" has to win over "user/:id" by its shape. */
const literalsFirst = (a: Route, b: Route) => rankOf(a).localeCompare(rankOf(b));

export function createApp(staticDir?: string) {
  const app = new Hono<{ Bindings: HttpBindings }>({ strict: false });
  for (const base of BACK_END_BASES) app.use(`${base}/*`, watchTraffic);

  for (const { method, path, handle } of routes.toSorted(literalsFirst)) {
    app.on(method, path, async ({ req }) => {
      // "ids[]=1&ids[]=2" becomes `ids: ['1', '2']`, but a single "ids[]=1" becomes the text '1'.
      const query = Object.entries(req.queries()).map(([name, values]) => [
        name.replace(/\[\]$/, ''),
        values.length > 1 ? values : values[0],
      ]);
      const answer = await handle({
        params: req.param(),
        query: fieldsOf(Object.fromEntries(query)),
        body: fieldsOf(await readBody(req)),
        request: req.raw,
      });
      return answer instanceof Response ? answer : Response.json(answer === undefined ? {} : answer);
    });
  }

  app.notFound(async ({ req }) => {
    const isBackEnd = [...BACK_END_BASES, '/__sandbox'].some((base) => req.path.startsWith(`${base}/`));
    if (req.method === 'GET' && !isBackEnd) {
      // A path without an extension is taken for a page of the app and gets index.html, while a
      // missing picture stays a 404.
      const file =
        staticDir && (await serveFromDisk(req.raw, staticDir, extname(req.path) ? req.path : 'index.html'));
      return file || new Response('Not found', { status: 404 });
    }
    const request = `${req.method} ${req.path}`;
    // Noted for the `unknown-paths` control, so a test can tell that the app asked for something
    // the sandbox lacks.
    traffic().unknown.push(request);
    return Response.json(
      { error: 'UNKNOWN_PATH', message: `The sandbox has no route for ${request}` },
      { status: 501 },
    );
  });

  app.onError((error) => {
    if (error instanceof Refusal) return Response.json(error.body, { status: error.status });
    console.error(error);
    return Response.json({ error: 'SANDBOX_FAULT', message: error.message }, { status: 500 });
  });

  return app;
}
