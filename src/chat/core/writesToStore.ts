/**
 * Whether the member is the buyer of a shop chat. Its first other member is then the store's owner; whoever works for that
 * store meets the buyer there.
 */
export const writesToStore = (meId: string, ownerId?: string, peerId?: string) =>
  ownerId !== meId && (!ownerId || !peerId || peerId === ownerId);
