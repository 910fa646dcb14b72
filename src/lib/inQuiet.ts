let isQuiet = false;

/**
 * Whatever `reload` asks for again right away leaves the member where they are: nothing waits for it, a failure changes
 * nothing, and a list keeps its further pages.
 */
export function inQuiet(reload: () => unknown) {
  isQuiet = true;
  try {
    void reload();
  } finally {
    isQuiet = false;
  }
}

export const isInQuiet = () => isQuiet;
