import type { extraScreens } from './extraScreens';
import type { screens } from './screens';

/**
 * The parameters of each route, by route name. A topic adds its own in its `routes.ts`:
 *
 *     declare module '@/navigation/RouteParams' {
 *       interface RouteParams {
 *         PostDetail: { postId: string };
 *         Trends: { tab?: string } | undefined;
 *         BlockedUser: undefined;
 *       }
 *     }
 */
export interface RouteParams {
  Initial: undefined;
  tutorial: undefined;
}

type ValueOf<Table> = Table[keyof Table];

export type RouteName = ValueOf<typeof screens> | ValueOf<typeof extraScreens> | keyof RouteParams;

/** A route that has not declared its parameters takes any record. */
export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : object | undefined;

/** The parameters as trailing arguments, which may be left out where the route needs none. */
export type ParamsArgument<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];
