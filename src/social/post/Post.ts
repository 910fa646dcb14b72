/** A social post. @provisional */
export interface Post {
  id: number | string;
  isLike?: boolean;
  alreadyLiked?: boolean;
  alreadySaved?: boolean;
  alreadyHidden?: boolean;
  numberOfLikes?: number;
  numberOfComments?: number;
  numberOfShares?: number;
}
