/** @provisional Members to follow, as photo tiles. It calls `onOpen` just before it opens a profile. */
export function SuggestedAccountsGrid(_props: { onOpen: () => void }) {
  return null;
}
