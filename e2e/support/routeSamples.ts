import { globSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import type { RouteName } from '@/navigation/RouteParams';
import type { RouteSample, RouteSamples } from '@/navigation/RouteSamples';

export interface SampledRoute {
  /** The folder below `src` that owns the route. */
  topic: string;
  name: RouteName;
  params: object | undefined;
  /** Who opens it; `null` is somebody who is signed out. */
  member: string | null;
}

async function readTopic(file: string): Promise<SampledRoute[]> {
  const { samples } = (await import(pathToFileURL(file).href)) as { samples: RouteSamples };
  const topic = path.relative('src', path.dirname(file));

  return (Object.entries(samples) as [RouteName, RouteSample][]).map(
    ([name, { params, member = 'ava', signedOut }]) => ({
      topic,
      name,
      params,
      member: signedOut ? null : member,
    }),
  );
}

export const sampledRoutes = (
  await Promise.all(globSync('src/**/routes.samples.ts').toSorted().map(readTopic))
).flat();

/** The routes in groups that one page load can show: those of one topic that one member opens. */
export const sampleGroups = [
  ...Map.groupBy(sampledRoutes, ({ topic, member }) => `${topic} as ${member ?? 'a visitor'}`),
].map(([title, routes]) => ({ title, routes, member: routes[0]?.member }));
