/** A member's relations, offered services, company page and store. @provisional */
export function ProfileExtrasSection(_props: { userId: string; isOwn: boolean }) {
  return null;
}
