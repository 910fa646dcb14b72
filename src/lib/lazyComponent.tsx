import { type ComponentType, lazy, Suspense } from 'react';

/** Loads a component when it is first drawn, and again when a load has failed. */
export function lazyComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  async function loadModule() {
    try {
      return { default: await load() };
    } catch (error) {
      // `lazy` remembers a failure for good, which would leave "Retry" with nothing to try.
      Component = lazy(loadModule);
      throw error;
    }
  }

  let Component: ComponentType<Props> = lazy(loadModule);
  return function LazyComponent(props: Props) {
    return (
      <Suspense>
        <Component {...props} />
      </Suspense>
    );
  };
}
