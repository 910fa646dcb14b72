/** The sponsored ring among the stories, and nothing while no ad is served. @provisional */
export function StoryAdBubble(_props: { size?: number }) {
  return null;
}
