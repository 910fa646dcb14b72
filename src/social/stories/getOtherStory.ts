/** @provisional Reloads the others' stories of the feed's strip. Never rejects. */
export async function getOtherStory(): Promise<void> {}
