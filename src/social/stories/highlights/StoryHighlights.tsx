/** The strip of a member's story highlights. @provisional */
export function StoryHighlights(_props: { userId: string; isOwn: boolean }) {
  return null;
}
