import { mapValues } from 'es-toolkit';

import { watchAccount } from './accountChange';

const never = () => new Promise<never>(() => undefined);

/**
 * Lets the slow calls of a device facility end with the account, as requests do: their promise never settles once it
 * has changed. Whatever comes after shrinking a photo would go out under the next member's name.
 */
export function endWithAccount<Face extends object>(face: Face): Face {
  const bound = mapValues(
    face as Record<string, (...args: unknown[]) => unknown>,
    (call) =>
      async (...args: unknown[]) => {
        const isSameMember = watchAccount();
        try {
          const result = await call(...args);
          return isSameMember() ? result : await never();
        } catch (error) {
          if (isSameMember()) throw error;
          return never();
        }
      },
  );
  return bound as Face;
}
