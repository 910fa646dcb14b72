/** @provisional The posts that fit the text in the field. It calls `onOpen` just before it opens one. */
export function PostSearchResults(_props: { query: string; onOpen: () => void }) {
  return null;
}
