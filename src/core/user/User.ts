/** The signed-in member. @provisional */
export interface User {
  id: number;
  email?: string;
  username?: string;
  avatarUrl?: string;
  avatarThumbnailUrl?: string;
}
