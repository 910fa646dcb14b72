/** A creator's offer on their profile, which gives the side gutter. @provisional */
export function CreatorBox(_props: { userId: string; name: string; mine: boolean }) {
  return null;
}
