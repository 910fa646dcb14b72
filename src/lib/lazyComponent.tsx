import { noop } from 'es-toolkit';
import { type ComponentType, useEffect, useState } from 'react';

/**
 * Loads a component when it is first drawn, and again when a load has failed. `Suspense` would keep what has loaded out
 * of sight for a third of a second.
 */
export function lazyComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let Loaded: ComponentType<Props> | undefined;
  const loadOnce = async () => (Loaded ??= await load());

  function LazyComponent(props: Props) {
    const [Component, setComponent] = useState(() => Loaded);

    useEffect(() => {
      if (Component) return undefined;
      let isHere = true;
      loadOnce().then(
        (loaded) => isHere && setComponent(() => loaded),
        (error) =>
          isHere &&
          setComponent(() => {
            throw error;
          }),
      );
      return () => void (isHere = false);
    }, [Component]);

    return Component && <Component {...props} />;
  }

  return Object.assign(LazyComponent, {
    /** Loads it ahead. Drawn after that, it is there at once. */
    prepare: () => void loadOnce().catch(noop),
  });
}
