/** @provisional Opens the incoming-call screen while a member is in the app. */
export function useCallManager(): void {}
