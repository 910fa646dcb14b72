/**
 * Whether the member is surely the buyer of a shop chat, who meets the store's owner there. A chat names that owner, but not its
 * buyer: whoever meets somebody else may work for the store, or be a buyer who was given a colleague of the owner.
 */
export const writesToStore = (meId: string, ownerId?: string, peerId?: string) =>
  ownerId !== meId && (!ownerId || !peerId || peerId === ownerId);
