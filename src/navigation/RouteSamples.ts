import type { ParamsOf, RouteName } from './RouteParams';

export interface RouteSample<Name extends RouteName = RouteName> {
  /** What this way into the screen is, where there are several: "from a product", "a reply's notification". */
  way?: string;
  params?: ParamsOf<Name>;
  /** The username of the seeded member who opens the route, when the default one will not do. */
  member?: string;
  signedOut?: true;
  /** What the next page says, where the route opens one by itself. */
  leadsTo?: string;
  /** For each page that the screen holds besides its first, the tabs or buttons that lead there. */
  pages?: readonly (readonly string[])[];
}

/**
 * What a topic's `routes.samples.ts` exports as `samples`: how the sweeps open each of its routes.
 * The sweeps read these files in Node, so they hold plain data and import only types.
 *
 *     export const samples: RouteSamples = { PostDetail: { params: { postId: '12' } }, Trends: {} };
 *
 * Whoever opens a screen with other parameters adds a sample of that way: `PostDetail: [{ … }, { way: '…', … }]`.
 */
export type RouteSamples = { [Name in RouteName]?: RouteSample<Name> | readonly RouteSample<Name>[] };
