const NOBODY: ReadonlySet<string> = new Set();

/** The ids of the members who have an active story. @provisional */
export const useStoryUsers = () => NOBODY;

/** Refreshes that set each time the screen gains focus. @provisional */
export function useRefreshStoryUsers(): void {}
