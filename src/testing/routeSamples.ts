import { globSync } from 'node:fs';
import path from 'node:path';

import type { RouteName } from '@/navigation/RouteParams';
import type { RouteSample, RouteSamples } from '@/navigation/RouteSamples';

export interface SampledRoute {
  /** The folder below `src` that owns the route. */
  topic: string;
  name: RouteName;
  /** With the way in, for a failure. */
  title: string;
  params: object | undefined;
  /** Who opens it; `null` is somebody who is signed out. */
  member: string | null;
  leadsTo: string | undefined;
  pages: readonly (readonly string[])[];
}

/** Every topic's samples. Jest and Node load modules differently, so the caller brings its `require`. */
export function readSampledRoutes(load: (file: string) => { samples: RouteSamples }): SampledRoute[] {
  return globSync('src/**/routes.samples.ts')
    .toSorted()
    .flatMap((file) => {
      const topic = path.relative('src', path.dirname(file));
      const samples = Object.entries(load(path.resolve(file)).samples) as [
        RouteName,
        RouteSample | RouteSample[],
      ][];
      return samples.flatMap(([name, ways]) =>
        [ways].flat().map(({ way, params, member = 'ava', signedOut, leadsTo, pages = [] }) => ({
          topic,
          name,
          title: way ? `${name} (${way})` : name,
          params,
          member: signedOut ? null : member,
          leadsTo,
          pages,
        })),
      );
    });
}

/** Groups that one start of the app can show: the routes of one topic that one member opens. */
export function groupByStart(routes: SampledRoute[]) {
  const groups = Map.groupBy(routes, ({ topic, member }) => `${topic} as ${member ?? 'a visitor'}`);
  return [...groups].map(([title, group]) => ({ title, routes: group, member: group[0]?.member }));
}
