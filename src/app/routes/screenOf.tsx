import { memoize } from 'es-toolkit/function';
import { type ComponentType, lazy, Suspense } from 'react';

import type { RouteName } from '@/navigation/RouteParams';

import { featureRoutes } from './featureRoutes';
import { NotAvailableScreen } from './NotAvailableScreen';

function lazyScreen(load: () => Promise<ComponentType>) {
  async function loadModule() {
    try {
      return { default: await load() };
    } catch (error) {
      // `lazy` remembers a failure for good, which would leave "Retry" with nothing to try.
      Screen = lazy(loadModule);
      throw error;
    }
  }

  let Screen: ComponentType = lazy(loadModule);
  return function LazyScreen() {
    return (
      <Suspense>
        <Screen />
      </Suspense>
    );
  };
}

/** The component of a route: always the same one, so that a navigator never remounts it. */
export const screenOf = memoize((name: RouteName): ComponentType => {
  const load = featureRoutes[name]?.load;
  return load ? lazyScreen(load) : NotAvailableScreen;
});
