// Lets Node follow the app's imports, which start with "@/" and have no extension.
import { registerHooks } from 'node:module';

const SOURCE_ROOT = new URL('../../src/', import.meta.url).href;

registerHooks({
  resolve(specifier, context, nextResolve) {
    if (specifier.startsWith('@/')) return nextResolve(`${SOURCE_ROOT}${specifier.slice(2)}.ts`, context);
    const isAppNeighbour = specifier.startsWith('./') && context.parentURL?.startsWith(SOURCE_ROOT);
    return nextResolve(isAppNeighbour ? `${specifier}.ts` : specifier, context);
  },
});
