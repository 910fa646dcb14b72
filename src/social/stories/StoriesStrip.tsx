/** @provisional The rings at the top of the feed. It loads its own stories. */
export function StoriesStrip() {
  return null;
}
