/** A browser is for development, and empties its own cache. */
export function dropOldFiles(): void {}
