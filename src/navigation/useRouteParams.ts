import { useRoute } from '@react-navigation/native';

import type { ParamsOf, RouteName } from './RouteParams';

type ReceivedParams<Params> = undefined extends Params ? Partial<NonNullable<Params>> : Params;

const NO_PARAMS = {};

/** The parameters of the enclosing screen, typed by its route name. Empty when it was opened with none. */
export function useRouteParams<Name extends RouteName>(_name: Name) {
  return (useRoute().params ?? NO_PARAMS) as ReceivedParams<ParamsOf<Name>>;
}
