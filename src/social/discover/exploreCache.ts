/** @provisional Drops a deleted post from the explore cache. */
export function removeFromExplore(_postId: string): void {}
